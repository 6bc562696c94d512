/*
 * Words a call's price and its terms from the current strings.
 */
import type { BookingType } from '@/contract/bookings';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';

export function useTypeWords() {
  const { calls, events } = useStrings();
  return {
    // Takes paise, not rupees; zero or less reads as free.
    price: (paise: number) => (paise > 0 ? rupees(paise) : calls.free),
    /** "20 min · Video call" */
    terms: ({ durationMinutes, mode }: BookingType) =>
      `${events.book.minutes(durationMinutes)} · ${calls.modes[mode]}`,
  };
}
