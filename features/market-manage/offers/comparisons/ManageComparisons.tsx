/*
 * Renders a single row that shows the votes cast over a community's comparison polls and leads to
 * the comparisons page.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useManageComparisons } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** The way from the picks to their polls. */
export function ManageComparisons({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { comparisons, market } = useStrings();
  // Adds up the votes of the polls, not the number of polls: two polls with 12 and 30 votes show
  // 42. Data that has not loaded counts as 0, so the row is there at once and looks the same as
  // with no votes.
  const total = useManageComparisons(communityId).data?.reduce((sum, poll) => sum + poll.totalVotes, 0) ?? 0;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="chart" tone="blue" />}
        title={comparisons.title}
        meta={market.votes(total)}
        chevron
        onPress={() => router.push(toHref(`/community/${communityId}/comparisons`))}
      />
    </Card>
  );
}
