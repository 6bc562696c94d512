import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWebUpdate } from '@/core/updates/webUpdate';
import { applyWebUpdate } from '@/core/updates/webWorker';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useWideKind, webRailWidth, type WideKind } from '@/kit/layout/windowKind';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { TwoLineBanner } from '../TwoLineBanner';

const WIDTH = 440;

function placeOf(kind: WideKind, windowWidth: number): ViewStyle {
  if (kind === 'web') return { left: webRailWidth(windowWidth) + 24, bottom: 24, width: WIDTH };
  if (kind === 'phone') return { left: 16, right: 16, bottom: 104 };
  return { left: (windowWidth - WIDTH) / 2, bottom: 108, width: WIDTH };
}

/** Says that the page has a new version. */
export function WebUpdateBanner() {
  const { c } = useTheme();
  const strings = useStrings().common;
  const place = placeOf(useWideKind(), useWindowDimensions().width);
  return (
    <View role="alert" aria-live="assertive" style={[styles.prompt, place, { boxShadow: c.shadow.toast }]}>
      <TwoLineBanner
        wrap
        leading={<KitIcon name="refresh" size="s" color={c.primaryTop} />}
        title={strings.webUpdateTitle}
        meta={strings.webUpdateMeta}
        right={
          <View style={styles.actions}>
            <Button variant="mini" title={strings.webUpdateReload} onPress={() => void applyWebUpdate()} />
            <Press
              accessibilityRole="button"
              accessibilityLabel={strings.webUpdateDismiss}
              hitSlop={10}
              onPress={() => useWebUpdate.setState({ dismissed: true })}
            >
              <Icon name="x" size={18} color={c.ink3} />
            </Press>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { position: 'absolute', zIndex: 50, borderRadius: 14 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
