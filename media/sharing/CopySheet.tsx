/*
 * Shows a text joined with its link and copies it at a press. The words can also be selected by
 * hand, which still works when copying does not.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import type { TextToShare } from '@/device/links/shareText';
import { textWithLink } from '@/device/links/textWithLink';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

/** What is shared, ready to be taken along. */
export function CopySheet({ text, onClose }: { text: TextToShare; onClose: () => void }) {
  const words = useStrings().uiKit;
  // Takes the result of `copyText`, so the button changes to its done state only when that reports
  // success.
  const [copied, setCopied] = useState(false);
  // Built once for both uses, so what is copied is exactly what is shown.
  const whole = textWithLink(text.message, text.url);
  return (
    <Sheet open title={text.title ?? words.share} onClose={onClose}>
      <View style={{ gap: 16 }}>
        <Card>
          <Text selectable>{whole}</Text>
        </Card>
        <Button
          title={copied ? words.copied : words.copy}
          kitIcon={copied ? 'check' : 'copy'}
          onPress={async () => setCopied(await copyText(whole))}
        />
      </View>
    </Sheet>
  );
}
