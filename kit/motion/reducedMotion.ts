/*
 * Keeps the system's reduced-motion setting in one module variable and offers it as a plain read
 * or as a hook that redraws on change.
 */
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let reduced = false;
const listeners = new Set<() => void>();

function setReduced(value: boolean) {
  if (value === reduced) return;
  reduced = value;
  for (const listener of listeners) listener();
}

// Until this answers, and also if it fails, motion counts as not reduced.
AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For code that starts a movement outside drawing. */
export const prefersReducedMotion = () => reduced;

export const useReducedMotion = () => useSyncExternalStore(subscribe, prefersReducedMotion, () => false);
