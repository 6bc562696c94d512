/*
 * Draws a shop page of trackers: a header, a purpose line, a labelled list of rows, and a group of
 * art cards closed by one featured card. The page spreads one record into its parts and keeps no
 * state of its own. Presses on rows and listed cards go back to the caller with the item, and the
 * cards add their position. Section labels arrive as ready text, counts included, so they don't
 * follow the length of the lists.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

import { ArtCard, type ArtCardItem, ArtCards } from './ArtCard';
import type { ItemRowProps } from './ItemRowProps';

export interface BuyTrade04Record {
  subPart?: string;
  onBack?: () => void;
  yoursTitle: string;
  yours: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
  allTrackersSection: string;
  pcItems: readonly ArtCardItem[];
  onPressPc?: (item: ArtCardItem, at: number) => void;
  /** The featured card; `price2` is its former price. */
  artTone: ArtCardItem['paValue'];
  artIcon: ArtCardItem['iValue'];
  h: string;
  price: string;
  price2: string;
}

/**
 * Callers can replace the 44, since the rest is spread after it.
 */
export const BuyTrade04Row = ({ it, ...rest }: ItemRowProps) => (
  <DesignRow row={it} leadSize={44} {...rest} />
);

export function BuyTrade04Header({ subPart, onBack }: BuyTrade04Record) {
  const words = useStrings().convMarket.buyTrade04;
  return <SubTop title={words.titleTrackers} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyTrade04Purpose = () => (
  <PurposeLine text={useStrings().convMarket.buyTrade04.purposeReadyMadeSheetsTo} />
);

/**
 * Title and rows are required here, and an empty array leaves the label above an empty card.
 * Absent handlers stay undefined instead of being wrapped.
 */
export const BuyTrade04Section1 = ({ yoursTitle, yours, onOpen, onAction }: BuyTrade04Record) => (
  <>
    <SectionLabel text={yoursTitle} />
    <Card kind="list">
      {yours.map((it, at) => (
        <BuyTrade04Row
          key={it.key ?? at}
          it={it}
          onOpen={onOpen && (() => onOpen(it))}
          onAction={onAction && (() => onAction(it))}
        />
      ))}
    </Card>
  </>
);

export const BuyTrade04Block4 = ({ allTrackersSection }: BuyTrade04Record) => (
  <SectionLabel text={allTrackersSection} />
);

export const BuyTrade04PcItem = ({ it, ev }: { it: ArtCardItem; ev: { onPress?: () => void } }) => (
  <ArtCard it={it} minWidth={140} onPress={ev.onPress} />
);

/**
 * The featured card is built from five loose fields and comes after the listed ones. It gets no
 * onPress, so onPressPc doesn't fire for it, and the position handed to that handler counts the
 * listed cards alone, from 0.
 */
export const BuyTrade04Block5 = ({
  pcItems,
  onPressPc,
  artTone,
  artIcon,
  h,
  price,
  price2,
}: BuyTrade04Record) => (
  <ArtCards>
    {pcItems.map((it, at) => (
      <BuyTrade04PcItem key={it.key ?? at} it={it} ev={{ onPress: onPressPc && (() => onPressPc(it, at)) }} />
    ))}
    <ArtCard it={{ paValue: artTone, iValue: artIcon, h, price }} was={price2} minWidth={140} />
  </ArtCards>
);

/** A creator's sheets and trackers, with mine first. */
export const BuyTrade04 = (record: BuyTrade04Record) => (
  <>
    <BuyTrade04Header {...record} />
    <BuyTrade04Purpose />
    <BuyTrade04Section1 {...record} />
    <BuyTrade04Block4 {...record} />
    <BuyTrade04Block5 {...record} />
  </>
);

/**
 * Three listed cards and the featured one make the 4 in the label. The former price is the sum of
 * the single ones, 199 + 0 + 299 = 498, against 399 for the set.
 */
export const buyTrade04Demo: BuyTrade04Record = {
  subPart: 'Slow Money',
  yoursTitle: 'Yours · 1',
  yours: [
    {
      text: 'Trade journal',
      meta: 'Sheet · updated 3 March',
      lead: { k: 'tile', icon: 'file', tone: 'green' },
      action: { label: 'Download' },
    },
  ],
  allTrackersSection: 'All trackers · 4',
  pcItems: [
    { paValue: 'blue', iValue: 'chart', h: 'Savings tracker', price: '₹199' },
    { paValue: 'teal', iValue: 'wallet', h: 'Monthly budget', price: 'Free' },
    { paValue: 'violet', iValue: 'receipt', h: 'Tax planner', price: '₹299' },
  ],
  artTone: 'gold',
  artIcon: 'gift',
  h: 'All three',
  price: '₹399',
  price2: '₹498',
};
