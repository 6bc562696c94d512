import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** What is wrong with the card above it. */
export function ErrorLine({ text }: { text: string | null }) {
  const { c } = useTheme();
  if (!text) return null;
  return (
    <Text role="alert" style={[typeStyle('metaTight'), { color: c.danger, paddingHorizontal: 16 }]}>
      {text}
    </Text>
  );
}
