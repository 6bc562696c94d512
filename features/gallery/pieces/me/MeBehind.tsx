import { View } from 'react-native';

import { useShellRole } from '@/core/communities/useMyCommunities';
import { MeScreenBody } from '@/features/me/me-tab/MeScreen';
import { goToTab } from '@/shell/goToTab';
import { AppRails } from '@/shell/tabs/AppRails';
import { barOf, PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** The Me tab with the app's rails beside it, as it lies behind a window on a wide screen. */
export const MeBehind = () => (
  <View style={{ flex: 1, flexDirection: 'row' }}>
    <AppRails places={barOf(useShellRole())} active="me" onPick={(place) => goToTab(PLACE_HREF[place])} />
    <View style={{ flex: 1 }}>
      <MeScreenBody />
    </View>
  </View>
);
