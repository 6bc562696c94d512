/*
 * Draws the page of a sold-out event with a waitlist: the top bar, a summary card, the steps of
 * waiting and a bar with buttons. The parts share one flat record of finished texts and handlers,
 * and each takes from it what it needs, so they can be placed singly or all together. Nothing is
 * read from an event or formatted as a price or date here; whoever fills the record does that
 * first.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

import { SummaryCard } from '../states/SummaryCard';

/**
 * Each field is optional, so a part can be drawn from a record that holds only its own fields. The
 * handlers of the two buttons come in through DesignButtons.
 */
export interface BuyEvent07Record extends DesignButtons<'onAskHost' | 'onJoinWaitlist'> {
  title?: string;
  subPart?: string;
  imageWellCover?: string;
  /** The first day, the last day and the place. */
  mPart1?: string;
  mPart2?: string;
  mPart3?: string;
  /**
   * The title on the summary card; the one in the top bar is title, and neither stands in for the
   * other.
   */
  t17?: string;
  /**
   * A share, with 1 for a full bar, which is also what is drawn when it is left out.
   */
  barValue?: number;
  /** How many seats there are, and how many people wait. */
  mPart12?: string;
  mPart22?: string;
  /**
   * Goes by position: joining the waitlist, a seat opening, paying.
   */
  stepStates?: readonly StepItem['state'][];
  /** My place in the line, and the price. */
  span?: string;
  b?: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  onStep?: (at: number) => void;
}

/**
 * A hook like the one inside it, so it has to be called at the top of a component.
 */
const useWords = () => useStrings().convEvents.buyEvent07;

export function BuyEvent07Header({ title, subPart, onBack, onHeaderShare }: BuyEvent07Record) {
  const words = useWords();
  // Without a handler this is undefined and the right side of the bar stays empty, so no dead
  // button is shown.
  const share = onHeaderShare && (
    <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
  );
  return <SubTop title={title} subtitle={fmt(words.subEvents0, subPart)} onBack={onBack} right={share} />;
}

export function BuyEvent07Card(props: BuyEvent07Record) {
  const words = useWords();
  // One text serves as the line under the bar and as the bar's accessibility label, so what is
  // seen and what is read out cannot differ.
  const seats = fmt(words.mAll0Seats, props.mPart12, props.mPart22);
  return (
    <SummaryCard
      cover={props.imageWellCover}
      tag={<Tag label={words.tagSoldOut} tone="danger" />}
      line={fmt(words.mFri0, props.mPart1, props.mPart2, props.mPart3)}
      title={props.t17}
    >
      <ProgressBar value={props.barValue ?? 1} tone="scarce" accessibilityLabel={seats} />
      <Text variant="m" numberOfLines={1}>
        {seats}
      </Text>
    </SummaryCard>
  );
}

export function BuyEvent07Section1({ stepStates = [], onStep }: BuyEvent07Record) {
  const words = useWords();
  // Missing states are filled in one by one: ['done', 'now'] gives done, now and next. With none
  // at all the first step is now, which suits somebody who has not joined yet.
  const steps: StepItem[] = [
    { title: words.stepJoinTheWaitlist, meta: words.stepMetaFreeNothingIs, state: stepStates[0] ?? 'now' },
    { title: words.stepASeatOpens, meta: words.stepMetaWhenSomeoneCancels, state: stepStates[1] ?? 'next' },
    { title: words.stepPayWithinAbout, meta: words.stepMetaPayAndThe, state: stepStates[2] ?? 'next' },
  ];
  return (
    <View>
      <SectionLabel text={words.sectionHowTheWaitlist} />
      <Card>
        <StepLine steps={stepsOf(steps, onStep)} />
      </Card>
    </View>
  );
}

/**
 * With asks set to false only the button for the waitlist is left. It is taken out of the props
 * first, so buttonOf sees just the record.
 */
export function BuyEvent07Buttons({ asks = true, ...props }: BuyEvent07Record & { asks?: boolean }) {
  const words = useWords();
  return (
    <ButtonRow>
      {asks ? (
        <Button
          variant="secondary"
          kitIcon="chat"
          title={words.actionAskHost}
          {...buttonOf(props, 'onAskHost')}
        />
      ) : null}
      <Button title={words.actionJoinWaitlist} {...buttonOf(props, 'onJoinWaitlist')} />
    </ButtonRow>
  );
}

/**
 * The whole record goes on to the buttons, because their handlers are in it. It has no asks field,
 * so both buttons are drawn here.
 */
export const BuyEvent07ActionBar = (props: BuyEvent07Record) => (
  <ActionBar sum={props.span} amount={props.b}>
    <BuyEvent07Buttons {...props} />
  </ActionBar>
);

/** A full event with a waitlist. */
export const BuyEvent07 = (record: BuyEvent07Record) => (
  <>
    <BuyEvent07Header {...record} />
    <BuyEvent07Card {...record} />
    <BuyEvent07Section1 {...record} />
    <BuyEvent07ActionBar {...record} />
  </>
);

/**
 * Sample texts to draw the page with, without any handlers. The figures fit together: three people
 * wait in mPart22, so the next one would be number 4.
 */
export const buyEvent07Demo: BuyEvent07Record = {
  title: 'Valley walk',
  subPart: 'Hill People',
  mPart1: 'Fri 9',
  mPart2: 'Sun 11 Oct',
  mPart3: 'Tirthan',
  t17: 'Valley walk',
  barValue: 1,
  mPart12: '16',
  mPart22: '3',
  span: 'You would be number 4 in line',
  b: '₹7,500',
};
