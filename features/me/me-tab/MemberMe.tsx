/*
 * Lays out the Me tab for whoever is not in the creator role. A wide window gets the full card
 * with the staff rows in a card of their own; a narrow one gets the header card, with the page
 * link and the staff rows in its slots. The rest is the same for both, ending with the way to
 * start a community.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { useWideShell } from '@/kit/layout/windowKind';
import { SectionHead } from '@/kit/page/SectionHead';
import { EDITOR, shownUrl } from '@/shell/menu/linkPage';
import { toHref } from '@/shell/toHref';

import { LineRow } from './LineRow';
import { MeCardMember, MemberHeaderCard, MemberPageLink } from './MeCards';
import { MoreRows } from './MoreRows';
import { type StuffItem, StuffList } from './StuffList';
import { useMyPage } from './useMeData';
import { useStaffRow } from './useStaffRow';

/** What everybody finds on their own page who runs no community. */
export function MemberMe() {
  const router = useWarmRouter();
  const { courseEnd, final1121ChatsMe, final1121Home, shell } = useStrings();
  const { me } = shell;
  // Decides in two places: without an address the list loses its page row, and the narrow header
  // card gets no `link` and falls back to its own buttons.
  const { url } = useMyPage();
  // MeScreen sends everybody but the 'creator' role here, while useStaffRow turns away 'member',
  // so any other role may well have rows.
  const staff = useStaffRow();
  const isWide = useWideShell();
  // The null holds the place of the page row, so the order is written down once: five items with
  // an address, four without.
  const items: (StuffItem | null)[] = [
    {
      key: 'purchases',
      icon: 'bag',
      title: me.purchasesAndPlans,
      meta: me.purchasesAndPlansMeta,
      href: toHref('/(app)/purchases'),
    },
    // No other page leads there.
    {
      key: 'courses',
      icon: 'book',
      title: courseEnd.mine.title,
      meta: courseEnd.mine.rowMeta,
      href: toHref('/(app)/my-courses'),
    },
    url
      ? {
          key: 'page',
          icon: 'link',
          title: me.bioLink,
          meta: final1121ChatsMe.pageRowMeta(shownUrl(url)),
          href: EDITOR,
        }
      : null,
    {
      key: 'plan',
      icon: 'cal',
      title: me.bookings,
      meta: me.bookingsMeta,
      href: toHref('/(app)/whats-on/plan'),
    },
    {
      key: 'find',
      icon: 'search',
      title: final1121Home.findTitle,
      meta: final1121Home.findMeta,
      href: toHref('/(app)/discover?tab=communities'),
    },
  ];
  // The nulls have to go before StuffList, which reads a key from each item and sets its hairlines
  // by position.
  return (
    <>
      {isWide ? (
        <>
          <MeCardMember />
          {staff ? <Card kind="list">{staff}</Card> : null}
        </>
      ) : (
        <MemberHeaderCard link={url ? <MemberPageLink url={url} /> : undefined} foot={staff} />
      )}
      <MoreRows />
      <StuffList title={me.yourStuff} items={items.filter((item) => item !== null)} />
      <View>
        <SectionHead title={me.ownCommunity} />
        <Card kind="list">
          <LineRow
            icon="plus"
            accent
            title={me.startTitle}
            meta={me.startMeta}
            onPress={() => router.push(toHref('/(app)/create-community'))}
          />
        </Card>
      </View>
    </>
  );
}
