import { useEffect, useState } from 'react';

import { handleSuggestions, isHandleFree } from './handleSuggestions';
import { isHandle } from './handleFrom';

const TYPING_MS = 400;

interface Taken {
  handle: string;
  /** What is free instead. */
  others: string[];
}

/** Looks up an address when its typing pauses. Without an answer it counts as free: creating it will tell. */
export function useHandleCheck(handle: string) {
  const [taken, setTaken] = useState<Taken | null>(null);
  useEffect(() => {
    if (!isHandle(handle)) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const free = await isHandleFree(handle).catch(() => true);
      if (free || !isCurrent) return;
      setTaken({ handle, others: [] });
      const others = await handleSuggestions(handle);
      if (isCurrent) setTaken({ handle, others });
    }, TYPING_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [handle]);
  return taken?.handle === handle ? taken : null;
}
