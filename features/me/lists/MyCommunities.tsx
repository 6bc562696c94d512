/*
 * Lists the communities of a person in two groups: first those in which they are the creator, with
 * a button to the studio, then the joined ones, which can be sorted. The body splits the list of
 * useMyCommunities by role, loads the groups of the joined ones and hands both to useSorted. The
 * plan in each joined row comes from a separate query of subscriptions, which may arrive later
 * than the rows.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useGroupsOf } from '@/core/communities/useGroupsOf';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { subscriptionsQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { logoOf } from '@/shell/communities/communityLook';
import { goToTab } from '@/shell/goToTab';
import { useMemberCount } from '@/shell/niche/nicheWords';
import { CommunityLatestRow } from '@/shell/rows/CommunityLatestRow';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { SubPage } from '@/shell/SubPage';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toHref } from '@/shell/toHref';

import { toDoIn } from '../toDo';
import { type CommunityOrder, ORDERS, planWords, useSorted } from './useSorted';

/** A community that the person runs, with what waits there. */
export function RunRow({ community }: { community: MyCommunity }) {
  const router = useWarmRouter();
  const { yours } = useStrings().shell;
  const members = useMemberCount();
  const toDo = toDoIn(community, useToday(community.id).data);
  // A community without a niche is counted in the words for 'other'.
  const count = members(community.niche ?? 'other', community.memberCount);
  // The address of the studio tab names no community, so the choice travels through the store. It
  // is set before the tab changes, or the studio could first draw with the community chosen
  // earlier.
  const manage = () => {
    useCurrentCommunity.getState().set(community.id);
    goToTab(PLACE_HREF.studio);
  };
  return (
    <Row
      leading={<Logo uri={logoOf(community)} name={community.name} of={community} />}
      title={community.name}
      meta={toDo > 0 ? `${count} · ${yours.toDo(toDo)}` : count}
      right={
        <Button
          variant="mini"
          title={yours.manage}
          aria-label={`${yours.manage}, ${community.name}`}
          onPress={manage}
        />
      }
      onPress={() => router.push(toHref(`/(app)/community/${community.id}`))}
    />
  );
}

function MyCommunitiesBody() {
  useAccountTheme();
  const router = useWarmRouter();
  const { myCommunities: words, shell } = useStrings();
  const { all, query } = useMyCommunities();
  // Kept in the component only, so a new mount starts again with the latest first.
  const [order, setOrder] = useState<CommunityOrder>('latest');
  // This filter and the next are exact opposites, so a community lands in just one of the two
  // lists. A role other than creator counts as joined, whatever else it allows.
  const run = all.filter(({ role }) => role === 'creator');
  const joined = all.filter(({ role }) => role !== 'creator');
  // Groups are loaded for the joined communities alone, since the run ones are neither sorted nor
  // shown with their latest message. An entry can still be undefined, which useSorted accepts.
  const groups = useGroupsOf(joined.map(({ id }) => id)).byId;
  const sorted = useSorted(joined, groups, order);
  // Stays undefined until the subscriptions are known. planWords then returns nothing, so no row
  // says free to somebody who pays.
  const plans = useQuery(subscriptionsQuery()).data;
  const plan = { free: shell.yours.free, failed: words.paymentFailed };
  // An empty list may mean loading, failed or truly empty, so ListState gets the query together
  // with the words for empty. The heading of the joined ones counts as first only when no run
  // communities stand above it, and the choice of order appears from two joined communities on, as
  // a single one has nothing to sort.
  return (
    <SubPage title={words.title} fallback="/(app)/(tabs)">
      {all.length === 0 ? (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="users"
              title={words.empty}
              body={words.emptyBody}
              action={words.find}
              onAction={() => router.push(toHref('/(app)/discover?tab=communities'))}
            />
          }
        />
      ) : null}
      {run.length > 0 ? (
        <>
          <SectionLabel first tight text={words.run} />
          <Card kind="list">
            {run.map((community) => (
              <RunRow key={community.id} community={community} />
            ))}
          </Card>
        </>
      ) : null}
      {joined.length > 0 ? (
        <>
          <SectionLabel tight first={run.length === 0} text={words.joined} />
          {joined.length > 1 ? (
            <View style={{ marginBottom: 12 }}>
              <Segmented
                kind="value"
                label={words.order}
                options={ORDERS.map((key) => ({ key, label: words.orders[key] }))}
                value={order}
                onChange={setOrder}
              />
            </View>
          ) : null}
          <Card kind="list">
            {sorted.map((community) => (
              <CommunityLatestRow
                key={community.id}
                community={community}
                groups={groups[community.id]}
                meta={planWords(community.id, plans, plan)}
                onPress={() => router.push(toHref(`/(app)/community/${community.id}`))}
              />
            ))}
          </Card>
        </>
      ) : null}
    </SubPage>
  );
}

/** All communities of the person, those that they run first. */
export const MyCommunities = () => (
  <FirstPaint name="my-communities" skeleton={<SubPageSkeleton />}>
    <MyCommunitiesBody />
  </FirstPaint>
);
