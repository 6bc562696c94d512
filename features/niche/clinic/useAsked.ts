import { useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { findItem } from '@/core/cache/listEdits';

/** Who wrote the post that a fix answers, once that post has been loaded. */
export function useAsked(groupId: string, messageId: string | null) {
  const client = useQueryClient();
  const author = useSyncExternalStore(
    (onChange) => client.getQueryCache().subscribe(onChange),
    () => (messageId ? findItem<GroupMessage>(client, ['groups', groupId], messageId)?.author : undefined),
  );
  return { mine: author?.isMe ?? false, name: author?.displayName || author?.alias || null };
}
