/*
 * Collects the text and document of one credential, checks them and posts them. Typed text lives
 * in a single state object, the uploaded document comes from `useCredentialDocument`, and one
 * message at a time is kept for either a field or the whole form. A press on send runs
 * `wrongField` first; only when it finds nothing does the mutation build the body and post it
 * through `once`. Success refreshes the credentials query, releases the leave guard and goes back,
 * while failure leaves the form filled in with a note on top.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { Credential, CredentialType } from '@/contract/credentials';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { myCredentialsQuery } from '@/core/queries/credentials';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { digitsOnly } from '@/kit/fields/digits';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickBox } from '@/kit/fields/PickBox';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';
import { PickChips } from '@/kit/forms/PickChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { failureText } from '../sendThen';
import { useCreatorCommunity } from '../useCreatorCommunity';
import {
  CREDENTIAL_TYPES,
  credentialBody,
  type CredentialField,
  type CredentialText,
  wrongField,
} from './credentialForm';
import { FieldError } from './FieldError';
import { useCredentialDocument } from './useCredentialDocument';

/**
 * Reads the list with a direct GET and not from the query cache, so `createOnce` compares against
 * what the server holds at that moment.
 */
const myCredentials = async () => (await answerOf(api.GET('/v1/me/credentials'))).credentials;

/** Sends a proof of a profession to the platform, which checks it. */
export function NewCredential({ type: asked }: { type?: string }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { common, credentials, final1121Manage } = useStrings();
  const words = credentials.form;
  const community = useCreatorCommunity();
  // The asked type arrives as a plain string, so only a listed one is taken over: 'fssai'
  // preselects its chip, while an unknown or absent value gives null, which `wrongField` later
  // reports as 'type'.
  const [typed, setTyped] = useState<CredentialText>({
    type: CREDENTIAL_TYPES.find((type) => type === asked) ?? null,
    number: '',
    holderName: '',
    givenBy: '',
    issuedYear: '',
    validUntil: '',
  });
  // Holds one message at most; setting another replaces it, whichever field it belonged to.
  const [told, setTold] = useState<{ field: CredentialField | 'form'; message: string } | null>(null);
  // Fixed at the first render, so the date picker gets the same minimum on every later one.
  const [today] = useState(() => new Date());
  // Kept in state so that each attempt from this mounted form goes through the same function. One
  // created during render would be new each time and carry nothing over from an earlier attempt.
  const [once] = useState(() => createOnce<Credential>(myCredentials));
  // Choosing a document clears only a complaint about the file; a message about another field
  // stays. A failed upload reports through the same state and so appears under the document field.
  const { document, progress, pick } = useCredentialDocument({
    onPick: () => setTold((now) => (now?.field === 'file' ? null : now)),
    onFail: (message) => setTold({ field: 'file', message }),
  });
  const guard = useLeaveGuard([typed, document]);

  // Merges the change and drops the message only if it belongs to a changed field: typing a number
  // clears a 'number' error but leaves a 'holderName' one. 'file' and 'form' are not keys of the
  // text, so this never clears them; the first goes when a document is picked, the second at the
  // next submit.
  function set(change: Partial<CredentialText>) {
    setTyped((now) => ({ ...now, ...change }));
    setTold((now) => (now && Object.hasOwn(change, now.field) ? null : now));
  }
  const errorOf = (field: CredentialField | 'form') => (told?.field === field ? told.message : null);

  const send = useMutation({
    mutationFn: async (type: CredentialType) => {
      // The assertion on `document` holds because `submit` is the only caller and `wrongField`
      // returns 'file' when there is none. The type comes in as an argument for a similar reason:
      // in `typed` it may still be null.
      const body = credentialBody({ ...typed, type }, document!);
      return once({
        create: () => answerOf(api.POST('/v1/me/credentials', { body })),
        // Type and number together identify the credential. The body's number is already trimmed,
        // so ' AB12 ' is compared as 'AB12'.
        isIt: (made) => made.type === body.type && made.number === body.number,
        // What was sent already stays: the check sorts out the wrong one.
        sent: body,
      });
    },
    onSuccess() {
      // Not awaited, so the toast and the way back do not wait for the refetch.
      void client.invalidateQueries({ queryKey: myCredentialsQuery().queryKey });
      showToast(words.sent, { icon: 'check' });
      // Must come before going back, because the form still holds everything that was typed and
      // the guard would see it as unsent.
      guard.release();
      goBack(router);
    },
    onError: (failure) => setTold({ field: 'form', message: failureText(failure, common.offline) }),
  });
  // Reports just the first wrong field, so several mistakes surface one submit at a time. The
  // second test on the type narrows it for the compiler; a null type has already been caught by
  // `wrongField`.
  function submit() {
    const wrong = wrongField(typed, document);
    if (wrong) setTold({ field: wrong, message: words.missing[wrong] });
    else if (typed.type) {
      setTold(null);
      send.mutate(typed.type);
    }
  }

  // `progress` is compared with null because 0 is a running upload too. While it is set, the
  // button carries the reason to wait and the document box shows the percentage where the file
  // name would be; the document behind it may still be the earlier one.
  return (
    <ManagePage
      title={words.title}
      communityId={community?.id}
      section={final1121Manage.sections.settings}
      purpose={words.purpose}
      footer={
        <ActionBar>
          <Button
            send
            title={words.send}
            loading={send.isPending}
            whyNot={progress !== null && words.waits}
            onPress={submit}
          />
        </ActionBar>
      }
    >
      <Stack>
        {errorOf('form') ? <Note tone="red" kitIcon="alert" text={errorOf('form')} /> : null}
        <FormCard>
          <Field label={words.type} error={errorOf('type')}>
            <PickChips
              options={CREDENTIAL_TYPES.map((key) => ({ key, label: credentials.types[key] }))}
              value={typed.type}
              onChange={(type) => set({ type })}
            />
          </Field>
          <Field label={words.document} error={errorOf('file')}>
            <PickBox
              label={words.document}
              value={progress === null ? document?.name : words.uploading(progress)}
              placeholder={words.documentHint}
              onPress={pick}
            />
          </Field>
          <Field label={words.number} error={errorOf('number')}>
            <RowInput
              label={words.number}
              value={typed.number}
              autoCapitalize="characters"
              autoCorrect={false}
              maxLength={60}
              onChangeText={(number) => set({ number })}
            />
          </Field>
          <Field label={words.holder} error={errorOf('holderName')}>
            <RowInput
              label={words.holder}
              value={typed.holderName}
              autoComplete="name"
              autoCapitalize="words"
              maxLength={120}
              onChangeText={(holderName) => set({ holderName })}
            />
          </Field>
        </FormCard>
        <FormCard>
          <FormRow optional label={words.givenBy}>
            <RowInput
              label={words.givenBy}
              value={typed.givenBy}
              maxLength={120}
              onChangeText={(givenBy) => set({ givenBy })}
            />
          </FormRow>
          <Field optional label={words.issuedYear} error={errorOf('issuedYear')}>
            <RowInput
              label={words.issuedYear}
              value={typed.issuedYear}
              keyboardType="number-pad"
              maxLength={4}
              onChangeText={(year) => set({ issuedYear: digitsOnly(year) })}
            />
          </Field>
          <FormRow
            optional
            label={words.validUntil}
            labelAction={
              typed.validUntil ? (
                <FieldAction icon={null} title={words.clearDate} onPress={() => set({ validUntil: '' })} />
              ) : null
            }
          >
            <DateBox
              label={words.validUntil}
              placeholder={words.noDate}
              value={typed.validUntil}
              minimumDate={today}
              onChange={(validUntil) => set({ validUntil })}
            />
          </FormRow>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}

interface FieldProps {
  label: string;
  error: string | null;
  optional?: boolean;
  children: ReactNode;
}

/**
 * Splits one error into two signals: the row gets a boolean to mark itself, and the text goes
 * below the input. Null means no error, so the row is unmarked and `FieldError` draws nothing.
 */
const Field = ({ error, children, ...row }: FieldProps) => (
  <FormRow {...row} error={error !== null}>
    {children}
    <FieldError text={error} />
  </FormRow>
);
