/*
 * Builds a page from one record: a header, a line on its purpose, a card of rows and a note. Each
 * part that needs data takes the whole record and picks its own fields, so a part can also be used
 * by itself. Fixed words come from the strings, the rows from the caller.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

import type { ItemRowProps } from './ItemRowProps';

export interface BuyArts04Record {
  subPart?: string;
  onBack?: () => void;
  parentGap?: number;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

/**
 * The rest comes last, so a leadSize from the caller wins over 48.
 */
export const BuyArts04Row = ({ it, ...rest }: ItemRowProps) => <DesignRow row={it} leadSize={48} {...rest} />;

export function BuyArts04Header({ subPart, onBack }: BuyArts04Record) {
  const words = useStrings().convNicheB.buyArts04;
  return <SubTop title={words.titlePatterns} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyArts04Purpose = ({ parentGap }: BuyArts04Record) => (
  <PurposeLine parentGap={parentGap} text={useStrings().convNicheB.buyArts04.purposePrintTraceAnd} />
);
// Runs once as the module loads, and has to stay below the const that it is handed.
purposeBlock(BuyArts04Purpose);

/**
 * A missing handler is passed on as undefined and not wrapped, so that the row can tell that there
 * is nothing to press. Rows without a key go by their place, which holds only while their order
 * stays the same.
 */
export const BuyArts04Card = ({ rows1 = [], onOpen, onAction }: BuyArts04Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <BuyArts04Row
        key={it.key ?? at}
        it={it}
        onOpen={onOpen && (() => onOpen(it))}
        onAction={onAction && (() => onAction(it))}
      />
    ))}
  </Card>
);

export const BuyArts04Note = () => (
  <Note kitIcon="info" tone="meta" text={useStrings().convNicheB.buyArts04.noteForYourOwn} />
);

/** Packs of patterns to print. */
export const BuyArts04 = (record: BuyArts04Record) => (
  <>
    <BuyArts04Header {...record} />
    <BuyArts04Purpose {...record} />
    <BuyArts04Card {...record} />
    <BuyArts04Note />
  </>
);

const buy = { label: 'Buy' };

/**
 * The figures of the last row follow from the others: 24 + 18 + 20 = 62 designs, and 149 + 99 +
 * 149 = 397 rupees if bought one by one.
 */
export const buyArts04Demo: BuyArts04Record = {
  subPart: 'Rice Flour Lines',
  rows1: [
    {
      text: 'Festival motifs',
      meta: '24 motifs · PDF · ₹149',
      lead: { k: 'tile', icon: 'sparkle', tone: 'pink' },
      action: buy,
    },
    {
      text: 'Door borders',
      meta: '18 borders · PDF · ₹99',
      lead: { k: 'tile', icon: 'grid', tone: 'gold' },
      action: buy,
    },
    {
      text: 'Birds and fish',
      meta: '20 motifs · PDF · ₹149',
      lead: { k: 'tile', icon: 'pen', tone: 'teal' },
      action: buy,
    },
    {
      text: 'All 62 designs',
      metaBold: '₹299',
      meta: 'instead of ₹397',
      lead: { k: 'tile', icon: 'gift', tone: 'violet' },
      action: { ...buy, primary: true },
    },
  ],
};
