/*
 * Draws one event as a large card that can be pressed as a whole: a cover with a date tile, then
 * the title, the time and place, the seats and the price. Unlike a piece filled with finished
 * text, it takes the event itself and derives its words on each render from the locale, the
 * strings and the seat helpers. It keeps no state, and a press only calls onPress, so where it
 * leads is up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import type { Event } from '@/contract/event';
import { isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { eventWhen } from '@/features/events/eventWhen';
import { eventRowIcon } from '@/features/events/facts/factWords';
import { SeatsBar } from '@/features/events/tiers/SeatsBar';
import { eventPrice } from '@/features/events/tiers/tierWords';
import { Card } from '@/kit/cards/Card';
import { MonthTile } from '@/kit/figures/MonthTile';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { NicheCover } from '@/shell/covers/NicheCover';

/**
 * Used both for the height of the cover box and for the height given to Img, so the two cannot
 * drift apart.
 */
const COVER = 150;

/** The next event, large, at the head of a list. */
export function LeadEventCard({ event, onPress }: { event: Event; onPress: () => void }) {
  const strings = useStrings();
  const { tiers } = strings.events;
  const { c } = useTheme();
  const when = eventWhen(event.startsAt, event.endsAt, useLocale());
  // Without a usable address only NicheCover is drawn. With one, the picture lies over it, as it
  // comes later and fills the box.
  const cover = publicAssetUrl(event.coverAssetId);
  const left = seatsLeftToShow(event);
  // Sold out is tested first and wins over any number. Otherwise null means there is nothing to
  // show, and a number such as 3 becomes tiers.left(3). The bar also needs left to be a number, so
  // a sold-out event whose left is null keeps its words at the foot but has no bar. The price
  // beside them shows tiers.free unless fromPricePaise is above 0.
  const seats = isSoldOut(event) ? tiers.soldOut : left === null ? null : tiers.left(left);
  return (
    <Press feel="wide" role="button" onPress={() => onPress()}>
      <Card kind="bare">
        <View style={styles.cover}>
          <NicheCover communityId={event.communityId} />
          {cover ? <Img uri={cover} w={600} h={COVER} fallback={null} style={styles.picture} /> : null}
          <View style={[styles.date, { backgroundColor: c.sheet }]}>
            <MonthTile iso={event.startsAt} tone={eventRowIcon(event.kind).art} />
          </View>
        </View>
        <View style={styles.body}>
          <View style={styles.words}>
            <Text variant="subheading" numberOfLines={2}>
              {event.title}
            </Text>
            <Text variant="m">{event.location ? `${when} · ${event.location}` : when}</Text>
          </View>
          {seats && left !== null ? <SeatsBar event={event} label={seats} /> : null}
          <View style={styles.foot}>
            <Text style={typeStyle('price')}>
              {event.fromPricePaise > 0 ? eventPrice(event, strings) : tiers.free}
            </Text>
            {seats ? <Text variant="m">{seats}</Text> : null}
          </View>
        </View>
      </Card>
    </Press>
  );
}

/**
 * The picture's transparent background lets NicheCover show through wherever the picture paints
 * nothing. The date tile is placed within the cover box and comes last there, so it stays on top
 * of both.
 */
const styles = StyleSheet.create({
  cover: { height: COVER },
  picture: { position: 'absolute', inset: 0, backgroundColor: 'transparent' },
  date: { position: 'absolute', top: 12, left: 12, borderRadius: radius.md },
  body: { padding: 16, gap: 12 },
  words: { gap: 2 },
  foot: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});
