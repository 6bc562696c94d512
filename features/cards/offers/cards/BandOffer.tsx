/*
 * Lays out one offer for two places. The tag, the progress bar and the foot are worked out once,
 * then given either to the small chat card or to a full-width shell for a channel. The
 * priced-button context decides whether the foot shows a price block or leaves the price to the
 * button.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { ChatSeatsBar } from '@/kit/chat/ChatSeatsBar';
import { ChatSegments } from '@/kit/chat/ChatSegments';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import type { IconName } from '@/kit/icons/glyphNames';
import { Tag } from '@/kit/marks/Tag';

import { useHubCompact } from '../../frame/hubVariant';
import { CHANNEL_PAD } from '../../frame/pads';
import { HubMeta, HubTitle } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { couponWords } from '../priceWords';
import { PricedButtonContext } from './Action';
import { ChatOffer, type ChatOfferProps, OfferPicture } from './ChatOffer';
import { KindLabel } from './KindLabel';
import { Price } from './Price';
import { Shell } from './Shell';

interface BandOfferProps extends Omit<ChatOfferProps, 'extra'> {
  /** What a channel shows in the place of the kicker and of `meta`. */
  anatomy: { icon: IconName; label: string; extra?: string | null; sub?: string; bigPrice?: boolean };
  /** "scarce": seats that run out. */
  /** Blocks of their own, from edge to edge. */
  below?: ReactNode;
  /**
   * The tone also picks the component: 'scarce' draws the seats bar, 'accent' a plain progress
   * bar. Null or undefined leaves the bar out.
   */
  bar?: { value: number; tone: 'accent' | 'scarce'; label: string } | null;
}

/** An offer in the look of its place: a small card in a chat, over the whole width in a channel. */
export function BandOffer({ anatomy, bar, below, ...offer }: BandOfferProps) {
  const strings = useStrings();
  const inChat = useHubCompact();
  const priced = useContext(PricedButtonContext);
  const { card, onOpen, band, segments, caption, action } = offer;
  // A coupon's saving takes the place of the offer's own tag, but only while the offer is
  // available. An owned or finished one keeps the tag it came with.
  const saving = card.status === 'available' && couponWords(card, strings);
  const tag = saving ? ({ label: saving, tone: 'mint' } as const) : offer.tag;
  const full = !bar ? null : bar.tone === 'scarce' ? (
    <ChatSeatsBar value={bar.value} label={bar.label} />
  ) : (
    <ProgressBar value={bar.value} tone={bar.tone} height={6} accessibilityLabel={bar.label} />
  );
  const extra = (
    <>
      {full}
      {below}
    </>
  );
  // In a priced layout the button stands alone, as a price block beside it would say the same
  // twice. Elsewhere an owned offer shows no price, and the big price is kept for channels.
  const foot = priced ? (
    action
  ) : (
    <View style={styles.foot}>
      {card.status === 'owned' ? null : <Price card={card} big={!inChat && anatomy.bigPrice} />}
      {action}
    </View>
  );
  // The spread has to come first: `tag` and `action` replace the values inside `offer`. Nothing of
  // `anatomy` reaches the chat card.
  if (inChat) return <ChatOffer {...offer} tag={tag} extra={extra} action={foot} />;
  // The caption goes before the label of the segments, so that label appears in the meta line only
  // when there is no caption.
  return (
    <Shell label={`${anatomy.label}, ${card.title}`} onOpen={onOpen} style={styles.bleed}>
      <View style={card.imageKey ? styles.photo : styles.band}>
        <OfferPicture card={card} band={band} />
      </View>
      <HubSection rule={false} gap={10}>
        <View style={styles.words}>
          <KindLabel icon={anatomy.icon} label={dotted(anatomy.label, anatomy.extra)} />
          <HubTitle text={card.title} />
          <HubMeta text={dotted(anatomy.sub, caption ?? segments?.label)} />
        </View>
        {tag ? <Tag {...tag} style={styles.tag} /> : null}
        {segments ? <ChatSegments {...segments} /> : null}
        {extra}
        {foot}
      </HubSection>
    </Shell>
  );
}

/**
 * The negative margin cancels the channel's padding, which lets the card reach both edges. A
 * photo's height follows its width, so 380 wide gives 200 high, while a band without a photo keeps
 * a fixed height.
 */
const styles = StyleSheet.create({
  bleed: { marginHorizontal: -CHANNEL_PAD },
  photo: { aspectRatio: 1.9 },
  band: { height: 104 },
  words: { gap: 3 },
  tag: { alignSelf: 'flex-start' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
});
