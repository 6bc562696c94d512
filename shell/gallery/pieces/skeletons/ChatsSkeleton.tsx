/*
 * Stands in for the list of chats with placeholder chips and a card of seven rows, inside a
 * TabFrame that already carries the real title and search label from the strings.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { TabFrame } from '../../../skeletons/TabFrame';

/** The list of chats while it loads. */
export function ChatsSkeleton() {
  const { chats, home } = useStrings().shell;
  return (
    <TabFrame title={chats.title} buttons={[{ icon: 'search', label: home.search }]}>
      <SkeletonChips />
      <Card kind="list" style={{ marginTop: 12 }}>
        <SkeletonRows count={7} circle />
      </Card>
    </TabFrame>
  );
}
