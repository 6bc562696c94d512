import { useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';

/** One call of a form: its button waits, and a refusal is told where it was asked. */
export function useAct() {
  const explain = useErrorText();
  const [isPending, setPending] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const run = async (call: () => Promise<unknown>, then: () => void) => {
    setPending(true);
    setError(null);
    try {
      await call();
      then();
    } catch (failure) {
      setError(explain(failure as Error));
      setPending(false);
    }
  };
  return { isPending, error, run };
}
