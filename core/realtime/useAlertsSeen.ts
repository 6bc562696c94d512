import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { Notification } from '@/contract/notification';
import { notificationCountQuery } from '@/core/queries/notificationCount';
import { notificationsQuery } from '@/core/queries/notifications';

import { settleAlerts } from './readAlerts';
import { useInSight } from './useInSight';

/**
 * Whoever has this page before them, with all that it holds, has seen what the bell tells of it, also what it tells
 * meanwhile.
 */
export function useAlertsSeen(leadsHere: (alert: Notification) => boolean, isWhole = true) {
  const client = useQueryClient();
  const isSeen = useInSight() && isWhole;
  const { data: count = 0 } = useQuery({ ...notificationCountQuery(), enabled: false });
  // The newest words of a chat take the place of unread ones: the number stays, and they are news all the same.
  const { data: newest } = useQuery({
    ...notificationsQuery(),
    enabled: false,
    select: ({ notifications }) => notifications[0]?.id,
  });
  const before = useRef({ count: 0, newest });
  const settle = useEffectEvent(() => settleAlerts(client, leadsHere));
  useEffect(() => {
    const last = before.current;
    const isMore = count > last.count || (last.newest !== undefined && last.newest !== newest);
    before.current = { count: isSeen ? count : 0, newest };
    if (isSeen && isMore) settle();
  }, [count, isSeen, newest]);
}
