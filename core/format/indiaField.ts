import { asInIndia } from '@/contract/agreed/indiaDates';

import { parseLocalDateTime } from './parseLocalDateTime';

// The hours of events and classes are India's. So they are typed by its clock, too, wherever their creator is.

/** A time as the text of a field: "2026-03-01 18:30". */
export const indiaField = (time: string | null | undefined) =>
  Number.isNaN(Date.parse(time ?? '')) ? '' : asInIndia(time!).replace('T', ' ');

/** The time that such a text names, ready to be sent; null for anything else. */
export const indiaFieldTime = (field: string) =>
  parseLocalDateTime(field) && new Date(`${field.trim().replace(' ', 'T')}:00+05:30`).toISOString();
