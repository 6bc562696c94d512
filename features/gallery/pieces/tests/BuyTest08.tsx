/*
 * Lays out a page for practising a test again: what to practise, which subjects, a timer and when
 * answers are shown, with a start button at the end. Every block takes the same flat record and
 * picks out its own fields. The blocks keep no state: choices come in through the record, and the
 * chips and switches report a change through its callbacks, so the caller must pass the new value
 * back for it to show.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignOptions } from '@/kit/design/DesignOptions';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyTest08Record {
  /**
   * Put into the subtitle by fmt. This and the other part fields are ready-made text, so numbers
   * must be formatted before they get here.
   */
  subPart?: string;
  onBack?: () => void;
  /** Leaves the first label where it is. */
  flush?: boolean;
  purposePart1?: string;
  purposePart2?: string;
  /** What to practise, each with its count and time. */
  mPart1?: string;
  /**
   * In these names the first digit tells count (1) from time (2), and a second digit gives the
   * option: none for all questions, 2 for the wrong ones, 3 for the skipped ones. So mPart12 and
   * mPart22 are the count and time of the wrong ones, 14 and 10 in the demo.
   */
  mPart2?: string;
  mPart12?: string;
  mPart22?: string;
  mPart13?: string;
  mPart23?: string;
  /**
   * The place of the selected chip, counted from 0; without it no chip is selected.
   */
  chip?: number;
  onChip?: (chip: number) => void;
  timerOn?: boolean;
  /**
   * Shown beside the timer switch just as given, whether the switch is on or off.
   */
  timerValue?: string;
  onToggleTimer?: (on: boolean) => void;
  showAnswerAfterEachOneOn?: boolean;
  onToggleShowAnswerAfterEachOne?: (on: boolean) => void;
  spanPart?: string;
}

const useWords = () => useStrings().convTests.buyTest08;

export function BuyTest08Header({ subPart, onBack }: BuyTest08Record) {
  const words = useWords();
  return (
    <SubTop title={words.titlePractiseAgain} subtitle={fmt(words.subPrelimsMock0, subPart)} onBack={onBack} />
  );
}

export const BuyTest08Purpose = ({ purposePart1, purposePart2 }: BuyTest08Record) => (
  <PurposeLine text={fmt(useWords().purposePracticeIsNot, purposePart1, purposePart2)} />
);

/** Pulled up to the line above it. */
export const BuyTest08Block3 = ({ flush }: BuyTest08Record) => (
  <View style={!flush && styles.up}>
    <SectionLabel text={useWords().sectionWhatToPractise} />
  </View>
);

/**
 * Each option fills the same sentence with its own pair, count first and time second; the first
 * option gets 60 and 45 in the demo.
 */
export function BuyTest08Block4(record: BuyTest08Record) {
  const words = useWords();
  return (
    <DesignOptions
      optItems={[
        { h: words.whatAll, on: true, m: fmt(words.mQuestions, record.mPart1, record.mPart2) },
        { h: words.whatWrong, m: fmt(words.mQuestions, record.mPart12, record.mPart22) },
        { h: words.whatSkipped, m: fmt(words.mQuestions, record.mPart13, record.mPart23) },
      ]}
    />
  );
}

export const BuyTest08Block5 = (_record: BuyTest08Record) => (
  <SectionLabel text={useWords().sectionSubjects} />
);

/**
 * A chip is known by its place in this list, which is also what onChip receives: pressing the
 * third one reports 2. Changing the order therefore changes what a stored number means. The labels
 * serve as React keys and must differ from each other in every language.
 */
export function BuyTest08Chips({ chip, onChip }: BuyTest08Record) {
  const { chipPolity, chipEconomy, chipGeography, chipHistory } = useWords();
  return (
    <ChipRow>
      {[chipPolity, chipEconomy, chipGeography, chipHistory].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          icon={at < 2 ? 'check' : undefined}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Both switches count as off when the record leaves them out. The second row takes its value text
 * from its own switch, so the two cannot disagree; the timer's text is the caller's to keep right.
 */
export function BuyTest08Form(record: BuyTest08Record) {
  const words = useWords();
  const { timerOn = false, showAnswerAfterEachOneOn: shows = false } = record;
  return (
    <FormCard>
      <SwitchFormRow
        label={words.labelTimer}
        value={record.timerValue}
        on={timerOn}
        onToggle={record.onToggleTimer}
      />
      <SwitchFormRow
        label={words.labelShowAnswerAfter}
        value={shows ? words.valueOn : words.valueOff}
        on={shows}
        onToggle={record.onToggleShowAnswerAfterEachOne}
      />
    </FormCard>
  );
}

export const BuyTest08ActionBar = ({ spanPart }: BuyTest08Record) => (
  <ActionBar>
    <Button title={fmt(useWords().spanStartPractice, spanPart)} />
  </ActionBar>
);

/** Practising a test again. */
export const BuyTest08 = (record: BuyTest08Record) => (
  <>
    <BuyTest08Header {...record} />
    <BuyTest08Purpose {...record} />
    <BuyTest08Block3 {...record} />
    <BuyTest08Block4 {...record} />
    <BuyTest08Block5 {...record} />
    <BuyTest08Chips {...record} />
    <BuyTest08Form {...record} />
    <BuyTest08ActionBar {...record} />
  </>
);

/**
 * Sample values for the page. The start button's 60 repeats the count of the first option, and
 * nothing in the code ties the two together.
 */
export const buyTest08Demo: BuyTest08Record = {
  subPart: 'Chalk & Talk Maths',
  purposePart1: '42',
  purposePart2: '12',
  mPart1: '60',
  mPart2: '45',
  mPart12: '14',
  mPart22: '10',
  mPart13: '6',
  mPart23: '5',
  chip: 0,
  timerOn: true,
  timerValue: '45 min',
  showAnswerAfterEachOneOn: true,
  spanPart: '60',
};

/**
 * The negative margin moves the label up by 14, and what follows moves with it. With flush set,
 * the style becomes false, which React Native ignores.
 */
const styles = StyleSheet.create({ up: { marginTop: -14 } });
