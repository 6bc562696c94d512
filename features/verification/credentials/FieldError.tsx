/*
 * Draws a red alert line below a field, or nothing at all when the text is missing or empty.
 */
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** What is wrong with the field above. */
export function FieldError({ text }: { text?: string | null }) {
  const { red } = useTheme().c;
  return text ? (
    <Text role="alert" style={[typeStyle('meta'), { color: red.ink, marginTop: 6 }]}>
      {text}
    </Text>
  ) : null;
}
