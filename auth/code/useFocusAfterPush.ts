import { useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';

/** Some screens never hear that they have come in. */
const LONGEST_PUSH_MS = 350;

/** A keyboard that rises while a page still slides in makes both stutter: fields wait with their focus. */
export const deferFocus = true;

/** Runs a step once the screen has come in. */
export function useFocusAfterPush(run: () => void, enabled = true) {
  const navigation = useNavigation();
  const latest = useRef(run);
  useEffect(() => {
    latest.current = run;
  });
  useEffect(() => {
    if (!enabled) return undefined;
    const stop = () => {
      clearTimeout(timer);
      unsubscribe();
    };
    const begin = () => {
      stop();
      latest.current();
    };
    const timer = setTimeout(begin, LONGEST_PUSH_MS);
    const unsubscribe = navigation.addListener('transitionEnd' as never, begin);
    return stop;
  }, [navigation, enabled]);
}
