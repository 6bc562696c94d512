/*
 * Lays out a page of priced cards between a header with a line of purpose text and a closing note.
 * The record goes whole to the pieces that read it, while the note depends on the string table
 * alone. A press on a card travels through BuyStyle05PcItem to the caller's onPressPc, which also
 * learns which card it was and where it stood.
 */
import type { GestureResponderEvent } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ArtCard, type ArtCardItem, ArtCards } from '@/features/market/designs/ArtCard';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyStyle05Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderBag?: () => void;
  parentGap?: number;
  pcItems?: readonly ArtCardItem[];
  onPressPc?: (item: ArtCardItem, at: number, event: GestureResponderEvent) => void;
}

/**
 * The bag button appears only if onHeaderBag is given, so a page without a cart has no dead button
 * in its corner.
 */
export function BuyStyle05Header({ subPart, onBack, onHeaderBag }: BuyStyle05Record) {
  const words = useStrings().convNicheB.buyStyle05;
  return (
    <SubTop
      title={words.titleLookbooks}
      subtitle={fmt(words.subBookBuy, subPart)}
      onBack={onBack}
      right={onHeaderBag ? <TopButton kitIcon="bag" label={words.labelCart} onPress={onHeaderBag} /> : null}
    />
  );
}

export const BuyStyle05Purpose = ({ parentGap }: BuyStyle05Record) => (
  <PurposeLine parentGap={parentGap} text={useStrings().convNicheB.buyStyle05.purposePDFGuidesWith} />
);
// Runs once as the module loads, before anything renders, and takes the component itself, not an
// element. It has to stay below the definition, since a const can't be read before its line has
// run.
purposeBlock(BuyStyle05Purpose);

/**
 * The width stands after the spread, so 140 wins over a minWidth that the props might carry.
 */
export const BuyStyle05PcItem = (props: {
  it: ArtCardItem;
  onPress?: (event: GestureResponderEvent) => void;
}) => <ArtCard {...props} minWidth={140} />;

/**
 * Each handler binds the item and its index: a press on the second demo card calls onPressPc with
 * that item and 1. Without onPressPc the card gets undefined, not an empty handler.
 */
export const BuyStyle05Block3 = ({ pcItems = [], onPressPc }: BuyStyle05Record) => (
  <ArtCards>
    {pcItems.map((it, at) => (
      <BuyStyle05PcItem
        key={it.key ?? at}
        it={it}
        onPress={onPressPc && ((event) => onPressPc(it, at, event))}
      />
    ))}
  </ArtCards>
);

export const BuyStyle05Note = () => (
  <Note kitIcon="info" tone="meta" text={useStrings().convNicheB.buyStyle05.noteWantItExplained} />
);

/** Lookbooks and style guides. */
export const BuyStyle05 = (record: BuyStyle05Record) => (
  <>
    <BuyStyle05Header {...record} />
    <BuyStyle05Purpose {...record} />
    <BuyStyle05Block3 {...record} />
    <BuyStyle05Note />
  </>
);

/**
 * These items have no key, so React tells them apart by position, 0 to 3. A list that can be
 * reordered needs real keys.
 */
export const buyStyle05Demo: BuyStyle05Record = {
  subPart: 'Second Drape',
  pcItems: [
    { paValue: 'pink', iValue: 'book', h: 'Wedding season', price: '₹299' },
    { paValue: 'teal', iValue: 'book', h: 'Office, ten pieces', price: '₹249' },
    { paValue: 'gold', iValue: 'sparkle', h: 'One sari, six ways', price: '₹199' },
    { paValue: 'violet', iValue: 'sparkle', h: 'Find your colours', price: 'Free' },
  ],
};
