import { StyleSheet, View } from 'react-native';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { eventLine, eventPriceWords, seatWords } from './eventWords';

export function EventHero({ event, onPress }: { event: Event; onPress: () => void }) {
  const strings = useStrings();
  const { c } = useTheme();
  const seats = seatWords(event, strings);
  const [line, price] = [eventLine(event, strings), eventPriceWords(event, strings)];
  const said = useDescribed(line, [price, seats].filter(Boolean).join(', '));
  return (
    <Press
      {...instantPress}
      {...said.control}
      feel="wide"
      role="button"
      aria-label={event.title}
      onPress={() => onPress()}
      style={styles.hero}
    >
      <Grad colors={c.gradient} />
      {event.coverAssetId ? (
        <Img
          uri={publicAssetUrl(event.coverAssetId)}
          w={340}
          h={210}
          recyclingKey={event.id}
          fallback={null}
          style={styles.picture}
        />
      ) : null}
      <Grad colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.75)']} locations={[0.3, 1]} angle={180} />
      <Text {...said.words} variant="overline" numberOfLines={1} style={[styles.white, styles.top]}>
        {line}
      </Text>
      <Text variant="heading" numberOfLines={2} style={styles.white}>
        {event.title}
      </Text>
      <View {...said.rest} style={styles.foot}>
        <Text style={styles.price}>{price}</Text>
        {seats ? (
          <Text variant="note" style={styles.white}>
            {seats}
          </Text>
        ) : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  hero: {
    minHeight: 210,
    justifyContent: 'flex-end',
    gap: 4,
    padding: 16,
    borderRadius: radius.hero,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', inset: 0, backgroundColor: 'transparent' },
  white: { color: '#FFFFFF' },
  top: { textTransform: 'uppercase' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, marginTop: 6 },
  price: {
    ...typeStyle('count'),
    color: '#0D111C',
    backgroundColor: '#FFFFFF',
    paddingVertical: 5,
    paddingHorizontal: 11,
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
});
