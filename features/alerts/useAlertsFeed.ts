import { type QueryClient, useQuery } from '@tanstack/react-query';

import { followLink } from '@/auth/links/followLink';
import type { Notification } from '@/contract/notification';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { notificationsKey, unreadKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';
import { openInBrowser } from '@/device/openInBrowser';

function showRead(client: QueryClient, ids: string[]) {
  const readAt = new Date().toISOString();
  const isHit = (alert: Notification) => !alert.readAt && ids.includes(alert.id);
  const hits = client.getQueryData(notificationsKey)?.notifications.filter(isHit).length ?? 0;
  editAnswer(client, notificationsKey, ({ notifications, unreadCount }) => ({
    notifications: notifications.map((alert) => (isHit(alert) ? { ...alert, readAt } : alert)),
    unreadCount: Math.max(0, unreadCount - hits),
  }));
  editAnswer(client, unreadKey, (count) => Math.max(0, count - hits));
}

/** The person's notifications. One that is opened counts as read at once, here and on the bell. */
export function useAlertsFeed() {
  const router = useWarmRouter();
  const list = useQuery(notificationsQuery());
  const readMutate = useOptimisticMutation({
    mutationFn: (ids: string[]) => answerOf(api.POST('/v1/me/notifications/read', { body: { ids } })),
    // The count's key lies below this one.
    keys: [notificationsKey],
    apply: showRead,
  }).mutate;
  function openAlert({ id, readAt, link, communityId }: Notification) {
    if (!readAt) readMutate([id]);
    if (link?.startsWith('https://')) void openInBrowser(link);
    else if (link) followLink(router, link, communityId);
  }
  return { list, all: list.data?.notifications ?? [], readMutate, openAlert };
}
