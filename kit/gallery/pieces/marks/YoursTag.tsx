/*
 * Draws a pill 20 high with its label in capitals, coloured by the theme's `yours` pair. The
 * capitals are made in the string itself, so a script without letter case, such as Devanagari,
 * comes out unchanged, and a label too long for its line is cut off.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

/** Marks what belongs to the person themselves. */
export function YoursTag({ label }: { label: string }) {
  const { c } = useTheme();
  return (
    <View style={[styles.tag, { backgroundColor: c.yours.tint }]}>
      <Text numberOfLines={1} style={[styles.label, { color: c.yours.ink }]}>
        {label.toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    height: 20,
    paddingHorizontal: 7,
    borderRadius: 6,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontFamily: font.rn.extrabold, fontSize: fs.caption, lineHeight: lh.caption, letterSpacing: 0.44 },
});
