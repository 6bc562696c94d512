import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { SignOutDialog } from '@/auth/SignOutDialog';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';
import { TabTop } from '@/kit/top/TabTop';
import { TopButton } from '@/kit/buttons/TopButton';
import { useShellHue } from '@/shell/communities/shellHue';
import { goToTab } from '@/shell/goToTab';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { TopRow } from '@/shell/tabPage/TopRow';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { AccountCard } from './AccountCard';
import { AccountRows } from './AccountRows';
import { AppSettings } from './AppSettings';

/** Leads to what waits for the person: alerts, and the work of those who help to run a community. */
function Waiting() {
  const { five, tabPages } = useStrings().shell;
  const staffed = useMyCommunities().all.filter(({ role }) => role !== 'member');
  return (
    <Card kind="list">
      <TopRow
        icon="bell"
        title={tabPages.alerts}
        meta={tabPages.alertsMeta}
        count={useUnreadAlerts()}
        onPress={() => goToTab(PLACE_HREF.activity)}
      />
      {staffed.length ? (
        <>
          <Hair inset={50} />
          <TopRow
            icon="manage"
            title={five.manage}
            meta={five.manageMeta(staffed.length)}
            onPress={() => goToTab(PLACE_HREF.studio)}
          />
        </>
      ) : null}
    </Card>
  );
}

function SignOut() {
  const { settings } = useStrings().shell;
  const [asking, setAsking] = useState(false);
  return (
    <>
      <Button variant="secondary" kitIcon="logout" title={settings.signOut} onPress={() => setAsking(true)} />
      <SignOutDialog open={asking} onClose={() => setAsking(false)} />
    </>
  );
}

/** The account, and how the app looks and speaks. */
export function MeScreen() {
  const router = useRouter();
  const { me } = useStrings().shell;
  const own = useMyCommunities().all.filter(({ role }) => role === 'creator');
  useShellHue(own.length === 1 ? (own[0]?.theme ?? null) : null);
  return (
    <TabScroll>
      <TabTop
        title={me.title}
        right={
          <TopButton
            kitIcon="qr"
            label={me.signInOther}
            onPress={() => router.push('/(app)/qr-login/scan')}
          />
        }
      />
      <View style={{ gap: 14, marginTop: 6 }}>
        <AccountCard />
        <Waiting />
        <AccountRows />
        <AppSettings />
        <SignOut />
      </View>
    </TabScroll>
  );
}
