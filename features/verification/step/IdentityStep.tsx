/*
 * Takes the legal name, the PAN and the date of birth, and goes on once all three hold up. The
 * values live in the shared draft, so they are still there when the creator comes back to the
 * step. Errors for empty fields wait for a refused press of Next, while a wrong PAN or date can
 * show earlier.
 */
import { useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { BIRTH_START } from '@/kit/dates/fieldDate';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';

import { useVerificationDraft } from '../useVerificationDraft';
import { NextBar, StepFrame, type StepProps } from './StepFrame';

/**
 * Five letters, four digits, one letter, in either case, as in "ABCDE1234F". The field shows the
 * error once 10 characters are in, or after a refused Next.
 */
const PAN = /^[A-Z]{5}\d{4}[A-Z]$/i;

export function IdentityStep({ goOn, onBack }: StepProps) {
  const words = useStrings().verification.form;
  const { draft, patch } = useVerificationDraft();
  const [tried, setTried] = useState(false);
  const { legalName, pan, dob } = draft;
  // Read once at mount, so that the limit for the date does not move between renders.
  const [now] = useState(() => platformTime());
  // An empty date passes here, so that its row says "missing" and not "wrong". Text that is no
  // date parses to NaN, which is not below now, and counts as wrong.
  const isBorn = dob === '' || Date.parse(dob) < now;
  // The test for an empty dob is needed beside isBorn, which lets an empty one through.
  const isRight = legalName.trim() !== '' && PAN.test(pan) && dob !== '' && isBorn;
  // Trims first, so a field that holds nothing but spaces counts as empty.
  const missing = (value: string) => (tried && !value.trim() ? words.missing : null);
  return (
    <StepFrame
      step="identity"
      onBack={onBack}
      purpose={words.purpose.identity}
      footer={<NextBar onNext={() => (isRight ? goOn() : setTried(true))} />}
    >
      <FormCard>
        <FormRow label={words.legalName} error={missing(legalName)}>
          <RowInput
            label={words.legalName}
            value={legalName}
            autoComplete="name"
            autoCapitalize="words"
            maxLength={120}
            onChangeText={(text) => patch({ legalName: text })}
          />
        </FormRow>
        <FormRow
          label={words.pan}
          error={missing(pan) ?? ((tried || pan.length >= 10) && !PAN.test(pan) ? words.panWrong : null)}
        >
          <RowInput
            label={words.pan}
            value={pan}
            autoComplete="off"
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={10}
            onChangeText={(text) => patch({ pan: text })}
          />
        </FormRow>
        <FormRow label={words.dob} error={missing(dob) ?? (isBorn ? null : words.dobWrong)}>
          <DateBox
            label={words.dob}
            value={dob}
            opensAt={BIRTH_START}
            onChange={(day) => patch({ dob: day })}
          />
        </FormRow>
      </FormCard>
    </StepFrame>
  );
}
