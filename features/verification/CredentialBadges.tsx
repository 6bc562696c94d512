/*
 * Draws the credentials of a member or a community as small badges. The community's variant reads
 * its badges from a query and narrows them, then leaves the drawing to the plain row, which builds
 * one badge for each type.
 */
import { useQuery } from '@tanstack/react-query';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { CredentialType } from '@/contract/credentials';
import { useStrings } from '@/core/locale/useStrings';
import { communityBadgesQuery } from '@/core/queries/credentials';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** A professional standing that the platform has checked. */
export function CredentialBadge({ type }: { type: CredentialType }) {
  const { mint } = useTheme().c;
  // The full name goes into the label that a screen reader speaks, the short one onto the badge.
  const { badgeA11y, types, short } = useStrings().credentials;
  return (
    <View
      accessible
      accessibilityRole="text"
      aria-label={badgeA11y(types[type])}
      style={[styles.badge, { backgroundColor: mint.tint }]}
    >
      <KitIcon name="check" size={12} color={mint.ink} />
      <Text numberOfLines={1} style={[typeStyle('micro'), { color: mint.ink }]}>
        {short[type]}
      </Text>
    </View>
  );
}

/**
 * Each type may occur once, as it serves as the key of its badge.
 */
interface CredentialBadgesProps {
  types: readonly CredentialType[];
  style?: StyleProp<ViewStyle>;
}

export function CredentialBadges({ types, style }: CredentialBadgesProps) {
  // Without this an empty row would still take up the space that the passed style gives it.
  if (!types.length) return null;
  return (
    <View style={[styles.row, style]}>
      {types.map((type) => (
        <CredentialBadge key={type} type={type} />
      ))}
    </View>
  );
}

interface CommunityCredentialBadgesProps extends Pick<CredentialBadgesProps, 'style'> {
  communityId: string;
  only?: readonly CredentialType[];
}

export function CommunityCredentialBadges({ communityId, only, style }: CommunityCredentialBadgesProps) {
  // While the query loads, or when it fails with nothing read before, the list is empty and
  // nothing is drawn.
  const badges = useQuery(communityBadgesQuery(communityId)).data?.badges ?? [];
  // Leaving out "only" lets every type through; an empty list lets none through. The order stays
  // that of the answer.
  const types = badges.map(({ type }) => type).filter((type) => !only || only.includes(type));
  return <CredentialBadges types={types} style={style} />;
}

/**
 * The radius is half the minimum height, which makes the ends of a badge round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  badge: {
    minHeight: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 11,
  },
});
