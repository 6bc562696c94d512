import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { belowButtons } from '@/kit/layout/safeBottom';
import { space } from '@/kit/theme/sizes';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

/** Stands in the composer's place while nobody may write in the whole community. */
export function SuspendedBar({ communityId }: { communityId: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: belowButtons(bottom, space[3]) }]}>
      <SuspendedNotice communityId={communityId} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    paddingTop: space[2],
    paddingHorizontal: space[3],
  },
});
