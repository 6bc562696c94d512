import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

/** What the word builders take: the texts, and whether clocks and dates are Hindi. */
export function useWords() {
  const words = useStrings().whatsOn;
  return { words, hindi: useLocale() === 'hi' };
}
