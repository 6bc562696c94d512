/*
 * Lays out a page's sections as a sideways scrolling row of tabs, as large blocks or small pills,
 * and scrolls so that the selected one is in sight. Each item reports its width when laid out; the
 * widths and the selected key give a scroll offset, and an effect moves the row whenever that
 * offset changes. Selection belongs to the caller: a press only calls the item's own onPress.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useBleed } from '@/kit/layout/useBleed';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { CountBadge } from '@/kit/marks/Count';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { pageX } from '@/kit/theme/sizes';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

/** One section of a page. */
export interface HighlightItem {
  key: string;
  label: string;
  icon: KitIconName;
  tone: TileTone;
  /** How much is new in it. */
  badge?: number;
  onPress: () => void;
}

interface HighlightProps {
  item: HighlightItem;
  on: boolean;
  small: boolean;
}

/**
 * The badge is dropped on the selected tab, and a count of 0 shows none either. The label for
 * screen readers is the section's name alone, without the count.
 */
function Highlight({ item, on, small }: HighlightProps) {
  const { c, mode } = useTheme();
  const { label, icon, tone, badge, onPress } = item;
  return (
    <Press
      role="tab"
      aria-label={label}
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[small ? styles.pill : styles.block, { backgroundColor: on ? c.primarySolid : c.sheet }]}
    >
      <KitIcon name={icon} size={small ? 18 : 24} color={on ? '#FFFFFF' : TILE_TONES[mode][tone].ink} />
      <Text
        numberOfLines={1}
        style={[small ? styles.pillLabel : styles.blockLabel, { color: on ? '#FFFFFF' : c.ink }]}
      >
        {label}
      </Text>
      {badge && !on ? <CountBadge n={badge} /> : null}
    </Press>
  );
}

interface HighlightsProps {
  items: readonly HighlightItem[];
  selected?: string;
  /** Pills that stay pinned under a folded header. */
  small?: boolean;
}

/** The sections of a page, side by side. The selected one stays in sight. */
export function Highlights({ items, selected, small = false }: HighlightsProps) {
  const { page } = useStrings().community;
  const row = useRef<ScrollViewInstance>(null);
  // The row is widened by this edge through negative margins and its content padded by the same
  // amount, so the first item stays in line with the page while the others can scroll out past its
  // margin.
  const bleed = useBleed();
  // The pinned header has edges of its own.
  const edge = small ? pageX : bleed;
  // Widths by item key. One not measured yet counts as 0, so the offset corrects itself as the
  // layouts come in.
  const [widths, setWidths] = useState<Readonly<Record<string, number>>>({});
  // findIndex gives -1 when nothing is selected, which is raised to 0 and leaves the row at its
  // start. With widths 80, 100, 90 and 120 and the fourth selected, `at` is 3 and the first two
  // are summed: 80 + 8 + 100 + 8 = 196, which puts the third at the front. The first and second
  // both give 0.
  const at = Math.max(
    0,
    items.findIndex(({ key }) => key === selected),
  );
  // The one before stays in sight too, to show that the row goes on.
  const x = items.slice(0, Math.max(0, at - 1)).reduce((sum, { key }) => sum + (widths[key] ?? 0) + GAP, 0);
  // Runs only when the offset changes, so other renders do not undo the reader's own scrolling.
  // With reduced motion the row jumps instead of gliding.
  useEffect(() => row.current?.scrollTo({ x, animated: !prefersReducedMotion() }), [x]);
  // Makes a layout handler for one key. An unchanged width returns the same object, so React has
  // no new state to render.
  const measure =
    (key: string) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setWidths((known) => (known[key] === layout.width ? known : { ...known, [key]: layout.width }));
  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      aria-label={page.sections}
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { marginHorizontal: -edge }]}
      contentContainerStyle={[styles.content, { paddingHorizontal: edge, paddingTop: small ? 9 : 14 }]}
    >
      {items.map((item) => (
        <View key={item.key} onLayout={measure(item.key)} style={!small && styles.share}>
          <Highlight item={item} on={item.key === selected} small={small} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Used for both the row's gap and the offset sum; if the two differed, the scroll would be further
 * off with each item.
 */
const GAP = 8;
const centred = { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous' } as const;

/**
 * Blocks grow to fill a row with room to spare and scroll once they no longer fit. Pills are not
 * given `share`, so they keep their natural width.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  content: { flexGrow: 1, gap: GAP },
  share: { flexGrow: 1 },
  block: { ...centred, minWidth: 80, minHeight: 80, paddingHorizontal: 10, borderRadius: 22, gap: 7 },
  blockLabel: { fontFamily: font.rn.semibold, fontSize: fs.caption, lineHeight: 15, maxWidth: 120 },
  pill: { ...centred, flexDirection: 'row', minHeight: 40, paddingHorizontal: 14, borderRadius: 14, gap: 8 },
  pillLabel: typeStyle('chip'),
});
