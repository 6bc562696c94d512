/*
 * Takes the account number twice, the IFSC and the holder's name, and lets the creator go on once
 * all of them fit. Each keystroke goes into the shared draft, while the local state decides just
 * when errors are shown and whether the number is covered. The cover is chosen when the form
 * mounts, so a number that becomes valid during typing is not hidden under the creator's fingers.
 * Next is not disabled on bad input: a press then reveals the errors.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useIfscBank } from '@/core/queries/creators';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput, type RowInputProps } from '@/kit/fields/RowInput';

import { maskAccount } from '../maskAccount';
import { bankNumbersMatch } from '../stepsDone';
import { useVerificationDraft } from '../useVerificationDraft';
import { NextBar, StepFrame, type StepProps } from './StepFrame';

/**
 * 9 to 18 digits and nothing else, so spaces have to be taken out before the test.
 */
const ACCOUNT = /^\d{9,18}$/;
/**
 * Four letters, a zero, then six letters or digits, in either case: "ABCD0123456" fits,
 * "ABCD1123456" does not. That makes 11 characters, the length at which the field starts to show
 * its error even before Next is pressed.
 */
const IFSC = /^[A-Z]{4}0[A-Z0-9]{6}$/i;

/**
 * Shared by both number fields so that they behave alike. The limit of 30 leaves room for spaces
 * among up to 18 digits.
 */
const secret = {
  inputMode: 'numeric',
  autoComplete: 'off',
  autoCorrect: false,
  maxLength: 30,
} satisfies RowInputProps;

export function BankStep({ goOn, onBack }: StepProps) {
  const { manageTab, verification } = useStrings();
  const words = verification.form;
  const { draft, patch } = useVerificationDraft();
  const { accountNumber, accountAgain, ifsc, holder } = draft;
  const matches = bankNumbersMatch(draft);
  // The spaces are dropped for the test alone; the draft keeps the text as it was typed.
  const isNumber = ACCOUNT.test(accountNumber.replace(/\s/g, ''));
  // Turns true at the first press of Next that is refused, and stays so. Until then empty fields
  // show no error.
  const [tried, setTried] = useState(false);
  // Set when the second number field loses focus, so that a half-typed repeat is not called a
  // mismatch.
  const [left, setLeft] = useState(false);
  // Whoever comes back to a number that is filled in sees only its end.
  const [covered, setCovered] = useState(isNumber && matches);
  const bank = useIfscBank(ifsc);
  const isRight = isNumber && matches && IFSC.test(ifsc) && holder.trim() !== '';
  // Gives null when there is nothing to say, so that the more exact message after ?? gets its
  // turn.
  const missing = (value: string) => (tried && !value.trim() ? words.missing : null);
  // An empty repeat is left to missing, which has the better words for it.
  const differs = (tried || left) && accountAgain !== '' && !matches;
  return (
    <StepFrame
      step="bank"
      onBack={onBack}
      purpose={words.purpose.bank}
      footer={<NextBar onNext={() => (isRight ? goOn() : setTried(true))} />}
    >
      <FormCard>
        {covered ? (
          <FormRow
            label={words.account}
            value={maskAccount(accountNumber)}
            labelAction={
              <FieldAction
                icon={null}
                title={words.change}
                onPress={() => {
                  // Both numbers go at once: the covered row shows one of them, and an old repeat
                  // would clash with the new number.
                  patch({ accountNumber: '', accountAgain: '' });
                  setCovered(false);
                }}
              />
            }
          />
        ) : (
          <>
            <FormRow
              label={words.account}
              error={missing(accountNumber) ?? (tried && !isNumber ? words.accountWrong : null)}
            >
              <RowInput
                {...secret}
                label={words.account}
                value={accountNumber}
                onChangeText={(text) => patch({ accountNumber: text })}
              />
            </FormRow>
            <FormRow
              label={words.accountAgain}
              error={missing(accountAgain) ?? (differs ? manageTab.verify.numberMismatch : null)}
            >
              <RowInput
                {...secret}
                label={words.accountAgain}
                value={accountAgain}
                onChangeText={(text) => patch({ accountAgain: text })}
                onBlur={() => setLeft(true)}
              />
            </FormRow>
          </>
        )}
        <FormRow
          label={words.ifsc}
          hint={bank}
          error={missing(ifsc) ?? ((tried || ifsc.length >= 11) && !IFSC.test(ifsc) ? words.ifscWrong : null)}
        >
          <RowInput
            label={words.ifsc}
            value={ifsc}
            autoComplete="off"
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={11}
            onChangeText={(text) => patch({ ifsc: text })}
          />
        </FormRow>
        <FormRow label={words.holder} error={missing(holder)}>
          <RowInput
            label={words.holder}
            value={holder}
            autoCapitalize="words"
            maxLength={120}
            onChangeText={(text) => patch({ holder: text })}
          />
        </FormRow>
      </FormCard>
    </StepFrame>
  );
}
