import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { Notification } from '@/contract/notification';
import { notificationCountQuery } from '@/core/queries/notificationCount';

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
  const before = useRef(0);
  const settle = useEffectEvent(() => settleAlerts(client, leadsHere));
  useEffect(() => {
    const isMore = count > before.current;
    before.current = isSeen ? count : 0;
    if (isSeen && isMore) settle();
  }, [count, isSeen]);
}
