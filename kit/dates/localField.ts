import { dateToField } from './fieldDate';

/** A time as the text of a date-and-time field; `parseLocalDateTime` reads it back. */
export function localField(time: string | null | undefined) {
  const moment = new Date(time ?? '');
  return Number.isNaN(moment.getTime()) ? '' : dateToField(moment, 'datetime');
}
