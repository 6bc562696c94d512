/*
 * Shows feedback as text, with code in a fixed-width font. splitCode first parts the body into
 * blocks of code and prose; inlineParts then finds the short pieces of code within each stretch of
 * prose. Blocks get a view of their own, while inline pieces are nested in the text so that they
 * wrap with the sentence.
 */
import { Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { inlineParts, splitCode } from './noteParts';

const MONO = Platform.select({ web: 'ui-monospace, monospace', default: 'monospace' });

/** Feedback in words, with code set apart. */
export function NoteText({ body, style }: { body: string; style?: StyleProp<TextStyle> }) {
  const { c } = useTheme();
  // Comes after the given style wherever both apply, so its font and colour win.
  const mono = { fontFamily: MONO, color: c.ink };
  // Without a backtick there is no code to find, so the body stays one plain text without the
  // wrapping view.
  if (!body.includes('`')) return <Text style={style}>{body}</Text>;
  return (
    <View style={styles.parts}>
      {splitCode(body).map(({ code, text }, at) =>
        code ? (
          <View key={at} style={[styles.block, { borderColor: c.line }]}>
            <Text selectable style={[style, mono]}>
              {text}
            </Text>
          </View>
        ) : (
          <Text key={at} style={style}>
            {inlineParts(text).map((part, place) =>
              part.code ? (
                <Text key={place} style={mono}>
                  {part.text}
                </Text>
              ) : (
                part.text
              ),
            )}
          </Text>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { flex: 1, gap: 6 },
  block: { borderLeftWidth: 2, paddingLeft: 10 },
});
