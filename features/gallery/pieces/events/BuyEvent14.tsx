/*
 * Draws where a traveller sleeps: a top bar with an optional share button, a line of purpose, a
 * card for one stay with the people in its room, and the list of all nights. BuyEvent14 spreads
 * one record into these four pieces, and taps go back out through the record's handlers. The card
 * and the steps are filled from separate fields, so the stay that the card shows must also be kept
 * right in the steps.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowItem } from '@/kit/design/RowItem';
import { Kicker } from '@/kit/page/Kicker';
import { Purpose } from '@/kit/page/Purpose';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyEvent14Record extends StepsRecord {
  subPart?: string;
  onBack?: () => void;
  /**
   * Also decides whether the share button exists: without this handler the header passes undefined
   * as its right side.
   */
  onHeaderShare?: () => void;
  purpose?: string;
  /** The place and the dates of the stay. */
  span?: string;
  span2?: string;
  /** Lodging and room. */
  t17?: string;
  /** The kind of room, and how many of its places are filled. */
  m?: string;
  /**
   * The middle of three parts that the card joins with spaces. The dividing dot belongs to the
   * text of m, not to the code.
   */
  m2?: string;
  m3?: string;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /**
   * Receives the row whose action was pressed, so one handler serves the whole list and must tell
   * the rows apart by their contents.
   */
  onAction?: (row: RowItem) => void;
}

export function BuyEvent14Header({ subPart, onBack, onHeaderShare }: BuyEvent14Record) {
  const words = useStrings().convEvents.buyEvent14;
  return (
    <SubTop
      title={words.titleYourStay}
      subtitle={fmt(words.subMyTickets, subPart)}
      onBack={onBack}
      right={
        onHeaderShare && <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
      }
    />
  );
}

export const BuyEvent14Purpose = ({ purpose }: BuyEvent14Record) => <Purpose text={purpose} parentGap={0} />;

export function BuyEvent14Card(props: BuyEvent14Record) {
  // The parts are joined with one space: "Kaza ·" and "22–25 Nov" give "Kaza · 22–25 Nov". A
  // missing part counts as empty text in join, so the word "undefined" does not appear, though the
  // space stays. A row without a key is identified by its position, so rows that can be reordered
  // or removed should bring their own key.
  const { span, span2, t17, m, m2, m3, rows1 = [], onOpen, onAction } = props;
  const { c } = useTheme();
  return (
    <Card kind="list">
      <View style={styles.head}>
        <Kicker icon="mappin" text={[span, span2].join(' ')} color={c.primary} />
        <Text variant="t17">{t17}</Text>
        <Text variant="m" numberOfLines={1}>
          {[m, m2, m3].join(' ')}
        </Text>
      </View>
      <Hair />
      {rows1.map((row, at) => (
        <DesignRow key={row.key ?? at} row={row} onOpen={onOpen} onAction={onAction} />
      ))}
    </Card>
  );
}

/**
 * The heading is a fixed string read by a hook during the render; only the steps and their handler
 * come from the record.
 */
export const BuyEvent14Section1 = ({ steps, onStep }: BuyEvent14Record) => (
  <DesignSteps title={useStrings().convEvents.buyEvent14.sectionEveryNight} steps={steps} onStep={onStep} />
);

/** Where a traveller sleeps each night, and who shares the room. */
export const BuyEvent14 = (record: BuyEvent14Record) => (
  <>
    <BuyEvent14Header {...record} />
    <BuyEvent14Purpose {...record} />
    <BuyEvent14Card {...record} />
    <BuyEvent14Section1 {...record} />
  </>
);

/**
 * The three rows match "3 of 3", and the card's stay repeats the second step. The traveller's own
 * row has no action, while the two room mates each have one labelled "Message".
 */
export const buyEvent14Demo: BuyEvent14Record = {
  subPart: 'Hill Trails',
  purpose: 'Where you sleep each night, and who shares your room.',
  span: 'Kaza ·',
  span2: '22–25 Nov',
  t17: 'Snow Line Homestay · Room 4',
  m: 'Triple share ·',
  m2: '3 of 3',
  m3: 'placed',
  rows1: [
    { text: 'Arjun · you', meta: 'Nashik', lead: { k: 'photo', name: 'Arjun' } },
    { text: 'Imran', meta: 'Lucknow', lead: { k: 'photo', name: 'Imran' }, action: { label: 'Message' } },
    { text: 'Rohit', meta: 'Pune', lead: { k: 'photo', name: 'Rohit' }, action: { label: 'Message' } },
  ],
  steps: [
    { title: 'Manali · 20–22 Nov', meta: 'Cedar Lodge · Room 2', state: 'done' },
    { title: 'Kaza · 22–25 Nov', meta: 'Snow Line Homestay · Room 4', state: 'done' },
    { title: 'Chandratal · 25–27 Nov', meta: 'Not placed yet · tents', state: 'next' },
  ],
};

/**
 * The padding sits on the head alone, so the hairline and the rows below it are not moved in by
 * it.
 */
const styles = StyleSheet.create({
  head: { padding: 16, gap: 4 },
});
