/*
 * Shows a short guide to the chats until it is closed. useChatsTip reads a flag from the device's
 * storage and says whether to show the card; ChatsTip draws it, and its cross and its button both
 * call onClose. The screen joins the two by passing close as onClose.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { storage } from '@/device/storage/storage';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

const KEY = 'zelmora.chatsTip.seen';

/** The tip shows on each device until it is closed once. */
export function useChatsTip(enabled: boolean) {
  // Null means the flag is not read yet. show asks for an exact false, so the tip does not flash
  // up before the answer.
  const [seen, setSeen] = useState<boolean | null>(null);
  // Storage is read only once the tip is enabled. A failed read counts as seen, so the tip stays
  // away when nobody knows whether it was closed.
  useEffect(() => {
    if (enabled)
      storage.get(KEY).then(
        (flag) => setSeen(Boolean(flag)),
        () => setSeen(true),
      );
  }, [enabled]);
  // The state changes before the write, so the tip goes at once. If the write fails, the tip stays
  // closed for now and can come back after a later read.
  function close() {
    setSeen(true);
    storage.set(KEY, '1').catch(() => undefined);
  }
  // While disabled, known is true at once, since there is no read to wait for.
  return { known: !enabled || seen !== null, show: enabled && seen === false, close };
}

export function ChatsTip({ onClose }: { onClose: () => void }) {
  const { final1121ChatsMe: words, shell } = useStrings();
  const { gotIt, s1, s1m, s2, s2m, s3, s3m } = shell.chats.tip;
  const steps = [
    { title: s1, meta: s1m },
    { title: s2, meta: s2m },
    { title: s3, meta: s3m },
  ];
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text role="heading" style={typeStyle('cardTitle')}>
            {words.tipTitle}
          </Text>
          <Text variant="m">{words.tipOnce}</Text>
        </View>
        <TopButton inset size={32} kitIcon="x" label={gotIt} onPress={onClose} />
      </View>
      <StepLine
        flushEnd
        size={26}
        look="brief"
        steps={steps.map((step) => ({ ...step, state: 'done', keepNumber: true }))}
      />
      <Button variant="secondary" title={gotIt} onPress={onClose} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 16, gap: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1, gap: 2 },
});
