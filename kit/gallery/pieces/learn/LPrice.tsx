/*
 * Draws a finished price text on one line, in one of two type styles, with digits of equal width
 * so that prices line up.
 */
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

export function LPrice({ text, big = false }: { text: string; big?: boolean }) {
  const { c } = useTheme();
  return (
    <Text
      numberOfLines={1}
      style={[typeStyle(big ? 'stat' : 'price'), { color: c.ink, fontVariant: ['tabular-nums'] }]}
    >
      {text}
    </Text>
  );
}
