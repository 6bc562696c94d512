import { useAuth } from '@/core/session/useAuth';

/** The signed-in account's id, or null when nobody is signed in. */
export const accountNow = () => useAuth.getState().session?.account.id ?? null;

/** The same, once the stored session has been read. */
export const sessionOwner = () =>
  new Promise<string | null>((resolve) => {
    if (useAuth.getState().status !== 'loading') {
      resolve(accountNow());
      return;
    }
    const stop = useAuth.subscribe(({ status }) => {
      if (status === 'loading') return;
      stop();
      resolve(accountNow());
    });
  });
