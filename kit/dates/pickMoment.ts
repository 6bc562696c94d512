import { openPicker } from '@/device/pictures/openPicker';

import { dateToField, type DateMode, pickerStart } from './fieldDate';

/** Asks for a day, a time, or one after the other. Null when the person turns away from either. */
export async function pickMoment(value: string, mode: DateMode, minimumDate?: Date) {
  const start = pickerStart(value, mode);
  const first = await openPicker({ mode: mode === 'time' ? 'time' : 'date', start, minimumDate });
  if (!first || mode !== 'datetime') return first && dateToField(first, mode);
  const day = new Date(first);
  day.setHours(start.getHours(), start.getMinutes(), 0, 0);
  const moment = await openPicker({ mode: 'time', start: day });
  return moment && dateToField(moment, mode);
}
