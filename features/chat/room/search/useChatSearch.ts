import { useEffect, useState } from 'react';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { onStepBack } from '@/device/window/onStepBack';

/** "aside": a found message is shown in the chat, and the way back leads to the search as it was. */
export type SearchState = 'closed' | 'open' | 'aside';

/** Where the search of a chat stands. */
export function useChatSearch() {
  const [search, setSearch] = useState<SearchState>('closed');
  const isFocused = useScreenFocused();
  useEffect(() => {
    if (search === 'closed' || !isFocused) return undefined;
    return onStepBack(() => setSearch(search === 'aside' ? 'open' : 'closed'));
  }, [search, isFocused]);
  return { search, setSearch };
}
