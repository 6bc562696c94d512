import { StyleSheet, View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface StepsProps {
  steps: readonly string[];
  done: readonly boolean[];
  onToggle: (at: number) => void;
}

export function Steps({ steps, done, onToggle }: StepsProps) {
  const { c } = useTheme();
  const struck = { color: c.ink3, textDecorationLine: 'line-through' } as const;
  return (
    <View>
      {steps.map((step, at) => {
        const ticked = done[at] === true;
        return (
          <Press
            key={at}
            {...instantPress}
            role="checkbox"
            accessibilityState={{ checked: ticked }}
            accessibilityLabel={step}
            onPress={() => onToggle(at)}
            style={styles.row}
          >
            <View style={[styles.mark, { backgroundColor: ticked ? c.primary : c.inset }]}>
              {ticked ? (
                <Icon name="check" size={12} color="#FFFFFF" />
              ) : (
                <Text style={[typeStyle('caption'), { color: c.ink3 }]}>{at + 1}</Text>
              )}
            </View>
            <Text numberOfLines={1} style={[styles.text, ticked ? struck : { color: c.ink }]}>
              {step}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  mark: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  text: { ...typeStyle('body'), flex: 1 },
});
