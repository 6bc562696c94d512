/*
 * Lays out the alerts as a tab: title and button on top, then the invitation to turn alerts on,
 * then the feed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { useChosen } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { notificationsQuery } from '@/core/queries/notifications';
import { TabTop } from '@/kit/top/TabTop';
import { useShellHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { NotificationsFeed, MarkAllRead } from './NotificationsFeed';
import { TurnOnAlerts } from './TurnOnAlerts';

export function AlertsTab() {
  const { tabPages } = useStrings().shell;
  const client = useQueryClient();
  // Without a chosen community, or one without a theme, the shell is given null.
  useShellHue(useChosen().current?.theme ?? null);
  // Pulling down refetches the notifications query for whichever parts are drawn from it.
  return (
    <TabScroll onRefresh={() => void client.refetchQueries(notificationsQuery())}>
      <TabTop title={tabPages.alerts} right={<MarkAllRead />} />
      <View style={{ marginTop: 12 }}>
        <TurnOnAlerts />
        <NotificationsFeed />
      </View>
    </TabScroll>
  );
}
