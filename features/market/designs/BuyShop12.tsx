/*
 * Draws a shop page for one bundle: header, cover, title, price line, two lists of rows and a bar
 * with the buy button. The page component spreads one record into the parts that need data, and a
 * part picks out its own fields, so new data enters through the record. Fixed wording comes from
 * the strings, while prices, rows and handlers come from the caller. No state is held here: a
 * press goes straight to the caller's handler, and the lists pass the pressed row along.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { useRaised } from '@/kit/chat/useRaised';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { SubTop } from '@/kit/top/SubTop';

import type { ItemRowProps } from './ItemRowProps';

export interface BuyShop12Record extends DesignButtons<'onBuy'> {
  subPart?: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  onHeaderBag?: () => void;
  imageFitCover?: string | null;
  price?: string;
  whatBuyingOpensTitle?: string;
  whatBuyingOpens?: readonly RowItem[];
  lookInsideTheProgramTitle?: string;
  lookInsideTheProgram?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
  buyPart?: string;
}

export function BuyShop12Row({ it, ...rest }: ItemRowProps) {
  // An 'io' lead becomes an IoMark here; other kinds, such as 'tile', leave mark undefined and
  // pass on as they are.
  const mark = it.lead?.k === 'io' ? <IoMark {...it.lead} iconSize="xs" /> : undefined;
  // A leadNode the item brings itself wins over the mark. The rest is spread last, so a caller may
  // replace the 44 too.
  return <DesignRow row={{ ...it, leadNode: it.leadNode ?? mark }} leadSize={44} {...rest} />;
}

/**
 * The share and bag buttons appear where their handlers are given, so leaving a handler out of the
 * record removes its button.
 */
export function BuyShop12Header({ subPart, onBack, onHeaderShare, onHeaderBag }: BuyShop12Record) {
  const words = useStrings().convMarket.buyShop12;
  return (
    <SubTop
      title={words.titleSummerShredKit}
      subtitle={fmt(words.subShopFit, subPart)}
      onBack={onBack}
      right={
        <>
          {onHeaderShare ? (
            <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
          ) : null}
          {onHeaderBag ? <TopButton kitIcon="bag" label={words.labelCart} onPress={onHeaderBag} /> : null}
        </>
      }
    />
  );
}

/**
 * useRaised runs inside the style list on each render. As a hook it can't move behind a condition,
 * such as one that skips a missing picture.
 */
export const BuyShop12Card = ({ imageFitCover }: BuyShop12Record) => (
  <View style={[styles.cover, useRaised(18)]}>
    <Img uri={imageFitCover} w={358} h={150} style={styles.picture} />
  </View>
);

/**
 * Uses the same string as the header's title, so a change to that text shows in both places.
 */
export const BuyShop12Block3 = () => (
  <Text style={styles.title}>{useStrings().convMarket.buyShop12.titleSummerShredKit}</Text>
);

/**
 * The words beside the price keep to one line and are the part marked to shrink, so they are cut
 * short when space runs out.
 */
export const BuyShop12Block4 = ({ price }: BuyShop12Record) => (
  <View style={styles.priceLine}>
    <Text variant="t17" weight="extrabold">
      {price}
    </Text>
    <Text variant="m" weight="medium" numberOfLines={1} style={styles.shrinks}>
      {useStrings().convMarket.buyShop12.mBandsPosted}
    </Text>
  </View>
);

interface SectionProps extends Pick<BuyShop12Record, 'onOpen' | 'onAction'> {
  title?: string;
  rows?: readonly RowItem[];
}

/**
 * Absent rows count as an empty list, so the label and an empty card are still drawn. A missing
 * handler is passed on as undefined rather than wrapped in a function that does nothing, so the
 * row can tell the difference. Rows without a key use their position, which suits a list whose
 * order stays put.
 */
const Section = ({ title = '', rows = [], onOpen, onAction }: SectionProps) => (
  <>
    <SectionLabel text={title} />
    <Card kind="list">
      {rows.map((it, at) => (
        <BuyShop12Row
          key={it.key ?? at}
          it={it}
          onOpen={onOpen && (() => onOpen(it))}
          onAction={onAction && (() => onAction(it))}
        />
      ))}
    </Card>
  </>
);

/**
 * Passes no onAction, so an action on one of these rows gets no handler from here, unlike in the
 * second list.
 */
export const BuyShop12Section1 = ({ whatBuyingOpensTitle, whatBuyingOpens, onOpen }: BuyShop12Record) => (
  <Section title={whatBuyingOpensTitle} rows={whatBuyingOpens} onOpen={onOpen} />
);

export const BuyShop12Section2 = (props: BuyShop12Record) => (
  <Section
    title={props.lookInsideTheProgramTitle}
    rows={props.lookInsideTheProgram}
    onOpen={props.onOpen}
    onAction={props.onAction}
  />
);

/**
 * The amount on the button comes from buyPart, the one under the title from price. Nothing ties
 * the two together, so the caller must give both, as the demo does with ₹1,999 twice.
 */
export function BuyShop12ActionBar(props: BuyShop12Record) {
  const words = useStrings().convMarket.buyShop12;
  return (
    <ActionBar>
      <Button title={fmt(words.actionBuy0, props.buyPart)} {...buttonOf(props, 'onBuy')} />
    </ActionBar>
  );
}

/** The page of a bundle that opens a program. */
export const BuyShop12 = (record: BuyShop12Record) => (
  <>
    <BuyShop12Header {...record} />
    <BuyShop12Card {...record} />
    <BuyShop12Block3 />
    <BuyShop12Block4 {...record} />
    <BuyShop12Section1 {...record} />
    <BuyShop12Section2 {...record} />
    <BuyShop12ActionBar {...record} />
  </>
);

/**
 * The numbers in the texts are written by hand: 30 days less the two listed leaves the 28 more
 * days of the last row. The first list has 'tile' leads; the second has 'io' leads and so goes
 * through IoMark.
 */
export const buyShop12Demo: BuyShop12Record = {
  subPart: 'Kabir',
  imageFitCover: 'scenes/running-shoes.webp',
  price: '₹1,999',
  buyPart: '₹1,999',
  whatBuyingOpensTitle: 'What buying opens',
  whatBuyingOpens: [
    {
      text: 'Set of three bands',
      meta: 'Ships in 2–4 days',
      lead: { k: 'tile', icon: 'dumbbell', tone: 'orange' },
    },
    { text: '30-day program', meta: 'Opens after you pay', lead: { k: 'tile', icon: 'flag', tone: 'green' } },
    { text: 'Summer crew', meta: 'The members’ group', lead: { k: 'tile', icon: 'users', tone: 'violet' } },
  ],
  lookInsideTheProgramTitle: 'Look inside the program',
  lookInsideTheProgram: [
    {
      text: 'Day 1 · Whole body',
      meta: 'Free to watch',
      lead: { k: 'io', dir: 'in', icon: 'playfill' },
      action: { label: 'Watch' },
    },
    { text: 'Day 2 · Legs', meta: 'And 28 more days', lead: { k: 'io', dir: 'out', icon: 'lock' } },
  ],
};

/**
 * In title, the letter spacing follows the spread of typeStyle, so it wins over a spacing from the
 * type scale.
 */
const styles = StyleSheet.create({
  cover: { height: 150, marginTop: 4, overflow: 'hidden' },
  picture: { width: '100%', height: 150 },
  title: { ...typeStyle('title'), letterSpacing: -0.2, marginTop: 12 },
  priceLine: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  shrinks: { flexShrink: 1 },
});
