import type { QueryClient } from '@tanstack/react-query';

import type { Notification } from '@/contract/notification';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { sameAccount } from '@/core/cache/sessionOwner';
import { editAnswer, patchWhere } from '@/core/cache/listEdits';
import { momentNow } from '@/core/clock/platformTime';
import { notificationsKey, unreadKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';

export const reportAlertsRead = (ids: string[]) =>
  answerOf(api.POST('/v1/me/notifications/read', { body: { ids } }));

/** Marks those that are unread, however far back they were read, and gives how many they were. */
function markRead(client: QueryClient, isMeant: (alert: Notification) => boolean) {
  const readAt = momentNow();
  const marked = new Set<string>();
  patchWhere<Notification>(
    client,
    notificationsKey,
    (alert) => !alert.readAt && isMeant(alert),
    (alert) => {
      marked.add(alert.id);
      return { ...alert, readAt };
    },
  );
  return marked.size;
}

/** Shows these notifications as read, in their list and on the bell. */
export function showAlertsRead(client: QueryClient, ids: string[]) {
  const hits = markRead(client, ({ id }) => ids.includes(id));
  const less = (count: number) => Math.max(0, count - hits);
  editAnswer(client, notificationsKey, (list) => ({ ...list, unreadCount: less(list.unreadCount) }));
  editAnswer(client, unreadKey, less);
}

/** The list may hold the newest alone: all that are older count as read, too. */
export const reportAllRead = (newestId: string) =>
  answerOf(api.POST('/v1/me/notifications/read', { body: { upTo: newestId } }));

export function showAllRead(client: QueryClient) {
  markRead(client, () => true);
  editAnswer(client, notificationsKey, (list) => ({ ...list, unreadCount: 0 }));
  editAnswer(client, unreadKey, () => 0);
}

/** The chat that they lead to says nothing of a plan, or of its end. */
const isOwnNews = (type: string) => type === 'group.access_ends' || type.startsWith('subscription.');

/** What the link adds to a chat or a post, such as one of its comments, is seen there, too. */
export const tellsOfChat =
  (page: string) =>
  ({ type, link }: Notification) =>
    !isOwnNews(type) && Boolean(link?.split('?')[0]!.endsWith(page));

/** A list with as many unread ones as the bell shows is up to date: most pages need not ask for it. */
async function newestAlerts(client: QueryClient) {
  const known = client.getQueryData(notificationsKey);
  if (known && known.unreadCount === client.getQueryData(unreadKey)) return known;
  const list = await client.fetchQuery({ ...notificationsQuery(), staleTime: 0 });
  editAnswer(client, unreadKey, () => list.unreadCount);
  return list;
}

async function settle(client: QueryClient, leadsHere: (alert: Notification) => boolean) {
  if (client.getQueryData(unreadKey) === 0) return;
  const isReaderHere = sameAccount();
  const { notifications } = await newestAlerts(client);
  const ids = notifications.flatMap((alert) => (!alert.readAt && leadsHere(alert) ? alert.id : []));
  if (!ids.length || !isReaderHere()) return;
  await reportAlertsRead(ids);
  showAlertsRead(client, ids);
}

/** Whoever is at the page that an alert leads to has seen what it tells. One that fails stays unread. */
export const settleAlerts = (client: QueryClient, leadsHere: (alert: Notification) => boolean) =>
  void settle(client, leadsHere).catch(() => undefined);
