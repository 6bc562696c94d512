/*
 * Collects a six-digit code and hands it to `confirm`, by itself once the last digit is in, or
 * through the button. `CodeCells` shows the code and reports changes to `type`, which decides
 * whether to send. `ResendLine` asks for another code through `sendAgain`, which starts the form
 * afresh.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CodeCells } from './CodeCells';
import { codeErrorText, isBadCode } from './codeErrorText';
import { ResendLine } from './ResendLine';
import { useFocusAfterPush } from './useFocusAfterPush';

/** From one code to the next. */
const RESEND_SECONDS = 30;

interface CodeFormProps {
  /** Checks a whole code and goes on from there. */
  confirm: (code: string) => Promise<unknown>;
  resend: () => Promise<unknown>;
}

/** Takes the code that proves a phone number of somebody who is signed in. */
export function CodeForm({ confirm, resend }: CodeFormProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const [code, setCode] = useState('');
  const boxes = useRef<(TextInputInstance | null)[]>([]);
  useFocusAfterPush(() => boxes.current[0]?.focus());
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: confirm,
    onError: (refusal) => {
      // Only a wrong or expired code is wiped. After another failure, such as a lost connection,
      // the digits stay and the button can send them again.
      if (isBadCode(refusal)) setCode('');
      boxes.current[0]?.focus();
    },
  });
  const type = (next: string) => {
    setCode(next);
    if (error) reset();
    // Going from `12345` to `123456` sends. The same full text reported twice does not, because it
    // equals `code`.
    if (next.length === 6 && next !== code) mutate(next);
  };
  const sendAgain = async () => {
    // If this fails, the typed code stays and `ResendLine` shows the reason.
    await resend();
    setCode('');
    reset();
  };
  return (
    <View style={styles.form}>
      <CodeCells code={code} onChange={type} boxes={boxes} error={error !== null} />
      {error ? (
        <Text role="alert" style={[typeStyle('meta'), { color: c.danger }]}>
          {codeErrorText(error, strings)}
        </Text>
      ) : null}
      <Button
        tall
        title={strings.otp.verify}
        loading={isPending}
        disabled={code.length < 6}
        onPress={() => mutate(code)}
      />
      <ResendLine seconds={RESEND_SECONDS} resend={sendAgain} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
