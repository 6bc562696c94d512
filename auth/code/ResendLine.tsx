/*
 * Alternates between a countdown and a link that asks for another code. `since` marks when the
 * current wait began; when it runs out the link appears, and pressing it runs `resend` and starts
 * the wait anew. The outcome of the last request stands above.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useAuthColours } from '../page/authColours';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { useCountdown } from './useCountdown';

interface ResendLineProps {
  /** From one code to the next. */
  seconds: number;
  resend: () => Promise<unknown>;
}

/** Offers another code once the first has had time to arrive. */
export function ResendLine({ seconds, resend }: ResendLineProps) {
  const { c } = useTheme();
  const { muted } = useAuthColours();
  const { otp } = useStrings();
  const explain = useErrorText();
  // `Date.now` is passed uncalled, so React reads the clock once, on mounting.
  const [since, setSince] = useState(Date.now);
  // The end of the wait in milliseconds: 30 seconds puts it 30,000 after `since`.
  const left = useCountdown(since + seconds * 1000);
  const { mutate, isPending, isSuccess, error } = useMutation({
    mutationFn: resend,
    // Runs after a failure too, so a refused request also has to wait before the next.
    onSettled: () => setSince(Date.now()),
  });
  return (
    <View style={styles.block}>
      {isSuccess || error ? (
        <Text
          aria-live="polite"
          style={[typeStyle('meta'), styles.line, { color: error ? c.danger : c.success }]}
        >
          {error ? explain(error) : otp.resent}
        </Text>
      ) : null}
      {left > 0 || isPending ? (
        <Text style={[typeStyle('meta'), styles.line, { color: muted }]}>{otp.resendIn(left)}</Text>
      ) : (
        <AuthQuietLink align="center" title={otp.resend} onPress={() => mutate()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
  line: { textAlign: 'center', lineHeight: 28 },
});
