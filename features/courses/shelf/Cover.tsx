import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { Img } from '@/kit/pictures/Img';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { NicheCover } from '@/shell/covers/NicheCover';

const SIZE = 56;

interface CoverProps {
  course: Pick<Course, 'coverAssetId'>;
  /** Whose picture shows without a cover; the route's community otherwise. */
  communityId?: string;
}

export const Cover = ({ course: { coverAssetId }, communityId }: CoverProps) => (
  <View style={styles.frame}>
    <NicheCover communityId={communityId} w={SIZE} />
    {coverAssetId ? (
      <Img uri={publicAssetUrl(coverAssetId)} w={SIZE} h={SIZE} style={styles.own} fallback={null} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  frame: { width: SIZE, height: SIZE, borderRadius: 16, overflow: 'hidden' },
  own: { width: SIZE, height: SIZE, backgroundColor: 'transparent' },
});
