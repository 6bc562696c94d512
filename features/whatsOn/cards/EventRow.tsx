import { Fragment, memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { LivePhoto } from '@/kit/marks/LiveBadge';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { woImg } from '../woImg';
import { noOrphan, rowLines, type RowPart } from '../words/rowLines';
import { useWords } from '../words/useWords';
import type { DayShown } from '../words/whenWords';
import { shownName } from '../words/Words';
import type { WhatsOnCardActions } from './WhatsOnCardActions';

export function EventAvatar({ card, size = 40 }: { card: WhatsOnCard; size?: number }) {
  const { live } = useStrings().whatsOn;
  const { creator, community } = card;
  const uri = woImg(creator.name ? creator.avatarKey : (creator.avatarKey ?? community.avatarKey));
  const photo = { name: shownName(card), uri, size };
  return card.live ? <LivePhoto {...photo} label={live} /> : <PersonPhoto {...photo} />;
}

export function PartsLine({ parts, style }: { parts: readonly RowPart[]; style?: StyleProp<TextStyle> }) {
  const { c } = useTheme();
  const looks = {
    meta: { color: c.meta },
    live: { color: c.badge, fontFamily: font.rn.semibold },
    price: { color: c.ink, fontFamily: font.rn.extrabold },
    scarce: { color: c.happeningInk, fontFamily: font.rn.bold },
  };
  return (
    <Text variant="m" numberOfLines={1} style={style}>
      {parts.map(({ text, tone }, at) => (
        <Fragment key={text}>
          {at > 0 && ' · '}
          <Text style={looks[tone]}>{text.replaceAll(' ', '\u00A0')}</Text>
        </Fragment>
      ))}
    </Text>
  );
}

interface EventRowProps
  extends Partial<Pick<WhatsOnCardActions, 'onPressIn'>>, Pick<WhatsOnCardActions, 'onOpen'> {
  card: WhatsOnCard;
  dayShown?: DayShown;
}

/** An item as a compact row of a list card. */
export const EventRow = memo(function EventRow({ card, onOpen, onPressIn, dayShown = null }: EventRowProps) {
  const { words, hindi } = useWords();
  const { who, line3 } = rowLines(words, card, hindi, dayShown);
  const said = useDescribed([...who, ...line3].map(({ text }) => text).join(', '));
  return (
    <InCommunityColour theme={card.community.theme}>
      <Press
        {...said.control}
        feel="wide"
        role="button"
        accessibilityLabel={words.aOpen(card.title)}
        onPressIn={() => onPressIn?.(card)}
        onPress={() => onOpen(card)}
        style={styles.row}
      >
        <EventAvatar card={card} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {noOrphan(card.title)}
          </Text>
          <View {...said.words}>
            <PartsLine parts={who} style={styles.who} />
            {line3.length > 0 && <PartsLine parts={line3} style={styles.price} />}
          </View>
        </View>
      </Press>
    </InCommunityColour>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  words: { flex: 1, minWidth: 0 },
  title: { ...typeStyle('rowTight'), fontFamily: font.rn.extrabold },
  who: { marginTop: 2 },
  price: { marginTop: 1 },
});
