/*
 * Draws one row of a radio list: an optional icon, a title and an optional text at the end. The
 * choice lives with the caller, who must pass `selected` to one row at a time.
 */
import { StyleSheet } from 'react-native';

import { KitIcon } from '../../../icons/KitIcon';
import type { KitIconName } from '../../../icons/kitIcons';
import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

interface LOptionProps {
  title: string;
  icon?: KitIconName;
  trailing?: string;
  selected: boolean;
  /**
   * Also fires when the row is chosen already, so the handler must bear a repeat.
   */
  onPress: () => void;
}

/** One of a list of which one is chosen. */
export function LOption({ title, icon, trailing, selected, onPress }: LOptionProps) {
  const { c } = useTheme();
  // Shared by icon, title and trailing text, so they all change along with the fill.
  const ink = selected ? '#FFFFFF' : c.ink;
  return (
    <Press
      role="radio"
      accessibilityState={{ selected, checked: selected }}
      onPress={onPress}
      style={[styles.option, { backgroundColor: selected ? c.primarySolid : c.sheet }]}
    >
      {icon ? <KitIcon name={icon} size={20} color={ink} /> : null}
      <Text numberOfLines={1} style={[typeStyle('row'), styles.title, { color: ink }]}>
        {title}
      </Text>
      {trailing ? <Text style={[typeStyle('type'), { color: ink }]}>{trailing}</Text> : null}
    </Press>
  );
}

/**
 * Only the title flexes, so it is the part that is cut in a narrow row. A minimum height instead
 * of a fixed one lets the row grow with larger type.
 */
const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  title: { flex: 1, minWidth: 0 },
});
