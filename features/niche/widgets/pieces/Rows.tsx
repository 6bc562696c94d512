import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { widgetStyles } from './widgetStyles';

export function Rows({ rows }: { rows: readonly { label: string; text: string }[] }) {
  const { c } = useTheme();
  const rule = { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: c.hairline };
  return (
    <View>
      {rows.map(({ label, text }, at) => (
        <View key={at} style={[styles.row, at > 0 && rule]}>
          <Text numberOfLines={1} style={[widgetStyles.sub, styles.label, { color: c.meta }]}>
            {label}
          </Text>
          <Text numberOfLines={2} style={[widgetStyles.sub, styles.text, { color: c.ink }]}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 7 },
  label: { width: 96 },
  text: { flex: 1 },
});
