import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface SectionHeadProps {
  title: string;
  action?: string;
  onAction?: () => void;
}

export const SectionHead = ({ title, action, onAction }: SectionHeadProps) => (
  <View style={styles.head}>
    <Text role="heading" tone="ink3" style={styles.title}>
      {title}
    </Text>
    {action && onAction ? (
      <Button variant="mini" on="canvas" title={action} onPress={() => onAction()} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingLeft: 6,
  },
  title: { ...typeStyle('micro'), flexShrink: 1 },
});
