import { Calendar } from '@/components/pickers/Calendar';
import { checkIfDateIsINCurrentCycle, isoDate } from '@/domain/cycle/cycles';
import { instantOf } from '@/domain/time/dateWindows';
import type { PeriodCycle } from '@/services/records';
import { firstDay } from './calendarSpan';
import { DateCard } from './DateCard';

interface EndDayCalendarProps {
  cycle: PeriodCycle;
  today: string;
  chosen?: string;
  onChoose: (day: string) => void;
}

/** The days on which a period can have ended: those of its cycle, up to today. */
export const EndDayCalendar = ({ cycle, today, chosen, onChoose }: EndDayCalendarProps) => (
  <Calendar
    chosen={chosen === undefined ? undefined : new Date(instantOf(chosen))}
    month={new Date(instantOf(cycle.periodEndDate ?? today))}
    earliest={firstDay}
    latest={new Date(instantOf(today))}
    titleForm="MMM yyyy"
    onChoose={(date) => onChoose(isoDate(date))}
    lookOf={(date) => {
      const own = isoDate(date);
      const isEnd = cycle.isActualPeriodEndDate === true && own === cycle.periodEndDate;
      const disabled = own > today || !checkIfDateIsINCurrentCycle(cycle, own);
      return {
        disabled,
        meaning: isEnd ? 'the end so far' : undefined,
        content: <DateCard date={date} closed={disabled} chosen={own === chosen} marked={isEnd} />,
      };
    }}
  />
);
