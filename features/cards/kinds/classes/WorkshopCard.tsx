/*
 * Lays out a workshop card: the head with a small date tile beside it, the facts, a bar of taken
 * seats, the extra facts, and the price with its button. The date and the seats arrive raw and are
 * turned into words and a share here, while the other texts come ready. Colours for the tile come
 * from the chat theme and the seats label from the app's strings.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubCardAction } from '../../frame/hubBody';
import type { Discounted } from '../../kit/actions/footData';
import { HubBar } from '../../kit/actions/HubBar';
import { monthOf, weekdayOf } from '../../kit/cardDates';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V8Action } from '../../kit/v8/V8Action';
import { V8Extras } from '../../kit/v8/V8Extras';
import type { V8Facts } from '../../kit/v8/V8Facts';

export interface WorkshopData extends HubHeadData, Discounted {
  startsAt: string;
  facts: readonly HubFactRow[];
  /**
   * Raw counts, unlike the ready value and text that SeatsBar takes, which is why the body uses
   * HubBar directly.
   */
  seats?: { left: number; of: number } | null;
  v8: Omit<V8Facts, 'owned'>;
  action: HubCardAction;
}

/**
 * Stacks month, day and weekday from one ISO time. The day number comes from getDate, which reads
 * the date in the device's time zone.
 */
function DateTile({ iso }: { iso: string }) {
  const { tint, tintInk } = useChatColours();
  const word = [typeStyle('micro'), { color: tintInk }];
  return (
    <View style={[styles.tile, { backgroundColor: tint }]}>
      <ScaledText style={word}>{monthOf(iso).toUpperCase()}</ScaledText>
      <ScaledText style={[typeStyle('name'), { color: tintInk }]}>{new Date(iso).getDate()}</ScaledText>
      <ScaledText style={word}>{weekdayOf(iso).toUpperCase()}</ScaledText>
    </View>
  );
}

/**
 * The bar fills with seats taken, while its label tells the seats left: 3 left of 12 gives (12 -
 * 3) / 12, a bar at 0.75. A total of zero gives an empty bar and avoids dividing by zero.
 */
export function Workshop({ data, compact }: CompactBodyProps<WorkshopData>) {
  const words = useStrings().offers.hubV7A;
  const { seats } = data;
  return (
    <>
      <HubTop head={data} thumb={<DateTile iso={data.startsAt} />} />
      <HubFacts rows={data.facts} />
      {seats ? (
        <HubSection>
          <HubBar
            value={seats.of > 0 ? (seats.of - seats.left) / seats.of : 0}
            label={words.seatsLeft(seats.left, seats.of)}
          />
        </HubSection>
      ) : null}
      <V8Extras {...data.v8} />
      <V8Action compact={compact} price={data.price} was={data.was} note={data.note} action={data.action} />
    </>
  );
}

const styles = StyleSheet.create({
  tile: { width: 68, paddingVertical: 8, alignItems: 'center', borderRadius: 14, borderCurve: 'continuous' },
});
