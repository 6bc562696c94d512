import { StyleSheet } from 'react-native';

import { Text } from '@/kit/text/Text';

/** What an empty block says. */
export const Quiet = ({ children }: { children: string }) => (
  <Text tone="meta" style={styles.line}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  line: { textAlign: 'center', paddingVertical: 28, paddingHorizontal: 16 },
});
