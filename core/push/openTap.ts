import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { type Href, router } from 'expo-router';

import type { Group } from '@/contract/group';
import { accountNow } from '@/core/cache/sessionOwner';
import { groupsKey } from '@/core/queries/keys';

import { seedFromPush } from './applyPushPost';
import { payloadOf } from './pushDataOf';

/** Where the links of notifications lead. The folder that knows the app's links puts its own way in place. */
export const tapSlots = {
  openLink: (link: string, _communityId?: string): void => router.push(link as Href),
};

/** Notifications of a group may name the group alone. */
function communityOf(client: QueryClient, told: unknown, link: string) {
  if (typeof told === 'string') return told;
  const groupId = /^\/groups\/([^/?#]+)/.exec(link)?.[1];
  const lists = client.getQueriesData<Group[]>({ queryKey: ['communities'], predicate: isGroupList });
  return groupId && lists.flatMap(([, groups]) => groups ?? []).find(({ id }) => id === groupId)?.communityId;
}

const isGroupList = ({ queryKey }: { queryKey: QueryKey }) =>
  queryKey.length === groupsKey('').length && queryKey[2] === groupsKey('')[2];

/** Opens what a tapped notification is about. One for another account opens nothing. */
export function openTap(client: QueryClient, data: unknown) {
  const payload = payloadOf(data);
  const { link, to } = payload ?? {};
  const isForMe = typeof to !== 'string' || to === accountNow();
  if (!payload || !isForMe || typeof link !== 'string' || !/^\/(?!\/)/.test(link)) return;
  seedFromPush(client, payload);
  tapSlots.openLink(link, communityOf(client, payload.communityId, link));
}
