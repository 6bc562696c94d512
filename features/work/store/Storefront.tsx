/*
 * Shows members a creator's made-to-order offer as a grid of style cards, two to a row, with a way
 * to ask for something else below. `Storefront` reads the store and shows a list state until there
 * is an offer, which `Offer` then lays out. There a single `canOrder` value decides whether the
 * page shows places, reply time and the own wish, or the card that says why it is closed.
 * `OwnWish` is exported because the AI storefront shows it too.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkStore, WorkStyle } from '@/contract/work';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { madeToOrderQuery } from '@/core/queries/work';
import { ForBrandsRow } from '@/features/growth/enquiry/ForBrandsRow';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonProducts } from '@/kit/states/SkeletonTiles';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { MyRequestsRow } from '../mine/MyRequestsRow';
import { SlotsBar } from '../pieces/SlotsBar';
import { ClosedCard } from './ClosedState';
import { MicLabel } from './MicLabel';
import { StyleCard } from './StyleCard';
import { closedCard, takesOrders } from './takesOrders';

interface StorefrontProps {
  communityId: string;
  onBack: () => void;
}

/** What a creator makes to order, as members see it. */
export function Storefront({ communityId, onBack }: StorefrontProps) {
  const words = useStrings().work.store;
  const query = useQuery(madeToOrderQuery(communityId));
  // Undefined while loading and after a first read that failed. Both cases share a branch with a
  // store that is not offered, so `ListState` gets the whole query and not just its data.
  const store = query.data;
  return (
    <Screen bar={<SubTop title={words.title} onBack={onBack} />}>
      {store?.offered ? (
        <Offer communityId={communityId} store={store} />
      ) : (
        <ListState
          query={query}
          skeleton={<SkeletonProducts />}
          empty={
            <Stack style={{ paddingTop: 12 }}>
              <EmptyState kitIcon="box" title={words.none} body={words.noneBody} />
              <MyRequestsRow communityId={communityId} />
              <ForBrandsRow communityId={communityId} name="" />
            </Stack>
          }
        />
      )}
    </Screen>
  );
}

/**
 * Kept apart from `Storefront` so that its hooks and callbacks run only with a loaded store and
 * need no checks for a missing one.
 */
function Offer({ communityId, store }: { communityId: string; store: WorkStore }) {
  const words = useStrings().work.store;
  // The store's `styles` are renamed because that name belongs to the style sheet at the end,
  // which the markup below uses.
  const { styles: offered, creator, intro, slots, replyDays } = store;
  const router = useRouter();
  // Closes the ways to order, not the styles: the cards get it to disable their order button and
  // can still be opened.
  const canOrder = takesOrders(store);
  const name = creator.displayName ?? '';
  // Keeps its identity while the community and the router stay the same, and so do `open` and
  // `order`, which depend on it. `StyleCard` is memoised, and callbacks made anew with each render
  // would make every card draw again.
  const go = useCallback(
    (page: string) => router.push(toHref(`/community/${communityId}/${page}`)),
    [communityId, router],
  );
  // The card hands its style back, so one function serves the whole grid and no closure is needed
  // for each card.
  const open = useCallback(({ id }: WorkStyle) => go(`made-to-order/style/${id}`), [go]);
  const order = useCallback(({ id }: WorkStyle) => go(`made-to-order/order?styleId=${id}`), [go]);
  // Each even place starts a row and takes its neighbour along, while odd places yield nothing.
  // Styles A, B and C give [A, B] and [C, undefined]; the missing right one becomes a filler, so C
  // keeps to half the width. The left one is always there, which the `!` below relies on. No
  // styles give no rows, and then the label above the grid goes too.
  const rows = offered.flatMap((style, at) => (at % 2 === 0 ? [[style, offered[at + 1]]] : []));
  // The places bar needs both an open store and `slots`, so a store without a monthly limit shows
  // none. Reply time is left out as well when closed, since nobody can ask then.
  return (
    <Stack style={{ paddingTop: 12 }}>
      {intro ? <PurposeLine text={intro} /> : null}
      <View style={styles.maker}>
        <CreatorAvatar name={name} uri={publicAssetUrl(creator.avatarKey)} size={40} />
        <View style={styles.words}>
          <Text numberOfLines={1}>
            {`${words.madeBy} `}
            <Text weight="semibold">{name}</Text>
          </Text>
          {canOrder && replyDays ? <Text variant="m">{words.replies(replyDays)}</Text> : null}
        </View>
      </View>
      {canOrder ? null : <ClosedCard {...closedCard(store)} />}
      {canOrder && slots ? (
        <Card style={styles.slots}>
          <SlotsBar {...slots} />
        </Card>
      ) : null}
      {rows.length > 0 ? <MicLabel text={words.pick} /> : null}
      {rows.length > 0 ? (
        <View style={styles.grid}>
          {rows.map(([left, right]) => (
            <View key={left!.id} style={styles.pair}>
              <StyleCard s={left!} canOrder={canOrder} onOpen={open} onOrder={order} />
              {right ? (
                <StyleCard s={right} canOrder={canOrder} onOpen={open} onOrder={order} />
              ) : (
                <View style={styles.filler} />
              )}
            </View>
          ))}
        </View>
      ) : null}
      {canOrder ? <OwnWish store={store} onAsk={() => go('work/new')} /> : null}
      <MyRequestsRow communityId={communityId} />
      <ForBrandsRow communityId={communityId} name={firstName(name)} />
    </Stack>
  );
}

/** For what is not among the styles. */
export function OwnWish({ store, onAsk }: { store: WorkStore; onAsk: () => void }) {
  const words = useStrings().work.store;
  // A missing or zero `fromPaise` gives the general line, so no starting price of nothing is
  // shown. The button's short title says little by itself, so a screen reader hears the card's
  // title instead.
  return (
    <View style={styles.wish}>
      <MicLabel text={words.own} />
      <Card style={styles.own}>
        <View style={styles.words}>
          <Text style={typeStyle('row')}>{words.ownTitle}</Text>
          <Text variant="m">{store.fromPaise ? words.ownFrom(rupees(store.fromPaise)) : words.ownLine}</Text>
        </View>
        <Button
          variant="mini"
          miniTone="soft"
          on="card"
          title={words.ownAsk}
          accessibilityLabel={words.ownTitle}
          onPress={onAsk}
        />
      </Card>
    </View>
  );
}

/**
 * `minWidth: 0` lets long text shrink inside its row and not push its neighbour out. `filler` has
 * the same flex as a card, which is what halves a row with one style.
 */
const styles = StyleSheet.create({
  maker: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  slots: { paddingVertical: 16, paddingHorizontal: 18 },
  grid: { gap: 8 },
  pair: { flexDirection: 'row', gap: 8 },
  filler: { flex: 1 },
  wish: { gap: gap.block },
  own: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
