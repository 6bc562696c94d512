/*
 * Draws the inputs of an activity post in one card. The single inputs are tied to the parent's
 * form by textField, while the materials and steps are each edited as one text with an entry per
 * line. Nothing is stored here: an edit goes up through change and shows once the parent hands
 * back the new form.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';

import { type FieldsProps, textField } from './composeForm';
import { countedLabel, LinesField } from './LinesField';

/**
 * Spread into LinesField, so the keys must stay its prop names. A thirteenth line, and what a line
 * has past its 160th letter, is cut as it is typed or pasted.
 */
export const MATERIAL_LINES = { maxLines: 12, lineLength: 160 };
export const ACTIVITY_STEP_LINES = { maxLines: 12, lineLength: 400 };

export function ActivityFields(props: FieldsProps) {
  // change gets only the edited field, as in { materials }, so the parent has to merge it into the
  // form.
  const { form, change } = props;
  const { compose, nicheB } = useStrings();
  const { p25 } = nicheB;
  return (
    <FormCard>
      <FormRow label={p25.activityName}>
        <FieldInput {...textField(props, 'title')} maxLength={120} placeholder={p25.activityNamePh} />
      </FormRow>
      <FormPair>
        <FormCell label={p25.age}>
          <FieldInput {...textField(props, 'age')} maxLength={30} placeholder={p25.agePh} />
        </FormCell>
        <FormCell label={compose.time}>
          <FieldInput {...textField(props, 'minutes')} keyboardType="number-pad" placeholder="10" />
        </FormCell>
      </FormPair>
      <FormRow label={p25.builds}>
        <FieldInput {...textField(props, 'builds')} maxLength={40} placeholder={p25.buildsPh} />
      </FormRow>
      <LinesField
        label={countedLabel(p25.youNeedN, form.materials)}
        hint={p25.materialHelp}
        text={form.materials}
        onChangeText={(materials) => change({ materials })}
        {...MATERIAL_LINES}
      />
      <LinesField
        label={countedLabel(compose.steps, form.steps)}
        hint={p25.stepHelp}
        text={form.steps}
        onChangeText={(steps) => change({ steps })}
        {...ACTIVITY_STEP_LINES}
      />
      <FormRow label={p25.safety} hint={p25.safetyHint}>
        <FieldInput {...textField(props, 'note')} maxLength={200} placeholder={p25.safetyPh} />
      </FormRow>
    </FormCard>
  );
}
