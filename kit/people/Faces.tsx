/*
 * Draws overlapping round faces in a row, then a "+n" disc when more people stand behind them. The
 * whole row is hidden from screen readers, so the caller has to put the number or the names into
 * words nearby.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from './Avatar';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface FacesProps {
  people: readonly { name: string; uri?: string | null }[];
  /** How many people stand behind these. */
  more?: number;
  size?: number;
}

/** A few of the people, one over the other. */
export function Faces({ people, more = 0, size = 24 }: FacesProps) {
  const { c } = useTheme();
  // The border of 2 on both sides lies inside the width, so 24 needs 28 to leave the picture
  // whole.
  const side = size + 4;
  // The ring has the sheet's colour, which parts the faces where they overlap. Its radius with the
  // clipping turns the avatar's tile into a circle.
  const ring = { borderColor: c.sheet, borderRadius: side / 2, width: side, height: side };
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.row}>
      {people.map(({ name, uri }, at) => (
        <View key={`${name}-${at}`} style={[styles.face, ring, at > 0 && styles.over]}>
          <Avatar name={name} uri={uri} size={size} />
        </View>
      ))}
      {more > 0 ? (
        <View style={[styles.face, ring, styles.over, { backgroundColor: c.primarySoft }]}>
          <Text allowFontScaling={false} numberOfLines={1} style={[styles.more, { color: c.primaryStrong }]}>
            +{Math.min(more, 99)}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Each disc after the first moves 7 back: three of 28 take 28 + 21 + 21 = 70.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  face: { borderWidth: 2, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  over: { marginLeft: -7 },
  more: { fontFamily: font.rn.extrabold, fontSize: fs.tag, lineHeight: lh.tag, letterSpacing: 0 },
});
