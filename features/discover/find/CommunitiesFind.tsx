import { useState } from 'react';

import type { NicheKey } from '@/contract/niche';

import { Browse } from './Browse';
import { Search } from './Search';

/** Finding communities: by looking around, or by a search. */
export function CommunitiesFind({ initialQ, openSearch }: { initialQ: string; openSearch: boolean }) {
  // The text that the search opens with; null while it is closed.
  const [search, setSearch] = useState(openSearch || initialQ.trim() ? initialQ : null);
  const [topic, setTopic] = useState<NicheKey>();
  if (search !== null) return <Search initialQ={search} onBack={() => setSearch(null)} />;
  return <Browse topic={topic} onTopic={setTopic} onSearch={() => setSearch('')} />;
}
