import { StyleSheet, View } from 'react-native';

import type { Event, EventKind } from '@/contract/event';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { eventKindIcon } from '@/features/events/hub/eventKindIcon';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { KindCircle } from '@/kit/icons/KindCircle';
import { useWideKind } from '@/kit/layout/windowKind';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

const KIND_TONES = {
  meetup: 'teal',
  workshop: 'orange',
  online: 'blue',
  trip: 'green',
  camp: 'gold',
  show: 'pink',
} satisfies Record<EventKind, TileTone>;

export const isOver = ({ status, startsAt, endsAt }: Event, now: number) =>
  status === 'completed' || Date.parse(endsAt ?? startsAt) <= now;

interface ManageEventRowProps {
  event: Event;
  index: number;
  over: boolean;
  begun: boolean;
  onOpen: (event: Event) => void;
  /** Left out until links can be written. */
  onShare?: (event: Event) => void;
}

export function ManageEventRow({ event, index, over, begun, onOpen, onShare }: ManageEventRowProps) {
  const { c } = useTheme();
  const isPhone = useWideKind() === 'phone';
  const { events, eventTools } = useStrings();
  const words = eventTools.list;
  const { kind, status, title, startsAt, seats, seatsLeft } = event;

  function tag() {
    if (status === 'cancelled') return <Tag tone="danger" label={events.manage.status.cancelled} />;
    if (status === 'draft') return <Tag label={words.draftTag} />;
    if (over) return null;
    // Whoever comes late to an online event still buys a ticket.
    if (begun && kind !== 'online') return <Tag tone="accent" label={words.onNow} />;
    if (seats && (seatsLeft ?? 0) <= 0) return <Tag tone="gold" label={events.manage.status.sold_out} />;
    const states = event.tiers.map(({ state }) => state);
    if (states.every((state) => state === 'not_started' || state === 'ended'))
      return <Tag label={events.tiers.state[states.includes('not_started') ? 'not_started' : 'ended']} />;
    return <Tag tone="mint" label={words.onSale} />;
  }

  const state = tag();
  const booked = seats
    ? words.ofSeatsLong(seats - (seatsLeft ?? 0), seats)
    : words.noLimit(event.tiers.reduce((sum, { sold }) => sum + sold, 0));
  const line = `${shortDate(startsAt)} · ${booked}`;
  return (
    <>
      {index > 0 ? <Hair inset={70} /> : null}
      <Row
        wrap
        chevron
        leading={<KindCircle icon={eventKindIcon(kind)} hue={TILE_TONES.light[KIND_TONES[kind]].ink} />}
        title={title}
        // Beside the buttons a state leaves a phone no room for the words of a name.
        meta={
          state && isPhone ? (
            <>
              <Text style={[typeStyle('rowSub'), { color: c.meta }]}>{line}</Text>
              <View style={styles.below}>{state}</View>
            </>
          ) : (
            line
          )
        }
        onPress={() => onOpen(event)}
        style={styles.row}
        right={
          <View style={styles.end}>
            {isPhone ? null : <View style={styles.tag}>{state}</View>}
            {onShare && !over && !event.hostGroupId && isShareable('event', status) ? (
              <RowShare label={title} onPress={() => onShare(event)} />
            ) : null}
          </View>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { paddingRight: 6 },
  end: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -8, pointerEvents: 'box-none' },
  tag: { pointerEvents: 'none' },
  below: { marginTop: 6 },
});
