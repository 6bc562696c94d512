import { useQueryClient } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { notificationsQuery } from '@/core/queries/notifications';
import { TabTop } from '@/kit/top/TabTop';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { NotificationsFeed, MarkAllRead } from './NotificationsFeed';
import { TurnOnAlerts } from './TurnOnAlerts';

export function AlertsTab() {
  const { tabPages } = useStrings().shell;
  const client = useQueryClient();
  useHoldAppHue(true);
  return (
    <TabScroll onRefresh={() => void client.refetchQueries(notificationsQuery())}>
      <TabTop title={tabPages.alerts} right={<MarkAllRead />} />
      <TurnOnAlerts />
      <NotificationsFeed />
    </TabScroll>
  );
}
