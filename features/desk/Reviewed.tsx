import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { BackDisc } from '@/kit/buttons/BackDisc';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { Press } from '@/kit/press/Press';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface ReviewedProps {
  children: ReactNode;
  onBack: () => void;
}

/** A part of the desk that lies over its lanes. */
export function Reviewed({ children, onBack }: ReviewedProps) {
  const { top } = useSafeAreaInsets();
  const { common } = useStrings();
  const column = useOneColumn();
  return (
    <View style={[styles.fill, { backgroundColor: useTheme().c.canvas }]}>
      <View style={[column, { paddingTop: top + 10, paddingHorizontal: pageX, paddingBottom: 6 }]}>
        <Press role="button" aria-label={common.back} style={styles.back} onPress={onBack}>
          <BackDisc />
        </Press>
      </View>
      <Screen blooms={false}>{children}</Screen>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, back: { alignSelf: 'flex-start' } });
