import { appStateNow, onAppState } from './appState';

/** Does it now, or as soon as the person is back in the app. */
export function whenInFront(work: () => void) {
  if (appStateNow() === 'active') return work();
  const stop = onAppState((state) => {
    if (state !== 'active') return;
    stop();
    work();
  });
}
