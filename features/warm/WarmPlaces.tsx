import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrent } from '@/core/communities/useCurrent';
import { noteCommunityVisit } from '@/core/habits/visits';
import { archivedChatsQuery } from '@/core/queries/archivedChats';
import { feedPostsQuery } from '@/core/queries/channelPosts';
import { communityQuery } from '@/core/queries/community';
import { earningsQuery } from '@/core/queries/earnings';
import { groupsKey } from '@/core/queries/keys';
import { creditsQuery } from '@/core/queries/me';
import { ordersCountQuery, purchaseOrdersQuery } from '@/core/queries/orders';
import { reelsFeedQuery } from '@/core/queries/reels';
import { myChats } from '@/features/chats/myChats';
import { logoOf } from '@/shell/communities/communityLook';
import { scheduleDailyWarm } from '@/shell/warm/dailyWarm';
import { chatsItems, communityItems, homeItems, meItems, whatsOnItems } from '@/shell/warm/areaItems';
import { useAreaWarmUp } from '@/shell/warm/useAreaWarmUp';
import { useSettled } from '@/core/launch/useSettled';
import { useWarmUp } from '@/shell/warm/useWarmUp';
import { warmReads } from '@/shell/warm/warmReads';

import './warmCourses';
import './warmEvents';
import './warmWhatsOn';

warmReads.archivedChats = archivedChatsQuery;
warmReads.community = communityQuery;
warmReads.credits = creditsQuery;
warmReads.earnings = earningsQuery;
warmReads.feed = feedPostsQuery;
warmReads.ordersCount = ordersCountQuery;
warmReads.purchases = purchaseOrdersQuery;
warmReads.reels = () => ({ ...reelsFeedQuery(), staleTime: 30_000 });

/** The chats with the newest messages, as far as they are known. */
function recentChats(client: QueryClient, all: readonly MyCommunity[]) {
  const byId = Object.fromEntries(all.map(({ id }) => [id, client.getQueryData(groupsKey(id))]));
  return myChats(all, byId).map(({ community, group }) => ({ communityId: community.id, groupId: group.id }));
}

const logosOf = (all: readonly MyCommunity[]) => all.flatMap((community) => logoOf(community) ?? []);

const BuyWarm = lazyPart(async () => (await import('./BuyWarm')).BuyWarm);

function Home() {
  const client = useQueryClient();
  const { current, all } = useCurrent();
  const own = all.filter(({ role }) => role === 'creator');
  const studio = own.find(({ id }) => id === current?.id) ?? own[0];
  useWarmUp(client, 'home', [], logosOf(all));
  useAreaWarmUp('home', true, () => homeItems(client, studio?.id, logosOf(all)));
  const isSettled = useSettled(true, 2000);
  if (!isSettled || !current || current.communityStatus === 'suspended') return null;
  return <BuyWarm key={current.id} community={current} />;
}

function Chats() {
  const client = useQueryClient();
  const { all } = useCurrent();
  useAreaWarmUp('chats', true, () => chatsItems(client, recentChats(client, all)));
  return null;
}

function Me() {
  const client = useQueryClient();
  useWarmUp(client, 'me');
  useAreaWarmUp('me', true, () => meItems(client));
  return null;
}

function Community() {
  const client = useQueryClient();
  const { current } = useCurrent();
  const id = current?.id ?? '';
  useEffect(() => {
    if (id) noteCommunityVisit(id);
  }, [id]);
  useAreaWarmUp(`community:${id}`, id !== '', () => communityItems(client, id, current?.role === 'creator'));
  return null;
}

function WhatsOn() {
  useAreaWarmUp('whats-on', true, whatsOnItems);
  return null;
}

const PLACES = [
  [/^\/$/, Home],
  [/^\/messages$/, Chats],
  [/^\/me$/, Me],
  [/^\/community(\/[^/]+)?$/, Community],
  [/^\/(discover|whats-on)$/, WhatsOn],
] as const;

/** What a place leads to waits in the queue for as long as the person is there. */
export function WarmPlaces() {
  const client = useQueryClient();
  useEffect(() => scheduleDailyWarm(client), [client]);
  const path = usePathname();
  const [, Place] = PLACES.find(([pattern]) => pattern.test(path)) ?? [];
  return Place ? <Place /> : null;
}
