import { useSyncExternalStore } from 'react';

import { type Strings, stringsFor, subscribeLocaleTables } from '@/strings/stringsFor';

import { setDisplayClock } from './displayClock';
import { useLocale } from './useLocale';

/** The texts of the language on screen. */
export function useStrings(): Strings {
  const locale = useLocale();
  const read = () => stringsFor(locale);
  const strings = useSyncExternalStore(subscribeLocaleTables, read, read);
  setDisplayClock(locale === 'hi' ? strings.final1121ChatsMe.time : null);
  return strings;
}
