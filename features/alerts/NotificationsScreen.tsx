/*
 * Shows the feed under a bar with a way back, and colours the page for the person's role. A
 * creator sees a community's theme; whoever runs none sees the account's.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { useAccountTheme, useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { NotificationsFeed, MarkAllRead } from './NotificationsFeed';
import { TurnOnAlerts } from './TurnOnAlerts';

/** The alerts as a page of their own, behind the bell. */
export function NotificationsScreen() {
  const { tabPages } = useStrings().shell;
  const router = useRouter();
  const currentId = useCurrentCommunity(({ id }) => id);
  const run = useMyCommunities().all.filter(({ role }) => role === 'creator');
  // The current community counts only if the person runs it. Somebody who runs b and c while a is
  // current gets b, the first of their own; with none, this is undefined.
  const picked = run.find(({ id }) => id === currentId) ?? run[0];
  useCommunityTheme(picked);
  // Exactly one of the two themes has something to apply: the flag is true just when no community
  // was picked.
  useAccountTheme(!picked);
  return (
    <Screen
      bar={
        <SubTop
          title={tabPages.alerts}
          line={false}
          maxWidth={ONE_COLUMN_MAX}
          right={<MarkAllRead />}
          onBack={() => goBack(router)}
        />
      }
    >
      <View style={{ marginTop: 12 }}>
        <TurnOnAlerts />
        <NotificationsFeed />
      </View>
    </Screen>
  );
}
