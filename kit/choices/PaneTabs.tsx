/*
 * Draws a row of tabs in one of two looks: words over a sliding bar, or segments over a sliding
 * pill. PaneTabs only picks the look; both forms find the active tab's index, hand it to useSlide
 * with the number of tabs, and report their measured width back through setWidth. The marker is
 * drawn once that width is above 0, so it is absent from the first render before layout. The
 * active key is held by the caller, and a press only reports a key through onPick.
 */
import { Animated, StyleSheet, View } from 'react-native';

import type { ChoiceOption } from './ChoiceOption';
import { tap } from '../feedback';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { pageX } from '../theme/sizes';
import { fs } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';
import { useSlide } from '../motion/useSlide';

interface PaneTabsProps<Key extends string> {
  tabs: readonly ChoiceOption<Key>[];
  /**
   * A plain string and not Key, so it may match no tab; then no tab is marked selected.
   */
  active: string;
  onPick: (key: Key) => void;
  variant?: 'underline' | 'segmented';
  indicator?: 'ink' | 'primary';
}

/** Switches between the panes of one screen. */
export function PaneTabs<Key extends string>({ variant, ...tabs }: PaneTabsProps<Key>) {
  // Leaving variant out gives the underlined form. The variant is split off here, so neither form
  // receives it.
  return variant === 'segmented' ? <Segments {...tabs} /> : <Underlined {...tabs} />;
}

type FormProps<Key extends string> = Omit<PaneTabsProps<Key>, 'variant'>;

/**
 * Both forms spread this into their Press, which keeps role, selected state and press behaviour
 * the same in the two looks.
 */
function pressOf<Key extends string>({ active, onPick }: FormProps<Key>, key: Key) {
  return {
    role: 'tab' as const,
    accessibilityState: { selected: key === active },
    onPress: () => {
      // A press on the active tab gives no tap feedback, yet onPick still runs, so the caller must
      // cope with the same key twice.
      if (key !== active) tap();
      onPick(key);
    },
  };
}

/**
 * Used for the strip's bottom border and, negated, for the bar's offset. The two must stay equal
 * for the bar to lie over the border.
 */
const line = StyleSheet.hairlineWidth;

function Underlined<Key extends string>(props: FormProps<Key>) {
  const { tabs, active, indicator = 'ink' } = props;
  const { c } = useTheme();
  // This is -1 when no tab matches; the bar is then left out, while the words still show.
  const index = tabs.findIndex((tab) => tab.key === active);
  const { x, segment, width, setWidth } = useSlide(index, tabs.length, 0, 0);
  return (
    <View
      role="tablist"
      style={[styles.strip, { borderBottomColor: c.line }]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {width > 0 && index >= 0 ? (
        <Animated.View
          style={[
            styles.bar,
            { width: segment, backgroundColor: c[indicator], transform: [{ translateX: x }] },
          ]}
        />
      ) : null}
      {tabs.map(({ key, label }) => (
        <Press
          key={key}
          {...pressOf(props, key)}
          feel="none"
          android_ripple={{ color: c.surfaceMuted, borderless: false }}
          style={styles.tab}
        >
          <Text
            variant="note"
            numberOfLines={1}
            weight={key === active ? 'semibold' : 'medium'}
            style={{ color: key === active ? c.ink : c.inkMuted }}
          >
            {label}
          </Text>
        </Press>
      ))}
    </View>
  );
}

function Segments<Key extends string>(props: FormProps<Key>) {
  const { tabs, active } = props;
  const { c } = useTheme();
  const index = tabs.findIndex((tab) => tab.key === active);
  // The 3 equals the track's padding and the pill's insets in the styles below; change them
  // together or the pill drifts off its segment.
  const { x, segment, width, setWidth } = useSlide(index, tabs.length, 3, 0);
  // The theme may hold the word 'none' for this shadow; undefined leaves the style unset instead.
  const shadow = c.shadow.thumb === 'none' ? undefined : c.shadow.thumb;
  return (
    <View
      role="tablist"
      style={[styles.track, { backgroundColor: c.track }]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {width > 0 ? (
        <Animated.View
          style={[
            styles.pill,
            { width: segment, backgroundColor: c.thumb, boxShadow: shadow, transform: [{ translateX: x }] },
          ]}
        />
      ) : null}
      {tabs.map(({ key, label }) => (
        <Press key={key} {...pressOf(props, key)} feel="none" style={styles.segment}>
          <Text
            numberOfLines={1}
            style={[styles.word, key === active && styles.chosen, { color: key === active ? c.ink : c.ink2 }]}
          >
            {label}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', borderBottomWidth: line },
  bar: { position: 'absolute', left: 0, bottom: -line, height: 3, pointerEvents: 'none' },
  tab: { flex: 1, minWidth: 0, alignItems: 'center', paddingTop: 12, paddingBottom: 13 },
  track: {
    flexDirection: 'row',
    padding: 3,
    marginHorizontal: pageX,
    marginBottom: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  pill: { position: 'absolute', top: 3, bottom: 3, left: 3, borderRadius: 10, borderCurve: 'continuous' },
  segment: {
    flex: 1,
    minWidth: 0,
    height: 34,
    paddingHorizontal: 6,
    borderRadius: 10,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  word: { fontFamily: font.rn.semibold, fontSize: fs.chip, lineHeight: 34, letterSpacing: 0 },
  chosen: { fontFamily: font.rn.bold },
});
