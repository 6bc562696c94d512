import { clockText } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';

/** Where a picker opens for a day of birth: nobody was born today, and most people are a few taps from here. */
export const BIRTH_START = '1995-01-01';

/** Anything but "date" and "time" is a day with a time. */
export type DateMode = 'date' | 'time' | 'datetime';

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** "Sun 10 Jan", in the language on screen. */
function dayOf(moment: Date) {
  const locale = displayClock()?.dateLocale;
  if (!locale) return `${weekdays[moment.getDay()]} ${moment.getDate()} ${months[moment.getMonth()]}`;
  return moment
    .toLocaleDateString(locale, { weekday: 'short', day: 'numeric', month: 'short' })
    .replace(',', '');
}

const two = (value: number) => String(value).padStart(2, '0');

/** The moment that a field's text means, in the phone's own time. Null when it does not say one. */
export function fieldToDate(text: string, mode: DateMode): Date | null {
  const words = text.trim();
  if (mode === 'time') {
    const time = /^(\d{1,2}):(\d{2})(?::\d{2})?$/.exec(words);
    if (!time) return null;
    const today = new Date();
    today.setHours(Number(time[1]), Number(time[2]), 0, 0);
    return today;
  }
  const day = /^(\d{4})-(\d{2})-(\d{2})(?:[ T](\d{1,2})(?::(\d{2}))?)?$/.exec(words);
  if (!day) return null;
  const [year = 0, month = 1, date = 1, hours = 0, minutes] = day.slice(1).map((part) => Number(part ?? 0));
  const moment = new Date(2000, 0, 1);
  // The constructor reads the years 0 to 99 as those of the last century.
  moment.setFullYear(year, month - 1, date);
  moment.setHours(hours, minutes);
  return moment;
}

export function dateToField(moment: Date, mode: DateMode) {
  const day = `${moment.getFullYear()}-${two(moment.getMonth() + 1)}-${two(moment.getDate())}`;
  const time = `${two(moment.getHours())}:${two(moment.getMinutes())}`;
  if (mode === 'date') return day;
  return mode === 'time' ? time : `${day} ${time}`;
}

/** The value as a field shows it; the year only when it is not this one. */
export function fieldLabel(text: string, mode: DateMode, now = new Date()) {
  const moment = fieldToDate(text, mode);
  if (!moment) return null;
  const year = moment.getFullYear() === now.getFullYear() ? '' : ` ${moment.getFullYear()}`;
  const day = `${dayOf(moment)}${year}`;
  const time = clockText(moment.getHours(), moment.getMinutes());
  if (mode === 'date') return day;
  return mode === 'time' ? time : `${day}, ${time}`;
}

/** Where a picker opens: at the value, else at nine for a time, else at the next full hour. */
export function pickerStart(text: string, mode: DateMode) {
  const known = fieldToDate(text, mode);
  if (known) return known;
  const start = new Date();
  start.setHours(mode === 'time' ? 9 : start.getHours() + 1, 0, 0, 0);
  return start;
}
