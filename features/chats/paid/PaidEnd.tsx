import { StyleSheet, View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { timeLeft } from '@/features/inbox/list/timeLeft';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

const HOT = { light: '#C2410C', dark: '#FF9A73' };

/** What a question brings, and how long it can wait. */
export function PaidEnd({ paise, endsAt }: { paise: number; endsAt?: string | null }) {
  const { c, mode } = useTheme();
  const left = timeLeft(endsAt, useNow(), useStrings().homeChats);
  return (
    <View style={styles.end}>
      <Text numberOfLines={1} style={[styles.money, { color: c.primaryStrong }]}>
        {rupees(paise)}
      </Text>
      {left ? (
        <Text
          numberOfLines={1}
          style={[styles.left, left.hot && styles.hot, { color: left.hot ? HOT[mode] : c.meta }]}
        >
          {left.text}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { minWidth: 44, alignItems: 'flex-end', gap: 3 },
  money: typeStyle('name'),
  left: typeStyle('time'),
  hot: { fontFamily: font.rn.bold },
});
