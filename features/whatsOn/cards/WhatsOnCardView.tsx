/*
 * Lays out one item as a full card: who offers it, its title with facts and picture, a meta line,
 * a prize if there is one, and the foot with its button. A press target fills the whole card and
 * is drawn first, so what comes after lies above it. The middle block lets touches through to that
 * target, while the heading row and the foot receive the actions for controls of their own.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { woImg } from '../woImg';
import { ctaWords, shortCtaWords } from '../words/ctaWords';
import { noOrphan } from '../words/rowLines';
import { isFull } from '../words/seatsWords';
import type { Words } from '../words/Words';
import { FactLine, MetaLine, PrizeRow } from './cardLines';
import { Foot } from './Foot';
import { Shell } from './Shell';
import type { CardProps } from './WhatsOnCardActions';
import { WhoRow } from './WhoRow';

/**
 * Used for the size asked of the image and for its style, so the two cannot drift apart.
 */
const PICTURE = 56;

/**
 * A full item offers just a look, whatever its call to action is. The short wording is kept for
 * live items of a joined community, except chats. Either wording may come back empty, and the
 * button then falls back to the view label.
 */
function labelOf(words: Words, card: WhatsOnCard) {
  if (isFull(card)) return words.cta.viewIt;
  const isShort = card.live && card.community.joined && card.cta !== 'chat';
  return (isShort ? shortCtaWords(words, card) : ctaWords(words, card)) ?? words.cta.viewIt;
}

/** One item as a card. Its own press lies under its words: a control within a control reaches no keyboard. */
export const WhatsOnCardView = memo(function WhatsOnCardView({
  card,
  actions,
  fill,
}: CardProps & { fill?: boolean }) {
  const words = useStrings().whatsOn;
  const picture = woImg(card.imageKey);
  return (
    <InCommunityColour theme={card.community.theme}>
      <Shell fill={fill}>
        <View role="article" aria-label={card.title} style={styles.card}>
          <Press
            feel="row"
            role="button"
            accessibilityLabel={words.aOpen(card.title)}
            onPressIn={() => actions.onPressIn(card)}
            onPress={() => actions.onOpen(card)}
            style={StyleSheet.absoluteFill}
          />
          <WhoRow card={card} actions={actions} />
          <View style={styles.body}>
            <View style={styles.top}>
              <View style={styles.words}>
                <Text variant="t17" numberOfLines={2}>
                  {noOrphan(card.title)}
                </Text>
                <FactLine card={card} />
              </View>
              {picture ? <Img uri={picture} w={PICTURE} h={PICTURE} style={styles.picture} /> : null}
            </View>
            <MetaLine card={card} />
            {card.prize ? <PrizeRow prize={card.prize} /> : null}
          </View>
          <Foot card={card} actions={actions} label={labelOf(words, card)} />
        </View>
      </Shell>
    </InCommunityColour>
  );
});

/**
 * The body takes no touches, so a tap on the title or picture reaches the press beneath it.
 * Without that the words would cover the card's own target.
 */
const styles = StyleSheet.create({
  card: { padding: 16, paddingTop: 14 },
  body: { marginTop: 12, pointerEvents: 'none' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 14 },
});
