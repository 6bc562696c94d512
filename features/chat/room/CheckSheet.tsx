/*
 * Asks the writer whether a message with doubtful words should go out as it stands. The sheet is
 * open exactly as long as there is a check, and it keeps no state of its own: both buttons and
 * closing the sheet answer through the check's decide, with false to change the text and true to
 * send it.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import type { OpenCheck } from '../feed/useSendMessage';
import { BoldPieces } from '../rows/BoldPieces';
import { boldSpans } from '../rows/boldSpans';

/** Shows the doubtful words of a message before it goes out. */
export function CheckSheet({ check }: { check: OpenCheck | null }) {
  const { c } = useTheme();
  const words = useStrings().groupChat;
  // Dismissing the sheet counts as a no, so whoever waits for the decision gets one that way too.
  return (
    <Sheet
      open={check !== null}
      onClose={() => check?.decide(false)}
      title={words.checkTitle}
      subtitle={words.checkBody}
      closeButton={false}
    >
      {check ? (
        <View style={styles.body}>
          <View style={[styles.text, { backgroundColor: c.gold.tint }]}>
            <Text style={{ color: c.ink2 }}>
              <BoldPieces pieces={boldSpans(check.text, check.matches)} color={c.ink} />
            </Text>
          </View>
          <Button title={words.changeIt} onPress={() => check.decide(false)} />
          <Button title={words.sendAnyway} variant="quiet" onPress={() => check.decide(true)} />
        </View>
      ) : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: 10 },
  text: { padding: 14, borderRadius: 16, borderCurve: 'continuous', marginBottom: 6 },
});
