import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

/** Names the step of a form; `flush` takes the room above it away. */
export function LStepLabel({ text, flush = false }: { text: string; flush?: boolean }) {
  const { c } = useTheme();
  return (
    <Text style={[typeStyle('type'), { color: c.ink2, marginTop: flush ? 0 : 16, marginBottom: 8 }]}>
      {text}
    </Text>
  );
}
