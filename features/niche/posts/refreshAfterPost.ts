import type { QueryClient } from '@tanstack/react-query';

import { typedKey } from '@/core/cache/typedKey';
import { groupsKey } from '@/core/queries/keys';

/** All that is gathered from a community's posts: its groups' last lines, the card of the day, the lists by kind. */
export function refreshAfterPost(client: QueryClient, communityId: string) {
  const lists = (['horoscope', 'look-posts', 'hub-kind-posts'] as const).map((read) =>
    typedKey('communities', communityId, read),
  );
  for (const queryKey of [groupsKey(communityId), ['niche-widget', communityId], ...lists])
    void client.invalidateQueries({ queryKey });
}
