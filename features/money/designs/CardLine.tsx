import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** A line on a coloured card of money. */
export function CardLine({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text style={[typeStyle('meta'), { lineHeight: 22, color: c.primaryInk, opacity: 0.92 }]}>{text}</Text>
  );
}
