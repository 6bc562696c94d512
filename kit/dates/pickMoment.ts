import { openPicker } from '@/device/pictures/openPicker';

import { dateToField, type DateMode, pickerStart } from './fieldDate';

const isClock = (text: string) => /^\d\d:\d\d$/.test(text);

/**
 * Asks for a day, a time, or one after the other. Null when the person turns away from either. A time alone is where the
 * second question begins.
 */
export async function pickMoment(value: string, mode: DateMode, minimumDate?: Date) {
  const isHour = mode === 'datetime' && isClock(value);
  const start = pickerStart(isHour ? `${dateToField(new Date(), 'date')} ${value}` : value, mode);
  const first = await openPicker({ mode: mode === 'time' ? 'time' : 'date', start, minimumDate });
  if (!first || mode !== 'datetime') return first && dateToField(first, mode);
  const day = new Date(first);
  day.setHours(start.getHours(), start.getMinutes(), 0, 0);
  const moment = await openPicker({ mode: 'time', start: day });
  return moment && dateToField(moment, mode);
}
