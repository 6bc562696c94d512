import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { StepCard } from '@/kit/money/StepCard';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import type { StepItem } from '@/kit/rows/StepLine';

import { MoneyHead } from '../../designs/MoneyHead';
import { ProblemCard } from './ProblemCard';

export interface ManageMoney17Record extends DesignButtons<'onGetHelp' | 'onCheckAccount'> {
  titlePart: string;
  subPart: string;
  onBack?: () => void;
  t17Part: string;
  /** When it was paid, and when it came back. */
  mPart1: string;
  mPart2: string;
  flush?: boolean;
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
}

const useWords = () => useStrings().convMoney.manageMoney17;

export function ManageMoney17Header({ titlePart, subPart, onBack }: ManageMoney17Record) {
  const words = useWords();
  return (
    <MoneyHead
      title={fmt(words.titlePayout0, titlePart)}
      sub={words.subMoney0}
      subPart={subPart}
      onBack={onBack}
    />
  );
}

export function ManageMoney17Card({
  t17Part,
  mPart1,
  mPart2,
}: Pick<ManageMoney17Record, 't17Part' | 'mPart1' | 'mPart2'>) {
  const words = useWords();
  return (
    <ProblemCard
      icon="refresh"
      title={fmt(words.t170CameBack, t17Part)}
      meta={fmt(words.mPaid0, mPart1, mPart2)}
      status={words.tagReversed}
    />
  );
}

export const ManageMoney17Purpose = ({ flush }: { flush?: boolean }) => (
  <View style={flush ? undefined : styles.purpose}>
    <PurposeLine text={useWords().purposeReversedMeansThe} />
  </View>
);
purposeBlock(ManageMoney17Purpose);

export const ManageMoney17Section1 = ({ steps, onStep }: ManageMoney17Record) => (
  <View>
    <SectionLabel text={useWords().sectionWhatHappened} />
    <StepCard steps={stepsOf(steps, onStep)} />
  </View>
);

export const ManageMoney17Note = (_props: object) => (
  <Note kitIcon="info" text={useWords().noteAReversalCosts} />
);

export function ManageMoney17ActionBar(props: DesignButtons<'onGetHelp' | 'onCheckAccount'>) {
  const words = useWords();
  return (
    <ActionBar>
      <ButtonRow>
        <Button variant="secondary" title={words.actionGetHelp} {...buttonOf(props, 'onGetHelp')} />
        <Button title={words.actionCheckAccount} {...buttonOf(props, 'onCheckAccount')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A payout that the bank sent back. */
export const ManageMoney17 = (props: ManageMoney17Record) => (
  <View>
    <ManageMoney17Header {...props} />
    <ManageMoney17Card {...props} />
    <ManageMoney17Purpose flush={props.flush} />
    <ManageMoney17Section1 {...props} />
    <ManageMoney17Note />
    <ManageMoney17ActionBar {...props} />
  </View>
);

const styles = StyleSheet.create({ purpose: { marginTop: 12, marginBottom: -12 } });
