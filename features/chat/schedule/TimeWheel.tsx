/*
 * Shows minutes after midnight as hour, quarter and half of the day. It holds no state: wheelRows
 * splits the value into rows, and a turn of one column joins its new row with the other two
 * through minutesAt.
 */
import { useStrings } from '@/core/locale/useStrings';

import { Column } from './Column';
import { minutesAt, QUARTERS, wheelRows } from './scheduleTimes';
import { Wheel } from './Wheel';

/**
 * Row 0 is "1" and row 11 is "12", the order that wheelRows and minutesAt count in.
 */
const HOURS = Array.from({ length: 12 }, (_, hour) => String(hour + 1));
const MINUTES = QUARTERS.map((minute) => String(minute).padStart(2, '0'));

interface TimeWheelProps {
  /** After midnight. */
  minutes: number;
  onChange: (minutes: number) => void;
}

export function TimeWheel({ minutes, onChange }: TimeWheelProps) {
  const words = useStrings().feed.sched;
  // 1065 (5:45 PM) gives rows 4, 3 and 1. A value between quarters shows the earlier one.
  const { hour, quarter, half } = wheelRows(minutes);
  return (
    <Wheel>
      <Column
        label={words.hour}
        rows={HOURS}
        selected={hour}
        loop
        onChange={(row) => onChange(minutesAt(row, quarter, half))}
      />
      <Column
        label={words.minute}
        rows={MINUTES}
        selected={quarter}
        loop
        onChange={(row) => onChange(minutesAt(hour, row, half))}
      />
      <Column
        label={words.amPm}
        rows={[words.am, words.pm]}
        selected={half}
        onChange={(row) => onChange(minutesAt(hour, quarter, row))}
      />
    </Wheel>
  );
}
