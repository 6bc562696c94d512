/*
 * Draws one short text in the quiet meta colour, kept to a single line so that a long one is cut
 * and the head keeps its height.
 */
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

/** A word at the end of a section's head. */
export function HeadNote({ text }: { text: string }) {
  const { c } = useTheme();
  const style = { fontFamily: font.rn.medium, fontSize: fs.rowMeta, lineHeight: lh.rowMeta, color: c.meta };
  return (
    <Text numberOfLines={1} style={style}>
      {text}
    </Text>
  );
}
