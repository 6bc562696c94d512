/*
 * Draws the row of small buttons that start a reply: ready texts, an AI draft and saved replies.
 * It keeps no state and passes each press to its caller.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { InCardContext } from '@/kit/contexts';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

const mini = { variant: 'mini', full: false } as const;

interface DraftChipsProps {
  ai?: boolean;
  /**
   * Each text is also the React key of its button, so the texts must differ from one another.
   */
  quick: string[];
  onQuick: (text: string) => void;
  onDraft: () => void;
  /**
   * Left out, there is no button for saved replies.
   */
  onSaved?: () => void;
}

/** Ways to start a reply. */
export function DraftChips({ ai = true, quick, onQuick, onDraft, onSaved }: DraftChipsProps) {
  const { c } = useTheme();
  const { aids } = useStrings().inbox;
  // Decides three things: with quick texts the heading appears, the AI button takes the softer
  // tone and saved replies give way. With none, the AI button gets the 'p' tone and saved replies
  // show if onSaved was given.
  const hasQuick = quick.length > 0;
  return (
    <InCardContext value>
      <View style={styles.chips}>
        {hasQuick ? (
          <View style={styles.head}>
            <KitIcon name="sparkle" size={14} color={c.primary} />
            <Text variant="m">{aids.fromAnnouncements}</Text>
          </View>
        ) : null}
        <View style={styles.wrap}>
          {quick.map((text) => (
            <Button key={text} {...mini} title={text} onPress={() => onQuick(text)} />
          ))}
          {ai ? (
            <Button
              {...mini}
              miniTone={hasQuick ? 'soft' : 'p'}
              kitIcon="sparkle"
              title={aids.draftWithAi}
              onPress={onDraft}
            />
          ) : null}
          {!hasQuick && onSaved ? (
            <Button {...mini} kitIcon="bookmark" title={aids.savedReplies} onPress={onSaved} />
          ) : null}
        </View>
      </View>
    </InCardContext>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 8 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
