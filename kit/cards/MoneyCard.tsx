import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InCardContext, OnMoneyContext } from '../contexts';
import { Grad } from '../pictures/Grad';
import { Kicker } from '../page/Kicker';
import { surfaceOf } from './surfaceOf';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface MoneyCardProps {
  kicker: string;
  amount: string;
  children?: ReactNode;
  look?: 'gradient' | 'white';
}

/** One amount that a page is about. */
export function MoneyCard({ kicker, amount, children, look = 'gradient' }: MoneyCardProps) {
  const { c, isDark } = useTheme();
  if (look === 'white') {
    return (
      <View style={[styles.card, styles.white, surfaceOf(c, false)]}>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {kicker}
        </Text>
        <FitText style={[typeStyle('money'), { color: c.ink }]}>{amount}</FitText>
        <InCardContext.Provider value>{children}</InCardContext.Provider>
      </View>
    );
  }
  return (
    <View style={[styles.card, c.shadow.button !== 'none' && { boxShadow: c.shadow.button }]}>
      <Grad colors={c.money} locations={isDark ? [0, 1, 1] : [0, 0.55, 1]} radius={18} />
      <Kicker text={kicker} color="#FFFFFF" />
      <Text style={[typeStyle('money'), { color: '#FFFFFF' }]}>{amount}</Text>
      <OnMoneyContext.Provider value>{children}</OnMoneyContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 18, gap: 6, borderRadius: 18, borderCurve: 'continuous' },
  white: { borderRadius: radius.lg },
});
