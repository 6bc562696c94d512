import { View } from 'react-native';

import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/** The last line of a bill. */
export function TotalRow({ label, amount }: { label: string; amount: string }) {
  const { c } = useTheme();
  const words = [typeStyle('total'), { color: c.ink }];
  return (
    <View
      style={{
        flexDirection: 'row',
        justifyContent: 'space-between',
        gap: 12,
        paddingTop: 14,
        boxShadow: `inset 0 1px 0 ${c.hairline}`,
      }}
    >
      <Text style={[words, { flexShrink: 1 }]}>{label}</Text>
      <Text style={words}>{amount}</Text>
    </View>
  );
}
