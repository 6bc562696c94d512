/*
 * Opens a sheet in which a few facts and three choices become an AI draft for a form's field.
 * Facts, choices, draft and error come from useAiWriting; only whether the sheet is open is kept
 * here. The field stays untouched until the draft is accepted, which closes the sheet, passes the
 * draft to onUse and offers an undo if text stood there. When the plan lacks AI, a notice takes
 * the place of the sheet's body and the footer goes away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWritersOn } from '@/features/posts/ai/useMyAi';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { Chip } from '@/kit/choices/Chip';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AiDraftCard } from './AiDraftCard';
import { AiNeedsPro } from './AiNeedsPro';
import { useAiWriting } from './useAiWriting';

interface WriteWithAiProps {
  communityId: string;
  /**
   * Picks the example shown in the empty facts field and is handed to useAiWriting.
   */
  kind: 'product' | 'course' | 'event' | 'plan';
  /** As far as it is typed. */
  name: string;
  /** What stands in the field: once it is replaced, one press brings it back. */
  text: string;
  /**
   * Gets the draft, and on undo the earlier text, so it has to replace the whole field and not
   * append.
   */
  onUse: (text: string) => void;
}

/** Beside a description's label: lets AI write it from a few facts. */
export function WriteWithAi({ communityId, kind, name, text, onUse }: WriteWithAiProps) {
  const { c } = useTheme();
  const { aiWriters: words, details } = useStrings();
  const [open, setOpen] = useState(false);
  // Called here and not inside the sheet's contents, so what it holds belongs to this component
  // and closing the sheet does not reset it.
  const ai = useAiWriting(communityId, kind, name);
  // This return has to stay below the hooks: one added after it would be skipped whenever the
  // writers are off, and React needs the same hooks on every render.
  if (!useWritersOn()) return null;
  // Builds a press handler and runs nothing yet. The sheet is told to close before the action
  // runs, so the toast from use is asked for when the sheet is already on its way out.
  const closeAnd = (then: () => void) => () => {
    setOpen(false);
    then();
  };
  const use = () => {
    onUse(ai.draft);
    // The undo holds the text from the render in which the button was pressed, so it still brings
    // back the old text after the field has taken the draft. A blank field has nothing to bring
    // back and gets no toast.
    if (text.trim())
      showToast(details.drafted, {
        icon: 'sparkle',
        action: { label: details.undo, run: () => onUse(text) },
      });
  };
  const meta = [typeStyle('meta'), { color: c.meta }];
  // The name for Hindi lies among the styles, while those for English and the longer length lie
  // directly in words.
  const { simple, festive, short, hindi } = words.styles;
  // Shared by the first writing button and the one that writes again. With facts present whyNot is
  // false; without them it is the line that asks for them.
  const writing = { loading: ai.busy, whyNot: !ai.hasFacts && words.sheetSub, onPress: ai.write };
  // Without a draft there is one button to write; with one, a button to write again and one to
  // accept.
  const buttons = ai.draft ? (
    <ButtonRow>
      <Button variant="secondary" icon="refresh-cw" title={words.again} {...writing} />
      <Button title={words.useThis} onPress={closeAnd(use)} />
    </ButtonRow>
  ) : (
    <Button title={words.writeIt} {...writing} />
  );
  return (
    <>
      <FieldAction title={words.writeWithAi} onPress={() => setOpen(true)} />
      <Sheet
        open={open}
        onClose={() => setOpen(false)}
        title={words.sheetTitle}
        subtitle={words.sheetSub}
        footer={ai.needsPro ? undefined : buttons}
      >
        {ai.needsPro ? (
          <AiNeedsPro communityId={communityId} onLeave={() => setOpen(false)} />
        ) : (
          <View style={styles.body}>
            <FormCard>
              <FormRow label={words.facts}>
                <RowInput
                  multiline
                  label={words.facts}
                  placeholder={words.factsPh[kind]}
                  maxLength={1000}
                  value={ai.facts}
                  onChangeText={ai.setFacts}
                />
              </FormRow>
            </FormCard>
            <Text style={meta}>{words.pickLine}</Text>
            <Pick
              label={words.rowLanguage}
              options={[
                ['en', words.english],
                ['hi', hindi],
              ]}
              value={ai.choices.language}
              onPick={(language) => ai.choose({ language })}
            />
            <Pick
              label={words.rowTone}
              options={[
                ['simple', simple],
                ['festive', festive],
              ]}
              value={ai.choices.tone}
              onPick={(tone) => ai.choose({ tone })}
            />
            <Pick
              label={words.rowLength}
              options={[
                ['short', short],
                ['longer', words.longer],
              ]}
              value={ai.choices.length}
              onPick={(length) => ai.choose({ length })}
            />
            {ai.draft ? <AiDraftCard label={words.aiDraft} text={ai.draft} /> : null}
            <Text style={meta}>{words.onlyFacts}</Text>
            {ai.error ? (
              <Text role="alert" style={[typeStyle('meta'), { color: c.red.ink }]}>
                {ai.error}
              </Text>
            ) : null}
          </View>
        )}
      </Sheet>
    </>
  );
}

interface PickProps<Value> {
  label: string;
  /**
   * NoInfer leaves value to decide the type. With a language of 'en' or 'hi', a mistyped option
   * such as 'hn' is then a compile error and does not widen the type.
   */
  options: [value: NoInfer<Value>, name: string][];
  value: Value;
  onPick: (value: Value) => void;
}

/**
 * A press on the chip already chosen is dropped, so onPick hears only real changes: with 'en'
 * selected, 'hi' calls it and 'en' does not.
 */
function Pick<Value extends string>({ label, options, value, onPick }: PickProps<Value>) {
  const { c } = useTheme();
  return (
    <View role="radiogroup" aria-label={label} style={styles.pick}>
      <Text style={[typeStyle('label'), { color: c.meta }]}>{label}</Text>
      <View style={styles.chips}>
        {options.map(([each, name]) => (
          <Chip
            key={each}
            variant="radio"
            label={name}
            selected={each === value}
            onPress={() => each !== value && onPick(each)}
          />
        ))}
      </View>
    </View>
  );
}

/** Says in a form how writing with AI works. */
export function WriteWithAiNote() {
  const { formNote } = useStrings().aiWriters;
  // Follows the same switch as the button, so a form does not explain an action that it does not
  // show.
  return useWritersOn() ? <Note icon="info" text={formNote} /> : null;
}

const styles = StyleSheet.create({
  body: { gap: 12 },
  pick: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
