/*
 * Builds a page of things for sale whose rows can also show a stock bar, a tag and a short note.
 * One record feeds the header, the purpose line and the card, and each takes its own fields from
 * it. The card binds the handlers to each item before it hands them to the row, so the row itself
 * never passes an item back. The row lays out its own title and facts, as the bar and the tag go
 * below the usual second line.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { DesignAction } from '@/kit/design/DesignAction';
import type { RowItem } from '@/kit/design/RowItem';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { UnreadDot } from '@/kit/marks/dots';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import type { ItemRowProps } from './ItemRowProps';

export interface BuyParent06Item extends RowItem {
  /** From 0 to 1. */
  bar?: number;
  /**
   * Changes the tone of the bar and nothing else. It is not worked out from the bar's value, so
   * whoever fills the item has to set it.
   */
  barScarce?: boolean;
  /**
   * The text also serves as the bar's label for screen readers; without it, seatsNote does.
   */
  seats?: { text: string; tone: TagTone };
  seatsNote?: string;
}

export interface BuyParent06Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderBag?: () => void;
  parentGap?: number;
  purposePart1?: string | number;
  purposePart2?: string | number;
  rows1?: readonly BuyParent06Item[];
  onOpen?: (row: BuyParent06Item) => void;
  onAction?: (row: BuyParent06Item) => void;
}

/**
 * A meta given as a prop takes the place of the item's own line, while the bar and the tag stay.
 * Whatever else is given is spread last onto the Row and so wins over what is set here, even over
 * title or right.
 */
export function BuyParent06Row({
  it,
  onOpen,
  onAction,
  leadSize = 48,
  meta: ownLine,
  ...rest
}: ItemRowProps<BuyParent06Item>) {
  const { c } = useTheme();
  const { text, meta, lead, action, bar, seats, seatsNote } = it;
  // The handler comes after the spread, so onAction replaces an onPress that the action may bring.
  // An action shows its button even if no handler is given.
  const button = action && <DesignAction {...action} onPress={onAction} />;
  // A leadNode goes before the item's lead, and a lead of another kind than a tile draws nothing.
  // The bar is compared with undefined because 0 is a value, too, and must still draw an empty
  // bar. On the right an action pushes out the unread dot: an item with both shows only the
  // button.
  return (
    <Row
      topAligned
      leading={it.leadNode ?? (lead?.k === 'tile' ? <KitTile {...lead} size={leadSize} /> : undefined)}
      title={
        <Text numberOfLines={1} style={[typeStyle('row'), { color: rest.sel ? c.primaryStrong : c.ink }]}>
          {text}
        </Text>
      }
      meta={
        <View style={styles.facts}>
          {ownLine ??
            (meta ? (
              <Text variant="m" numberOfLines={1}>
                {meta}
              </Text>
            ) : null)}
          {bar === undefined ? null : (
            <ProgressBar
              value={bar}
              tone={it.barScarce ? 'scarce' : 'accent'}
              accessibilityLabel={seats?.text ?? seatsNote}
            />
          )}
          {seats || seatsNote ? (
            <View style={styles.seats}>
              {seats ? <Tag label={seats.text} tone={seats.tone} /> : null}
              {seatsNote ? (
                <Text variant="m" numberOfLines={1}>
                  {seatsNote}
                </Text>
              ) : null}
            </View>
          ) : null}
        </View>
      }
      right={button ?? (it.dot ? <UnreadDot /> : undefined)}
      onPress={onOpen}
      {...rest}
    />
  );
}

/**
 * The bag button is there only if the caller can open a bag.
 */
export function BuyParent06Header({ subPart, onBack, onHeaderBag }: BuyParent06Record) {
  const words = useStrings().convNicheB.buyParent06;
  return (
    <SubTop
      title={words.titleActivityKits}
      subtitle={fmt(words.subBookBuy, subPart)}
      onBack={onBack}
      right={onHeaderBag ? <TopButton kitIcon="bag" label={words.labelCart} onPress={onHeaderBag} /> : null}
    />
  );
}

export function BuyParent06Purpose({ parentGap, purposePart1, purposePart2 }: BuyParent06Record) {
  const words = useStrings().convNicheB.buyParent06;
  return (
    <PurposeLine parentGap={parentGap} text={fmt(words.purposeEverythingForA, purposePart1, purposePart2)} />
  );
}
// Has to come after the component, which is a function here but is handed over by value as the
// module loads.
purposeBlock(BuyParent06Purpose);

/**
 * Without rows the card is drawn empty. The place in the list stands in for a missing key, so
 * items that may move or go should bring their own.
 */
export const BuyParent06Card = ({ rows1 = [], onOpen, onAction }: BuyParent06Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <BuyParent06Row
        key={it.key ?? at}
        it={it}
        onOpen={onOpen && (() => onOpen(it))}
        onAction={onAction && (() => onAction(it))}
      />
    ))}
  </Card>
);

export const BuyParent06Note = () => (
  <Note kitIcon="truck" tone="meta" text={useStrings().convNicheB.buyParent06.noteFreeDeliveryOver} />
);

/** Activity kits, and how many of each are left. */
export const BuyParent06 = (record: BuyParent06Record) => (
  <>
    <BuyParent06Header {...record} />
    <BuyParent06Purpose {...record} />
    <BuyParent06Card {...record} />
    <BuyParent06Note />
  </>
);

/**
 * Spread first into each row, so that a row can still set an action or a tone of its own.
 */
const add = { action: { label: 'Add' }, barScarce: true };

/**
 * The bars show what is gone, not what is left. With 30 kits to begin with, 9 left gives 21 / 30 =
 * 0.7, 2 left gives 28 / 30 = 0.93, and 24 left gives 6 / 30 = 0.2.
 */
export const buyParent06Demo: BuyParent06Record = {
  subPart: 'Little Hands',
  purposePart1: 3,
  purposePart2: 9,
  rows1: [
    {
      ...add,
      text: 'Colour kit, 3 to 5',
      meta: '12 activities · ₹549',
      lead: { k: 'tile', icon: 'palette', tone: 'pink' },
      bar: 0.7,
      seats: { text: '9 left', tone: 'gold' },
    },
    {
      ...add,
      text: 'Kitchen science, 6 to 9',
      meta: '8 experiments · ₹699',
      lead: { k: 'tile', icon: 'lightbulb', tone: 'teal' },
      bar: 0.93,
      seats: { text: 'Only 2 left', tone: 'danger' },
    },
    {
      ...add,
      text: 'Story box, 4 to 7',
      meta: '10 activities · ₹499',
      lead: { k: 'tile', icon: 'book', tone: 'violet' },
      bar: 0.2,
      seatsNote: '24 in stock',
    },
  ],
};

/**
 * The gaps lie only between things that are drawn, so a row without a bar or a tag leaves no hole.
 */
const styles = StyleSheet.create({
  facts: { gap: 8 },
  seats: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
