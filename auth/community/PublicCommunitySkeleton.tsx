/*
 * Holds the place of a community's head and lists with grey lines while its page loads.
 */
import { View } from 'react-native';

import { Line } from '@/kit/states/Skeleton';
import { SkeletonList } from '@/kit/states/SkeletonList';

export const PublicCommunitySkeleton = () => (
  <View style={{ paddingTop: 12, gap: 12 }}>
    <Line width="62%" height={24} />
    <Line width="44%" height={12} />
    <Line width="100%" height={12} top={8} />
    <Line width="80%" height={12} />
    <SkeletonList />
  </View>
);
