/*
 * Draws a confirmed ticket whose price is paid in parts: a top bar, a card with the trip and the
 * sum paid so far, the payment steps, a reminder note and a bar with two buttons. BuyEvent11
 * passes the same record to its pieces, except the note, which needs only the strings. Nothing is
 * calculated or stored here, so the paid sum, the open sum, the bar and the steps agree only if
 * the caller keeps them in line.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The type argument names the two handlers that the action bar looks up through buttonOf. A
 * further button needs its name added to this union as well as its own Button below.
 */
export interface BuyEvent11Record extends StepsRecord, DesignButtons<'onShowTicket' | 'onPay6750Now'> {
  title?: string;
  subPart?: string;
  onBack?: () => void;
  /** The trip's name and its dates. */
  h?: string;
  mPart?: string;
  /** What is paid, and what is still to pay. */
  m?: string;
  b?: string;
  /**
   * The paid share of the price as a fraction, not a percentage: 5,000 of 18,500 is about 0.27,
   * the demo's value. When it is missing, the card uses 0.
   */
  barValue?: number;
  /** The title of the button that pays. */
  pay6750Now?: string;
}

export function BuyEvent11Header({ title, subPart, onBack }: BuyEvent11Record) {
  const words = useStrings().convEvents.buyEvent11;
  return <SubTop title={title} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />;
}

export function BuyEvent11Card(props: BuyEvent11Record) {
  const { h, mPart, m, b, barValue = 0 } = props;
  const words = useStrings().convEvents.buyEvent11;
  return (
    <Card>
      <View style={styles.line}>
        <View style={styles.grow}>
          <Text variant="h" numberOfLines={1}>
            {h}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {fmt(words.mStandard0, mPart)}
          </Text>
        </View>
        <Tag label={words.tagConfirmed} tone="mint" />
      </View>
      <View style={styles.across}>
        <Hair />
      </View>
      <View style={styles.line}>
        <Text variant="m" numberOfLines={1} style={styles.grow}>
          {m}
        </Text>
        <Text weight="bold">{b}</Text>
      </View>
      <ProgressBar value={barValue} />
    </Card>
  );
}

/**
 * Calls the useStrings hook while it renders, so use it as a component. Called as a plain function
 * inside a condition, it would change the order of its caller's hooks.
 */
export const BuyEvent11Section1 = ({ steps, onStep }: BuyEvent11Record) => (
  <DesignSteps title={useStrings().convEvents.buyEvent11.sectionYourPayments} steps={steps} onStep={onStep} />
);

export const BuyEvent11Note = () => (
  <Note kitIcon="bell" text={useStrings().convEvents.buyEvent11.noteWeRemindYou} />
);

/**
 * The first title is fixed wording, but the second holds an amount and so comes from the record,
 * with an empty string when absent.
 */
export function BuyEvent11ActionBar(props: BuyEvent11Record) {
  const words = useStrings().convEvents.buyEvent11;
  return (
    <ActionBar>
      <ButtonRow>
        <Button title={words.actionShowTicket} variant="secondary" {...buttonOf(props, 'onShowTicket')} />
        <Button title={props.pay6750Now ?? ''} {...buttonOf(props, 'onPay6750Now')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A confirmed ticket that is paid in parts. */
export const BuyEvent11 = (record: BuyEvent11Record) => (
  <>
    <BuyEvent11Header {...record} />
    <BuyEvent11Card {...record} />
    <BuyEvent11Section1 {...record} />
    <BuyEvent11Note />
    <BuyEvent11ActionBar {...record} />
  </>
);

/**
 * The numbers fit together: 18,500 - 5,000 leaves 13,500, which is the two open parts of 6,750
 * each. Change one and m, b, barValue, the steps and the button title must follow.
 */
export const buyEvent11Demo: BuyEvent11Record = {
  title: 'Ticket HT-4821',
  subPart: 'Hill Trails',
  h: 'Spiti road trip',
  mPart: '20–27 Nov',
  m: 'Paid ₹5,000 of ₹18,500',
  b: '₹13,500 to go',
  barValue: 0.27,
  steps: [
    { title: 'Deposit · ₹5,000', meta: 'Paid 2 Oct by UPI', state: 'done' },
    { title: 'Part 2 · ₹6,750', meta: 'Due 20 Oct · 3 days left', state: 'now' },
    { title: 'Part 3 · ₹6,750', meta: 'Due 10 Nov', state: 'next' },
  ],
  pay6750Now: 'Pay ₹6,750 now',
};

/**
 * The minWidth of 0 lets the growing text shrink below its natural width, so a long name is cut to
 * one line and leaves room for the tag. The negative margin draws the hairline 16 further out on
 * both sides than the rest of the card's content.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1, minWidth: 0 },
  across: { marginHorizontal: -16 },
});
