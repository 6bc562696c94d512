import { StyleSheet, View } from 'react-native';

import { namasteDrawing } from '../icons/namasteDrawing';
import { SvgDrawing } from '../icons/SvgDrawing';
import { ScaledText } from '../text/ScaledText';

/** An emoji in a square of this side, whatever the text size. */
export const EmojiText = ({ emoji, size }: { emoji: string; size: number }) =>
  emoji === '🙏' ? (
    <View style={{ width: size, height: size }}>
      <SvgDrawing document={namasteDrawing} width={size} height={size} />
    </View>
  ) : (
    <ScaledText
      allowFontScaling={false}
      style={[styles.emoji, { width: size, height: size, fontSize: size * 0.82, lineHeight: size }]}
    >
      {emoji}
    </ScaledText>
  );

const styles = StyleSheet.create({ emoji: { textAlign: 'center', overflow: 'visible' } });
