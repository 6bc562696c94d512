import { useQuery } from '@tanstack/react-query';

import { notificationCountQuery } from '@/core/queries/notificationCount';
import { useAuth } from '@/core/session/useAuth';

/** How many notifications the person has not seen; 0 while that is unknown. */
export function useUnreadAlerts() {
  const enabled = useAuth((auth) => auth.status === 'signedIn');
  return useQuery({ ...notificationCountQuery(), enabled }).data ?? 0;
}
