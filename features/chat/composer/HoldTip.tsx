import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Points at the send button below its end; `under` is that button's size. */
export function HoldTip({ under, onClose }: { under: number; onClose: () => void }) {
  const { c } = useTheme();
  const { holdTip, closeTip } = useStrings().feed.sched;
  return (
    <View style={styles.place}>
      <View style={[styles.bubble, { backgroundColor: c.ink }]}>
        <Text numberOfLines={1} style={[typeStyle('note'), { color: c.canvas }]}>
          {holdTip}
        </Text>
        <Press role="button" aria-label={closeTip} hitSlop={12} onPress={onClose}>
          <Icon name="x" size={14} color={c.canvas} />
        </Press>
      </View>
      <View style={[styles.arrow, { backgroundColor: c.ink, right: under / 2 - 5 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'flex-end', paddingBottom: 4 },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  arrow: {
    position: 'absolute',
    bottom: 0,
    width: 10,
    height: 10,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
});
