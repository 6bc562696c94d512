/*
 * Draws text in the meta style and the theme's meta colour, held to a single line.
 */
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export function MetaLine({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
      {text}
    </Text>
  );
}
