/*
 * Draws the rail of a browser window: wordmark, places, free space and a foot given by the caller.
 * Each place is a tab in one of two forms, with its label beside the icon or, when compact, under
 * it. Which place is lit comes from `value`, and a press hands the key to `onChange`, so the rail
 * itself holds no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLowWindow } from '@/kit/layout/windowKind';
import { Count, CountBadge } from '@/kit/marks/Count';
import { RedDot } from '@/kit/marks/dots';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { Wordmark } from '../Wordmark';
import { RailIcon } from './RailIcon';
import type { RailItem, RailProps } from './RailItem';
import { RailScroll } from './RailScroll';

interface WebRailProps extends RailProps {
  /**
   * Not derived from `compact`, which changes just the layout inside, so the caller has to pass a
   * width that suits the form.
   */
  width: number;
  /** Labels stand under the icons. */
  compact?: boolean;
  /** The rail's foot. */
  children?: ReactNode;
}

interface PlaceProps {
  item: RailItem;
  on: boolean;
  compact: boolean;
  onPress: () => void;
}

/**
 * Shows at most one mark for news. A count above 0 wins over the dot and stands on the icon in the
 * compact form, or at the end of the row in the full one. With a count of 3 and a dot the number
 * alone is drawn; with 0 and a dot, the dot. A photo replaces the icon but keeps these marks.
 */
function Place({ item: { key, label, count = 0, dot, photo }, on, compact, onPress }: PlaceProps) {
  const { c } = useTheme();
  const color = on ? c.primary : c.ink2;
  const low = useLowWindow();
  // A shadow with no offset or blur and a spread of 2 draws an even outline around the dot, in the
  // rail's colour.
  const ring = { boxShadow: `0 0 0 2px ${c.tabbar}` };
  // `cut` follows the background that the icon stands on: the selection colour when lit, otherwise
  // the rail's. In a low window the compact form drops its vertical padding from 9 to 4, while the
  // full form stays at least 48 high through its minimum height.
  return (
    <Press
      role="tab"
      aria-label={label}
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[compact ? styles.small : styles.place, low && styles.low, on && { backgroundColor: c.sel }]}
    >
      <View>
        {photo ?? <RailIcon place={key} on={on} color={color} cut={on ? c.sel : c.tabbar} />}
        {compact && count > 0 ? <CountBadge n={count} /> : null}
        {dot && !count ? <RedDot style={[styles.dot, ring]} /> : null}
      </View>
      <Text
        numberOfLines={1}
        style={[compact ? styles.smallLabel : [typeStyle(on ? 'rowUnread' : 'row'), styles.label], { color }]}
      >
        {label}
      </Text>
      {!compact && count > 0 ? <Count n={count} /> : null}
    </Press>
  );
}

/** The places beside every page of a wide window. */
export function WebRail({ nav, value, onChange, width, compact = false, children }: WebRailProps) {
  const { c } = useTheme();
  // Tightens the wordmark and the places here; RailScroll asks for itself and reduces the room
  // above and below.
  const low = useLowWindow();
  // The empty view before the children takes up the height left over and so pushes the foot to the
  // bottom. This works because RailScroll lets its content grow to the full height. When the
  // content is taller than the window, 16 remain between the places and the foot.
  return (
    <View style={[styles.rail, { width, backgroundColor: c.tabbar, borderRightColor: c.hairline }]}>
      <RailScroll top={24} bottom={16} style={compact ? styles.compact : styles.full}>
        {/* Any higher, it is wider than the small rail. */}
        <Wordmark
          height={compact ? 13 : 25}
          style={[compact ? styles.smallBrand : styles.brand, low && styles.lowBrand]}
        />
        <View role="tablist" style={[styles.places, low && styles.lowPlaces]}>
          {nav.map((item) => (
            <Place
              key={item.key}
              item={item}
              on={item.key === value}
              compact={compact}
              onPress={() => onChange(item.key)}
            />
          ))}
        </View>
        <View style={styles.space} />
        {children}
      </RailScroll>
    </View>
  );
}

/**
 * `lowBrand` comes last in the wordmark's styles and replaces the lower margin of either form. In
 * `smallLabel` the size and line height stand after the spread, so they win over those of the type
 * style.
 */
const styles = StyleSheet.create({
  rail: { borderRightWidth: 1, zIndex: 2 },
  full: { paddingHorizontal: 12 },
  compact: { paddingHorizontal: 6 },
  brand: { marginLeft: 12, marginBottom: 24 },
  smallBrand: { alignSelf: 'center', marginBottom: 22 },
  lowBrand: { marginBottom: 8 },
  places: { gap: 4 },
  lowPlaces: { gap: 2 },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  small: { alignItems: 'center', gap: 4, paddingVertical: 9, borderRadius: 14, borderCurve: 'continuous' },
  low: { paddingVertical: 4 },
  label: { flex: 1, minWidth: 0 },
  smallLabel: { ...typeStyle('tab'), fontSize: 11, lineHeight: 14 },
  dot: { position: 'absolute', top: -1, right: -3 },
  space: { flex: 1, minHeight: 16 },
});
