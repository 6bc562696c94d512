import { useAuth } from '@/core/session/useAuth';

/** The signed-in account's id, or null when nobody is signed in. */
export const accountNow = () => useAuth.getState().session?.account.id ?? null;

/** For work that waits: the function it gives tells whether the person who began it is still signed in. */
export function sameAccount() {
  const began = accountNow();
  return () => accountNow() === began;
}

/** The signed-in account's id, once the stored session has been read. */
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
