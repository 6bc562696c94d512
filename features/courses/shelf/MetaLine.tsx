import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

export const MetaLine = ({ text }: { text: string }) => (
  <Text numberOfLines={1} tone="meta" style={typeStyle('meta')}>
    {text}
  </Text>
);
