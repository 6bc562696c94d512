/*
 * Draws the screen of a seat that is held until its deposit is paid: a top bar, a card with the
 * countdown, the payment steps and a bar with the paying button. One flat record feeds it all:
 * BuyEvent10 spreads it into its four pieces, and each takes the fields it needs. The pieces hold
 * no state, so the clock and the bar change only when the caller passes a new record. Fixed
 * wording comes from the buyEvent10 strings; amounts and dates arrive as finished text.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The fields declared here are optional, so a piece can be drawn from a partial record. The steps
 * and onStep used below are not listed because they come with the extended types.
 */
export interface BuyEvent10Record extends StepsRecord, DesignButtons<'onPayDeposit5000'> {
  subPart?: string;
  onBack?: () => void;
  tag?: string;
  /** The countdown. */
  m?: string;
  t17?: string;
  m2?: string;
  /**
   * Goes to ProgressBar unchanged and is not computed from m, so the caller must update both
   * together. The demo pairs 0.95 with 28:40.
   */
  barValue?: number;
  tripTierSection?: string;
  /** The total, and the number of its parts. */
  spanPart1?: string;
  spanPart2?: string;
  /** What is due now. */
  b?: string;
  /** The title of the button that pays. */
  payDeposit5000?: string;
}

export function BuyEvent10Header({ subPart, onBack }: BuyEvent10Record) {
  const words = useStrings().convEvents.buyEvent10;
  return (
    <SubTop
      title={words.titleFinishYourBooking}
      subtitle={fmt(words.subMyTickets, subPart)}
      onBack={onBack}
    />
  );
}

export function BuyEvent10Card(props: BuyEvent10Record) {
  // A missing tag becomes an empty label and a missing barValue becomes 0, while m, t17 and m2
  // stay undefined.
  const { tag = '', m, t17, m2, barValue = 0 } = props;
  const { c } = useTheme();
  return (
    <Card>
      <View style={styles.ends}>
        <Tag label={tag} tone="gold" />
        <View style={styles.timer}>
          <KitIcon name="timer" size="xs" color={c.meta} />
          <Text variant="m" weight="bold" numberOfLines={1}>
            {m}
          </Text>
        </View>
      </View>
      <View style={styles.words}>
        <Text variant="t17">{t17}</Text>
        <Text variant="m">{m2}</Text>
      </View>
      <ProgressBar value={barValue} tone="scarce" />
    </Card>
  );
}

export const BuyEvent10Section1 = ({ tripTierSection, steps, onStep }: BuyEvent10Record) => (
  <DesignSteps title={tripTierSection} steps={steps} onStep={onStep} />
);

/**
 * The spread of buttonOf comes last, so a prop it returns wins over one of the same name written
 * before it.
 */
export function BuyEvent10ActionBar(props: BuyEvent10Record) {
  const words = useStrings().convEvents.buyEvent10;
  return (
    <ActionBar sum={fmt(words.spanTotal0In, props.spanPart1, props.spanPart2)} amount={props.b}>
      <Button
        title={props.payDeposit5000 ?? ''}
        kitIcon="lock"
        kitIconSize="s"
        {...buttonOf(props, 'onPayDeposit5000')}
      />
    </ActionBar>
  );
}

/** A seat that is held while its deposit is paid. */
export const BuyEvent10 = (record: BuyEvent10Record) => (
  <>
    <BuyEvent10Header {...record} />
    <BuyEvent10Card {...record} />
    <BuyEvent10Section1 {...record} />
    <BuyEvent10ActionBar {...record} />
  </>
);

/**
 * The amounts agree: 5,000 + 6,750 + 6,750 = 18,500, in 3 parts. They are plain strings, so a new
 * deposit has to be edited in the first step, in b and in payDeposit5000.
 */
export const buyEvent10Demo: BuyEvent10Record = {
  subPart: 'Hill Trails',
  tag: 'Pending · not paid',
  m: '28:40',
  t17: 'Seat held for 28 minutes',
  m2: 'Pay the deposit to confirm it. If the timer runs out, the seat goes back on sale.',
  barValue: 0.95,
  tripTierSection: 'Spiti road trip · Standard',
  steps: [
    { title: 'Deposit · ₹5,000', meta: 'Due now, confirms your seat', state: 'now' },
    { title: 'Part 2 · ₹6,750', meta: 'Due 20 Oct', state: 'next' },
    { title: 'Part 3 · ₹6,750', meta: 'Due 10 Nov', state: 'next' },
  ],
  spanPart1: '₹18,500',
  spanPart2: '3',
  b: '₹5,000 now',
  payDeposit5000: 'Pay deposit ₹5,000',
};

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  timer: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { gap: 4 },
});
