/*
 * Decides what a person sees at the page of a paused community. The community is looked up in the
 * person's own list: if it is there and suspended, the paused page opens with rows and buttons
 * that depend on the role. Otherwise a list state stands in its place, whose empty note says
 * either that the pause is over or that the community is not theirs. The paused part turns the
 * community into props for the layout and keeps one piece of state, whether the leave dialog is
 * open.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { LeaveCommunityDialog } from '../about/LeaveCommunityDialog';
import { Home19 as SuspendedCommunity, type Home19Item as WhatItMeansRow } from './Home19';

/** Says what the pause of one of my communities means, or that it is over. */
export function SuspendedPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { communityAbout, shell } = useStrings();
  const words = communityAbout.paused;
  const onBack = usePaneBack();
  const { all, query } = useMyCommunities();
  // Undefined both before the list has come and when the community is not in it. That is why its
  // fields are read with `?.` below, and why `ListState` gets the query along with the note.
  const mine = all.find(({ id }) => id === communityId);
  // Replaces this page instead of pushing onto it, so that going back from the community does not
  // lead to a notice about a pause that has ended.
  const open = () => router.replace(toHref(`/community/${communityId}`));
  // Shown only when the community is not suspended, so finding it in the list is enough here to
  // say that the pause is over.
  const note = mine ? (
    <EmptyState kitIcon="check" tone="success" title={words.over} action={words.open} onAction={open} />
  ) : (
    <EmptyState
      kitIcon="groups"
      title={words.notMine}
      action={shell.edge.goHome}
      onAction={() => goToTab(PLACE_HREF.index)}
    />
  );
  return (
    <InCommunityColour theme={mine?.theme}>
      {mine?.communityStatus === 'suspended' ? (
        <Paused community={mine} onBack={onBack} />
      ) : (
        <Screen bar={<SubTop title={mine?.name} onBack={onBack} />}>
          <View style={styles.note}>
            <ListState query={query} empty={note} />
          </View>
        </Screen>
      )}
    </InCommunityColour>
  );
}

/**
 * Mounted only while the status is 'suspended'. When the list reports another status this goes
 * away, and the open dialog with it.
 */
function Paused({ community, onBack }: { community: MyCommunity; onBack: () => void }) {
  const { id, name, handle, avatarKey, role } = community;
  const router = useRouter();
  const { communityAbout, shell } = useStrings();
  const words = communityAbout.paused;
  const [isLeaving, setLeaving] = useState(false);
  const isCreator = role === 'creator';
  // One key does three jobs: it finds the row's texts in `words.rows`, identifies the row in the
  // list, and picks the page in `pages` when the row is pressed.
  const row = (key: keyof typeof words.rows, dir: 'in' | 'out', icon: KitIconName): WhatItMeansRow => ({
    key,
    ...words.rows[key],
    lead: { k: 'io', dir, icon },
  });
  // Both roles start with reading. A creator then sees what happens to sales and orders, anyone
  // else what happens to their plan and purchases.
  const rows = isCreator
    ? [row('read', 'in', 'eye'), row('sales', 'out', 'repeat'), row('orders', 'in', 'box')]
    : [row('read', 'in', 'eye'), row('plan', 'out', 'repeat'), row('bought', 'in', 'check')];
  // `satisfies` makes the compiler ask for a page for every key of `words.rows`, while the wider
  // declared type lets `onOpen` look one up by a plain string. A row without a known key leads to
  // '/'.
  const pages: Record<string, string> = {
    read: `/community/${id}`,
    plan: '/subscriptions',
    bought: '/purchases',
    sales: `/community/${id}/market/manage`,
    orders: `/community/${id}/market/manage/orders`,
  } satisfies Record<keyof typeof words.rows, string>;
  // This goes into a query string, so it must be encoded: a plain "Tea & Talk" would end the
  // subject at the "&", while "Tea%20%26%20Talk" arrives whole.
  const subject = encodeURIComponent(isCreator ? shell.edge.appealSubject(name) : name);
  return (
    <>
      <SuspendedCommunity
        logoName={name}
        logoUri={publicAssetUrl(avatarKey)}
        title={name}
        subPart1={`@${handle}`}
        subPart2={shell.edge.suspendedWord}
        mPart1={words.forNow}
        mPart2={words.underReview}
        whatItMeansForYouTitle={words.means}
        whatItMeansForYou={rows}
        onBack={onBack}
        onOpen={({ key = '' }) => router.push(toHref(pages[key] ?? '/'))}
        onLeave={isCreator ? undefined : () => setLeaving(true)}
        onContactSupport={() =>
          router.push(toHref(`/help/new?target=platform&category=moderation&subject=${subject}`))
        }
      />
      <LeaveCommunityDialog community={community} open={isLeaving} onClose={() => setLeaving(false)} />
    </>
  );
}

const styles = StyleSheet.create({ note: { paddingTop: 16 } });
