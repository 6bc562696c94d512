import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import type { NicheKey } from '@/contract/niche';
import { onStepBack } from '@/device/window/onStepBack';

import { Browse } from './Browse';
import { Search } from './Search';

/** Finding communities: by looking around, or by a search. */
export function CommunitiesFind({ initialQ, openSearch }: { initialQ: string; openSearch: boolean }) {
  // The text that the search opens with; null while it is closed.
  const [search, setSearch] = useState(openSearch || initialQ.trim() ? initialQ : null);
  const [topic, setTopic] = useState<NicheKey>();
  // Who came for the search goes back to where they came from.
  const overBrowse = search !== null && !openSearch && !initialQ;
  useFocusEffect(
    useCallback(() => (overBrowse ? onStepBack(() => setSearch(null)) : undefined), [overBrowse]),
  );
  if (search !== null) return <Search initialQ={search} onBack={() => setSearch(null)} />;
  return <Browse topic={topic} onTopic={setTopic} onSearch={() => setSearch('')} />;
}
