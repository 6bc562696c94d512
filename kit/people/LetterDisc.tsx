/*
 * Centres given letters on a coloured disc; the caller works out letters, colours and type sizes.
 * Screen readers get one image with the full name instead of the initials.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '../text/Text';
import { font } from '../theme/font';

interface LetterDiscProps {
  name: string;
  letters: string;
  size: number;
  tint: string;
  ink: string;
  fontSize: number;
  lineHeight: number;
  /**
   * Comes last, so it can override the disc: `Avatar` passes a radius of 12 at size 40, which
   * makes it a tile.
   */
  style?: StyleProp<ViewStyle>;
}

/** A person without a photo. */
export function LetterDisc({ name, letters, size, tint, ink, fontSize, lineHeight, style }: LetterDiscProps) {
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: tint };
  return (
    <View accessible role="img" aria-label={name} style={[styles.disc, disc, style]}>
      <Text numberOfLines={1} style={[styles.letters, { color: ink, fontSize, lineHeight }]}>
        {letters}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
  letters: { fontFamily: font.rn.extrabold, letterSpacing: 0 },
});
