import { View } from 'react-native';

import type { BatchDetail } from '@/contract/batches';
import { useStrings } from '@/core/locale/useStrings';
import { Toggle } from '@/kit/choices/Toggle';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { TickRow } from '@/kit/rows/TickRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useTeacher } from '../useTeacher';
import { asksForChild } from './joinForm';
import type { useJoin } from './useJoin';

interface JoinFieldsFormProps {
  batch: BatchDetail;
  hasPlace: boolean;
  join: ReturnType<typeof useJoin>;
}

/** What joining asks for; nothing for a grown-up whose classes need no number. */
export function JoinFieldsForm({ batch, hasPlace, join }: JoinFieldsFormProps) {
  const { c } = useTheme();
  const { batches, nicheB } = useStrings();
  const words = nicheB.batch;
  const teacher = useTeacher();
  const { fields, set, errors, asksGuardian } = join;
  const asks = asksForChild(batch, hasPlace);
  const byPhone = batch.defaultDelivery === 'phone';
  if (!asks && !byPhone) return null;
  return (
    <FormCard>
      {asks ? (
        <FormRow
          label={words.childName}
          error={
            (errors.includes('name') && batches.errorChild) ||
            (errors.includes('taken') && batches.errorSameChild)
          }
        >
          <RowInput
            aria-label={words.childName}
            value={fields.name}
            onChangeText={(name) => set({ name })}
            maxLength={60}
          />
        </FormRow>
      ) : null}
      {asks ? (
        <FormRow label={words.birthYear} error={errors.includes('year') && words.errorYear}>
          <RowInput
            aria-label={words.birthYear}
            value={fields.year}
            onChangeText={(year) => set({ year: year.replaceAll(/\D/g, '') })}
            inputMode="numeric"
            maxLength={4}
          />
        </FormRow>
      ) : null}
      {batch.forMinors ? (
        <FormRow label={words.relation}>
          <ToolChips
            variant="radio"
            options={Object.entries(words.relations).map(([key, label]) => ({ key, label }))}
            isOn={(key) => key === fields.relation}
            onPick={(relation) => set({ relation })}
          />
        </FormRow>
      ) : null}
      {asksGuardian ? (
        <FormRow label={words.guardianName} error={errors.includes('guardian') && batches.errorGuardian}>
          <RowInput
            aria-label={words.guardianName}
            value={fields.guardian}
            onChangeText={(guardian) => set({ guardian })}
            maxLength={80}
          />
        </FormRow>
      ) : null}
      {byPhone ? (
        <FormRow
          label={batches.sharePhone(teacher)}
          value={batches.sharePhoneHint(teacher)}
          trailing={
            <Toggle
              value={fields.sharePhone}
              trackColor={c.primary}
              onValueChange={(sharePhone) => set({ sharePhone })}
              accessibilityLabel={batches.sharePhone(teacher)}
            />
          }
        />
      ) : null}
      {asks ? (
        <View>
          <TickRow label={words.consent} value={fields.consent} onChange={(consent) => set({ consent })} />
          {errors.includes('consent') ? (
            <Text aria-live="polite" style={[typeStyle('metaTight'), { color: c.danger }]}>
              {batches.errorConsent}
            </Text>
          ) : null}
        </View>
      ) : null}
    </FormCard>
  );
}
