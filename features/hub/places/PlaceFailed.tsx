import { StyleSheet } from 'react-native';

import { Screen } from '@/kit/page/Screen';
import { LoadFailed } from '@/shell/LoadFailed';

/** Without an error, the place does not exist. */
export function PlaceFailed({ error, onRetry }: { error?: Error | null; onRetry?: () => unknown }) {
  return (
    <Screen style={styles.body}>
      <LoadFailed error={error} missing={!error} onRetry={() => void onRetry?.()} />
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { justifyContent: 'center' } });
