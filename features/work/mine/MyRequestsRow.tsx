/*
 * Shows a one-row card for the requests the member has made in one community and, on a press,
 * opens the request list narrowed to that community.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { myWorkQuery } from '@/core/queries/work';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** The way from a creator's offers to what I have asked them for; nothing without any. */
export function MyRequestsRow({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { convWork, work } = useStrings();
  // Loading, or a failure without data, also gives an empty list here, so the card stays away
  // until there is something to count.
  const mine = useQuery(myWorkQuery()).data?.requests.filter((row) => row.communityId === communityId) ?? [];
  // One waiting row among three gives mineNeeds(1); with none waiting, the line is mineAll(3).
  const waiting = mine.filter(({ yourTurn }) => yourTurn).length;
  if (mine.length === 0) return null;
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="palette" />}
        title={convWork.buyMto12.titleMyOrders}
        meta={waiting > 0 ? work.mineNeeds(waiting) : work.mineAll(mine.length)}
        onPress={() => router.push(toHref(`/work-requests?communityId=${communityId}`))}
      />
    </Card>
  );
}
