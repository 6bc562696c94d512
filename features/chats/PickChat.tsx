import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';

/** Stands in the place of a chat until one is picked. */
export function PickChat() {
  const { pickWeb } = useStrings().shell.wideChats;
  return (
    <View style={styles.middle}>
      <EmptyState bare kitIcon="chats" title={pickWeb} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
});
