/*
 * Draws the pressable card for the managed community: logo, name, one line about it and a chevron.
 * It holds no state and decides nothing; the parent supplies the words and what a press does. The
 * whole card is one button, read aloud as the name followed by the line below it.
 */
import { StyleSheet, View } from 'react-native';

import { surfaceOf } from '@/kit/cards/surfaceOf';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { radius } from '@/kit/theme/sizes';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

interface ManageSwitchCardProps {
  name: string;
  logo?: string | null;
  /** Without a logo, the mark of its topic and colour stands there. */
  of?: { niche?: string | null; theme?: string | null };
  meta: string;
  onPress: () => void;
}

/** The community that is managed; a press leads to the others. */
export function ManageSwitchCard({ name, logo, of, meta, onPress }: ManageSwitchCardProps) {
  // The colours come from the theme on each render and are laid over the fixed styles below, which
  // hold only sizes and fonts.
  const { c } = useTheme();
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={`${name}. ${meta}`}
      onPress={onPress}
      style={[styles.card, surfaceOf(c, false)]}
    >
      <Logo uri={logo} name={name} of={of} size={52} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[styles.meta, { color: c.meta }]}>
          {meta}
        </Text>
      </View>
      <KitIcon name="chev" size={20} color={c.ink3} />
    </Press>
  );
}

/**
 * The words take the width left between the logo and the chevron. Their minimum width of 0 lets
 * them shrink below the length of a long name, which is then cut to one line instead of pushing
 * the chevron out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 15,
    paddingHorizontal: 14,
    borderRadius: radius.lg,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: font.rn.semibold, fontSize: fs.name, lineHeight: lh.name },
  meta: { ...typeStyle('meta'), marginTop: 4 },
});
