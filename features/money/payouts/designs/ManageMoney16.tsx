import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { DesignAction } from '@/kit/design/DesignAction';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { PlainMark } from '@/kit/money/PlainMark';
import { rl } from '@/kit/money/rl';
import { StepCard } from '@/kit/money/StepCard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import type { StepItem } from '@/kit/rows/StepLine';

import { MoneyHead } from '../../designs/MoneyHead';
import { ProblemCard } from './ProblemCard';

type OnRow = (row: RowItem) => void;

export interface ManageMoney16Record extends DesignButtons<'onGetHelp' | 'onFixAccount'> {
  titlePart: string;
  subPart: string;
  onBack?: () => void;
  t17Part: string;
  /** The day, and the account it went to. */
  m: string;
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
  toFixItTitle: string;
  toFixIt: readonly RowItem[];
  onOpen?: OnRow;
  onAction?: OnRow;
}

const useWords = () => useStrings().convMoney.manageMoney16;

export function ManageMoney16Header({ titlePart, subPart, onBack }: ManageMoney16Record) {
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

export function ManageMoney16Card({ t17Part, m }: Pick<ManageMoney16Record, 't17Part' | 'm'>) {
  const words = useWords();
  return (
    <ProblemCard icon="alert" title={fmt(words.t170DidnTReach, t17Part)} meta={m} status={words.tagFailed} />
  );
}

export const ManageMoney16Section1 = ({ steps, onStep }: ManageMoney16Record) => (
  <View>
    <SectionLabel text={useWords().sectionWhatHappened} />
    <StepCard steps={stepsOf(steps, onStep)} />
  </View>
);

export const ManageMoney16Row = ({
  row,
  onOpen,
  onAction,
}: {
  row: RowItem;
  onOpen?: OnRow;
  onAction?: OnRow;
}) => (
  <Row
    big
    style={rl.row}
    title={row.text}
    meta={row.meta}
    leading={
      row.leadNode ??
      (row.lead?.k === 'tile' && row.lead.icon ? <PlainMark icon={row.lead.icon} /> : undefined)
    }
    right={row.action && <DesignAction {...row.action} onPress={onAction && (() => onAction(row))} />}
    onPress={onOpen && (() => onOpen(row))}
  />
);

export const ManageMoney16Section2 = ({
  toFixItTitle,
  toFixIt,
  onOpen,
  onAction,
}: Pick<ManageMoney16Record, 'toFixItTitle' | 'toFixIt' | 'onOpen' | 'onAction'>) => (
  <View>
    <SectionLabel text={toFixItTitle} />
    <Card kind="list">
      {toFixIt.map((row, at) => (
        <ManageMoney16Row key={row.key ?? at} row={row} onOpen={onOpen} onAction={onAction} />
      ))}
    </Card>
  </View>
);

export const ManageMoney16Note = (_props: object) => (
  <Note kitIcon="shield" text={useWords().noteYour980Is} />
);

export function ManageMoney16ActionBar(props: DesignButtons<'onGetHelp' | 'onFixAccount'>) {
  const words = useWords();
  return (
    <ActionBar>
      <ButtonRow>
        <Button variant="secondary" title={words.actionGetHelp} {...buttonOf(props, 'onGetHelp')} />
        <Button title={words.actionFixAccount} {...buttonOf(props, 'onFixAccount')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A payout that did not reach the bank. */
export const ManageMoney16 = (props: ManageMoney16Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney16Header {...props} />
    <ManageMoney16Card {...props} />
    <ManageMoney16Section1 {...props} />
    <ManageMoney16Section2 {...props} />
    <ManageMoney16Note />
    <ManageMoney16ActionBar {...props} />
  </View>
);
