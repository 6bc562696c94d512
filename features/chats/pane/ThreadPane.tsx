import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';
import { ThreadSkeleton } from '@/shell/skeletons/ThreadSkeleton';

import type { ChatItem } from '../ChatItem';
import type { Chats } from '../useChats';
import { FailedDetail } from './FailedDetail';
import { PickChat } from './PickChat';
import { PopularCommunities } from './PopularCommunities';
import { ThreadDetail } from './ThreadDetail';

interface ThreadPaneProps {
  chats: Chats;
  openKey?: string;
  opened?: ChatItem;
}

/** What stands beside the list of a wide window. */
export function ThreadPane({ chats, openKey, opened }: ThreadPaneProps) {
  const words = useStrings().homeChats;
  const offline = useConnectivity((state) => state.offline);
  const { communities, loading, error } = chats;
  if (opened)
    return <ThreadDetail key={opened.key} chat={opened.open} name={opened.title} offline={offline} />;
  if (loading) return openKey ? <ThreadSkeleton /> : null;
  if (openKey && error) return <FailedDetail name={words.thisChat} onRetry={chats.readAgain} />;
  if (communities.length === 0) return error ? null : <PopularCommunities />;
  return <PickChat communities={communities} />;
}
