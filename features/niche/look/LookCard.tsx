/*
 * Shows a look post as a card: its photo with tags, a row for each tagged piece, and buttons to
 * shop or to book a stylist. A tap on a label in the photo and a tap on a row go through the same
 * onOpen, which either opens the piece itself or brings up the shop sheet. The sheet is mounted
 * just while shopping is true.
 */
import { router } from 'expo-router';
import { Fragment, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LookTag } from '@/contract/structuredPosts';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { Button } from '@/kit/buttons/Button';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardTitle, PostBody } from '@/kit/cards/nicheCard';
import { PostPageContext } from '@/kit/cards/nichePost';
import { Icon } from '@/kit/icons/Icon';
import { Hair } from '@/kit/rows/Hair';
import { toHref } from '@/shell/toHref';

import { leadsOut, lookOf } from './lookOf';
import { LookPhoto } from './LookPhoto';
import { PieceRow } from './PieceRow';
import { storeName } from './storeName';
import { useOpenPiece } from './useOpenPiece';

/**
 * The sheet's module comes through a dynamic import, so the card does not pull it in with its own
 * imports.
 */
const LookShopSheet = lazyPart(
  async () => (await import('@/features/market/look/LookShopSheet')).LookShopSheet,
);

/** A photo whose pieces can be opened one by one, or bought together. */
export function LookCard({ post, communityId, plain }: PostBodyProps) {
  const words = useStrings().lightKinds.look;
  // On the post's page the line between rows starts at 61, past the thumb of 52 and the gap of 9
  // in PieceRow; elsewhere it runs the full width.
  const onPage = useContext(PostPageContext);
  // Pieces are told apart by their index in tags; those in opened get their icon in the primary
  // colour.
  const { open, opened } = useOpenPiece(communityId);
  const [shopping, setShopping] = useState(false);
  const look = lookOf(post);
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!look) return plain;

  const { imageAssetId, tags, stylistBookingTypeId } = look;
  // The rows choose their role and icon by the same leadsOut test, so a change here has to be made
  // there too.
  const onOpen = (tag: LookTag, index: number) => (leadsOut(tag) ? open({ tag, index }) : setShopping(true));
  // Its button is drawn just when the look has a stylistBookingTypeId, so the address is not built
  // without one.
  const book = () =>
    router.push(toHref(`/community/${communityId}/events/book?type=${stylistBookingTypeId}`));
  return (
    <View style={styles.card}>
      <CardLabel icon="sparkle" text={words.tile} extra={look.series} />
      {look.title ? <CardTitle text={look.title} /> : null}
      <PostBody repeats={[look.title]} />
      <LookPhoto
        look={look}
        size={post.attachments.find(({ assetId }) => assetId === imageAssetId)}
        onOpen={onOpen}
      />
      <View>
        {tags.map((tag, index) => (
          <Fragment key={index}>
            {index > 0 ? <Hair inset={onPage ? 61 : 0} /> : null}
            <PieceRow
              {...{ tag, index }}
              assetId={imageAssetId}
              meta={storeName(tag.url) || (tag.productId ? words.fromShop(null) : null)}
              role={leadsOut(tag) ? 'link' : 'button'}
              end={
                <Icon
                  size={15}
                  name={leadsOut(tag) ? 'external-link' : 'shopping-bag'}
                  color={opened.has(index) ? 'primary' : 'muted'}
                />
              }
              onPress={() => onOpen(tag, index)}
            />
          </Fragment>
        ))}
      </View>
      <View style={styles.actions}>
        {tags.length ? (
          <Button
            variant="mini"
            miniTone="p"
            full={false}
            kitIcon="bag"
            title={words.shop}
            onPress={() => setShopping(true)}
          />
        ) : null}
        {stylistBookingTypeId ? (
          <Button variant="mini" full={false} on="card" title={words.askStylist} onPress={book} />
        ) : null}
      </View>
      {shopping ? (
        <LookShopSheet look={look} communityId={communityId} onClose={() => setShopping(false)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
