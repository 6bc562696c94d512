/*
 * Draws the page on which an order is looked over and paid: what was chosen, a card on the money
 * being held, and a bar with the sum and the pay button. The page passes one record down to its
 * parts, which keep no state. Amounts come as finished text, and nothing is added up here.
 * Changing a row or paying is reported through the record's callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The parts of the pay button come from DesignButtons under the name onPay. Rows can be opened or
 * acted on, but not switched.
 */
export interface BuyMto05Record extends DesignButtons<'onPay'>, Omit<RowCallbacks, 'onToggle'> {
  /** What is ordered; a sample's name otherwise. */
  title?: string;
  /**
   * Filled into the subtitle of the heading.
   */
  subPart?: string;
  onBack?: () => void;
  /**
   * The choices of the order, such as size or photos; left out, the card is drawn with no rows.
   */
  rows1?: readonly RowItem[];
  /** The amount that is held, and for whom. */
  hPart?: string;
  /**
   * The name filled into the second line of the holding card, the one who is paid.
   */
  mPart?: string;
  /**
   * The sum shown above the button. hPart and payPart carry amounts too, and nothing here compares
   * the three; the caller has to give them the same figure, as the sample does with ₹1,200.
   */
  b?: string;
  payPart?: string;
}

/**
 * A missing title becomes the sample's name, so a real order has to pass its own.
 */
export function BuyMto05Header({ title, subPart, onBack }: BuyMto05Record) {
  const words = useStrings().convMarketSell.buyMto05;
  return (
    <SubTop
      title={title ?? words.titleOrderCaricature}
      subtitle={fmt(words.subCustomOrders, subPart)}
      onBack={onBack}
    />
  );
}

/** Two places of the design that stay empty. */
export const BuyMto05Block2 = () => null;
export const BuyMto05Block3 = () => null;

/**
 * The row's title, meta and leading come from the item, so a caller cannot pass them beside it.
 */
type BuyMto05RowProps = Omit<RowProps, 'title' | 'meta' | 'leading'> &
  Pick<RowCallbacks, 'onOpen' | 'onAction'> & { it: RowItem };

/**
 * Further props are spread after the row and so can override it.
 */
export const BuyMto05Row = ({ it, ...rest }: BuyMto05RowProps) => <DesignRow row={it} {...rest} />;

/**
 * The item's own key comes before its place. With places as keys, removing the first row would
 * make React match the second item to the first one's element.
 */
export const BuyMto05Card = ({ rows1 = [], onOpen, onAction }: BuyMto05Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <BuyMto05Row key={it.key ?? at} it={it} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

/**
 * Asks for just the two fields it reads, so it can be used without a whole record. The amount's
 * line is held to one row and cut if too long, while the line below may wrap.
 */
export function BuyMto05Card2({ hPart, mPart }: Pick<BuyMto05Record, 'hPart' | 'mPart'>) {
  const { c } = useTheme();
  const words = useStrings().convMarketSell.buyMto05;
  return (
    <Card style={styles.held}>
      <View style={[styles.well, { backgroundColor: c.mint.tint }]}>
        <KitIcon name="shield" size={22} color={c.success} />
      </View>
      <View style={styles.words}>
        <Text weight="bold" numberOfLines={1} style={{ color: c.ink }}>
          {fmt(words.hZelmoraHoldsYour, hPart)}
        </Text>
        <Text variant="m">{fmt(words.m0IsPaid, mPart)}</Text>
      </View>
    </Card>
  );
}

/**
 * The ways to pay stand at the left and take the free width; the sum keeps its own. Both sit on
 * one baseline despite their different text sizes. What a press does is decided by what buttonOf
 * finds for onPay.
 */
export function BuyMto05ActionBar(props: BuyMto05Record) {
  const { c } = useTheme();
  const words = useStrings().convMarketSell.buyMto05;
  return (
    <ActionBar>
      <View style={styles.sum}>
        <Text variant="m" style={styles.words}>
          {words.spanUPICardsNetbanking}
        </Text>
        <Text weight="extrabold" style={[typeStyle('section'), { color: c.ink }]}>
          {props.b}
        </Text>
      </View>
      <ButtonRow>
        <Button
          send
          kitIcon="shield"
          kitIconSize="s"
          title={fmt(words.actionPay0, props.payPart)}
          {...buttonOf(props, 'onPay')}
        />
      </ButtonRow>
    </ActionBar>
  );
}

/** The order of one style, and its payment. */
export const BuyMto05 = (record: BuyMto05Record) => (
  <>
    <BuyMto05Header {...record} />
    <BuyMto05Block2 />
    <BuyMto05Block3 />
    <BuyMto05Card {...record} />
    <BuyMto05Card2 {...record} />
    <BuyMto05ActionBar {...record} />
  </>
);

/**
 * Both rows carry a "Change" action, which reports through onAction; the title is left to the
 * fallback.
 */
export const buyMto05Demo: BuyMto05Record = {
  subPart: 'Paper Portraits',
  rows1: [
    {
      text: 'Two people, A4',
      meta: 'Ready by Sat 12 Jul',
      lead: { k: 'tile', icon: 'image', tone: 'orange' },
      action: { label: 'Change' },
    },
    {
      text: '3 photos',
      meta: 'To draw from',
      lead: { k: 'tile', icon: 'camera', tone: 'blue' },
      action: { label: 'Change' },
    },
  ],
  hPart: '₹1,200',
  mPart: 'Zoya',
  b: '₹1,200',
  payPart: '₹1,200',
};

/**
 * The well is a circle: its radius of 22 is half of 44. In words, minWidth 0 with flex 1 lets long
 * text shrink within its row instead of pushing its neighbour out.
 */
const styles = StyleSheet.create({
  held: { flexDirection: 'row', alignItems: 'flex-start' },
  well: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  sum: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});
