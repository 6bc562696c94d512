import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useCommunity } from '@/core/communities/useCommunity';
import { nicheCoverUrl } from '@/kit/pictures/CoverArt';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

import { useCommunityParams } from '../communities/communityParams';

/** The picture of what a community is about: that of the route when none is named. */
export function useNicheCoverUrl(communityId?: string | null) {
  const { id } = useCommunityParams();
  return nicheCoverUrl(useCommunity(communityId ?? id).data?.niche);
}

interface NicheCoverProps {
  communityId?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The width at which the picture is asked for. */
  w?: number;
}

/** Lies under an item's own picture, and shows wherever that is missing. */
export function NicheCover({ communityId, style, w = 600 }: NicheCoverProps) {
  const { c } = useTheme();
  const uri = useNicheCoverUrl(communityId);
  const tint = (alpha: number) => (/^#[\da-f]{6}$/i.test(c.primary) ? rgba(c.primary, alpha) : c.primary);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[StyleSheet.absoluteFill, { backgroundColor: tint(0.35), pointerEvents: 'none' }, style]}
    >
      {uri ? <Img uri={uri} w={w} style={[StyleSheet.absoluteFill, styles.clear]} fallback={null} /> : null}
      <Grad colors={[tint(0.12), tint(uri ? 0.3 : 0.45)]} angle={180} />
    </View>
  );
}

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } });
