import type { AppStateName } from './appState';

/** A hidden page counts as in the background. */
export const appStateNow = (): AppStateName =>
  document.visibilityState === 'hidden' ? 'background' : 'active';

/** Calls back at each change; gives the function that stops it. */
export function onAppState(listener: (state: AppStateName) => void) {
  const tell = () => listener(appStateNow());
  document.addEventListener('visibilitychange', tell);
  return () => document.removeEventListener('visibilitychange', tell);
}
