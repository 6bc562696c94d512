/*
 * Shows the wait while a join runs and, when it has failed, the reason and a button to try again.
 * The `error` prop alone switches the view: null gives a spinner and no bar, an error removes the
 * spinner and brings the bar. No state is held here; `JoinFlow` passes in the mutation's error and
 * the call that repeats it.
 */
import { Stack } from 'expo-router';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface JoiningProps {
  framed: boolean;
  /** The community. */
  name: string;
  error: Error | null;
  onRetry: () => void;
  /**
   * Offered after a failure on a page of its own, not in a window.
   */
  onHome: () => void;
}

/** While a person is let in; and why, when they are not. */
export function Joining({ framed, name, error, onRetry, onHome }: JoiningProps) {
  const { c } = useTheme();
  const { shareItem, shell } = useStrings();
  const { join } = shell;
  const explain = useErrorText();
  // The status region stays mounted while its text changes from waiting to failure, which lets a
  // screen reader announce the change without interrupting what it is reading.
  return (
    <>
      {framed ? null : <Stack.Screen options={{ headerShown: true, title: name }} />}
      <ActionScreen
        bar={
          error ? (
            <>
              <Button title={join.joinRetry} onPress={onRetry} />
              {framed ? null : <Button variant="quiet" title={shareItem.home} onPress={onHome} />}
            </>
          ) : undefined
        }
      >
        <View role="status" aria-live="polite" style={styles.body}>
          {error ? null : <ActivityIndicator color={c.primary} />}
          <Text role="heading" style={[typeStyle('title'), styles.centre]}>
            {error ? join.joinFailed : join.joiningNow(name)}
          </Text>
          {error ? <Text style={[styles.centre, { color: c.meta }]}>{explain(error)}</Text> : null}
        </View>
      </ActionScreen>
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 64, gap: 12, alignItems: 'center' },
  centre: { textAlign: 'center' },
});
