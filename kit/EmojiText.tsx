import { StyleSheet } from 'react-native';

import { ScaledText } from './text/ScaledText';

/** An emoji in a square of this side, whatever the text size. */
export const EmojiText = ({ emoji, size }: { emoji: string; size: number }) => (
  <ScaledText
    allowFontScaling={false}
    style={[styles.emoji, { width: size, height: size, fontSize: size * 0.82, lineHeight: size }]}
  >
    {emoji}
  </ScaledText>
);

const styles = StyleSheet.create({ emoji: { textAlign: 'center', overflow: 'visible' } });
