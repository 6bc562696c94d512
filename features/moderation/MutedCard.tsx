/*
 * Draws the card that a muted member sees: until when the mute lasts, the reason if there is one,
 * and the buttons to their record and to an appeal. It keeps no state of its own. The caller
 * passes in the facts and what each button does.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { whenMuted } from './whenMuted';

interface MutedCardProps {
  until: string;
  /**
   * With null, and with an empty text too, the whole line falls away, its label included.
   */
  why: string | null;
  onRecord: () => void;
  /**
   * Left out where there is nothing to appeal; the record button then stands alone.
   */
  onAppeal?: () => void;
}

/** Tells a member until when they only read, and why. */
export function MutedCard({ until, why, onRecord, onAppeal }: MutedCardProps) {
  const { c } = useTheme();
  const { chatLines, moderation } = useStrings();
  const words = chatLines.trust;
  // Shared by the line under the title and the reason, so that both look alike.
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <Card kind="bare" style={styles.card}>
      <View style={styles.head}>
        <KitTile icon="clock" tone="gold" size={40} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {words.mutedUntil(whenMuted(until))}
          </Text>
          <Text numberOfLines={1} style={meta}>
            {words.mutedCan}
          </Text>
        </View>
      </View>
      {why ? (
        <Text style={meta}>
          <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{words.why}</Text> {why}
        </Text>
      ) : null}
      <View style={styles.buttons}>
        <Button title={words.myRecordHere} variant="mini" miniTone="soft" full={false} onPress={onRecord} />
        {onAppeal ? (
          <Button title={moderation.appeal} variant="mini" miniTone="w" full={false} onPress={onAppeal} />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * `words` takes the width that the icon leaves, so that a long line is cut instead of running out
 * of the card. The buttons wrap when they don't fit side by side.
 */
const styles = StyleSheet.create({
  card: { padding: 14, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
