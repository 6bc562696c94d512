import { useIsFocused } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { usePushRules } from './pushRules';

const data = (dataSet: Record<string, string | undefined>) => ({ dataSet }) as ViewProps;

/** A browser's stack only shows and hides its screens: here they slide or fade into view. */
export function PushSlide({ pushed, children }: { pushed: boolean; children: ReactNode }) {
  const focused = useIsFocused();
  const [wasCovered, setCovered] = useState(false);
  usePushRules();
  if (!focused && !wasCovered) setCovered(true);
  // Hidden and shown again, an element plays its animation anew.
  const move = wasCovered ? 'back-a' : pushed ? 'in' : undefined;
  return (
    <View {...data({ zmPushWrap: '' })} style={StyleSheet.absoluteFill}>
      <View {...data({ zmPush: move })} style={styles.fill}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
