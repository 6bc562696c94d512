import { useFocusEffect } from 'expo-router';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { TopButton } from '@/kit/buttons/TopButton';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

interface ReviewedProps {
  communityId: string;
  children: ReactNode;
  /** To what lies beneath; without it the way back leaves the desk. */
  onStep?: () => void;
  onLeave: () => void;
}

/** A part of the desk that lies over its lanes. */
export function Reviewed({ communityId, children, onStep, onLeave }: ReviewedProps) {
  const { common, modq } = useStrings();
  useFocusEffect(useCallback(() => (onStep ? onStepBack(onStep) : undefined), [onStep]));
  return (
    <View style={[styles.fill, { backgroundColor: useTheme().c.canvas }]}>
      <View style={useOneColumn()}>
        {/* Wide windows leave out a page's own way back; this one leads to the lanes beneath. */}
        <SubTop
          title={modq.title}
          subtitle={useMine(communityId)?.name}
          leading={<TopButton kitIcon="back" label={common.back} onPress={onStep ?? onLeave} />}
        />
      </View>
      <Screen blooms={false} style={styles.body}>
        {children}
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, body: { paddingTop: 16 } });
