import { useSyncExternalStore } from 'react';

import { useAuth } from '@/core/session/useAuth';
import { type Strings, stringsFor, subscribeLocaleTables } from '@/strings/stringsFor';

import { activeLocale } from './activeLocale';
import { setDisplayClock } from './displayClock';
import { useLocalePref } from './useLocalePref';

const read = () => stringsFor(activeLocale());

function subscribe(onChange: () => void) {
  const stops = [
    useAuth.subscribe(onChange),
    useLocalePref.subscribe(onChange),
    subscribeLocaleTables(onChange),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

/** The texts of the language on screen. Every row of a list asks for them: it is one subscription each. */
export function useStrings(): Strings {
  const strings = useSyncExternalStore(subscribe, read, read);
  setDisplayClock(activeLocale() === 'hi' ? strings.final1121ChatsMe.time : null);
  return strings;
}
