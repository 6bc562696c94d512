/*
 * Edits the rules of a community as separate fields, though outside they are one string. The
 * string is parsed once into fields with keys; typing, adding and removing all pass through
 * change, which updates the fields, moves the focus and reports the joined string to onChange. The
 * fields in state lead from then on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { parseRules, serializeRules } from '@/core/communities/rules';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FieldBox } from '@/kit/fields/FieldBox';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { ToolFormInput } from '@/kit/fields/ToolFormInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { type RuleField, rulesAfter } from './rulesAfter';

interface RulesEditorProps {
  /** One on each line. The editor begins with it; later changes from outside do not reach it. */
  value: string;
  onChange: (rules: string) => void;
}

/** The rules of a community, a field for each. */
export function RulesEditor({ value, onChange }: RulesEditorProps) {
  const { c } = useTheme();
  const words = useStrings().settings;
  // The key is a number of its own, not the text or the position, so a field keeps its identity
  // while it is typed in or others are removed. The function form parses on the first render
  // alone.
  const [rules, setRules] = useState(() => parseRules(value).map((text, key): RuleField => ({ key, text })));
  const [begun, setBegun] = useState<number | null>(null);
  function change(next: RuleField[]) {
    // Finds a rule that was not there before, the last one if there are several. Typing in or
    // removing a rule brings no new key, so the focus target stays as it was.
    const newest = next.filter(({ key }) => !rules.some((rule) => rule.key === key)).at(-1);
    if (newest) setBegun(newest.key);
    setRules(next);
    // The parent gets the texts only; keys never leave the editor.
    onChange(serializeRules(next.map(({ text }) => text)));
  }
  // One above the highest key in use. The count would not do: after the middle of 0, 1, 2 is
  // removed, two rules remain and 2 is still taken, so the new one gets 3. The -1 makes the first
  // key 0 when the list is empty.
  const add = () => change([...rules, { key: Math.max(-1, ...rules.map(({ key }) => key)) + 1, text: '' }]);
  // With no rules left, a titled note with the same hint takes the place of the card, and the add
  // button stays.
  return (
    <Stack>
      {rules.length > 0 ? (
        <FormCard title={words.rules} footer={words.rulesHint}>
          {rules.map(({ key, text }, at) => (
            <FormRow key={key} label={words.ruleN(at + 1)}>
              <FieldBox>
                <ToolFormInput
                  multiline
                  aria-label={words.ruleN(at + 1)}
                  placeholder={words.rulePlaceholder}
                  maxLength={300}
                  value={text}
                  autoFocus={key === begun}
                  onChangeText={(typed) => change(rulesAfter(rules, key, typed))}
                  style={styles.rule}
                />
                <Press
                  feel="round"
                  role="button"
                  aria-label={words.removeRule(at + 1)}
                  hitSlop={10}
                  onPress={() => change(rules.filter((rule) => rule.key !== key))}
                  style={styles.remove}
                >
                  <KitIcon name="x" size="s" color={c.meta} />
                </Press>
              </FieldBox>
            </FormRow>
          ))}
        </FormCard>
      ) : (
        <>
          <SectionLabel text={words.rules} />
          <Note kitIcon="shield" text={words.rulesHint} />
        </>
      )}
      <View style={styles.add}>
        <Button variant="mini" kitIcon="plus" title={words.addRule} onPress={add} />
      </View>
    </Stack>
  );
}

const styles = StyleSheet.create({
  rule: { minHeight: 50 },
  remove: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  add: { flexDirection: 'row' },
});
