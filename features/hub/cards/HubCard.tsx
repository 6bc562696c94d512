import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { InCardContext } from '@/kit/contexts';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import type { Described } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface HubCardProps {
  children?: ReactNode;
  onPress?: () => void;
  onPressIn?: () => void;
  label?: string;
  /** What is read out after the label. */
  said?: Described;
  style?: StyleProp<ViewStyle>;
}

/** A card whose content stands in one row. */
export function HubCard({ children, onPress, onPressIn, label, said, style }: HubCardProps) {
  const { c } = useTheme();
  const look = [
    styles.card,
    { backgroundColor: c.sheet },
    c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft },
    style,
  ];
  const content = <InCardContext value>{children}</InCardContext>;
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Press
      {...instantPress}
      {...said}
      feel="wide"
      role="button"
      aria-label={label}
      onPress={() => onPress()}
      onPressIn={onPressIn}
      style={look}
    >
      {content}
    </Press>
  );
}

interface CardWordsProps {
  title: string;
  line?: string | null;
  /** Lets the line be read out with the card's label. */
  said?: { id: string } | null;
  children?: ReactNode;
}

export const CardWords = ({ title, line, said, children }: CardWordsProps) => (
  <View style={styles.words}>
    <Text variant="rowTitle" numberOfLines={2}>
      {title}
    </Text>
    {line ? (
      <Text {...said} variant="rowSub" tone="muted" numberOfLines={2}>
        {line}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: radius.hero,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 3 },
});
