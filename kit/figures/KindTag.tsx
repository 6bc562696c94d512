/*
 * Draws a small tag of icon and label, coloured by kind. One table holds an icon and a single base
 * colour for each kind, and ink and ground are both derived from that colour for the light or dark
 * theme. The type and the list of kinds are read off the same table, so a new entry there is
 * enough to extend them.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { Text } from '../text/Text';
import { mix } from '../theme/colour';
import { font } from '../theme/font';
import { HAPPENING } from '../theme/marks';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

/**
 * `satisfies` checks each pair without widening the literal keys that `TagKind` is made of.
 * Colours must be six-digit hex, because the dark theme appends two digits of opacity to them.
 */
const KINDS = {
  alert: ['bell', '#E3A008'],
  job: ['briefcase', '#3B82F6'],
  market: ['trending-up', '#1FA36B'],
  deal: ['tag', '#E23A82'],
  consult: ['message-circle', '#8B5CF6'],
  test: ['check-square', '#0EA5E9'],
  program: ['calendar', '#14B8A6'],
  checkin: ['check-circle', '#1FA36B'],
  batch: ['users', '#3B82F6'],
  submission: ['upload', '#F97316'],
  recipe: ['coffee', '#F97316'],
  trip: ['map', '#A0522D'],
  look: ['shopping-bag', '#DC2646'],
  horoscope: ['moon', '#8B5CF6'],
  tournament: ['award', '#9333EA'],
  commission: ['edit-3', '#A0522D'],
  intake: ['clipboard', '#14B8A6'],
  course: ['book-open', '#3B82F6'],
  event: ['calendar', '#E23A82'],
  product: ['shopping-bag', '#14B8A6'],
  live: ['video', HAPPENING],
} as const satisfies Record<string, readonly [IconName, string]>;

export type TagKind = keyof typeof KINDS;
/**
 * `Object.keys` is typed as plain strings, hence the cast. The order is the one in which the kinds
 * are written above.
 */
export const TAG_KINDS = Object.keys(KINDS) as TagKind[];

/** What kind of thing this is. */
export function KindTag({ kind, label }: { kind: TagKind; label: string }) {
  const { isDark } = useTheme();
  const [icon, colour] = KINDS[kind];
  // The base colour moves towards white on dark and towards black on light, so the words stand out
  // from a ground of the same hue.
  const ink = isDark ? mix(colour, '#FFFFFF', 0.45) : mix(colour, '#000000', 0.35);
  // The dark ground is the base colour at opacity 2E, 46 of 255 or about 18%, and lets the surface
  // behind show through. The light one is mixed with white instead.
  return (
    <View style={[styles.tag, { backgroundColor: isDark ? `${colour}2E` : mix('#FFFFFF', colour, 0.13) }]}>
      <Icon name={icon} size={12} color={ink} />
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The tag is as wide as its content instead of stretching across its parent; in a tight row the
 * label shrinks and is cut, not the icon.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 20,
    paddingLeft: 6,
    paddingRight: 7,
    borderRadius: 6,
    borderCurve: 'continuous',
  },
  label: {
    flexShrink: 1,
    fontFamily: font.rn.bold,
    fontSize: fs.caption,
    lineHeight: lh.caption,
    letterSpacing: 0,
  },
});
