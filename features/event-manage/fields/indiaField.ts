import { asInIndia } from '@/contract/agreed/indiaDates';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';

// Guests read an event's hours by India's clock. So they are typed by it, too, wherever its creator is.

/** A time as the text of a field: "2026-03-01 18:30". */
export const indiaField = (time: string | null | undefined) =>
  Number.isNaN(Date.parse(time ?? '')) ? '' : asInIndia(time!).replace('T', ' ');

/** The time that such a text names, ready to be sent; null for anything else. */
export const indiaFieldTime = (field: string) =>
  parseLocalDateTime(field) && new Date(`${field.trim().replace(' ', 'T')}:00+05:30`).toISOString();
