import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { useModeTheme } from '@/kit/theme/useTheme';

/** Phones lose the network for a moment whenever they change from one to another. */
const LASTS_MS = 2000;

function useLastingOffline() {
  const offline = useConnectivity((state) => state.offline);
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLasts, offline ? LASTS_MS : 0, offline);
    return () => clearTimeout(timer);
  }, [offline]);
  return offline && lasts;
}

/** Frames the screens, and says above them while the phone is offline. */
export function OfflineFrame({ children }: { children: ReactNode }) {
  const offline = useLastingOffline();
  const insets = useSafeAreaInsets();
  const { c } = useModeTheme();
  const { cantReach } = useStrings().offline;
  return (
    <View style={{ flex: 1, backgroundColor: c.bg }}>
      {offline ? (
        <View
          role="status"
          aria-live="polite"
          style={[styles.line, { paddingTop: insets.top + 5, backgroundColor: c.inset }]}
        >
          <Icon name="wifiOff" size={14} color={c.ink2} />
          <Text variant="caption" style={{ color: c.ink2 }}>
            {cantReach}
          </Text>
        </View>
      ) : null}
      <SafeAreaInsetsContext.Provider value={offline ? { ...insets, top: 0 } : insets}>
        {/* A phone on its side has its camera, or its buttons, beside the page. */}
        <View style={{ flex: 1, paddingLeft: insets.left, paddingRight: insets.right }}>{children}</View>
      </SafeAreaInsetsContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingBottom: 5 },
});
