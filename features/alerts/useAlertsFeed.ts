import { useQuery } from '@tanstack/react-query';

import { followLink } from '@/auth/links/followLink';
import type { Notification } from '@/contract/notification';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { notificationsKey } from '@/core/queries/keys';
import { notificationsQuery } from '@/core/queries/notifications';
import { reportAlertsRead, reportAllRead, showAlertsRead, showAllRead } from '@/core/realtime/readAlerts';
import { openInBrowser } from '@/device/links/openInBrowser';

/** The person's notifications. One that is opened counts as read at once, here and on the bell. */
export function useAlertsFeed() {
  const router = useWarmRouter();
  const list = useQuery(notificationsQuery());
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
