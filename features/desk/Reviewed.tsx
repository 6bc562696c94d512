import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

interface ReviewedProps {
  children: ReactNode;
  onBack: () => void;
}

/** A part of the desk that lies over its lanes. */
export function Reviewed({ children, onBack }: ReviewedProps) {
  const { common, modq } = useStrings();
  return (
    <View style={[styles.fill, { backgroundColor: useTheme().c.canvas }]}>
      <View style={useOneColumn()}>
        {/* Wide windows leave out a page's own way back; this one leads to the lanes beneath. */}
        <SubTop
          title={modq.title}
          leading={<TopButton kitIcon="back" label={common.back} onPress={onBack} />}
        />
      </View>
      <Screen blooms={false} style={styles.body}>
        {children}
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, body: { paddingTop: 16 } });
