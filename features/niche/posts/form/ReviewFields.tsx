/*
 * Draws the inputs of a tool review: its title, what it was tested on, a summary, a list of tools
 * with verdicts and a price note. The tools are kept twice in the form, as rows for editing and as
 * lines in steps, and each change of a row writes both. payloadOf and withDraft read the lines, so
 * rows changed without them would be lost on posting or on opening a draft.
 */
import { View } from 'react-native';

import type { ToolVerdict } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Pills } from '@/kit/forms/Pills';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { TOOL_LINE_MAX, TOOL_MAX, verdictLines, VERDICTS } from '../verdicts';
import { type FieldsProps, textField } from './composeForm';
import { countedLabel } from './LinesField';

export function ReviewFields(props: FieldsProps) {
  // The count for the heading comes from the lines, not the rows: with "Scribe" in one row and no
  // tool in a second, it is 1.
  const { form, change } = props;
  const { p25 } = useStrings().nicheB;
  return (
    <>
      <FormCard>
        <FormRow label={p25.reviewTitle}>
          <FieldInput {...textField(props, 'title')} maxLength={120} placeholder={p25.reviewTitlePh} />
        </FormRow>
        <FormRow label={p25.testedOn} hint={p25.testedOnHint}>
          <FieldInput {...textField(props, 'season')} maxLength={80} placeholder={p25.testedOnPh} />
        </FormRow>
        <FormRow label={p25.summary}>
          <FieldInput {...textField(props, 'caption')} multiline grow maxLength={300} />
        </FormRow>
      </FormCard>
      <View>
        <SectionLabel text={countedLabel(p25.verdictsN, form.steps)} />
        <ToolVerdictsField
          rows={form.verdicts}
          onChange={(verdicts) => change({ verdicts, steps: verdictLines(verdicts) })}
        />
      </View>
      <FormCard>
        <FormRow label={p25.priceNote} hint={p25.priceNoteHint}>
          <FieldInput {...textField(props, 'note')} maxLength={200} placeholder={p25.priceNotePh} />
        </FormRow>
      </FormCard>
    </>
  );
}

/**
 * One object stands for every blank row, so a row must be copied and not changed in place.
 */
const NEW_ROW: ToolVerdict = { tool: '', verdict: 'good' };

interface ToolVerdictsFieldProps {
  rows: readonly ToolVerdict[];
  onChange: (rows: ToolVerdict[]) => void;
  max?: number;
}

export function ToolVerdictsField({ rows, onChange, max = 8 }: ToolVerdictsFieldProps) {
  const { p25 } = useStrings().nicheB;
  // An empty list still shows one blank card. The parent does not know of that row until it is
  // edited or another is added, when onChange sends it along.
  const shown = rows.length ? rows : [NEW_ROW];
  // Builds a new list from shown and not from rows, so that typing into the blank first card works
  // while rows is still empty.
  const edit = (at: number, fields: Partial<ToolVerdict>) =>
    onChange(shown.map((row, place) => (place === at ? { ...row, ...fields } : row)));
  // Cards are keyed by place because a row has no id, and a key made from the tool's name would
  // remount the input at each letter. The remove button needs a second row, so removing cannot
  // empty the list. At max rows the add button goes away, but a longer list is still shown whole.
  return (
    <View style={{ gap: 12 }}>
      {shown.map(({ tool, line = '', verdict }, at) => (
        <FormCard key={at} title={p25.toolN(at + 1)}>
          <FormRow label={p25.toolName}>
            <FieldInput
              value={tool}
              onChangeText={(text) => edit(at, { tool: text })}
              maxLength={TOOL_MAX}
              placeholder={p25.toolNamePh}
            />
          </FormRow>
          <FormRow optional label={p25.toolLine}>
            <FieldInput
              value={line}
              onChangeText={(text) => edit(at, { line: text })}
              maxLength={TOOL_LINE_MAX}
              placeholder={p25.toolLinePh}
            />
          </FormRow>
          <FormRow label={p25.toolVerdict}>
            <Pills
              columns={4}
              options={VERDICTS.map((key) => ({ key, label: p25.verdicts[key] }))}
              value={verdict}
              onChange={(key) => edit(at, { verdict: key })}
            />
          </FormRow>
          {shown.length > 1 ? (
            <Button
              variant="mini"
              full={false}
              kitIcon="trash"
              title={p25.toolRemove}
              onPress={() => onChange(shown.filter((_, place) => place !== at))}
            />
          ) : null}
        </FormCard>
      ))}
      {shown.length < max ? (
        <Button
          variant="mini"
          full={false}
          kitIcon="plus"
          title={p25.toolAdd}
          onPress={() => onChange([...shown, NEW_ROW])}
        />
      ) : null}
    </View>
  );
}
