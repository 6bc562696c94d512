import { focusManager } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

import { useScreenFocused } from './useScreenFocused';

const onFocus = (tell: () => void) => focusManager.subscribe(tell);
const isAppInFront = () => focusManager.isFocused();

/** Whether somebody has the caller's screen before them: it is the one in front, and the app is, too. */
export function useInSight() {
  const isScreenInFront = useScreenFocused();
  return useSyncExternalStore(onFocus, isAppInFront) && isScreenInFront;
}
