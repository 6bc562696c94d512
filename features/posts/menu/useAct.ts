import { useState } from 'react';

/** One call of a form: its button waits, and a refusal is told where it was asked. */
export function useAct() {
  const [isPending, setPending] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const run = async (call: () => Promise<unknown>, then: () => void) => {
    setPending(true);
    setError(null);
    try {
      await call();
      then();
    } catch (failure) {
      setError((failure as Error).message);
      setPending(false);
    }
  };
  return { isPending, error, run };
}
