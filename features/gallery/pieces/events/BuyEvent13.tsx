/*
 * Draws the screen of a trip that was called off: a top bar, a card with the organiser's message,
 * the refund row, the steps of the refund and a bar to ask someone or see other trips. BuyEvent13
 * hands one record to its five pieces, which read it and keep no state. The screen's title, the
 * tag and the headline are fixed strings; the message, names, dates and refund come from the
 * record.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The message, the refund row and the steps are separate fields that nothing here compares. A
 * caller that changes the refund date must therefore change the steps too.
 */
export interface BuyEvent13Record extends StepsRecord, DesignButtons<'onSeeOtherTrips'> {
  subPart?: string;
  onBack?: () => void;
  /**
   * May be null as well as absent; in both cases, and for an empty string, the card leaves the
   * photo out and the message takes the whole width.
   */
  imageTravelCreator?: string | null;
  /** The organiser's message, who wrote it and when. */
  body?: string;
  mPart1?: string;
  mPart2?: string;
  yourMoneyTitle?: string;
  /**
   * Read-only, and replaced by an empty list when absent, so DesignRows gets an array in either
   * case. The heading above it is drawn even then.
   */
  yourMoney?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /** Whom to ask. */
  spanPart?: string;
}

export function BuyEvent13Header({ subPart, onBack }: BuyEvent13Record) {
  const words = useStrings().convEvents.buyEvent13;
  return (
    <SubTop title={words.titleRaftingWeekend} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />
  );
}

export function BuyEvent13Card(props: BuyEvent13Record) {
  // The first part serves twice: as the name given to PersonPhoto and as the first value in the
  // line under the message. With the demo, fmt receives "Kabir" and then "3 Nov"; the order
  // matters because the values are passed by position.
  const { imageTravelCreator, body, mPart1: name = '', mPart2: day } = props;
  const words = useStrings().convEvents.buyEvent13;
  return (
    <Card>
      <Tag label={words.tagCancelledByCommunity} tone="danger" />
      <Text variant="t17">{words.t17ThisTripWonT}</Text>
      <View style={styles.message}>
        {imageTravelCreator ? <PersonPhoto name={name} uri={imageTravelCreator} size={32} /> : null}
        <View style={styles.words}>
          <Text>{body}</Text>
          <Text variant="m" numberOfLines={1}>
            {fmt(words.m01, name, day)}
          </Text>
        </View>
      </View>
    </Card>
  );
}

export const BuyEvent13Section1 = ({ yourMoneyTitle = '', yourMoney = [], onOpen }: BuyEvent13Record) => (
  <>
    <SectionLabel text={yourMoneyTitle} />
    <DesignRows rows={yourMoney} onOpen={onOpen} />
  </>
);

/**
 * Passes no title to DesignSteps, unlike the steps of the sibling screens, so the steps follow the
 * refund row under the same "Your money" label.
 */
export const BuyEvent13Card2 = ({ steps, onStep }: BuyEvent13Record) => (
  <DesignSteps steps={steps} onStep={onStep} />
);

/**
 * The colours are set inline because they come from the useTheme hook, which can run only during a
 * render, while the style sheet is built once when the module loads. In the style array the
 * theme's background stands after styles.ask, so it would win over a background added there.
 */
export function BuyEvent13ActionBar(props: BuyEvent13Record) {
  const words = useStrings().convEvents.buyEvent13;
  const { c } = useTheme();
  return (
    <ActionBar>
      <ButtonRow>
        <View style={[styles.ask, { backgroundColor: c.sheet }]}>
          <KitIcon name="chat" size="s" color={c.primaryStrong} />
          <Text weight="bold" numberOfLines={1} style={{ flexShrink: 1, color: c.primaryStrong }}>
            {fmt(words.spanAsk0, props.spanPart)}
          </Text>
        </View>
        <Button title={words.actionSeeOtherTrips} {...buttonOf(props, 'onSeeOtherTrips')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A trip that its organiser called off, and the way of the refund. */
export const BuyEvent13 = (record: BuyEvent13Record) => (
  <>
    <BuyEvent13Header {...record} />
    <BuyEvent13Card {...record} />
    <BuyEvent13Section1 {...record} />
    <BuyEvent13Card2 {...record} />
    <BuyEvent13ActionBar {...record} />
  </>
);

/**
 * Shows a refund still on its way: two steps are done and the bank's step is "now". The name
 * "Kabir" stands in mPart1 and again in spanPart, since the author of the message and the person
 * to ask are separate fields.
 */
export const buyEvent13Demo: BuyEvent13Record = {
  subPart: 'Hill Trails',
  imageTravelCreator: 'people/kabir.webp',
  body: '“The river is too high to raft safely. I am sorry: we will go again in spring.”',
  mPart1: 'Kabir',
  mPart2: '3 Nov',
  yourMoneyTitle: 'Your money',
  yourMoney: [
    {
      text: 'Full refund · Standard',
      meta: 'To arjun@upi',
      lead: { k: 'io', dir: 'in', icon: 'arrowin' },
      ends: [{ k: 'val-in', text: '+₹6,900' }],
    },
  ],
  steps: [
    { title: 'Cancelled', meta: '3 Nov', state: 'done' },
    { title: 'Refund sent', meta: '3 Nov · automatically', state: 'done' },
    { title: 'In your bank', meta: 'By 10 Nov', state: 'now' },
  ],
  spanPart: 'Kabir',
};

/**
 * The words column takes the width left beside the photo, and its minWidth of 0 lets long text
 * wrap or be cut inside the row. The ask box has a minHeight, not a fixed height, so larger text
 * can make it grow.
 */
const styles = StyleSheet.create({
  message: { flexDirection: 'row', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  ask: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: 12,
    borderRadius: 18,
  },
});
