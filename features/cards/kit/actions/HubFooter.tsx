/*
 * Draws the end of a card: a price or some other content on the left, and one button on the right.
 * The footer decides what the left side holds and leaves the price's layout to the price line.
 * Smaller pieces for use inside a block sit beside it and share its styles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubCardAction } from '../../frame/hubBody';
import { useHubCompact } from '../../frame/hubVariant';
import { HUB_PAD } from '../../frame/pads';
import { HubFooterContext } from '../pictures/HubPeople';
import { HubRule } from '../text/HubSection';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';
import { HubMini } from './HubMini';

/**
 * In the footer `was` and `note` show only along with a `price`; on their own they are dropped.
 */
export interface PriceLineProps {
  price?: string | null;
  /** The earlier price, struck through. */
  was?: string | null;
  note?: string | null;
}

/**
 * The three texts share a baseline and wrap, so a long note moves to the next line rather than
 * squeezing the price.
 */
export function HubPriceLine({ price, was, note }: PriceLineProps) {
  const { c } = useTheme();
  const { meta } = useV8Ink();
  // An array, so the earlier price can add its line through to it; React Native flattens nested
  // style arrays.
  const small = [V8.priceSub, styles.small, { color: meta }];
  return (
    <View style={styles.prices}>
      <ScaledText numberOfLines={1} style={[V8.price, { color: c.ink }]}>
        {price}
      </ScaledText>
      {was ? (
        <ScaledText numberOfLines={1} style={[small, styles.struck]}>
          {was}
        </ScaledText>
      ) : null}
      {note ? (
        <ScaledText numberOfLines={1} style={small}>
          {note}
        </ScaledText>
      ) : null}
    </View>
  );
}

interface HubFooterProps extends PriceLineProps {
  /** Shows only where there is no price. */
  left?: ReactNode;
  /**
   * Without it there is no button and the left side takes the whole row.
   */
  action?: HubCardAction | null;
  rule?: boolean;
}

/** The row that a card ends in. Where large text leaves no room beside the price, the button goes below it. */
export function HubFooter({ price, was, note, left, action, rule = true }: HubFooterProps) {
  // The left side is chosen in order: price, then plain text, then any other node. Only a node is
  // wrapped in `HubFooterContext`, which lets a part that reads the context know that it stands in
  // a footer. A string gets the footer's own text style instead, so callers need not style it.
  const { meta } = useV8Ink();
  const compact = useHubCompact();
  return (
    <>
      {rule ? <HubRule /> : null}
      <View style={[styles.footer, compact && styles.compact]}>
        <View style={styles.left}>
          {price ? (
            <HubPriceLine price={price} was={was} note={note} />
          ) : typeof left === 'string' ? (
            <ScaledText numberOfLines={1} style={[V8.foot, { color: meta }]}>
              {left}
            </ScaledText>
          ) : (
            <HubFooterContext value>{left}</HubFooterContext>
          )}
        </View>
        {action ? <HubMini {...action} /> : null}
      </View>
    </>
  );
}

export function HubPrice({ text }: { text?: string | null }) {
  const { c } = useTheme();
  // The empty view still takes the free width, so whatever stands beside the price in `HubFoot`
  // stays at the right edge.
  if (!text) return <View style={styles.stretch} />;
  return (
    <ScaledText numberOfLines={1} style={[typeStyle('price'), styles.stretch, { color: c.ink }]}>
      {text}
    </ScaledText>
  );
}

/** A price and something beside it, for the inside of a block. */
export const HubFoot = ({ price, children }: { price?: string | null; children?: ReactNode }) => (
  <View style={styles.foot}>
    <HubPrice text={price} />
    {children}
  </View>
);

/**
 * The left side counts as 84 wide when the row decides whether to wrap. With 300 inside the
 * padding and a gap of 10, a button of up to 206 stays beside it. A wider one drops to its own
 * line, where `flex-end` keeps it on the right.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 10,
    rowGap: 8,
    paddingHorizontal: HUB_PAD,
    paddingVertical: 12,
  },
  compact: { paddingVertical: 10 },
  left: { flexGrow: 1, flexShrink: 1, flexBasis: 84, minWidth: 0 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  small: { maxWidth: '100%' },
  struck: { textDecorationLine: 'line-through' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stretch: { flex: 1 },
});
