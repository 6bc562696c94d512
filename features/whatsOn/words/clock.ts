import { asInIndia } from '@/contract/agreed/indiaDates';
import type { WhatsOnWhere } from '@/contract/whatsOn';
import { dateOf, type Moment } from '@/core/format/shortDate';

// What's on tells days and clocks in the phone's own time, but beside a place those of India. Home begins with them, so the words stand here:
// a browser's first own formatter costs a cheap phone a tenth of a second.

const WEEKDAYS = {
  en: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  hi: ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'],
};

const FULL_WEEKDAYS = {
  en: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  hi: ['रविवार', 'सोमवार', 'मंगलवार', 'बुधवार', 'गुरुवार', 'शुक्रवार', 'शनिवार'],
};

const MONTHS = {
  en: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  hi: ['जन', 'फ़र', 'मार्च', 'अप्रैल', 'मई', 'जून', 'जुलाई', 'अग', 'सित', 'अक्टू', 'नव', 'दिस'],
};

const wordOf = (lists: typeof WEEKDAYS, at: number, hi: boolean) => lists[hi ? 'hi' : 'en'][at] ?? '';

export const shortWeekday = (day: number, hi: boolean) => wordOf(WEEKDAYS, day, hi);

export const fullWeekday = (day: number, hi: boolean) => wordOf(FULL_WEEKDAYS, day, hi);

export const weekday = (iso: string, hi = false) => shortWeekday(new Date(iso).getDay(), hi);

export function dayMonth(at: Moment, hi = false) {
  const date = dateOf(at);
  return `${date.getDate()} ${wordOf(MONTHS, date.getMonth(), hi)}`;
}

export function dial(hour: number, minute: number, hi: boolean, alwaysMinutes = false) {
  const time = `${hour % 12 || 12}${minute || alwaysMinutes ? `:${String(minute).padStart(2, '0')}` : ''}`;
  if (!hi) return `${time} ${hour < 12 ? 'am' : 'pm'}`;
  return `${hour < 12 ? 'सुबह' : hour < 17 ? 'दोपहर' : 'शाम'} ${time} बजे`;
}

/** "9 am", "2:05 pm", "शाम 6:30 बजे" */
export function clock(iso: string, hi = false) {
  const date = new Date(iso);
  return dial(date.getHours(), date.getMinutes(), hi);
}

/** In English with its minutes always, so that the clocks of a list look alike. */
export function rowClock(at: Moment, hi: boolean) {
  const date = new Date(at);
  return dial(date.getHours(), date.getMinutes(), hi, !hi);
}

/** A moment as it is told beside a place: whoever sends somebody there needs the hour that it has there. */
export const momentThere = (iso: string, { mode }: WhatsOnWhere) =>
  mode === 'in_person' ? asInIndia(iso) : iso;

export const clockSpan = (
  range: (from: string, to: string) => string,
  start: string,
  end: string,
  hi = false,
) => range(clock(start, hi), clock(end, hi));
