import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { DesignOptions, type OptionItem } from '@/kit/design/DesignOptions';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageSell31Props extends DesignButtons<'onApproveFullRefund'> {
  titlePart?: string;
  subPart?: string;
  purposePart?: string;
  hPart?: string;
  rows1?: readonly RowItem[];
  optItems?: readonly OptionItem[];
  onBack?: () => void;
  onOpen?: (row: RowItem) => void;
  onPressOpt?: (item: OptionItem, at: number) => void;
}

const useWords = () => useStrings().convMarketSell.manageSell31;

export function ManageSell31Header({ titlePart, subPart, onBack }: ManageSell31Props) {
  const words = useWords();
  return (
    <SubTop
      title={fmt(words.titleReturnFrom0, titlePart)}
      subtitle={fmt(words.subOrders0, subPart)}
      onBack={onBack}
    />
  );
}

export const ManageSell31Purpose = ({ purposePart }: ManageSell31Props) => (
  <PurposeLine text={fmt(useWords().purpose0AskedTo, purposePart)} />
);

export const ManageSell31Card = ({ rows1 = [], onOpen }: ManageSell31Props) => (
  <DesignRows rows={rows1} onOpen={onOpen} />
);

export function ManageSell31Card2() {
  const words = useWords();
  return (
    <Card>
      <Text variant="m">{words.mHerReason}</Text>
      <Text>{words.bodyColourIsDarker}</Text>
    </Card>
  );
}

export const ManageSell31Block5 = () => <SectionLabel text={useWords().sectionYourAnswer} />;

export function ManageSell31Block6({ hPart, optItems = [], onPressOpt }: ManageSell31Props) {
  const words = useWords();
  const full = { h: fmt(words.hFullRefund, hPart), m: words.mAfterTheScarf, on: true };
  return (
    <DesignOptions optItems={[full, ...optItems]} onPressOpt={(item, at) => onPressOpt?.(item, at - 1)} />
  );
}

export function ManageSell31ActionBar(props: ManageSell31Props) {
  const words = useWords();
  return (
    <ActionBar>
      <Button title={words.actionApproveFullRefund} {...buttonOf(props, 'onApproveFullRefund')} />
    </ActionBar>
  );
}

/** A buyer's return, with the full refund chosen. */
export const ManageSell31 = (props: ManageSell31Props) => (
  <>
    <ManageSell31Header {...props} />
    <ManageSell31Purpose {...props} />
    <ManageSell31Card {...props} />
    <ManageSell31Card2 />
    <ManageSell31Block5 />
    <ManageSell31Block6 {...props} />
    <ManageSell31ActionBar {...props} />
  </>
);

export const manageSell31Demo: ManageSell31Props = {
  titlePart: 'Asha Patil',
  subPart: 'Loom and Leaf',
  purposePart: 'Asha',
  hPart: '₹1,250',
  rows1: [
    {
      text: 'Asha Patil · Z4820190',
      meta: 'Delivered 3 Jul · asked 5 Jul',
      lead: { k: 'photo', name: 'Asha Patil' },
    },
    {
      text: 'Silk scarf',
      meta: 'Indigo · 1',
      lead: { k: 'tile', icon: 'sparkle' },
      ends: [{ k: 'val-out', text: '₹1,250' }],
    },
  ],
  optItems: [
    { h: 'Part refund', m: 'You choose the amount' },
    { h: 'Decline', m: 'She keeps it, and you add a note' },
  ],
};
