import { StyleSheet, View } from 'react-native';

import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useRaised } from '../useRaised';
import type { Comm25Record } from './Comm25Record';

/** A post that is out. */
export function Comm25Card({ imageAstroCreator, h, m2, body }: Comm25Record) {
  const { c } = useTheme();
  return (
    <View style={[styles.card, useRaised(18)]}>
      <View style={styles.head}>
        {imageAstroCreator ? <Img uri={imageAstroCreator} style={styles.photo} /> : null}
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
            {h}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {m2}
          </Text>
        </View>
      </View>
      <Text style={[typeStyle('body'), { color: c.ink }]}>{body}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  words: { flex: 1 },
  name: { ...typeStyle('body'), fontFamily: font.rn.bold },
});
