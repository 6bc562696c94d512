/*
 * Lists three fixed breaks and an "other" row in a sheet. The breaks count from today's date in
 * India, and the day shown is the day handed to onPick; saving is left to the caller.
 */
import { useTimely } from '@/core/clock/useTimely';
import { addDays, indiaDate } from '@/core/format/indiaDates';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';

import { dayLabel } from '../workDays';

const BREAKS = { week: 7, two: 14, month: 30 } as const;

interface AwaySheetProps {
  open: boolean;
  busy: boolean;
  onClose: () => void;
  onPick: (until: string) => void;
  /** Another day, with a note for members. */
  onOther: () => void;
}

/** For how long no orders are taken. */
export function AwaySheet({ open, busy, onClose, onPick, onOther }: AwaySheetProps) {
  const words = useStrings().work.styles;
  const today = useTimely(indiaDate);
  // Only these three rows heed busy; the "other" row stays open to a press.
  const breaks = (['week', 'two', 'month'] as const).map((key) => {
    // For a week, 7 days added to the 3rd give the 10th.
    const until = addDays(today, BREAKS[key]);
    return {
      key,
      label: words.awayFor[key],
      meta: words.awayUntil(dayLabel(until)),
      disabled: busy,
      onPress: () => onPick(until),
    };
  });
  return (
    <Sheet open={open} onClose={onClose} title={words.awayTitle} subtitle={words.awayBody}>
      <SheetList items={[...breaks, { key: 'other', label: words.awayOther, onPress: onOther }]} />
    </Sheet>
  );
}
