/*
 * Lists the phrases of all given rules as chips and takes new ones from a text field. The card
 * holds only the text being typed: additions and removals go up through `onAdd` and `onChange`,
 * and the chips follow when new `rules` come down.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ModerationRule } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { chipFrame, chipWords } from '@/kit/choices/Chip';
import { FormCard } from '@/kit/fields/FormCard';
import { TextField } from '@/kit/fields/TextField';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface PhrasesCardProps {
  rules: ModerationRule[];
  onAdd: (phrase: string) => Promise<unknown>;
  /**
   * Gets the whole list that remains in the rule, not the phrase that was taken out.
   */
  onChange: (rule: ModerationRule, phrases: string[]) => void;
}

export function PhrasesCard({ rules, onAdd, onChange }: PhrasesCardProps) {
  const words = useStrings().modq;
  const [typed, setTyped] = useState('');
  const phrase = typed.trim();
  // Each phrase keeps the rule it came from, so that a removal edits that rule alone. Two rules
  // with the phrases [a, b] and [a] give three chips.
  const watched = rules.flatMap((rule) => (rule.config.phrases ?? []).map((text) => ({ rule, text })));
  // Case is ignored: with "Spam" listed, typing " spam " counts as known, since the text was
  // trimmed before.
  const isKnown = watched.some(({ text }) => text.toLowerCase() === phrase.toLowerCase());
  // The keyboard's submit key gets here even while the button is disabled, hence the check.
  function add() {
    if (!phrase || isKnown) return;
    setTyped('');
    // A failed save puts the phrase back, unless something else was typed meanwhile.
    onAdd(phrase).catch(() => setTyped((next) => next || phrase));
  }
  return (
    <FormCard title={words.phrases} style={styles.card}>
      {watched.length > 0 ? (
        <View style={styles.chips}>
          {watched.map(({ rule, text }, at) => (
            <PhraseChip
              key={`${at} ${text}`}
              label={text}
              onPress={() => onChange(rule, rule.config.phrases?.filter((each) => each !== text) ?? [])}
            />
          ))}
        </View>
      ) : null}
      <TextField
        label={words.phrasesNew}
        placeholder={words.phrasesPlaceholder}
        error={isKnown && words.phrasesKnown}
        maxLength={100}
        autoCapitalize="none"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={add}
        trailing={
          <Button variant="mini" title={words.phrasesAdd} disabled={!phrase || isKnown} onPress={add} />
        }
      />
    </FormCard>
  );
}

/**
 * The whole chip is the remove button, which is why its spoken label names the removal.
 */
function PhraseChip({ label, onPress }: { label: string; onPress: () => void }) {
  const { c } = useTheme();
  const { phrasesRemove } = useStrings().modq;
  return (
    <Press
      role="button"
      aria-label={phrasesRemove(label)}
      style={[chipFrame, styles.chip, { backgroundColor: c.inset }]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[chipWords, styles.phrase]}>
        {label}
      </Text>
      <KitIcon name="x" size={13} color={c.ink3} />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { maxWidth: '100%' },
  phrase: { flexShrink: 1 },
});
