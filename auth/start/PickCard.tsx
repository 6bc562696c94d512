import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface PickCardProps {
  icon: KitIconName;
  title: string;
  line: string;
  onPress: () => void;
  /** The way that most people take. */
  solid?: boolean;
}

/** A way to begin. */
export function PickCard({ icon, title, line, onPress, solid = false }: PickCardProps) {
  const { c } = useTheme();
  const inks = solid
    ? { icon: '#FFFFFF', title: '#FFFFFF', rest: 'rgba(255,255,255,0.88)', end: '#FFFFFF' }
    : { icon: c.primary, title: c.ink, rest: c.meta, end: c.meta };
  return (
    <Press
      role="button"
      feel="wide"
      aria-label={`${title}. ${line}`}
      onPress={onPress}
      style={[styles.card, !solid && { backgroundColor: c.sheet }]}
    >
      {solid ? <Grad colors={c.button} angle={180} radius={22} /> : null}
      <KitIcon name={icon} size={24} color={inks.icon} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.title, { color: inks.title }]}>
          {title}
        </Text>
        <Text numberOfLines={2} style={[styles.line, { color: inks.rest }]}>
          {line}
        </Text>
      </View>
      <KitIcon name="chev" size={20} color={inks.end} />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 80,
    paddingVertical: 14,
    paddingHorizontal: 18,
    borderRadius: 22,
    borderCurve: 'continuous',
    overflow: 'hidden',
    boxShadow: '0 4px 12px rgba(20,28,60,0.10)',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: font.rn.bold, fontSize: 18, lineHeight: 23, letterSpacing: 0 },
  line: { fontFamily: font.rn.regular, fontSize: 15, lineHeight: 20, letterSpacing: 0 },
});
