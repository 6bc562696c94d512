/*
 * Draws a round trip of look without input: a button, a raised field and a solid button in a row.
 * The field is plain text, so nothing can be typed, and only the two buttons take a press.
 */
import { StyleSheet, View } from 'react-native';

import type { KitIconName } from '@/kit/icons/kitIcons';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TopButton } from '@/kit/buttons/TopButton';

import { useRaised } from '@/kit/chat/useRaised';

interface BarAction {
  kitIcon: KitIconName;
  label: string;
  onPress?: () => void;
}

/**
 * Stands in for a missing onPress. It is set after the spread below, because an undefined onPress
 * from the action would otherwise reach TopButton.
 */
const nothing = () => undefined;

/** The look of a composer over the foot of a page. */
export function WriteBar({ field, add, end }: { field: string; add: BarAction; end: BarAction }) {
  const { c } = useTheme();
  return (
    <View style={styles.bar}>
      <TopButton {...add} onPress={add.onPress ?? nothing} />
      <View style={[styles.field, useRaised(23)]}>
        <Text numberOfLines={1} style={[typeStyle('body'), { color: c.ink3 }]}>
          {field}
        </Text>
      </View>
      <TopButton solid {...end} onPress={end.onPress ?? nothing} />
    </View>
  );
}

/**
 * With both top and bottom set, the parent's height decides the bar's: a parent 844 high leaves
 * 844 - 772 - 26 = 46, the height of the field.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 772,
    left: 12,
    right: 12,
    bottom: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  field: { flex: 1, height: 46, justifyContent: 'center', paddingHorizontal: 14 },
});
