import { shortDate } from '@/core/format/shortDate';

/** A day of India's calendar, "2026-03-09", as a short date. */
export const restockDay = (day: string) => shortDate(day);
