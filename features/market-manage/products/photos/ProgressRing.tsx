import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Text } from '@/kit/text/Text';

const SIZE = 42;
const ROUND = 2 * Math.PI * 17;
const CIRCLE = '<circle cx="21" cy="21" r="17" fill="none" stroke="#FFFFFF" stroke-width="3"';

export function ProgressRing({ pct }: { pct: number }) {
  const done = Math.min(100, Math.max(0, pct));
  const ring =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}">${CIRCLE} stroke-opacity="0.3"/>` +
    `${CIRCLE} stroke-linecap="round" stroke-dasharray="${(done / 100) * ROUND} ${ROUND}" transform="rotate(-90 21 21)"/></svg>`;
  return (
    <View style={styles.box}>
      <View style={StyleSheet.absoluteFill}>
        <SvgDrawing document={ring} width={SIZE} height={SIZE} />
      </View>
      <Text weight="bold" style={styles.percent}>
        {Math.round(done)}%
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  percent: { color: '#FFFFFF', fontSize: 10, lineHeight: 14 },
});
