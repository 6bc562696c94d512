/*
 * Draws the studio's tab with its real title and search button, above grey shapes for what is not
 * there yet: a summary card, then a card of five rows.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Pulse } from '@/kit/motion/Pulse';
import { Line, Skeleton } from '@/kit/states/Skeleton';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { TabFrame } from './TabFrame';

/** The studio while it loads. */
export function ManageSkeleton() {
  const { manageTab, shell } = useStrings();
  // The search button is only for show, as TabFrame gives its buttons an empty handler. One Pulse
  // holds all shapes of the first card, so they beat together.
  return (
    <TabFrame title={manageTab.title} buttons={[{ icon: 'search', label: shell.home.search }]}>
      <Card>
        <Pulse>
          <Line width="36%" height={11} />
          <Line width="46%" height={30} top={12} />
          <Line width="88%" height={12} top={12} />
          <Skeleton style={{ height: 44, marginTop: 14, borderRadius: 12 }} />
        </Pulse>
      </Card>
      <Card kind="list" style={{ marginTop: 12 }}>
        <SkeletonRows count={5} />
      </Card>
    </TabFrame>
  );
}
