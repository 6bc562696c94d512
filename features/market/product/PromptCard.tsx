import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface PromptCardProps {
  title: string;
  text: string;
}

export function PromptCard({ title, text }: PromptCardProps) {
  const { packTop } = useStrings().nicheB;
  const copy = async () =>
    (await copyText(text)) ? showToast(packTop.copied) : showToast(packTop.notCopied, { tone: 'failed' });
  return (
    <Card>
      <View style={styles.line}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Button variant="mini" kitIcon="copy" title={packTop.copy} onPress={() => void copy()} />
      </View>
      <Text selectable>{text}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  title: { ...typeStyle('cardTitle'), flex: 1 },
});
