/*
 * Draws the page of things a creator builds for one buyer: a heading, a line on who builds them, a
 * list of offers and the steps of ordering. One record holds the texts, rows and callbacks, and
 * the page hands it whole to its parts, which pick what they need. The parts hold no state; taps
 * go out through the record's callbacks. Fixed wording comes from the strings, with the record's
 * values filled in.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import type { RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The fields are optional, so a part must draw without them. onToggle is left out, as these rows
 * pass no switch handler on.
 */
export interface BuyAi09Record extends StepsRecord, Omit<RowCallbacks, 'onToggle'> {
  subPart?: string;
  onBack?: () => void;
  /** Who builds it. */
  purposePart?: string;
  rows1?: readonly RowItem[];
}

/**
 * subPart is filled into the translated subtitle, so the order of words stays with each language.
 */
export function BuyAi09Header({ subPart, onBack }: BuyAi09Record) {
  const words = useStrings().convMarketSell.buyAi09;
  return <SubTop title={words.titleBuiltForYou} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyAi09Purpose = ({ purposePart }: BuyAi09Record) => (
  <PurposeLine text={fmt(useStrings().convMarketSell.buyAi09.purpose0BuildsIt, purposePart)} />
);

/**
 * Title, meta and leading are left out because the row item supplies them.
 */
type BuyAi09RowProps = Omit<RowProps, 'title' | 'meta' | 'leading'> &
  Pick<RowCallbacks, 'onOpen' | 'onAction'> & { it: RowItem };

/**
 * The rest is spread last, so a caller can override wrap or leadSize.
 */
export const BuyAi09Row = ({ it, ...rest }: BuyAi09RowProps) => (
  <DesignRow wrap row={it} leadSize={48} {...rest} />
);

/**
 * Without a key of its own, an item is known by its place; give keys where rows can be moved or
 * removed.
 */
export const BuyAi09Card = ({ rows1 = [], onOpen, onAction }: BuyAi09Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <BuyAi09Row key={it.key ?? at} it={it} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

export const BuyAi09Section1 = ({ steps, onStep }: BuyAi09Record) => (
  <DesignSteps title={useStrings().convMarketSell.buyAi09.sectionHowItWorks} steps={steps} onStep={onStep} />
);

/** What a creator builds for one buyer, and how ordering it works. */
export const BuyAi09 = (record: BuyAi09Record) => (
  <>
    <BuyAi09Header {...record} />
    <BuyAi09Purpose {...record} />
    <BuyAi09Card {...record} />
    <BuyAi09Section1 {...record} />
  </>
);

/**
 * Sample data in the shape of the record. One step is 'now' and those after it are 'next'.
 */
export const buyAi09Demo: BuyAi09Record = {
  subPart: 'Bot Bazaar',
  purposePart: 'Ishaan',
  rows1: [
    {
      text: 'A chatbot for your shop',
      meta: 'From ₹6,000 · 10 days',
      lead: { k: 'tile', icon: 'chat', tone: 'violet' },
      action: { label: 'Ask', primary: true },
    },
    {
      text: 'Your invoices, read by themselves',
      meta: 'From ₹9,500 · 14 days',
      lead: { k: 'tile', icon: 'receipt', tone: 'teal' },
      action: { label: 'Ask' },
    },
  ],
  steps: [
    { title: 'Send your brief', meta: 'Free. A reply within 2 days', state: 'now' },
    { title: 'Pay half', meta: 'zelmora holds it until it is yours', state: 'next' },
    { title: 'Try it together', meta: 'On a call, with 2 rounds of changes', state: 'next' },
    { title: 'Pay the rest', meta: 'Then the work is yours', state: 'next' },
  ],
};
