import { StyleSheet } from 'react-native';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';

export const PlaceLoading = ({ onBack }: { onBack: () => void }) => (
  <Screen bar={<SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />} style={styles.body}>
    <SkeletonList variant="row" count={4} />
  </Screen>
);

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
