/*
 * Draws the rail of a tablet: the places as tabs, then a thin line and the communities as logos.
 * It keeps no state: `value` decides which place is lit, each community carries its own mark, and
 * presses go back to the caller. RailScroll keeps the content clear of the display's edges and
 * lets it scroll.
 */
import { StyleSheet, View } from 'react-native';

import { RedDot } from '@/kit/marks/dots';
import { RAIL_WIDTH, useLowWindow } from '@/kit/layout/windowKind';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { RailIcon } from './RailIcon';
import type { RailCommunity, RailProps } from './RailItem';
import { RailScroll } from './RailScroll';

interface TabletRailProps extends RailProps {
  /**
   * Left out or empty, the dividing line disappears too.
   */
  communities?: readonly RailCommunity[];
}

/**
 * Enlarges the area that answers a touch without moving the layout: 10 on either side of a place
 * 68 wide makes 88, as far as the parent view allows.
 */
const SLOP = { top: 4, bottom: 4, left: 10, right: 10 };

/** The narrow rail of a tablet: it tells that something is new, not how much. */
export function TabletRail({ nav, value, onChange, communities = [] }: TabletRailProps) {
  const { c } = useTheme();
  // A low window tightens the places: padding of 4 instead of 9 saves 10 on each, and the gaps
  // shrink from 6 to 2. Five places so take 66 less in height.
  const low = useLowWindow();
  // Shared by the lit place and the lit community, so both stand out alike. A theme may have
  // `none` for its shadow; the entry is then false, which a style list ignores.
  const raised = [{ backgroundColor: c.sheet }, c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft }];
  return (
    <View style={styles.rail}>
      <RailScroll top={16} bottom={16} style={styles.column}>
        <View role="tablist" style={[styles.places, low && styles.lowPlaces]}>
          {nav.map(({ key, label, count, dot }) => {
            // A null `value` equals no key, so no place is lit, while a community can still be.
            const on = key === value;
            const color = on ? c.primary : c.ink3;
            // A count of 1 and one of 30 give the same dot, and 0 gives none. The inner view is
            // only as large as the icon, so the dot, placed absolutely, sits at the icon's corner
            // and not at that of the whole button.
            return (
              <Press
                key={key}
                role="tab"
                aria-label={label}
                accessibilityState={{ selected: on }}
                hitSlop={SLOP}
                onPress={() => onChange(key)}
                style={[styles.place, low && styles.low, on && raised]}
              >
                <View>
                  <RailIcon place={key} on={on} color={color} />
                  {dot || count ? <RedDot style={styles.dot} /> : null}
                </View>
                <Text numberOfLines={1} style={[styles.label, { color }]}>
                  {label}
                </Text>
              </Press>
            );
          })}
        </View>
        {communities.length > 0 ? <View style={[styles.rule, { backgroundColor: c.track }]} /> : null}
        {communities.map(({ key, name, logoUri, accent, on, onPress }) => (
          <Press
            key={key}
            role="button"
            aria-label={name}
            accessibilityState={{ selected: on }}
            hitSlop={SLOP}
            onPress={onPress}
            style={[styles.community, on && raised]}
          >
            <Logo name={name} uri={logoUri} accent={accent} size={40} />
          </Press>
        ))}
      </RailScroll>
    </View>
  );
}

/**
 * `low` and `lowPlaces` work by following their base styles in the lists above; put before them,
 * they would change nothing.
 */
const styles = StyleSheet.create({
  rail: { width: RAIL_WIDTH },
  column: { alignItems: 'center', gap: 8 },
  places: { gap: 6 },
  lowPlaces: { gap: 2 },
  place: {
    width: 68,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 9,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  low: { paddingVertical: 4 },
  label: { ...typeStyle('tab'), lineHeight: 14 },
  dot: { position: 'absolute', top: -1, right: -3 },
  rule: { width: 32, height: 1, marginVertical: 6 },
  community: { padding: 5, borderRadius: 16, borderCurve: 'continuous' },
});
