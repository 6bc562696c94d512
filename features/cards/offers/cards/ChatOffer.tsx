/*
 * Lays out an offer as a chat card: picture, kicker, title and line, then tag, segments, extra and
 * action in that order, all within one pressable Shell. Callers hand over their facts as one
 * joined meta string, which ChatOffer splits again to move an event's time into the kicker.
 * OfferPicture supplies the image, with a coloured tile as its fallback. OfferProps is the base
 * that the offer components share.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { ChatCard } from '@/kit/chat/ChatCard';
import { ChatSegments } from '@/kit/chat/ChatSegments';
import { useChatLook } from '@/kit/chat/useChatLook';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TagTone } from '@/kit/marks/Tag';
import { Tag } from '@/kit/marks/Tag';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { ScaledText } from '@/kit/text/ScaledText';
import { CHAT } from '@/kit/theme/chatLook';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { HubMeta } from '../../kit/text/HubHead';
import { V8 } from '../../kit/V8';
import { Shell } from './Shell';

export interface OfferProps {
  card: OfferCardData;
  onOpen: () => void;
}

export interface ChatOfferProps extends OfferProps {
  /** Colours and names the card. */
  band: { tone: TileTone; icon: KitIconName; label?: string };
  /** Parts joined by " · ". An event's first part, its time, goes up into the kicker. */
  meta?: string;
  /**
   * The label does double duty: it goes to ChatSegments and also ends the text line when no
   * caption is given.
   */
  segments?: { total: number; done: number; label: string } | null;
  caption?: string | null;
  tag?: { label: string; tone: TagTone } | null;
  extra?: ReactNode;
  action: ReactNode;
}

/** An item's photo, or a tile in the colours of its kind. */
export function OfferPicture({ card, band }: Pick<ChatOfferProps, 'card' | 'band'>) {
  const tile = (
    <View style={styles.tile}>
      <Grad colors={ART_GRADIENTS[band.tone]} angle={135} />
      <KitIcon name={band.icon} size={44} color="#FFFFFF" cut="none" />
    </View>
  );
  // The card's id is the recycling key, so that a view reused in a list is tied to the offer it
  // now shows.
  return (
    <Img
      uri={publicAssetUrl(card.imageKey)}
      w={520}
      recyclingKey={card.id}
      fallback={tile}
      style={styles.fill}
    />
  );
}

/** An offer among the bubbles. */
export function ChatOffer({
  card,
  onOpen,
  band,
  meta = '',
  segments,
  caption,
  tag,
  extra,
  action,
}: ChatOfferProps) {
  const { c } = useTheme();
  const { urgent } = useChatLook();
  // The separator must stay the same as the one callers join with, or an event's time is no longer
  // cut off. For an event, "Sat 6 pm · Online · 40 going" puts "Sat 6 pm" after the band's label
  // in the kicker and leaves "Online · 40 going" for the line.
  const parts = meta.split(' · ');
  const kicker = dotted(band.label, card.event && parts[0]);
  // An event skips the part that went into the kicker; other kinds keep them all. Only a null or
  // undefined caption gives way to the segments' label: an empty string counts as given and keeps
  // that label out of the line.
  const line = dotted(...parts.slice(card.event ? 1 : 0), caption ?? segments?.label);
  // The kicker is put in capitals for display alone; the Shell's label takes the band's label and
  // the title as they are written.
  return (
    <Shell label={`${band.label ?? ''}, ${card.title}`} onOpen={onOpen} style={styles.shell}>
      <ChatCard image={<OfferPicture card={card} band={band} />}>
        <View style={styles.words}>
          {kicker ? (
            <ScaledText numberOfLines={1} style={[V8.kick, { color: urgent }]}>
              {kicker.toUpperCase()}
            </ScaledText>
          ) : null}
          <ScaledText numberOfLines={2} style={[V8.titleChat, { color: c.ink }]}>
            {card.title}
          </ScaledText>
          <HubMeta text={line} />
        </View>
        {tag ? <Tag {...tag} style={styles.tag} /> : null}
        {segments ? <ChatSegments {...segments} /> : null}
        {extra}
        {action}
      </ChatCard>
    </Shell>
  );
}

const styles = StyleSheet.create({
  shell: { borderRadius: CHAT.size.offerRadius },
  fill: { width: '100%', height: '100%' },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  words: { gap: 3 },
  tag: { alignSelf: 'flex-start' },
});
