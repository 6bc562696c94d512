import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';

export function FailedDetail({ name, onRetry }: { name: string; onRetry: () => void }) {
  const words = useStrings().shell.wideChats;
  return (
    <View style={{ flex: 1, justifyContent: 'center', alignSelf: 'center', width: '100%', maxWidth: 440 }}>
      <EmptyState
        kitIcon="refresh"
        title={words.failed(name)}
        body={words.failedBody}
        action={words.tryAgain}
        actionVariant="secondary"
        actionIcon="refresh-cw"
        onAction={onRetry}
      />
    </View>
  );
}
