import { IsRestoringProvider, QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';

import { restoreCache, watchChanges } from './persistCache';
import { queryClient } from './queryClient';

/** Gives the screens their server data, first as it was saved. Reads wait until that has been looked at. */
export function CacheProvider({ children }: { children: ReactNode }) {
  const [restoring, setRestoring] = useState(true);

  useEffect(() => {
    restoreCache(queryClient)
      .catch(() => undefined)
      .finally(() => setRestoring(false));
  }, []);

  useEffect(() => (restoring ? undefined : watchChanges(queryClient)), [restoring]);

  return (
    <QueryClientProvider client={queryClient}>
      <IsRestoringProvider value={restoring}>{children}</IsRestoringProvider>
    </QueryClientProvider>
  );
}
