import { hashKey, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

/** Time to read why a message came back. */
const READ_MS = 4000;

/** Whether a chat was read again since its writer was told that nothing got through. */
export function useReached(shownIn: QueryKey | undefined, isTold: boolean) {
  const client = useQueryClient();
  const list = shownIn && hashKey(shownIn);
  const [isReached, setReached] = useState(false);
  useEffect(() => {
    if (!isTold) return undefined;
    const readAt = Date.now() + READ_MS;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = client.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated' || event.action.type !== 'success' || event.action.manual) return;
      if (event.query.queryHash === list && !timer) timer = setTimeout(setReached, readAt - Date.now(), true);
    });
    return () => {
      stop();
      clearTimeout(timer);
      setReached(false);
    };
  }, [client, list, isTold]);
  return isReached;
}
