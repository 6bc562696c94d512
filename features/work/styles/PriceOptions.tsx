/*
 * Edits a style's options and the choices within each one, with all text held by the parent. A
 * change in a choice field builds a new choices array, then a new option, then a new drafts array,
 * which goes up through onChange and comes back as props. The arrays are copied and never changed
 * in place. The only state kept here is whether an option card shows its hint fields.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import {
  type ChoiceDraft,
  MAX_CHOICES,
  MAX_OPTIONS,
  newChoice,
  newOption,
  type OptionDraft,
} from './optionDrafts';

/**
 * onChange gets the whole new list, not the one option that changed, so the parent can store it as
 * it is.
 */
interface PriceOptionsProps {
  drafts: OptionDraft[];
  onChange: (drafts: OptionDraft[]) => void;
}

/** What people choose when they order, and what each choice adds to the price. */
export function PriceOptions({ drafts, onChange }: PriceOptionsProps) {
  // Cards are keyed by the draft's own key, not by position. Removing the first option therefore
  // leaves the second card its own hint state, although its position moves from 1 to 0. The add
  // button goes away once MAX_OPTIONS is reached.
  const words = useStrings().work.styleForm;
  return (
    <View style={styles.groups}>
      {drafts.map((option, at) => (
        <OptionCard
          key={option.key}
          option={option}
          onChange={(next) => onChange(drafts.with(at, next))}
          onRemove={() => onChange(drafts.toSpliced(at, 1))}
        />
      ))}
      {drafts.length < MAX_OPTIONS ? (
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.addOption}
          onPress={() => onChange([...drafts, newOption()])}
        />
      ) : null}
    </View>
  );
}

interface OptionCardProps {
  option: OptionDraft;
  onChange: (option: OptionDraft) => void;
  onRemove: () => void;
}

/**
 * Reports a changed option or its removal without knowing its own position; PriceOptions adds
 * that.
 */
function OptionCard({ option, onChange, onRemove }: OptionCardProps) {
  const { c } = useTheme();
  const words = useStrings().work.styleForm;
  const { name, choices } = option;
  // Worked out once, when the card mounts: hint fields start open if at least one choice has a
  // hint. Afterwards only the button opens them, and clearing the last hint does not close them,
  // so the field stays put while someone is typing in it.
  const [hints, setHints] = useState(() => choices.some(({ hint }) => hint));
  // The spread keeps the option's key and name; losing the key would make React mount a new card
  // and reset its hint state.
  const setChoices = (next: ChoiceDraft[]) => onChange({ ...option, choices: next });
  // Takes a zero-based place and replaces only the given fields. An edit at 1 with extra '50'
  // changes the second choice's extra and leaves its key, label and hint alone.
  const edit = (at: number, change: Partial<ChoiceDraft>) =>
    setChoices(choices.with(at, { ...choices[at]!, ...change }));
  return (
    <FormCard>
      <FormRow label={words.option}>
        <FieldInput
          aria-label={words.option}
          placeholder={words.optionPh}
          value={name}
          onChangeText={(typed) => onChange({ ...option, name: typed })}
          maxLength={40}
        />
      </FormRow>
      <View style={styles.choices}>
        {choices.map(({ key, label, hint, extra }, place) => {
          // Counts from 1 for the spoken labels and placeholders, while edits and removals use
          // place, which counts from 0.
          const at = place + 1;
          return (
            <View key={key} style={styles.choice}>
              <View style={styles.line}>
                <View style={styles.label}>
                  <FieldInput
                    aria-label={words.choice(at)}
                    placeholder={words.choice(at)}
                    value={label}
                    onChangeText={(typed) => edit(place, { label: typed })}
                    maxLength={80}
                  />
                </View>
                <View style={styles.extra}>
                  <MoneyInput
                    aria-label={words.extra(at)}
                    placeholder="+0"
                    value={extra}
                    onChangeText={(typed) => edit(place, { extra: typed })}
                  />
                </View>
                <Press
                  role="button"
                  aria-label={words.removeChoice(at)}
                  hitSlop={10}
                  onPress={() => setChoices(choices.toSpliced(place, 1))}
                >
                  <KitIcon name="x" size={18} color={c.meta} />
                </Press>
              </View>
              {hints ? (
                <FieldInput
                  aria-label={words.hintOf(at)}
                  placeholder={words.hintPh}
                  value={hint}
                  onChangeText={(typed) => edit(place, { hint: typed })}
                  maxLength={200}
                  style={styles.hint}
                />
              ) : null}
            </View>
          );
        })}
      </View>
      <View style={styles.buttons}>
        {choices.length < MAX_CHOICES ? (
          <Button
            variant="mini"
            miniTone="soft"
            on="card"
            kitIcon="plus"
            title={words.addChoice}
            onPress={() => setChoices([...choices, newChoice()])}
          />
        ) : null}
        {hints ? null : (
          <Button
            variant="mini"
            miniTone="soft"
            on="card"
            title={words.addHints}
            onPress={() => setHints(true)}
          />
        )}
        <Button variant="mini" miniTone="soft" on="card" title={words.removeOption} onPress={onRemove} />
      </View>
    </FormCard>
  );
}

/**
 * The label takes the width left beside the 96-wide extra and the remove icon; a minimum width of
 * 0 lets it shrink there instead of pushing them out.
 */
const styles = StyleSheet.create({
  groups: { gap: 12 },
  choices: { gap: 10 },
  choice: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, minWidth: 0 },
  extra: { width: 96 },
  hint: { fontSize: 15, lineHeight: 20 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
