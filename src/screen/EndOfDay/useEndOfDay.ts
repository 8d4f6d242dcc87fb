import { isSameDay } from 'date-fns/isSameDay';
import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { useConclude } from '@/components/useConclude';
import { dosesOf, marksOf, selfTestsOf, storedMarks, withMark } from '@/domain/day/dayMarks';
import type { DayMark, MarkedItem, MarkStatus } from '@/domain/day/dayMarks';
import { endOfDayRecord, isTypedByHand, sleepProblem, summariseDay } from '@/domain/day/endOfDay';
import type { EndOfDaySection } from '@/domain/day/endOfDay';
import { captureEvent } from '@/services/analytics';
import { showConnectionAlert } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { getDevicePriorityList } from '@/services/requests/devices';
import { saveEndOfDay } from '@/services/requests/endOfDay';
import { useAppSelector } from '@/store';
import { loadGoals } from '@/store/selectors';
import { useDay } from './useDay';

const REFUSED = 400;

/** What the participant has changed and not yet saved, or saved since the day was loaded. */
interface Changes {
  bedTime?: Date;
  wakeTime?: Date;
  steps?: number;
  doses?: DayMark[];
  tests?: DayMark[];
  dosesUnsaved?: boolean;
  saved?: Partial<Record<EndOfDaySection, boolean>>;
}

/** The devices that the participant wants sleep and steps from. */
function usePreferredSources() {
  const id = useAppSelector((state) => state.product.profileDetails.id);
  const { value } = useLoaded(id, () => getDevicePriorityList(id ?? ''), { onFocus: true });
  const first = (kind: string) =>
    value?.find((entry) => entry._id?.trim().toLowerCase() === kind)?.deviceList?.[0]?.name ?? '';
  return { sleep: first('sleep'), fitness: first('fitness') };
}

/** A day as the server knows it and as the participant has changed it, and the way to save the changes. */
export function useEndOfDay(first: Date) {
  const conclude = useConclude();
  const user = useAppSelector((state) => state.auth.user);
  const profile = useAppSelector((state) => state.product.profileDetails);
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const day = useDay(first);
  const sources = usePreferredSources();
  const [changes, setChanges] = useState<Changes>({});
  const [uploading, setUploading] = useState(false);

  const shown = summariseDay(day.record ?? {}, day.date, sources, loadGoals(plan ?? null));
  const stored = storedMarks(day.record ?? {});
  const plannedDoses = dosesOf(day.date, day.doses ?? []);
  const plannedTests = selfTestsOf(day.date, plan?.smregime);
  const typesSleep = isTypedByHand(sources.sleep);
  const typesSteps = isTypedByHand(sources.fitness);
  const bedTime = (typesSleep && changes.bedTime) || shown.bedTime;
  const wakeTime = (typesSleep && changes.wakeTime) || shown.wakeTime;
  const steps = (typesSteps ? changes.steps : undefined) ?? shown.steps;
  const doses = changes.doses ?? marksOf(stored.doses, plannedDoses);
  const tests = changes.tests ?? stored.tests;
  const change = (next: Changes) => setChanges((before) => ({ ...before, ...next }));

  const openDay = (date: Date) => {
    if (!isSameDay(date, day.date)) setChanges({});
    return day.load(date);
  };

  const send = async (section: EndOfDaySection) =>
    saveEndOfDay(
      endOfDayRecord(day.date, {
        email: user?.email ?? '',
        medication: doses,
        test: tests,
        stepsTaken: steps,
        calories: shown.calories,
        token: await getfirebaseToken(),
        type: section,
        bedTime,
        wakeTime,
        person: profile ?? {},
      }),
    );

  /** Saves one section, and resolves with whether that worked; what kept it from working is told. */
  const save = async (section: EndOfDaySection): Promise<boolean> => {
    const problem = section === 'sleep' ? sleepProblem(bedTime, wakeTime, new Date(), day.date) : '';
    if (problem) {
      showToast(problem, 'long');
      return false;
    }
    setUploading(true);
    const answer = await send(section);
    setUploading(false);
    if (answer.ok) {
      captureEvent(`EODSummary_Submitted -${section}`, user);
      setChanges((before) => ({
        ...before,
        ...(section === 'selfmedication' && { dosesUnsaved: false }),
        saved: { ...before.saved, [section]: true },
      }));
    } else if (answer.status === undefined) {
      sendLog(' EOD api err', { error: answer.reason });
    }
    conclude(answer, {
      what: 'day',
      otherwise: ({ status, reason }) => {
        if (status === undefined) showConnectionAlert();
        else showToast(status === REFUSED ? reason : 'Error uploading Data');
      },
    });
    return answer.ok;
  };

  return {
    date: day.date,
    loaded: day.record !== undefined,
    loading: day.loading,
    reload: () => day.load(day.date),
    openDay,
    save,
    uploading,
    summary: shown.summary,
    sources,
    sleep: {
      bedTime,
      wakeTime,
      typed: typesSleep,
      logged: shown.sleepLogged || (typesSleep && (changes.saved?.sleep ?? false)),
      change: (times: Pick<Changes, 'bedTime' | 'wakeTime'>) => change(times),
    },
    food: { calories: shown.calories, logged: shown.foodLogged },
    steps: {
      taken: steps,
      typed: typesSteps,
      logged: shown.stepsLogged || (typesSteps && (changes.saved?.steps ?? false)),
      change: (taken: number) => change({ steps: taken }),
    },
    medicines: {
      /** Whether the day's medicines are known, be there any or none. */
      loaded: day.doses !== undefined,
      planned: plannedDoses,
      marks: doses,
      unsaved: changes.dosesUnsaved ?? false,
      mark: (item: MarkedItem, status: MarkStatus) =>
        change({ doses: withMark(doses, item, status), dosesUnsaved: true }),
    },
    tests: {
      planned: plannedTests,
      marks: tests,
      logged: stored.tests.length > 0 || (changes.saved?.selftest ?? false),
      mark: (item: MarkedItem, status: MarkStatus) => change({ tests: withMark(tests, item, status) }),
    },
  };
}
