import { timeOf } from '@/core/format/shortDate';

/** "1:07 pm" in the phone's own zone, or as people say it in the language on screen. */
export const clockOf = (iso: string) => timeOf(iso);
