import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { openShelf } from '@/core/cache/shelves';
import { useCurrent } from '@/core/communities/useCurrent';
import { useAuth } from '@/core/session/useAuth';

/** Brings back what this phone has kept of a community. */
export function useCommunityShelf(communityId?: string | null) {
  const client = useQueryClient();
  const accountId = useAuth((auth) => auth.session?.account.id);
  useEffect(() => {
    if (communityId && accountId) void openShelf(client, communityId, accountId);
  }, [client, communityId, accountId]);
}

/** Opens the shelf of whichever community is the current one. */
export function CurrentShelf() {
  useCommunityShelf(useCurrent().current?.id);
  return null;
}
