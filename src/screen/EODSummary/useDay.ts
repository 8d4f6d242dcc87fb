import { format } from 'date-fns/format';
import { formatISO } from 'date-fns/formatISO';
import { isSameDay } from 'date-fns/isSameDay';
import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { tellFailure } from '@/services/ask';
import { showToast } from '@/services/notices';
import { getLifePlanMedicationsForDay2 } from '@/services/requests/medications';
import { getEODData } from '@/services/requests/progress';
import { useAppSelector } from '@/store';

/** Food may have been added on another page, or a medicine. */
const ON_FOCUS = { onFocus: true };

/** Loads what is known of a day: its record and its planned doses, each on its own. */
export function useDay(first: Date) {
  const profile = useAppSelector((state) => state.product.profileDetails);
  const [date, setDate] = useState(first);
  const subject = `${profile.id}/${format(date, 'yyyy-MM-dd')}`;

  const record = useLoaded(
    subject,
    async () => {
      const answer = await getEODData({ email: (profile.email ?? '').toLowerCase(), date });
      if (!answer.ok) showToast('Error fetching Data');
      return answer;
    },
    ON_FOCUS,
  );
  const doses = useLoaded(
    subject,
    async () => {
      const answer = await getLifePlanMedicationsForDay2({ userId: profile.id ?? '', date: formatISO(date) });
      if (answer.status !== undefined) tellFailure(answer);
      return answer;
    },
    ON_FOCUS,
  );

  const load = async (wanted: Date) => {
    if (isSameDay(wanted, date)) await Promise.all([record.reload(), doses.reload()]);
    else setDate(wanted);
  };

  return { date, record: record.value, doses: doses.value, loading: record.loading || doses.loading, load };
}
