import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { MoneyAmount } from '@/kit/money/MoneyAmount';
import { MoneyArrow } from '@/kit/money/MoneyArrow';
import { rl } from '@/kit/money/rl';
import { StepCard } from '@/kit/money/StepCard';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import type { StepItem } from '@/kit/rows/StepLine';

import { MoneyHead } from '../../designs/MoneyHead';

export interface ManageMoney02Record extends DesignButtons<'onGetHelp'> {
  titlePart: string;
  subPart: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
  whatItIsMadeOfTitle: string;
  whatItIsMadeOf: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

const useWords = () => useStrings().convMoney.manageMoney02;

export function ManageMoney02Header({ titlePart, subPart, onBack, onHeaderShare }: ManageMoney02Record) {
  const words = useWords();
  return (
    <MoneyHead
      title={fmt(words.titlePayout0, titlePart)}
      sub={words.subEarnings0}
      subPart={subPart}
      onBack={onBack}
      action={{ icon: 'shareArrow', label: words.labelShare, onPress: onHeaderShare }}
    />
  );
}

export const ManageMoney02Purpose = (_props: object) => (
  <PurposeLine text={useWords().purposeWhereThisPayout} />
);
purposeBlock(ManageMoney02Purpose);

const HELP_STEP = 2;

export function ManageMoney02Card(props: ManageMoney02Record) {
  const { actionGetHelp } = useWords();
  const help = (
    <View style={{ flexDirection: 'row', marginTop: 6 }}>
      <Button
        variant="mini"
        miniTone="soft"
        kitIcon="help"
        title={actionGetHelp}
        {...buttonOf(props, 'onGetHelp')}
      />
    </View>
  );
  const steps = props.steps.map((step, at) => ({ ...step, extra: at === HELP_STEP ? help : undefined }));
  return <StepCard steps={stepsOf(steps, props.onStep)} />;
}

export const ManageMoney02Row = ({ row, onOpen }: { row: RowItem; onOpen?: (row: RowItem) => void }) => (
  <Row
    big
    style={rl.row}
    title={row.text}
    meta={row.meta}
    leading={row.leadNode ?? (row.lead?.k === 'io' ? <MoneyArrow dir={row.lead.dir} /> : undefined)}
    right={row.ends?.map(({ k, text }) =>
      k === 'val-in' || k === 'val-out' ? <MoneyAmount key={text} text={text} /> : null,
    )}
    onPress={onOpen && (() => onOpen(row))}
  />
);

export const ManageMoney02Section1 = ({
  whatItIsMadeOfTitle,
  whatItIsMadeOf,
  onOpen,
}: Pick<ManageMoney02Record, 'whatItIsMadeOfTitle' | 'whatItIsMadeOf' | 'onOpen'>) => (
  <View>
    <SectionLabel text={whatItIsMadeOfTitle} />
    <Card kind="list">
      {whatItIsMadeOf.map((row, at) => (
        <ManageMoney02Row key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </View>
);

/** Where one payout is, and what it is made of. */
export const ManageMoney02 = (props: ManageMoney02Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney02Header {...props} />
    <ManageMoney02Purpose {...props} />
    <ManageMoney02Card {...props} />
    <ManageMoney02Section1 {...props} />
  </View>
);
