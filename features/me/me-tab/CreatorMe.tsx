/*
 * Lays out the Me tab for a person in the creator role, from top to bottom in the order of the
 * elements returned at the end. Data and texts come from hooks, here or in the parts it mounts,
 * and the copy callback passes straight through to the card, which calls it after an address was
 * copied.
 */
import { Fragment } from 'react';
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';
import { logoOf } from '@/shell/communities/communityLook';
import { useMemberCount } from '@/shell/niche/nicheWords';
import { toHref } from '@/shell/toHref';

import { MeCardColumnCreator } from './MeCards';
import { MoreRows } from './MoreRows';
import { RunRow } from './RunRow';
import { type StuffItem, StuffList } from './StuffList';
import { useStaffRow } from './useStaffRow';

/**
 * Draws its heading and card without asking whether the list is empty; MeScreen mounts it, through
 * CreatorMe, for the creator role only.
 */
function RunCommunities() {
  const router = useWarmRouter();
  const { yourCommunities } = useStrings().final1121Home;
  const members = useMemberCount();
  // Narrower than the filter in useStaffRow, which takes every role but 'member': communities the
  // person merely helps in are left out here.
  const run = useMyCommunities().all.filter(({ role }) => role === 'creator');
  // The hairline stands before a row and is skipped at index 0, so three communities give two
  // lines. Its inset of 76 is what RunRow puts left of the words: 16 padding, 48 logo, 12 gap.
  return (
    <View>
      <SectionHead title={yourCommunities} />
      <Card kind="list">
        {run.map((community, at) => (
          <Fragment key={community.id}>
            {at > 0 ? <Hair inset={76} /> : null}
            <RunRow
              name={community.name}
              logo={logoOf(community)}
              meta={members(community.niche ?? 'other', community.memberCount)}
              fresh={community.unread?.posts ?? 0}
              onPress={() => router.push(toHref(`/(app)/community/${community.id}`))}
            />
          </Fragment>
        ))}
      </Card>
    </View>
  );
}

/** What a creator finds on their own page: `onCopied` hears that the address of their page was copied. */
export function CreatorMe({ onCopied }: { onCopied: (share: () => void) => void }) {
  const { courseEnd, myCommunities, shell } = useStrings();
  const { me } = shell;
  // Null when there is no staff work; the test below then leaves out the card too, which would
  // otherwise stand empty.
  const staff = useStaffRow();
  // StuffList keeps this order on the screen.
  const items: StuffItem[] = [
    {
      key: 'purchases',
      icon: 'bag',
      title: me.purchasesAndPlans,
      meta: me.purchasesAndPlansMeta,
      href: toHref('/(app)/purchases'),
    },
    {
      key: 'courses',
      icon: 'book',
      title: courseEnd.mine.title,
      meta: courseEnd.mine.rowMeta,
      href: toHref('/(app)/my-courses'),
    },
    {
      key: 'communities',
      icon: 'users',
      title: myCommunities.title,
      meta: myCommunities.rowMeta,
      href: toHref('/(app)/my-communities'),
    },
    {
      key: 'plan',
      icon: 'cal',
      title: me.bookings,
      meta: me.bookingsMeta,
      href: toHref('/(app)/whats-on/plan'),
    },
  ];
  return (
    <>
      <MeCardColumnCreator onCopied={onCopied} />
      {staff ? <Card kind="list">{staff}</Card> : null}
      <MoreRows />
      <RunCommunities />
      <StuffList title={me.yourStuff} items={items} />
    </>
  );
}
