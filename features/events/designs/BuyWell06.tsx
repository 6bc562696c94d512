/*
 * Lays out the booking page of a retreat from one record: header, summary line, rooms, plan,
 * cancellation terms and the bar with the price. The page only shows what it is given: which room
 * is chosen, how far the plan has come and what is due now are all set by the owner of the record,
 * and taps go back through its handlers. The two section labels take no props, as their text comes
 * from the strings alone.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { DesignOptions, type OptionItem } from '@/kit/design/DesignOptions';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

/**
 * `steps` and `onStep`, which the plan reads, are inherited and not declared below. The fields
 * below are all optional.
 */
export interface BuyWell06Record extends StepsRecord, DesignButtons<'onHoldMySeat'> {
  title?: string;
  subPart?: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  /** The first day, the last day, the venue and the seats left. */
  purposePart1?: string;
  purposePart2?: string;
  purposePart3?: string;
  purposePart4?: string;
  /** The rooms. Each one's `m3` is a template for its `m` and `m2`. */
  optItems?: readonly OptionItem[];
  onPressOpt?: (item: OptionItem, at: number) => void;
  ifYouCancelValue?: string;
  ifYouCancelHelp?: string;
  onEditIfYouCancel?: () => void;
  /** What is paid now, and the hours for which it holds the seat. */
  spanPart1?: string;
  spanPart2?: string;
  /** The full price. */
  b?: string;
}

export function BuyWell06Header({ title, subPart, onBack, onHeaderShare }: BuyWell06Record) {
  const words = useStrings().convEvents.buyWell06;
  return (
    <SubTop
      title={title}
      subtitle={fmt(words.subRetreats0, subPart)}
      onBack={onBack}
      right={
        onHeaderShare && <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
      }
    />
  );
}

/**
 * The template is filled by position, so the order of the arguments is the rule to keep: first
 * day, last day, venue, seats. The demo passes "15", "Tue 19 Jan", "Rishikesh" and "12 of 30".
 */
export function BuyWell06Purpose(props: BuyWell06Record) {
  const { purposePart1: from, purposePart2: to, purposePart3: venue, purposePart4: seats } = props;
  const words = useStrings().convEvents.buyWell06;
  return <PurposeLine text={fmt(words.purposeFri0To, from, to, venue, seats)} />;
}

export const BuyWell06Block3 = () => <SectionLabel text={useStrings().convEvents.buyWell06.sectionRoom} />;

/**
 * The template travels with each room, so rooms can word their line differently. "{0} people ·
 * {1}" with "2" and "₹15,000" gives "2 people · ₹15,000", while the next room says "3 left ·
 * ₹22,000". A room without `m3` gets no such line, even if it has `m` and `m2`.
 */
export const BuyWell06Block4 = ({ optItems = [], onPressOpt }: BuyWell06Record) => (
  <DesignOptions
    optItems={optItems}
    onPressOpt={onPressOpt}
    metaOf={({ m, m2, m3 }) => m3 && fmt(m3, m, m2)}
  />
);

/**
 * `parentGap` is not part of the record. The full page leaves it undefined, and only a caller that
 * places this section by itself can set it.
 */
export const BuyWell06Section1 = (props: BuyWell06Record & { parentGap?: number }) => (
  <DesignSteps
    title={useStrings().convEvents.buyWell06.sectionPlan}
    steps={props.steps}
    onStep={props.onStep}
    parentGap={props.parentGap}
  />
);

export const BuyWell06Block6 = () => (
  <SectionLabel text={useStrings().convEvents.buyWell06.sectionCancellation} />
);

/**
 * The row has its arrow turned off but still receives the press handler.
 */
export function BuyWell06Form(props: BuyWell06Record) {
  const words = useStrings().convEvents.buyWell06;
  return (
    <FormCard>
      <FormRow
        label={words.labelIfYouCancel}
        value={props.ifYouCancelValue}
        hint={props.ifYouCancelHelp}
        chevron={false}
        onPress={props.onEditIfYouCancel}
      />
    </FormCard>
  );
}

/**
 * `spanPart1` is the part due now and `spanPart2` the hours, in the order the template needs. The
 * full price goes separately as `amount`, so the two sums must not be swapped.
 */
export function BuyWell06ActionBar(props: BuyWell06Record) {
  const words = useStrings().convEvents.buyWell06;
  return (
    <ActionBar sum={fmt(words.span0Now, props.spanPart1, props.spanPart2)} amount={props.b}>
      <Button title={words.actionHoldMySeat} {...buttonOf(props, 'onHoldMySeat')} />
    </ActionBar>
  );
}

/** Booking a retreat: its rooms, its plan and what a cancellation costs. */
export const BuyWell06 = (record: BuyWell06Record) => (
  <>
    <BuyWell06Header {...record} />
    <BuyWell06Purpose {...record} />
    <BuyWell06Block3 />
    <BuyWell06Block4 {...record} />
    <BuyWell06Section1 {...record} />
    <BuyWell06Block6 />
    <BuyWell06Form {...record} />
    <BuyWell06ActionBar {...record} />
  </>
);

/**
 * The price in `b` repeats that of the room marked `on`. Both are plain text, so change them
 * together. No handlers are given, so the header has no share button.
 */
export const buyWell06Demo: BuyWell06Record = {
  title: 'Five quiet days',
  subPart: 'Still Waters',
  purposePart1: '15',
  purposePart2: 'Tue 19 Jan',
  purposePart3: 'Rishikesh',
  purposePart4: '12 of 30',
  optItems: [
    { h: 'Shared room', m: '2', m2: '₹15,000', m3: '{0} people · {1}', on: true },
    { h: 'Private room', m: '3', m2: '₹22,000', m3: '{0} left · {1}' },
  ],
  steps: [
    { title: 'Day 1', meta: 'Arrive, tea and an evening walk', state: 'now' },
    { title: 'Days 2–4', meta: 'Yoga at sunrise, silence until noon', state: 'next' },
    { title: 'Day 5', meta: 'Closing circle', state: 'next' },
  ],
  ifYouCancelValue: '90% back until 30 days before',
  ifYouCancelHelp: '50% back until 15 days before, nothing after that',
  spanPart1: '₹5,000',
  spanPart2: '24',
  b: '₹15,000',
};
