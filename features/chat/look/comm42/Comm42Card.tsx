import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useRaised } from '../useRaised';
import type { Comm42Record } from './Comm42Record';

/** What the group is about. */
export function Comm42Card({ m = '', m2 = '', m3 = '', m4 }: Comm42Record) {
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm42;
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View style={[styles.card, useRaised(18)]}>
      <Text numberOfLines={1} style={[styles.heading, { color: c.ink }]}>
        {words.hAboutThisGroup}
      </Text>
      <Text style={meta}>{`${m} ${m2} ${m3}`}</Text>
      <Text numberOfLines={1} style={[meta, styles.fact]}>
        {m4}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, marginTop: 4 },
  heading: { ...typeStyle('body'), fontFamily: font.rn.bold },
  fact: { marginTop: 4 },
});
