/*
 * Draws the page that follows a running move: when it began, a ring with the count of people who
 * joined, the reminders, earlier moves and a closing button. The pieces take one shared record of
 * optional fields, so a caller can render them together through ManageMem14 or place single
 * pieces, as MoveProgress does. Figures and dates arrive already worked out and formatted; fixed
 * wording is looked up during render. Nothing is stored or fetched here, and presses leave through
 * the handlers in the record.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { RingProgress } from '@/kit/figures/RingProgress';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { SubTop } from '@/kit/top/SubTop';

import { MoveEnd, type MoveItem, MoveRow } from './designRows';

/**
 * Everything here is optional because each piece reads just its own few fields, and a caller that
 * places one piece passes no more than that piece needs.
 */
export interface ManageMem14Record extends DesignButtons<'onCopyTheMessage' | 'onDoneMovingStopReminders'> {
  subPart?: string;
  onBack?: () => void;
  /** The day on which it began. */
  purposePart?: string;
  /**
   * A fraction from 0 to 1, not a percentage: 117 of 170 is about 0.69. The card passes it on
   * without clamping, so the caller has to keep it in range.
   */
  ringValue?: number;
  /**
   * Shown as given and not derived from ringValue, so whoever changes one has to change the other.
   */
  ringLabel?: string;
  /** Who joined, of how many. */
  t17Part1?: string;
  t17Part2?: string;
  m?: string;
  steps?: readonly StepItem[];
  onStep?: (at: number) => void;
  pastMovesTitle?: string;
  pastMoves?: readonly MoveItem[];
  onOpen?: (row: MoveItem) => void;
}

/**
 * Calls a hook, so it may run only while a component renders and never behind a condition.
 */
const useWords = () => useStrings().convCreatorGrowth.manageMem14;

export function ManageMem14Header({ subPart, onBack }: ManageMem14Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleMoveFromTelegram} subtitle={fmt(words.subMembers0, subPart)} onBack={onBack} />
  );
}

export const ManageMem14Purpose = ({ purposePart }: ManageMem14Record) => (
  <PurposeLine text={fmt(useWords().purposeStarted0Oct, purposePart)} />
);

export function ManageMem14Card({ ringValue = 0, ringLabel, t17Part1, t17Part2, m }: ManageMem14Record) {
  return (
    <Card style={styles.card}>
      <RingProgress size={64} value={ringValue} label={ringLabel} />
      <View style={styles.words}>
        <Text style={[typeStyle('heading'), { fontFamily: font.rn.extrabold }]}>
          {fmt(useWords().t170Of1, t17Part1, t17Part2)}
        </Text>
        <Text numberOfLines={1} variant="m" tone="meta">
          {m}
        </Text>
      </View>
    </Card>
  );
}

/** The third reminder brings its message along. */
export function ManageMem14Section1(props: ManageMem14Record) {
  const words = useWords();
  const copy = (
    <View style={styles.copy}>
      <Button
        variant="mini"
        miniTone="soft"
        title={words.actionCopyTheMessage}
        {...buttonOf(props, 'onCopyTheMessage')}
      />
    </View>
  );
  // The button hangs on position, not on state: index 2, the third step, gets it whether or not
  // that reminder is due, and a list of two steps shows none. The step is spread into a new object
  // so that the caller's array stays unchanged.
  const steps = (props.steps ?? []).map((step, at) => (at === 2 ? { ...step, extra: copy } : step));
  return (
    <>
      <SectionLabel text={words.sectionReminders} />
      <Card>
        <StepLine steps={stepsOf(steps, props.onStep)} flushEnd />
      </Card>
    </>
  );
}

export const ManageMem14Row = MoveRow;
export const ManageMem14End = MoveEnd;

/**
 * A row without a key falls back on its index. With no moves at all the label and an empty card
 * would still be drawn, which is why PastMoves returns null before it gets here.
 */
export const ManageMem14Section2 = (props: ManageMem14Record) => (
  <>
    <SectionLabel text={props.pastMovesTitle ?? ''} />
    <Card kind="list" divided>
      {props.pastMoves?.map((it, at) => (
        <ManageMem14Row key={it.key ?? at} it={it} onOpen={props.onOpen} />
      ))}
    </Card>
  </>
);

export const ManageMem14ActionBar = (props: ManageMem14Record) => (
  <ActionBar>
    <Button
      variant="secondary"
      title={useWords().actionDoneMovingStop}
      {...buttonOf(props, 'onDoneMovingStopReminders')}
    />
  </ActionBar>
);

/**
 * The header and the action bar stand outside the Stack, which holds just the sections between
 * them.
 */
export const ManageMem14 = (props: ManageMem14Record) => (
  <>
    <ManageMem14Header {...props} />
    <Stack>
      <ManageMem14Purpose {...props} />
      <ManageMem14Card {...props} />
      <ManageMem14Section1 {...props} />
      <ManageMem14Section2 {...props} />
    </Stack>
    <ManageMem14ActionBar {...props} />
  </>
);

/**
 * Sample values that agree with each other: 117 / 170 is 0.688, hence 0.69 and 69%. Three steps
 * are needed for the copy button to appear, here on the last reminder.
 */
export const manageMem14Demo: ManageMem14Record = {
  subPart: 'Riverside Runners',
  purposePart: '12',
  ringValue: 0.69,
  ringLabel: '69%',
  t17Part1: '117',
  t17Part2: '170',
  m: '24 of 31 paid members are here',
  steps: [
    { title: 'First reminder', meta: 'Posted on 14 Oct · 61 joined since', state: 'done', mark: 'check' },
    { title: 'Second reminder', meta: 'Posted on 18 Oct · 22 joined since', state: 'done', mark: 'check' },
    { title: 'Last reminder', meta: 'Due on 24 Oct', state: 'now' },
  ],
  pastMovesTitle: 'Earlier moves',
  pastMoves: [
    {
      text: 'The old mailing list',
      meta: 'March · 40 of 52',
      lead: { k: 'tile', icon: 'archive', tone: 'blue' },
      ends: [{ k: 'tag', text: 'Done' }],
    },
  ],
};

/**
 * In words, flex with minWidth 0 lets the column shrink beside the ring, so the one-line text is
 * cut off and does not push the card wider.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  copy: { flexDirection: 'row', marginTop: 8 },
});
