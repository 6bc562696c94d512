/*
 * Draws placeholders for the Me tab inside a TabFrame that already has its translated title and
 * two button labels. A card with a round and two lines comes first, then a list card of five rows.
 * The round and its lines sit in one Pulse, so they move together.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Pulse } from '@/kit/motion/Pulse';
import { Line } from '@/kit/states/Skeleton';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { Round } from '../../../skeletons/PageTop';
import { TabFrame } from '../../../skeletons/TabFrame';

/** The Me tab while it loads. */
export function MeSkeleton() {
  const { me } = useStrings().shell;
  return (
    <TabFrame
      title={me.title}
      buttons={[
        { icon: 'qr', label: me.signInOther },
        { icon: 'sliders', label: me.settings },
      ]}
    >
      <Card>
        <Pulse style={{ flexDirection: 'row', alignItems: 'center', gap: 14 }}>
          <Round size={64} />
          <View style={{ flex: 1 }}>
            <Line width="55%" height={16} />
            <Line width="75%" height={12} top={8} />
          </View>
        </Pulse>
      </Card>
      <Card kind="list" style={{ marginTop: 12 }}>
        <SkeletonRows count={5} circle />
      </Card>
    </TabFrame>
  );
}
