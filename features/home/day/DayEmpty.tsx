import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface DayEmptyProps {
  title: string;
  body: string;
  action?: string;
  onAction?: () => void;
}

export function DayEmpty({ title, body, action, onAction }: DayEmptyProps) {
  const { c } = useTheme();
  return (
    <Card style={styles.card}>
      <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{body}</Text>
      {action && onAction ? (
        <View style={styles.action}>
          <Button variant="mini" title={action} onPress={onAction} />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, padding: 12, gap: 2 },
  action: { alignSelf: 'flex-start', marginTop: 8 },
});
