/*
 * Lays out stories as a sideways scrolling row of bubbles. The row works out the column width from
 * the window kind, how many stories to draw so far, and how far to reach into the page margin.
 * Story then draws one bubble from nested circles whose sizes depend on each other.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { useBleed } from '@/kit/layout/useBleed';
import { useWideKind, type WideKind } from '@/kit/layout/windowKind';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export interface StoryItem {
  key: string;
  label: string;
  onPress: () => void;
  seen?: boolean;
  /** The item that adds a story. */
  add?: boolean;
  /**
   * Used for the picture only when add is not set; an add item draws a plus instead.
   */
  uri?: string | null;
}

/**
 * The count starts from this number, and the list is cut to that count, so a long list need not be
 * drawn at once.
 */
const FIRST_STORIES = 12;
/**
 * The satisfies check makes a new WideKind without a width a type error.
 */
const WIDTHS = { phone: 74, column: 74, tablet: 92, web: 100 } satisfies Record<WideKind, number>;
/**
 * One stop for each of the four ring colours; change both lists together.
 */
const RING_STOPS = [0, 0.33, 0.66, 1];

/**
 * The 66 ring has a padding of 3, which leaves exactly 60 for the circle, and the gradient's
 * radius of 33 is half of 66. Change one and the others must follow. A seen story swaps the
 * gradient for a flat hairline colour.
 */
function Story({ story, width }: { story: StoryItem; width: number }) {
  const { c, isDark } = useTheme();
  const { label, onPress, seen, add, uri } = story;
  // The first and last colours are the same, so the gradient ends on the colour it began with.
  const ring = [c.primaryTop, c.primary, '#F59E0B', c.primaryTop];
  return (
    <Press role="button" aria-label={label} onPress={onPress} style={[styles.story, { width }]}>
      <View style={[styles.ring, seen && { backgroundColor: c.hairline }]}>
        {seen ? null : <Grad colors={ring} locations={RING_STOPS} angle={200} radius={33} />}
        <View style={[styles.circle, { backgroundColor: c.sheet }]}>
          {add ? (
            <KitIcon name="plus" color={c.primary} />
          ) : (
            <Img uri={uri} w={60} h={60} style={styles.circle} />
          )}
          <View style={[styles.outline, { borderColor: c.canvas }]} />
        </View>
      </View>
      <Text numberOfLines={1} style={[styles.label, { maxWidth: width, color: isDark ? c.ink2 : '#3A4154' }]}>
        {label}
      </Text>
    </Press>
  );
}

/** Round bubbles side by side; a coloured ring marks those not yet seen. */
export function StoryRow({ stories }: { stories: readonly StoryItem[] }) {
  const kind = useWideKind();
  const count = useProgressiveCount(stories.length, FIRST_STORIES);
  // The row's negative margin and the content's padding use the same bleed, so they cancel out:
  // the first bubble lines up with the page while scrolled ones can run into the margin.
  const bleed = useBleed();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { marginHorizontal: -bleed }]}
      contentContainerStyle={{ paddingHorizontal: bleed, gap: bleed ? 8 : 10 }}
    >
      {stories.slice(0, count).map((story) => (
        <Story key={story.key} story={story} width={WIDTHS[kind]} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: 4, marginBottom: 2 },
  story: { alignItems: 'center' },
  ring: { width: 66, height: 66, borderRadius: 33, padding: 3 },
  circle: { width: 60, height: 60, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
  outline: { position: 'absolute', inset: 0, borderRadius: 30, borderWidth: 3 },
  label: { ...typeStyle('story'), marginTop: 5 },
});
