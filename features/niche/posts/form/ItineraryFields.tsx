/*
 * Draws the inputs of a trip post, from its title and budget to the days, which are typed as lines
 * of one text. While the title is blank, a SplitOffer may propose to turn a text pasted into the
 * days into a title and days.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';

import { type FieldsProps, textField } from './composeForm';
import { countedLabel, LinesField } from './LinesField';
import { SplitOffer } from './SplitOffer';

/**
 * Limits both the typing and the split: a text that would give more than 60 days gets no offer.
 */
export const DAY_LINES = { maxLines: 60, lineLength: 300 };

export function ItineraryFields(props: FieldsProps) {
  const { form, change } = props;
  const { compose, growth, nicheB } = useStrings();
  // The form holds the days as an array but the field edits a text, so they are joined here and
  // split again on each change. Blank lines stay as '' entries, or a line break just typed would
  // vanish.
  const days = form.days.join('\n');
  return (
    <FormCard>
      <FormRow label={growth.post.title}>
        <FieldInput {...textField(props, 'title')} maxLength={120} />
      </FormRow>
      <FormPair>
        <FormCell label={nicheB.p25.region}>
          <FieldInput {...textField(props, 'region')} maxLength={40} placeholder={nicheB.p25.regionHint} />
        </FormCell>
        <FormCell label={compose.bestMonths}>
          <FieldInput {...textField(props, 'season')} maxLength={60} />
        </FormCell>
      </FormPair>
      <FormRow label={growth.post.budgetLabel}>
        <MoneyInput {...textField(props, 'budget')} wholeOnly placeholder="₹55,000" />
      </FormRow>
      <LinesField
        label={countedLabel(compose.days, days)}
        hint={compose.stopsHelp}
        text={days}
        onChangeText={(text) => change({ days: text.split('\n') })}
        {...DAY_LINES}
      />
      {form.title.trim() ? null : (
        <SplitOffer
          text={days}
          maxLines={DAY_LINES.maxLines}
          onSplit={(title, lines) => change({ title, days: lines })}
        />
      )}
    </FormCard>
  );
}
