import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { useIsCovered } from './CoveredFreeze';
import { usePushRules } from './pushRules';

const data = (dataSet: Record<string, string | undefined>) => ({ dataSet }) as ViewProps;

/** A browser's stack only shows its screens: here they slide or fade into view, and hide under the next one. */
export function PushSlide({ pushed, children }: { pushed: boolean; children: ReactNode }) {
  const covered = useIsCovered();
  const [wasCovered, setCovered] = useState(false);
  usePushRules();
  if (covered && !wasCovered) setCovered(true);
  // Named anew when the page is back, its animation plays anew.
  const move = covered ? undefined : wasCovered ? 'back-a' : pushed ? 'in' : undefined;
  return (
    <View {...data({ zmPushWrap: '' })} style={[StyleSheet.absoluteFill, covered && styles.covered]}>
      <View {...data({ zmPush: move })} style={styles.fill}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  covered: { visibility: 'hidden' } as ViewStyle,
});
