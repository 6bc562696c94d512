/*
 * Draws a member's orders from one creator: chips to narrow the list, the orders with a coloured
 * word at the end, and a card that explains those words. The chosen chip and the rows both come in
 * through the record, as nothing is kept or filtered here. A tap on a chip reports its place, and
 * the caller answers with a new record. The end words are drawn by a part of their own that lets
 * three kinds through.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignEnd } from '@/kit/design/DesignEnd';
import { DesignRow } from '@/kit/design/DesignRow';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { SectionLabel } from '@/kit/page/SectionLabel';
import type { RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The chips are known by place: 0 all, 1 needs you, 2 in progress, 3 done. chip, chipCounts and
 * onChip must keep to that order.
 */
export interface BuyMto12Record {
  subPart?: string;
  onBack?: () => void;
  /** The place of the chosen chip. */
  chip?: number;
  /** By the places of the chips. */
  chipCounts?: readonly (number | undefined)[];
  onChip?: (at: number) => void;
  /**
   * The rows to show as they are; the caller has already picked those that suit the chip.
   */
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /**
   * Two names for the one explaining sentence; the sample gives the same name twice.
   */
  mPart1?: string;
  mPart2?: string;
}

export function BuyMto12Header({ subPart, onBack }: BuyMto12Record) {
  const words = useStrings().convWork.buyMto12;
  return (
    <SubTop title={words.titleMyOrders} subtitle={fmt(words.subCustomOrders, subPart)} onBack={onBack} />
  );
}

/**
 * Counts are matched by place, so [undefined, 1] puts a 1 on the second chip and no count on the
 * others. Without a chosen chip none is selected. The label is also the key, so the four
 * translations must differ from one another.
 */
export function BuyMto12Chips({ chip, chipCounts, onChip }: BuyMto12Record) {
  const { chipAll, chipNeedsYou, chipInProgress, chipDone } = useStrings().convWork.buyMto12;
  return (
    <ChipRow>
      {[chipAll, chipNeedsYou, chipInProgress, chipDone].map((label, at) => (
        <Chip
          key={label}
          label={label}
          count={chipCounts?.[at]}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Typed by the kinds of EndItem, so a misspelt kind fails the type check.
 */
const TYPES: readonly EndItem['k'][] = ['type', 'type-red', 'type-green'];

/** Only the coloured words; other ends have no place here. */
export const BuyMto12End = (end: EndItem) => (TYPES.includes(end.k) ? <DesignEnd {...end} /> : null);

interface BuyMto12RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading'> {
  it: RowItem;
  onOpen?: (row: RowItem) => void;
}

/**
 * The ends are taken out of the item and drawn at the right instead, so DesignRow doesn't get them
 * in its row. An empty list gives undefined rather than an empty array. The text is the key, so
 * two ends of one row need different texts.
 */
export const BuyMto12Row = ({ it: { ends = [], ...it }, ...rest }: BuyMto12RowProps) => (
  <DesignRow
    row={it}
    right={ends.length > 0 ? ends.map((end) => <BuyMto12End key={end.text} {...end} />) : undefined}
    {...rest}
  />
);

/**
 * Rows here can be opened, but have no action or switch.
 */
export const BuyMto12Card = ({ rows1 = [], onOpen }: BuyMto12Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <BuyMto12Row key={it.key ?? at} it={it} onOpen={onOpen} />
    ))}
  </Card>
);

export function BuyMto12Section1({ mPart1, mPart2 }: BuyMto12Record) {
  const words = useStrings().convWork.buyMto12;
  return (
    <>
      <SectionLabel text={words.sectionWhatTheWords} />
      <Card>
        <Text variant="m">{fmt(words.mNeedsYou, mPart1, mPart2)}</Text>
      </Card>
    </>
  );
}

/** What a member ordered from one creator. */
export const BuyMto12 = (record: BuyMto12Record) => (
  <>
    <BuyMto12Header {...record} />
    <BuyMto12Chips {...record} />
    <BuyMto12Card {...record} />
    <BuyMto12Section1 {...record} />
  </>
);

/**
 * One order for each of the three coloured kinds, so the sample shows them all.
 */
export const buyMto12Demo: BuyMto12Record = {
  subPart: 'Colour Corner',
  chip: 0,
  chipCounts: [undefined, 1],
  rows1: [
    {
      text: 'A portrait of our dog',
      meta: 'Price: ₹1,200',
      lead: { k: 'tile', icon: 'file', tone: 'orange' },
      ends: [{ k: 'type-red', text: 'Needs you' }],
    },
    {
      text: 'Our house in ink',
      meta: '₹2,500',
      lead: { k: 'tile', icon: 'palette', tone: 'orange' },
      ends: [{ k: 'type', text: 'Being made' }],
    },
    {
      text: 'A card for Diwali',
      meta: '₹450',
      lead: { k: 'tile', icon: 'check', tone: 'green' },
      ends: [{ k: 'type-green', text: 'Done' }],
    },
  ],
  mPart1: 'Tara',
  mPart2: 'Tara',
};
