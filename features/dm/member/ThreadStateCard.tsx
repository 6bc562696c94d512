import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface CardAction {
  title: string;
  onPress: () => void;
}

export interface ThreadStateCardProps {
  title: string;
  body: string;
  left?: CardAction;
  right?: CardAction;
}

/** Why nothing can be written here, and what can be done instead. */
export function ThreadStateCard({ title, body, left, right }: ThreadStateCardProps) {
  const { c } = useTheme();
  return (
    <Card role="status" aria-live="polite" style={styles.card}>
      <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{body}</Text>
      <View style={styles.buttons}>
        {left ? <Button small full={false} variant="secondary" {...left} /> : null}
        {right ? <Button small full={false} {...right} /> : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 8 },
});
