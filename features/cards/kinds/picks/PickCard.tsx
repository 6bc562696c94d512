/*
 * Draws a creator's recommended product, either as a plain pick or as a running deal. PickChannel
 * looks the card up among the member's picks. A usable deal goes to DealChannel with its fields
 * renamed, and everything else falls to Pick, which ends in PickFoot. Both routes send the button
 * press to the same onOpen.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { memberPicksQuery } from '@/core/queries/memberPicks';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps } from '../../frame/hubBody';
import { HUB_PAD } from '../../frame/pads';
import { HubMini } from '../../kit/actions/HubMini';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubHead, HubMeta } from '../../kit/text/HubHead';
import { HubRule, HubSection } from '../../kit/text/HubSection';
import { useHubCommunityId, useHubCreator } from '../../kit/useHubCreator';
import { DealChannel } from './DealCard';
import { Marks, PICTURE_HEIGHTS } from './Marks';

/** A pick; as a deal while it is one for this member. */
export function PickChannel({ data: card, onOpen }: HubBodyProps<OfferCardData>) {
  // May be missing, in which case the query below is disabled; the empty string only fills the
  // query's argument.
  const communityId = useHubCommunityId();
  const { data } = useQuery({ ...memberPicksQuery(communityId ?? ''), enabled: Boolean(communityId) });
  // Both tests are needed: an entry with this card's id but another kind must not be shown as a
  // deal.
  const deal = data?.deals.find(({ id, kind }) => id === card.id && kind === 'deal');
  // Also covers a query that is disabled, still loading or failed without data, so the plain pick
  // shows first and may turn into a deal later. The price is compared with null, so a price of 0
  // still counts as a deal. DealChannel gets closed as false, which leaves the ending to the
  // deadline.
  if (!deal?.dealEndsAt || deal.pricePaise === null) return <Pick card={card} onOpen={onOpen} />;
  return (
    <DealChannel
      onOpen={onOpen}
      data={{
        product: card.title,
        store: deal.merchant,
        pricePaise: deal.pricePaise,
        wasPaise: deal.mrpPaise,
        endsAt: deal.dealEndsAt,
        imageUri: deal.imageKey,
        closed: false,
        onGet: onOpen,
      }}
    />
  );
}

interface PickProps {
  card: OfferCardData;
  onOpen: () => void;
}

/**
 * Shows the card's own data and waits for no query. Here Marks gets the creator's first name,
 * unlike on the deal card.
 */
function Pick({ card, onOpen }: PickProps) {
  const { hubKinds, affiliateLink } = useStrings().offers;
  const { first } = useHubCreator();
  // With no pick on the card, all three are undefined: the line loses the shop and the saving, and
  // no note is quoted.
  const { merchant, percentOff, note } = card.pick ?? {};
  // Keeps the order of the deal card's line: shop, saving, then what the creator may earn.
  const line = dotted(
    merchant,
    percentOff ? hubKinds.percentOff(percentOff) : null,
    first && hubKinds.mayEarn(first),
  );
  return (
    <>
      <HubMedia
        uri={publicAssetUrl(card.imageKey)}
        icon="star"
        height={PICTURE_HEIGHTS}
        recyclingKey={card.id}
      >
        <Marks first={first} />
      </HubMedia>
      <HubSection rule={false}>
        <HubHead kicker={[hubKinds.shopTheLook, affiliateLink]} title={card.title} line={line} />
        <HubMeta text={note && `“${note}”`} lines={3} />
      </HubSection>
      <PickFoot card={card} onOpen={onOpen} />
    </>
  );
}

/**
 * The former price is nested inside the price, so it never stands alone. Without a price, only the
 * button that names the shop is left.
 */
function PickFoot({ card, onOpen }: PickProps) {
  const { c } = useTheme();
  const { offers } = useStrings();
  const [price, was] = [hubPrice(card, offers.free), hubWas(card)];
  return (
    <>
      <HubRule />
      <View style={styles.foot}>
        {price ? (
          <View style={styles.prices}>
            <ScaledText style={[typeStyle('price'), { color: c.ink }]}>{price}</ScaledText>
            {was ? (
              <ScaledText style={[typeStyle('rowSub'), styles.struck, { color: c.meta }]}>{was}</ScaledText>
            ) : null}
          </View>
        ) : null}
        <HubMini title={offers.viewOn(card.pick?.merchant ?? '')} icon="bag" onPress={onOpen} />
      </View>
    </>
  );
}

/**
 * The auto margin on prices pushes the button to the right edge, and flex-end keeps it there when
 * there are no prices. Wrapping lets a long shop name move the button to a second row, which is
 * why the foot has a minimum height and not a fixed one.
 */
const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    minHeight: 54,
    paddingHorizontal: HUB_PAD,
    paddingVertical: 10,
  },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 6, marginRight: 'auto' },
  struck: { textDecorationLine: 'line-through' },
});
