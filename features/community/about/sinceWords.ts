import { monthSince } from '@/core/format/monthSince';

/** "Since Mar 2026", in the caller's words; nothing without a date. */
export const sinceWords = (iso: string | null | undefined, words: (month: string) => string) =>
  iso ? words(monthSince(iso)) : null;
