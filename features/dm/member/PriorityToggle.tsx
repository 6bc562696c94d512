import { StyleSheet } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface PriorityToggleProps {
  on: boolean;
  label: string;
  onPress: () => void;
}

/** Makes the next message a paid one. */
export function PriorityToggle({ on, label, onPress }: PriorityToggleProps) {
  const { solid, onSolid, tint, tintInk } = useChatColours();
  const color = on ? onSolid : tintInk;
  return (
    <Press
      role="switch"
      aria-checked={on}
      aria-label={label}
      hitSlop={8}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: on ? solid : tint }]}
    >
      <KitIcon name="zap" size="xs" color={color} />
      <Text numberOfLines={1} style={[typeStyle('type'), { color }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
});
