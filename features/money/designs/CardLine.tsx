import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

/** A line on a coloured card of money. Its ground stays dark in both modes. */
export const CardLine = ({ text }: { text: string }) => (
  <Text style={[typeStyle('meta'), { lineHeight: 22, color: '#FFFFFF', opacity: 0.92 }]}>{text}</Text>
);
