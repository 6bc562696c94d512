import { errorText } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface AuthErrorProps {
  error: Error | null;
  /** A line of its own after what went wrong. */
  more?: string | null;
}

/** Why a form did not go through. */
export function AuthError({ error, more }: AuthErrorProps) {
  const { c } = useTheme();
  const strings = useStrings();
  if (!error) return null;
  return (
    <Text role="alert" style={[typeStyle('meta'), { lineHeight: 20, color: c.danger }]}>
      {[errorText(error, strings), more].filter(Boolean).join('\n')}
    </Text>
  );
}
