/*
 * Draws a button with a community's picture, its name and a chevron, and lays a count over the
 * corner when something is unread. It keeps no state: what it shows comes from its props and the
 * theme, and a press goes straight to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/kit/people/Avatar';
import { countLabel } from '@/kit/marks/countLabel';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { HAPPENING } from '@/kit/theme/marks';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

interface CommunityPillProps {
  name: string;
  hue?: string | null;
  /**
   * Goes to the avatar together with the name and the hue.
   */
  logoUri?: string | null;
  /**
   * Zero, which is also the default, shows no badge.
   */
  unread?: number;
  onPress: () => void;
  /**
   * Replaces the name as the spoken label. The unread count is not part of the default, so a
   * caller who wants it spoken puts it in here.
   */
  accessibilityLabel?: string;
}

/** The community in sight. Pressed, it leads to the others. Pages have the button of `features/community/switcher` for it. */
export function CommunityPill({
  name,
  hue,
  logoUri,
  unread = 0,
  onPress,
  accessibilityLabel = name,
}: CommunityPillProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: c.sheet }]}
    >
      <Avatar name={name} uri={logoUri} size={32} hue={hue} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Icon name="chevron-down" size={17} color={c.ink2} />
      {unread > 0 ? (
        <View style={[styles.badge, { boxShadow: `0 0 0 2.5px ${c.canvas}` }]}>
          <Text numberOfLines={1} style={styles.count}>
            {countLabel(unread)}
          </Text>
        </View>
      ) : null}
    </Press>
  );
}

/**
 * The name is the part that shrinks, so a long one is cut to a line and leaves the picture and the
 * chevron whole. The badge is taken out of the row and moves nothing. It is at least as wide as it
 * is high, which makes a single digit round, and longer counts widen it. The ring around it has
 * the canvas colour and sets it off from the pill.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    height: 44,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  name: { flexShrink: 1, fontFamily: font.rn.extrabold },
  badge: {
    position: 'absolute',
    top: -5,
    right: -5,
    minWidth: 19,
    height: 19,
    borderRadius: 10,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: HAPPENING,
  },
  count: { fontFamily: font.rn.extrabold, fontSize: fs.tag, lineHeight: 14, color: '#FFFFFF' },
});
