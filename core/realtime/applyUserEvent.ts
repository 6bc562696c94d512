import { hashKey, type Query, type QueryClient } from '@tanstack/react-query';
import type { NewsArea, Notification, NotificationList } from '@/contract/notification';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { screenReads } from '@/core/api/screenReads';
import { keysWithNews } from '@/core/cache/keyRules';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { editAnswer } from '@/core/cache/listEdits';
import { readMyTickets } from '@/core/queries/readMyTickets';
import { dmKey, myRecordKey, notificationsKey, unreadKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { applyInboxThreadEvent } from './inbox';
import { isLiveKey } from './liveLists';

/** What they tell of may have moved, or was called off: so has it on home. */
const PLANNED: readonly NewsArea[] = ['event', 'booking', 'batch', 'course', 'test', 'tournament', 'program'];

const RIGHTS = ['community.mute', 'community.unmute'];

/** The count alone cannot tell whether it holds a notification already. */
const counted = new WeakMap<QueryClient, Set<string>>();

function isNew(client: QueryClient, { id }: Notification) {
  const ids = counted.get(client) ?? new Set();
  const { notifications = [] } = client.getQueryData(notificationsKey) ?? {};
  const known = ids.has(id) || notifications.some((listed) => listed.id === id);
  counted.set(client, ids.add(id));
  return !known;
}

/** The count holds the one that is replaced already, unless that was read here meanwhile. */
function unreadMore(list: NotificationList | undefined, { readAt }: Notification, replaces?: string) {
  const wasRead = list?.notifications.some((each) => each.id === replaces && each.readAt);
  return readAt || (replaces && !wasRead) ? 0 : 1;
}

function addToList(client: QueryClient, notification: Notification, replaces?: string) {
  editAnswer(client, notificationsKey, (list) =>
    list.notifications.some(({ id }) => id === notification.id)
      ? list
      : {
          ...list,
          notifications: [notification, ...list.notifications.filter(({ id }) => id !== replaces)],
          unreadCount: list.unreadCount + unreadMore(list, notification, replaces),
        },
  );
}

/** Whatever shows what notifications tell of is read again: once, however many tell of it. */
function makeOld(
  client: QueryClient,
  news: readonly Notification[],
  predicate: (query: Query) => boolean = () => true,
) {
  const areas = news.map(({ type }) => type.split('.', 1)[0] as NewsArea);
  const keys = news.flatMap(({ type, communityId }, at) => [
    // Whether I may write there has changed.
    ...(communityId && RIGHTS.includes(type) ? [myRecordKey(communityId), dmKey(communityId)] : []),
    ...keysWithNews(areas[at]!, communityId),
  ]);
  // What was asked before it happened must not answer the reads that follow.
  screenReads.dropBegun();
  for (const queryKey of new Map(keys.map((key) => [hashKey(key), key])).values())
    void client.invalidateQueries({ queryKey, predicate });
  if (areas.some((area) => PLANNED.includes(area))) readWhatsOnAgain(client);
  if (areas.includes('event')) readMyTickets(client);
}

/** Keeps the account's lists up to date with its own channel. The same event twice changes nothing more. */
export function applyUserEvent(client: QueryClient, event: RealtimeEvent) {
  applyInboxThreadEvent(client, event);
  if (event.type !== 'notification.created') return;
  const { notification, replaces } = event;
  if (!isNew(client, notification)) return;
  const more = unreadMore(client.getQueryData(notificationsKey), notification, replaces);
  const add = () => addToList(client, notification, replaces);
  add();
  repeatAfterReads(client.getQueryCache(), notificationsKey, add);
  editAnswer(client, unreadKey, (count) => count + more);
  makeOld(client, [notification]);
}

const MISSED_MS = 600_000;

/**
 * Catches up with what was told while the connection was lost. That is noticed late, and phones' clocks differ. Nothing
 * else is read again: after a restart of the platform everybody's phone comes back at once.
 */
export async function hearMissed(client: QueryClient, lostAt: number) {
  const { notifications } = await client.fetchQuery({ ...notificationsQuery(), staleTime: 0 });
  const missed = notifications.filter(({ createdAt }) => Date.parse(createdAt) > lostAt - MISSED_MS);
  // Live lists are read again anyway.
  if (missed.length > 0) makeOld(client, missed, ({ queryKey }) => !isLiveKey(queryKey));
}
