import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { IconSquare } from './IconSquare';

interface GradientCardProps {
  tag: string;
  name: string;
  icon: IconName;
  onPress: () => void;
  /** The line under the name. */
  children: ReactNode;
}

/** A card in the community's colours, for the one thing on a page that should stand out. */
export function GradientCard({ tag, name, icon, onPress, children }: GradientCardProps) {
  const { c } = useTheme();
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="button"
      aria-label={name}
      onPress={() => onPress()}
      style={styles.card}
    >
      <Grad colors={c.gradient} />
      <View style={styles.words}>
        <Text variant="overline" style={[styles.white, styles.tag]}>
          {tag}
        </Text>
        <Text variant="subheading" numberOfLines={2} style={styles.white}>
          {name}
        </Text>
        <Text style={styles.white}>{children}</Text>
      </View>
      <IconSquare icon={icon} size={56} tint="rgba(255,255,255,0.2)" ink="#FFFFFF" />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: radius.hero,
    overflow: 'hidden',
  },
  words: { flex: 1, minWidth: 0, gap: 4 },
  white: { color: '#FFFFFF' },
  tag: { textTransform: 'uppercase' },
});
