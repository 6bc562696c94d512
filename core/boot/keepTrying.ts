import { retryDelay } from '@/core/cache/retry';
import { useConnectivity } from '@/device/connectivity';

/**
 * Loads something until it is there: again when the network returns, and after growing waits, since a phone
 * often thinks itself online while nothing gets through. Gives the function that calls it off.
 */
export function keepTrying<Loaded>(
  load: () => Promise<Loaded>,
  onLoaded: (loaded: Loaded) => void,
  onFailed?: (error: unknown) => void,
) {
  let failures = 0;
  let isWanted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stopListening = useConnectivity.subscribe(({ offline }, before) => {
    if (offline || !before.offline) return;
    failures = 0;
    attempt();
  });
  function stop() {
    isWanted = false;
    clearTimeout(timer);
    stopListening();
  }
  function succeed(loaded: Loaded) {
    if (!isWanted) return;
    stop();
    onLoaded(loaded);
  }
  function fail(error: unknown) {
    if (!isWanted) return;
    clearTimeout(timer);
    timer = setTimeout(attempt, retryDelay(failures++, null));
    onFailed?.(error);
  }
  function attempt() {
    clearTimeout(timer);
    load().then(succeed, fail);
  }

  attempt();
  return stop;
}
