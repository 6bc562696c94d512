import type { QueryClient } from '@tanstack/react-query';
import type { Href } from 'expo-router';

import type { SharedItem } from '@/contract/join';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { readMyCommunitiesAnew } from '@/core/queries/myCommunities';
import { success } from '@/kit/feedback';
import { useJustJoined } from '@/shell/useJustJoined';

import { useLinkJoined } from '../join/useLinkJoined';
import { sharedItemRoute } from '../links/sharedItemRoute';

interface Replacing {
  replace: (href: Href) => void;
}

/** Shows the thing itself, in place of the page that the link opened. */
export function openItem(router: Replacing, item: SharedItem) {
  useCurrentCommunity.getState().set(item.community.id);
  router.replace(sharedItemRoute(item) as Href);
}

/** The same for a person whom the link has just let into the community. */
export async function enterItem(router: Replacing, item: SharedItem, client: QueryClient) {
  success();
  await readMyCommunitiesAnew(client);
  useJustJoined.getState().set(item.community.id);
  useLinkJoined.getState().show(item.community.name);
  openItem(router, item);
}
