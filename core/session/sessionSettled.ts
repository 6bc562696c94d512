import { useAuth } from './useAuth';

const LONGEST_WAIT_MS = 5000;

/** Resolves once it is known who is signed in, or after a while in any case. */
export function sessionSettled() {
  return new Promise<void>((resolve) => {
    if (useAuth.getState().status !== 'loading') {
      resolve();
      return;
    }
    const settle = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(settle, LONGEST_WAIT_MS);
    const stop = useAuth.subscribe(({ status }) => {
      if (status !== 'loading') settle();
    });
  });
}
