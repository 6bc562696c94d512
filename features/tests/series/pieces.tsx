import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

export const KIND_VIOLET = ['#A78BFA', '#6D28D9'] as const;
export const REPORT_VIOLET = ['#8B5CF6', '#5B21B6'] as const;

interface HeroCardProps {
  colors: readonly [string, string];
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The pale circle in its corner. */
  circle?: { size: number; offset: number };
}

/** A card on a gradient. */
export function HeroCard({ colors, children, style, circle = { size: 160, offset: -40 } }: HeroCardProps) {
  const { size, offset } = circle;
  const place = { width: size, height: size, borderRadius: size / 2, right: offset, top: offset };
  return (
    <View style={[styles.hero, style]}>
      <Grad colors={colors} radius={20} />
      <View style={[styles.circle, place]} />
      {children}
    </View>
  );
}

/** One figure of a hero card. */
export const Stat = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.stat}>
    <Text style={[typeStyle('title'), styles.white]}>{value}</Text>
    <Text style={[typeStyle('caption'), styles.white, styles.quiet]}>{label}</Text>
  </View>
);

interface KindLabelProps {
  icon: KitIconName;
  label: string;
  color: string;
}

export const KindLabel = ({ icon, label, color }: KindLabelProps) => (
  <View style={styles.line}>
    <KitIcon name={icon} size={13} color={color} />
    <Text style={[typeStyle('caption'), styles.kind, { color }]}>{label.toUpperCase()}</Text>
  </View>
);

interface FactChipProps {
  label: string;
  icon?: KitIconName;
  tone?: 'mint' | 'gold' | 'red';
  style?: StyleProp<ViewStyle>;
}

/** A short fact. */
export function FactChip({ label, icon, tone, style }: FactChipProps) {
  const { c } = useTheme();
  const { ink, tint } = tone ? c[tone] : { ink: c.ink2, tint: c.inset };
  return (
    <View style={[styles.line, styles.chip, { backgroundColor: tint }, style]}>
      {icon ? <KitIcon name={icon} size={13} color={ink} /> : null}
      <Text numberOfLines={1} style={[typeStyle('meta'), styles.fact, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { padding: 16, gap: 12, borderRadius: 20, borderCurve: 'continuous', overflow: 'hidden' },
  circle: { position: 'absolute', backgroundColor: 'rgba(255,255,255,0.12)' },
  stat: { flex: 1, minWidth: 0 },
  white: { color: '#FFFFFF' },
  quiet: { opacity: 0.85 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  kind: { fontFamily: font.rn.extrabold, letterSpacing: 0.55 },
  chip: { alignSelf: 'flex-start', height: 26, paddingHorizontal: 9, borderRadius: 8 },
  fact: { flexShrink: 1, fontFamily: font.rn.bold },
});
