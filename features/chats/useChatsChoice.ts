import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

import type { ChatItem } from './ChatItem';
import type { ChatsChoice } from './list/chatEntries';

type Params = Partial<Record<'filter' | 'tab' | 'open', string>>;

function askedFor({ filter, tab }: Params, opened?: ChatItem): ChatsChoice {
  if (opened?.kind === 'group') return { view: 'groups', filter: 'all', communityId: opened.communityId };
  if (tab === 'groups') return { view: 'groups', filter: 'all', communityId: null };
  const known = (['unread', 'waiting', 'paid'] as const).find((word) => word === filter);
  return { view: 'chats', filter: filter === 'priority' ? 'paid' : (known ?? 'all'), communityId: null };
}

/** What the list shows and which chat is open: as the link says, until the person chooses, and anew with each link. */
export function useChatsChoice() {
  const router = useRouter();
  const { filter, tab, open } = useLocalSearchParams<Params>();
  const link = [filter, tab, open].join();
  const [seen, setSeen] = useState(link);
  const [own, setOwn] = useState<{ choice: ChatsChoice; open?: string } | null>(null);
  if (seen !== link) {
    setSeen(link);
    if (filter || tab || (open && open !== own?.open)) setOwn(null);
  }
  /** A link to a group shows it among those of its community. */
  const choiceOf = (opened?: ChatItem) => own?.choice ?? askedFor({ filter, tab }, opened);

  /** The link's words leave the address, so that the same link is heard again. */
  function choose(choice: ChatsChoice, key: string | undefined) {
    setOwn({ choice, open: key });
    if (filter || tab || key !== open) router.setParams({ filter: undefined, tab: undefined, open: key });
  }

  return { choiceOf, openKey: open, choose };
}
