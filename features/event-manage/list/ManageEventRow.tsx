import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event, EventKind } from '@/contract/event';
import { bookableSeats } from '@/core/format/seats';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { eventKindIcon } from '@/features/events/hub/eventKindIcon';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { KindCircle } from '@/kit/icons/KindCircle';
import { useWideKind } from '@/kit/layout/windowKind';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useLargeLetters } from '@/kit/text/textSize';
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
  const isLarge = useLargeLetters();
  const { events, eventTools } = useStrings();
  const words = eventTools.list;
  const { kind, status, title, startsAt, seats, seatsLeft } = event;

  function stateOf(): { label: string; tone?: TagTone; isLong?: true } | null {
    if (status === 'cancelled') return { tone: 'danger', label: events.manage.status.cancelled };
    if (status === 'draft') return { label: words.draftTag };
    if (over) return null;
    // "On sale" would be untrue of what is on, and before and after its sale. Whoever comes late to an online event
    // still buys a ticket.
    if (begun && kind !== 'online') return { tone: 'accent', label: words.onNow };
    if (seats && bookableSeats(event) <= 0) return { tone: 'gold', label: events.manage.status.sold_out };
    const states = event.tiers.map(({ state }) => state);
    if (states.every((state) => state === 'not_started' || state === 'ended')) {
      const label = events.tiers.state[states.includes('not_started') ? 'not_started' : 'ended'];
      return { label, isLong: true };
    }
    return { tone: 'mint', label: words.onSale };
  }

  const state = stateOf();
  const tag = state && <Tag tone={state.tone} label={state.label} />;
  // There a long word beside the buttons would leave no room for the words of a name.
  const isBelow = isPhone && (isLarge || state?.isLong);
  const booked = seats
    ? words.ofSeatsLong(seats - (seatsLeft ?? 0), seats)
    : words.noLimit(event.tiers.reduce((sum, { sold }) => sum + sold, 0));
  const line = `${shortDate(asInIndia(startsAt))} · ${booked}`;
  return (
    <>
      {index > 0 ? <Hair inset={70} /> : null}
      <Row
        wrap
        chevron
        leading={<KindCircle icon={eventKindIcon(kind)} hue={TILE_TONES.light[KIND_TONES[kind]].ink} />}
        title={title}
        meta={
          tag && isBelow ? (
            <>
              <Text style={[typeStyle('rowSub'), { color: c.meta }]}>{line}</Text>
              <View style={styles.below}>{tag}</View>
            </>
          ) : (
            line
          )
        }
        onPress={() => onOpen(event)}
        style={styles.row}
        right={
          <View style={styles.end}>
            {isBelow ? null : <View style={styles.tag}>{tag}</View>}
            {onShare && !over && isShareable('event', status) ? (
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
