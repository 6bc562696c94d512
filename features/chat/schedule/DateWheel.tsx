/*
 * Offers 90 days in a row, the first being from, as a column that does not loop, and turns the
 * picked row back into its date.
 */
import { useStrings } from '@/core/locale/useStrings';

import { Column } from './Column';
import { dayWords } from './goesOutWords';
import { Wheel } from './Wheel';

const DAYS = 90;

interface DateWheelProps {
  from: Date;
  day: Date;
  locale: string;
  onChange: (day: Date) => void;
}

export function DateWheel({ from, day, locale, onChange }: DateWheelProps) {
  const { pickDate } = useStrings().feed.sched;
  const days = Array.from({ length: DAYS }, (_, later) => {
    // A copy, since setDate changes the date in place. It also carries over the end of a month.
    const each = new Date(from);
    each.setDate(each.getDate() + later);
    return each;
  });
  // Compares exact moments, so day must have the same time of day as from. A day outside the list
  // falls back to the first row.
  const row = days.findIndex((each) => each.getTime() === day.getTime());
  return (
    <Wheel>
      <Column
        label={pickDate}
        rows={days.map((each) => dayWords(each, locale))}
        selected={Math.max(0, row)}
        onChange={(picked) => onChange(days[picked]!)}
      />
    </Wheel>
  );
}
