import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyDiet06Record {
  subPart?: string;
  onBack?: () => void;
  parentGap?: number;
  /** 0 all, 1 breakfast, 2 lunch, 3 PCOS. */
  chip?: number;
  chipCounts?: readonly (number | undefined)[];
  onChip?: (chip: number) => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

export function BuyDiet06Header({ subPart, onBack }: BuyDiet06Record) {
  const words = useStrings().convNicheB.buyDiet06;
  return <SubTop title={words.titleRecipes} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyDiet06Purpose = ({ parentGap }: BuyDiet06Record) => (
  <PurposeLine parentGap={parentGap} text={useStrings().convNicheB.buyDiet06.purposeFreeForMembers} />
);
purposeBlock(BuyDiet06Purpose);

export function BuyDiet06Chips({ chip, chipCounts = [], onChip }: BuyDiet06Record) {
  const { chipAll, chipBreakfast, chipLunch, chipPCOSFriendly } = useStrings().convNicheB.buyDiet06;
  return (
    <ChipRow>
      {[chipAll, chipBreakfast, chipLunch, chipPCOSFriendly].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          count={chipCounts[at]}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

export const BuyDiet06Card = ({ rows1 = [], onOpen, onAction }: BuyDiet06Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <DesignRow key={row.key ?? at} row={row} leadSize={48} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

/** Recipes of a diet community. */
export const BuyDiet06 = (record: BuyDiet06Record) => (
  <>
    <BuyDiet06Header {...record} />
    <BuyDiet06Purpose {...record} />
    <BuyDiet06Chips {...record} />
    <BuyDiet06Card {...record} />
  </>
);

export const buyDiet06Demo = {
  subPart: 'Eat Well with Sana',
  chip: 0,
  chipCounts: [4, 2, 1, 1],
  rows1: [
    {
      text: 'Moong chilla',
      meta: '15 min · 210 kcal',
      action: { label: 'See' },
      lead: { k: 'tile', icon: 'utensils' },
    },
    {
      text: 'Ragi porridge',
      meta: '10 min',
      action: { label: 'See' },
      lead: { k: 'tile', icon: 'utensils' },
    },
    {
      text: 'Dal and greens',
      meta: '30 min',
      action: { label: 'See' },
      lead: { k: 'tile', icon: 'utensils' },
    },
    {
      text: 'Roasted makhana',
      meta: '5 min',
      action: { label: 'See' },
      lead: { k: 'tile', icon: 'utensils' },
    },
  ],
} satisfies BuyDiet06Record;
