import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { useTimely } from '@/core/clock/useTimely';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { MonthTile } from '@/kit/figures/MonthTile';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { bookableUntil } from '../booking/bookingRules';
import { eventWhen } from '../eventWhen';
import { WatchRecordingMini } from '../recordings/WatchRecordingMini';
import { SeatsBar } from '../tiers/SeatsBar';
import { tierTone } from '../tiers/tierRules';
import { priceWords, rowMeta, seatsWords } from './rowWords';

interface EventRowProps {
  event: Event;
  /** Its place in the list, which gives its colour. */
  index: number;
  inDays?: boolean;
  onOpen: () => void;
}

/** Who comes late finds neither seats nor a price. */
function useBegun(given: Event) {
  const hasBegun = useTimely((now) => bookableUntil(given) <= now);
  return { hasBegun, event: hasBegun ? { ...given, seats: null } : given };
}

export function EventRow({ event: given, index, inDays = false, onOpen }: EventRowProps) {
  const strings = useStrings();
  const { hasBegun, event } = useBegun(given);
  const words = strings.eventsHub;
  const isOnline = event.kind === 'online';
  const row = {
    title: event.title,
    leading: <MonthTile iso={event.startsAt} tone={tierTone(index)} here={isOnline} />,
    onPress: onOpen,
  };
  if (event.status === 'completed') {
    const watch = event.recordingUrl ? <WatchRecordingMini short url={event.recordingUrl} /> : null;
    return <Row wrap {...row} meta={isOnline ? strings.events.kinds.online : event.location} right={watch} />;
  }
  const action = isOnline ? words.join : inDays || hasBegun ? words.view : priceWords(event, strings);
  const right =
    !isOnline && isSoldOut(event) ? (
      <Tag label={strings.events.soldOut} tone="danger" style={styles.soldOut} />
    ) : (
      <Button variant="mini" title={action} onPress={onOpen} />
    );
  return <Row wrap {...row} meta={rowMeta(event, inDays, strings)} right={right} />;
}

export function WorkshopRow({ event: given, onOpen }: Pick<EventRowProps, 'event' | 'onOpen'>) {
  const strings = useStrings();
  const { hasBegun, event } = useBegun(given);
  const seats = isSoldOut(event) ? strings.events.soldOut : seatsWords(event, strings);
  const when = inIndia(eventWhen(event.startsAt, event.endsAt, useLocale()), strings);
  return (
    <Row
      wrap
      topAligned
      leading={<CalendarDate iso={asInIndia(event.startsAt)} />}
      title={
        <View style={styles.title}>
          {event.kitIncluded ? <Tag label={strings.eventsMore.kitIncluded} tone="mint" icon="box" /> : null}
          <Text variant="rowTitle" weight="bold">
            {event.title.split(': ')[0]}
          </Text>
        </View>
      }
      meta={
        <View style={styles.meta}>
          <Text variant="m">{dotted(when, !hasBegun && priceWords(event, strings))}</Text>
          {seats && seatsLeftToShow(event) !== null ? <SeatsBar event={event} label={seats} /> : null}
          <Text variant="m">{dotted(seats, event.location)}</Text>
        </View>
      }
      right={<Button variant="mini" title={strings.eventsHub[hasBegun ? 'view' : 'book']} onPress={onOpen} />}
      onPress={onOpen}
    />
  );
}

const styles = StyleSheet.create({
  soldOut: { alignSelf: 'center' },
  title: { alignItems: 'flex-start', gap: 4 },
  meta: { gap: 6 },
});
