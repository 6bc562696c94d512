/*
 * Lists the communities in which the person is more than a member, with a card for each. A card
 * takes its head from the list entry and runs a query of its own for the three counts, so one
 * community's failure leaves the other cards standing.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { todayInsightsQuery } from '@/core/queries/studio';
import { Card } from '@/kit/cards/Card';
import { Count } from '@/kit/marks/Count';
import { EmptyState } from '@/kit/states/EmptyState';
import { Hair } from '@/kit/rows/Hair';
import type { IconName } from '@/kit/icons/glyphNames';
import { IconTile } from '@/kit/icons/IconTile';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { TabTop } from '@/kit/top/TabTop';
import { Text } from '@/kit/text/Text';
import { logoOf } from '@/shell/communities/communityLook';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';

/**
 * A count of zero is written as quiet text, and only a number above it gets the Count mark.
 */
const Task = ({ icon, title, count }: { icon: IconName; title: string; count: number }) => (
  <Row
    leading={<IconTile icon={icon} />}
    title={title}
    right={count ? <Count n={count} /> : <Text tone="meta">0</Text>}
  />
);

/** What waits for the team of one community. */
function TodayCard({ community }: { community: MyCommunity }) {
  const { home, tabPages } = useStrings().shell;
  const { data, isPending, error, refetch } = useQuery(todayInsightsQuery(community.id));
  const { role, teamRole, creatorName } = community;
  // Whoever is not a content manager gets the moderator's words here, creators included, but the
  // row below uses them only when the role is not creator.
  const helps = teamRole === 'content_manager' ? home.contentManagerFor : home.moderatorFor;
  // A failed refetch keeps the counts from before on screen. The error takes the card's place only
  // when there is nothing to show, and the retry then repeats this one query.
  if (error && !data) return <ReadFailed error={error} onRetry={refetch} />;
  return (
    <Card kind="list">
      <Row
        leading={<Logo uri={logoOf(community)} name={community.name} of={community} />}
        title={community.name}
        meta={role === 'creator' ? home.members(community.memberCount) : helps(creatorName)}
      />
      <Hair />
      {isPending ? <SkeletonRows count={3} /> : null}
      {data ? (
        <>
          <Task icon="shield" title={tabPages.heldForReview} count={data.heldForReview} />
          <Task icon="user-plus" title={tabPages.joinRequests} count={data.pendingJoinRequests} />
          <Task icon="message-circle" title={tabPages.openInbox} count={data.inbox.priorityOpen} />
        </>
      ) : null}
    </Card>
  );
}

/** The communities that the person runs or helps to run, with what waits there today. */
export function StudioTab() {
  const { tabs, tabPages } = useStrings().shell;
  const { all, query } = useMyCommunities();
  // This is empty also while the list loads or after it failed, which is why the empty state below
  // waits for isSuccess as well.
  const staffed = all.filter(({ role }) => role !== 'member');
  useHoldAppHue(true);
  return (
    <TabScroll>
      <TabTop title={tabs.manage} />
      <View style={{ gap: 14, marginTop: 4 }}>
        {staffed.map((community) => (
          <TodayCard key={community.id} community={community} />
        ))}
        {query.isSuccess && !staffed.length ? (
          <EmptyState kitIcon="manage" title={tabPages.studioEmpty} body={tabPages.studioEmptyBody} />
        ) : null}
      </View>
    </TabScroll>
  );
}
