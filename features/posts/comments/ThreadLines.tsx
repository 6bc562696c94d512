import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

interface ThreadLinesProps {
  nested: boolean;
  isLast: boolean;
  isAnswered: boolean;
}

/** Joins replies to the face of their comment. */
export function ThreadLines({ nested, isLast, isAnswered }: ThreadLinesProps) {
  const { hairline } = useTheme().c;
  if (!nested) return isAnswered ? <View style={[styles.down, { backgroundColor: hairline }]} /> : null;
  return (
    <>
      <View style={[styles.elbow, { borderColor: hairline }]} />
      {isLast ? null : <View style={[styles.on, { backgroundColor: hairline }]} />}
    </>
  );
}

/** The middle of a face: 9 above it, 36 high. */
const MIDDLE = 27;
const BEND = 12;
const X = 17;
const styles = StyleSheet.create({
  down: { position: 'absolute', left: X, top: 49, bottom: 0, width: 2 },
  on: { position: 'absolute', left: X, top: MIDDLE - BEND, bottom: 0, width: 2 },
  elbow: {
    position: 'absolute',
    left: X,
    top: 0,
    width: 25,
    height: MIDDLE,
    borderLeftWidth: 2,
    borderBottomWidth: 2,
    borderBottomLeftRadius: BEND,
  },
});
