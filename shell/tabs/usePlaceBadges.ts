import { useCurrent } from '@/core/communities/useCurrent';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';

/** Where something new waits, as the rails tell it. */
export function usePlaceBadges() {
  const { current } = useCurrent();
  const hasAlerts = useUnreadAlerts() > 0;
  const unread = current?.unread;
  return {
    messages: unread ? unread.dm + unread.inbox > 0 : false,
    activity: hasAlerts,
    me: hasAlerts && current?.role !== 'creator',
  };
}
