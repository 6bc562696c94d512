/*
 * Wraps the time picker in a tall sheet and hands it every prop besides `open` and `onClose`. A
 * count of openings is the picker's key, so a reopened sheet mounts a fresh picker without
 * leftover choices.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';

import { SchedulePicker, type SchedulePickerProps } from './SchedulePicker';

interface ScheduleSheetProps extends SchedulePickerProps {
  open: boolean;
  onClose: () => void;
}

/** Asks when something is to go out. Each opening begins from `value`. */
export function ScheduleSheet({ open, onClose, ...picker }: ScheduleSheetProps) {
  const { button, sub } = useStrings().feed.sched;
  const [wasOpen, setWasOpen] = useState(open);
  const [openings, setOpenings] = useState(0);
  // Compared during render, so the new key is in place before the opened sheet is painted. Closing
  // leaves the key alone.
  if (open !== wasOpen) {
    setWasOpen(open);
    if (open) setOpenings(openings + 1);
  }
  return (
    <Sheet open={open} onClose={onClose} title={button} subtitle={sub} tall>
      <SchedulePicker key={openings} {...picker} />
    </Sheet>
  );
}
