import { View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { Pulse } from '@/kit/motion/Pulse';
import { Skeleton, upTo } from '@/kit/states/Skeleton';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

/** Communities and their groups while they load. */
export const HomeSkeleton = () => (
  <View style={{ gap: 16 }}>
    {upTo(2).map((at) => (
      <Card kind="bare" key={at}>
        <Pulse>
          <Skeleton style={{ height: 88, borderRadius: 0 }} />
        </Pulse>
        <SkeletonRows count={4} />
      </Card>
    ))}
  </View>
);
