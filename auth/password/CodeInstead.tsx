/*
 * Lets a signed-in person type a code from their phone where the current password would be asked.
 * The typed code and its error belong to the caller, while sending goes through useCodeInstead.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CodeCells } from '../code/CodeCells';
import { ResendLine } from '../code/ResendLine';
import { useWrittenPhone } from '../phone/useWrittenPhone';
import { LostNumberLink } from './LostNumberLink';
import { useCodeInstead } from './useCodeInstead';

/** From one code to the next. */
const RESEND_SECONDS = 30;

/**
 * A null error leaves the cells unmarked, and any text marks them and is read out as an alert.
 */
interface CodeInsteadProps {
  phone: string;
  code: string;
  onChange: (code: string) => void;
  error: string | null;
}

/** Stands in the place of a password that its owner has forgotten. */
export function CodeInstead({ phone, code, onChange, error }: CodeInsteadProps) {
  const { c } = useTheme();
  const { otp } = useStrings();
  const written = useWrittenPhone(phone);
  const sendCode = useCodeInstead();
  // The cells are emptied only after the new code is sent. If sending fails, the await throws
  // first and what was typed stays.
  const sendAgain = async () => {
    await sendCode?.();
    onChange('');
  };
  return (
    <View style={styles.block}>
      <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{otp.sentTo(written)}</Text>
      <CodeCells code={code} onChange={onChange} error={error !== null} />
      {error ? (
        <Text role="alert" style={[typeStyle('meta'), { color: c.danger }]}>
          {error}
        </Text>
      ) : null}
      <ResendLine seconds={RESEND_SECONDS} resend={sendAgain} />
      <LostNumberLink />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 10 } });
