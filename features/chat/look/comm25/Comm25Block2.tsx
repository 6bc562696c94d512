import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useRaised } from '../useRaised';
import type { Comm25Record } from './Comm25Record';

/** The pinned post. */
export function Comm25Block2({ div, m, onBanner }: Comm25Record) {
  const { c } = useTheme();
  return (
    <Press feel="wide" role="button" onPress={onBanner} style={[styles.banner, useRaised(14)]}>
      <KitIcon name="pin" size="s" color={c.ink} />
      <View style={styles.words}>
        <Text style={[styles.heading, { color: c.ink }]}>{div}</Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {m}
        </Text>
      </View>
      <KitIcon name="chev" size="s" color={c.ink} />
    </Press>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 10,
    marginBottom: 12,
  },
  words: { flex: 1 },
  heading: { ...typeStyle('chip'), fontFamily: font.rn.bold },
});
