/*
 * Lays out a form's questions as headings, photo blocks and cards of rows, and gives each control
 * the props it needs. The caller owns the draft: answers are read from it by key, and each change
 * goes back up with that key. answerBlocks decides the grouping and the pairs; QuestionRow then
 * chooses between switch, chips and typed input, while PairRow sets two short inputs side by side.
 * Local state covers only the focus and the switch for an unknown time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IntakeField, IntakeValue } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Chip } from '@/kit/choices/Chip';
import { Toggle } from '@/kit/choices/Toggle';
import { ClearAction } from '@/kit/fields/ClearAction';
import { FieldBox } from '@/kit/fields/FieldBox';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { afterPress, answerIn, type IntakeDraft, listIn } from '../answers';
import { isPickType } from '../questions';
import { answerBlocks, mayBeUnknown } from './answerBlocks';
import { AnswerControl, type AnswerControlProps } from './AnswerControl';
import { PhotosBlock } from './PhotosBlock';

interface AnswerFieldsProps {
  fields: readonly IntakeField[];
  draft: IntakeDraft;
  onChange: (key: string, value: IntakeValue) => void;
  /** A question has an upload on its way, or no longer. */
  onBusy?: (key: string, busy: boolean) => void;
  /** The keys of the questions to mark as missing. */
  invalid?: readonly string[];
}

/**
 * What a control needs, plus what its row needs. This label may carry the "(optional)" suffix,
 * while field.label stays bare.
 */
interface Question extends AnswerControlProps {
  label: string;
  missing: boolean;
}

/** A form's questions, to be answered. */
export function AnswerFields({ fields, draft, onChange, onBusy, invalid = [] }: AnswerFieldsProps) {
  const { c } = useTheme();
  const { optional } = useStrings().intake.answer;
  // Binds one field to the draft: the controls report a bare value, and the key is added here. A
  // toggle gets no "(optional)" suffix, because even an untouched one is sent as an answer, namely
  // false.
  const questionOf = (field: IntakeField): Question => ({
    field,
    label: field.required || field.type === 'toggle' ? field.label : `${field.label} (${optional})`,
    value: answerIn(draft, field.key),
    missing: invalid.includes(field.key),
    onChange: (value) => onChange(field.key, value),
    onBusy: (busy) => onBusy?.(field.key, busy),
  });
  // The grouping depends on the fields alone, so answering a question never moves it. A row is
  // keyed by its first question, which keeps the row's local state with that question.
  return (
    <View style={styles.blocks}>
      {answerBlocks(fields).map((block) =>
        block.kind === 'heading' ? (
          <Text key={block.key} role="heading" style={[styles.heading, { color: c.ink }]}>
            {block.text}
          </Text>
        ) : block.kind === 'photos' ? (
          <PhotosBlock key={block.key} {...questionOf(block.field)} />
        ) : (
          <FormCard key={block.key}>
            {block.rows.map(([first, second]) =>
              second ? (
                <PairRow key={first.key} first={questionOf(first)} second={questionOf(second)} />
              ) : (
                <QuestionRow key={first.key} {...questionOf(first)} />
              ),
            )}
          </FormCard>
        ),
      )}
    </View>
  );
}

/** An optional day or time can be taken back; other answers are wiped as they are written. */
const ClearAnswer = ({ field, value, onChange }: AnswerControlProps) =>
  !field.required && (field.type === 'date' || field.type === 'time') ? (
    <ClearAction value={value} onClear={() => onChange('')} />
  ) : null;

/**
 * One question on a row of its own. The label and the missing mark stay with the row; the rest of
 * the props go on to the control as they are.
 */
function QuestionRow({ label, missing, ...control }: Question) {
  const { field, value, onChange } = control;
  const { c } = useTheme();
  const { needed } = useStrings().intake.answer;
  const [focused, setFocused] = useState(false);
  // A switch sits at the end of its row, with the hint as the row's value. It shows no missing
  // mark, since no answer counts as "no".
  if (field.type === 'toggle') {
    const toggle = <Toggle accessibilityLabel={label} value={value === true} onValueChange={onChange} />;
    return <FormRow label={label} value={field.hint} trailing={toggle} />;
  }
  const mark = (
    <Text weight="semibold" style={[styles.needed, { color: c.danger }]}>
      {needed}
    </Text>
  );
  // The missing mark takes the place of the clear action. An upload's hint is left out here,
  // because UploadControl shows it itself while there is no file.
  return (
    <FormRow label={label} focus={focused} labelAction={missing ? mark : <ClearAnswer {...control} />}>
      {field.hint && field.type !== 'upload' ? (
        <Text style={[styles.hint, { color: c.ink3 }]}>{field.hint}</Text>
      ) : null}
      {isPickType(field.type) ? (
        <Options {...control} />
      ) : (
        <AnswerControl {...control} onFocusChange={setFocused} />
      )}
    </FormRow>
  );
}

/**
 * Chips for a single or a multiple choice. The answer is one text in the first case and a list in
 * the second; listIn turns both into a list.
 */
function Options({ field, value, onChange }: AnswerControlProps) {
  const selected = listIn(value);
  const isSingle = field.type === 'choice';
  // Pressing the chosen option of a single choice again sends '', which counts as unanswered. In a
  // multiple choice, with "A" and "B" selected, pressing a none option leaves only that one, and
  // pressing "A" after it leaves only "A".
  const press = (option: string) =>
    onChange(isSingle ? (selected.includes(option) ? '' : option) : afterPress(selected, option));
  return (
    <View role={isSingle ? 'radiogroup' : 'group'} aria-label={field.label} style={styles.options}>
      {field.options?.map((option) => (
        <Chip
          key={option}
          label={option}
          size="pick"
          variant={isSingle ? 'radio' : 'choice'}
          selected={selected.includes(option)}
          onPress={() => press(option)}
        />
      ))}
    </View>
  );
}

/** A date with its time, or two numbers. */
function PairRow({ first, second }: { first: Question; second: Question }) {
  const { dontKnowTime } = useStrings().intake.answer;
  // Begins as off even when the time is empty, so the picker is offered first.
  const [unknown, setUnknown] = useState(false);
  // Switching on wipes the time, or a value hidden behind the dash would still be sent. Switching
  // off brings back the picker, but not the old time.
  const sayUnknown = (on: boolean) => {
    setUnknown(on);
    if (on) second.onChange('');
  };
  // No hints are drawn here, because answerBlocks pairs only questions that have none.
  return (
    <>
      <FormPair level>
        <FormCell label={first.label} error={first.missing} labelAction={<ClearAnswer {...first} />}>
          <AnswerControl {...first} />
        </FormCell>
        <FormCell label={second.label} error={second.missing} labelAction={<ClearAnswer {...second} />}>
          {unknown ? (
            <FieldBox>
              <Text tone="muted">—</Text>
            </FieldBox>
          ) : (
            <AnswerControl {...second} />
          )}
        </FormCell>
      </FormPair>
      {mayBeUnknown(second.field) ? (
        <SwitchFormRow label={dontKnowTime} on={unknown} onToggle={sayUnknown} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: gap.block },
  heading: { ...typeStyle('section'), marginTop: 8, marginHorizontal: 12 },
  needed: typeStyle('metaTight'),
  hint: { ...typeStyle('metaTight'), marginTop: -2, marginBottom: 8 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 2 },
});
