/*
 * Draws one choice of a radio group as a pressable row: label and hint at the left, a round mark
 * at the right. It keeps no state, so a press only calls `onPress` and the mark moves once the
 * parent passes another `selected`.
 */
import { StyleSheet, View } from 'react-native';

import { checkboxFace } from '@/kit/choices/checkboxFace';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useIsDark, useTheme } from '@/kit/theme/useTheme';

interface ActionRowProps {
  label: string;
  hint: string;
  selected: boolean;
  onPress: () => void;
}

/** One of the things that a rule can do with a post. */
export function ActionRow({ label, hint, selected, onPress }: ActionRowProps) {
  // The face comes after `styles.disc` in the style list, so its values win where both set the
  // same one. The disc has a fixed size, which keeps the words in place when the tick appears.
  const face = checkboxFace(selected, useTheme().c, useIsDark());
  return (
    <Press
      feel="row"
      accessibilityRole="radio"
      accessibilityLabel={`${label}, ${hint}`}
      accessibilityState={{ selected, checked: selected }}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.words}>
        <Text variant="rowTitle">{label}</Text>
        <Text variant="m">{hint}</Text>
      </View>
      <View style={[styles.disc, face]}>
        {selected ? <Icon name="check" size={14} color="inverse" /> : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  words: { flex: 1, gap: 2 },
  disc: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
