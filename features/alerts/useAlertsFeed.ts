import { useQuery, useQueryClient, type UseQueryResult } from '@tanstack/react-query';
import { useEffect } from 'react';

import { followLink } from '@/auth/links/followLink';
import type { Notification, NotificationList } from '@/contract/notification';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { notificationsKey, unreadKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';
import { reportAlertsRead, reportAllRead, showAlertsRead, showAllRead } from '@/core/realtime/readAlerts';
import { openInBrowser } from '@/device/links/openInBrowser';

/** The bell still counts what a colleague has seen to meanwhile, or what has passed: the list knows better. */
function useBellFollows({ data, isFetchedAfterMount, isSuccess }: UseQueryResult<NotificationList>) {
  const client = useQueryClient();
  const unread = isSuccess && isFetchedAfterMount ? data.unreadCount : undefined;
  useEffect(() => {
    if (unread !== undefined) editAnswer(client, unreadKey, () => unread);
  }, [client, unread]);
}

/** The person's notifications. One that is opened counts as read at once, here and on the bell. */
export function useAlertsFeed() {
  const router = useWarmRouter();
  const list = useQuery(notificationsQuery());
  useBellFollows(list);
  const readMutate = useOptimisticMutation({
    mutationFn: reportAlertsRead,
    // The count's key lies below this one.
    keys: [notificationsKey],
    apply: showAlertsRead,
  }).mutate;
  const readAll = useOptimisticMutation({
    mutationFn: reportAllRead,
    keys: [notificationsKey],
    apply: showAllRead,
  }).mutate;
  function openAlert({ id, readAt, link, communityId }: Notification) {
    if (!readAt) readMutate([id]);
    if (link?.startsWith('https://')) void openInBrowser(link);
    else if (link) followLink(router, link, communityId);
  }
  return { list, all: list.data?.notifications ?? [], readMutate, readAll, openAlert };
}
