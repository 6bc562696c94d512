import { View } from 'react-native';

import { GroupMark } from '../people/GroupMark';
import { Img } from '../pictures/Img';
import { hues, isHueKey } from '../theme/hues';
import { isNicheKey, type NicheKey } from '../theme/niches';
import { useTheme } from '../theme/useTheme';

/** The corners of each size that screens use; any other size has none. */
const corners: Partial<Record<number, number>> = {
  20: 6,
  22: 7,
  28: 9,
  34: 10,
  40: 12,
  44: 13,
  46: 14,
  48: 15,
  50: 15,
  52: 15,
  56: 16,
  60: 17,
  66: 20,
  78: 24,
};

interface LogoProps {
  uri?: string | null;
  name: string;
  niche?: NicheKey | null;
  accent?: string;
  /** The community, for its niche and hue. */
  of?: { niche?: string | null; theme?: string | null } | null;
  size?: number;
  /** Sets it off from what lies behind. */
  ring?: boolean;
}

/** A community's logo, or its mark in the community's hue. */
export function Logo({ uri, name, niche, accent, of, size = 46, ring = false }: LogoProps) {
  const { c, hue } = useTheme();
  const borderRadius = corners[size] ?? 0;
  const about = niche ?? (isNicheKey(of?.niche) ? of.niche : null);
  const colour = accent ?? hues[isHueKey(of?.theme) ? of.theme : hue].primary;
  const mark = <GroupMark name={name} size={size} niche={about} accent={colour} />;
  const frame = [{ borderRadius, flexShrink: 0 }, ring && { boxShadow: `0 0 0 4px ${c.sheet}` }];
  if (!uri) return <View style={frame}>{mark}</View>;
  return (
    <View style={[frame, { width: size, height: size }]}>
      <Img
        uri={uri}
        w={size}
        h={size}
        accessibilityLabel={name}
        style={{ width: size, height: size, borderRadius }}
        fallback={<View style={{ borderRadius, overflow: 'hidden' }}>{mark}</View>}
      />
    </View>
  );
}
