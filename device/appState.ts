import { AppState } from 'react-native';

/** "inactive": in sight, but behind the app switcher or a call. */
export type AppStateName = 'active' | 'inactive' | 'background';

const nameOf = (state?: string | null): AppStateName =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appStateNow = (): AppStateName => nameOf(AppState.currentState);

/** Calls back at each change; gives the function that stops it. */
export function onAppState(listener: (state: AppStateName) => void) {
  const subscription = AppState.addEventListener('change', (state) => listener(nameOf(state)));
  return () => subscription.remove();
}
