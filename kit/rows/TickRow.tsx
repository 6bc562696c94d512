import { StyleSheet, View } from 'react-native';

import { checkboxFace } from '../choices/checkboxFace';
import { Icon } from '../icons/Icon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface TickRowProps {
  value: boolean;
  onChange: (value: boolean) => void;
  label: string;
  meta?: string | null;
}

/** A yes-or-no setting. */
export function TickRow({ value, onChange, label, meta }: TickRowProps) {
  const { c, isDark } = useTheme();
  return (
    <Press
      feel="row"
      role="checkbox"
      accessibilityState={{ checked: value }}
      accessibilityLabel={label}
      onPress={() => onChange(!value)}
      style={styles.row}
    >
      <View style={[styles.box, checkboxFace(value, c, isDark)]}>
        {value ? <Icon name="check" size={14} color="inverse" stroke={2.6} /> : null}
      </View>
      <View style={styles.words}>
        <Text>{label}</Text>
        {meta ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{meta}</Text> : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  box: {
    width: 22,
    height: 22,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
