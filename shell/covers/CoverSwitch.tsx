import { useRef } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { hues, isHueKey } from '@/kit/theme/hues';
import type { NicheKey } from '@/kit/theme/niches';
import { control } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export interface CommunityFace {
  name: string;
  logoUri?: string | null;
  niche?: NicheKey | null;
  theme?: string | null;
}

/** A place in the window. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface CoverSwitchProps {
  info: CommunityFace;
  /** Gets the place of the pill, beside which the switcher opens. */
  onSwitch: (spot: Spot | null) => void;
  /** Without the logo. */
  plain?: boolean;
}

/** On a community's cover: leads to the other communities. Pages have the button of `features/community/switcher` for it. */
export function CoverSwitch({ info, onSwitch, plain = false }: CoverSwitchProps) {
  const { c, isDark, hue } = useTheme();
  const { five } = useStrings().shell;
  const pill = useRef<ViewInstance>(null);
  const ink = isDark ? c.ink : '#0D111C';
  const accent = hues[isHueKey(info.theme) ? info.theme : hue].primary;
  const open = () => {
    if (!pill.current) return onSwitch(null);
    return pill.current.measureInWindow((x, y, width, height) =>
      onSwitch(width ? { x, y, width, height } : null),
    );
  };
  return (
    <Press
      ref={pill}
      role="button"
      aria-label={five.aSwitch(info.name)}
      hitSlop={tapSlop(44, height)}
      onPress={open}
      style={[styles.pill, plain && styles.plain, { backgroundColor: isDark ? c.sheet : '#FFFFFF' }]}
    >
      {plain ? null : (
        <Img
          uri={info.logoUri}
          w={24}
          h={24}
          style={styles.logo}
          fallback={<GroupMark name={info.name} niche={info.niche} accent={accent} size={24} />}
        />
      )}
      <KitIcon name={plain ? 'user' : 'swap'} size={16} color={ink} />
      <Text numberOfLines={1} style={[styles.word, { color: ink }]}>
        {five.switchWord}
      </Text>
    </Press>
  );
}

const { height, radius, fontSize, lineHeight } = control.mini;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    height,
    paddingLeft: 5,
    paddingRight: 13,
    borderRadius: radius,
    borderCurve: 'continuous',
    flexShrink: 0,
  },
  plain: { gap: 6, paddingLeft: 13 },
  logo: { width: 24, height: 24, borderRadius: 8 },
  word: { fontFamily: font.rn.bold, fontSize, lineHeight },
});
