/*
 * Swaps the account's phone number in two steps on one page: a form for the new number with proof
 * of identity, then a form for the code sent to it. Which step shows hangs on one derived value,
 * sentTo, which comes from what was done on this visit or else from a change still waiting on the
 * server. Starting a change sets it, declining clears it. Confirming writes the new account to
 * both the session store and the query cache, then leaves the page.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { CodeForm } from '@/auth/code/CodeForm';
import {
  confirmPhoneChange,
  declinePhoneChange,
  phoneChangeKey,
  phoneChangeQuery,
  resendPhoneChange,
} from '@/auth/phone/phoneChange';
import { PhoneField } from '@/auth/phone/PhoneField';
import { usePhoneEntry } from '@/auth/phone/usePhoneEntry';
import { useWrittenPhone } from '@/auth/phone/useWrittenPhone';
import { useProof } from '@/auth/proof/useProof';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { accountQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { Blocks } from '@/kit/page/Blocks';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { phoneProblem } from './phoneProblem';

/** Gives the account another phone number, once its owner has shown who they are and the new number its code. */
export function ChangePhone() {
  useAccountTheme();
  const router = useRouter();
  const client = useQueryClient();
  const strings = useStrings();
  const { phoneSelf: words } = strings;
  const before = useAuth((auth) => auth.session?.account.phone);
  const own = useWrittenPhone(before);
  const entry = usePhoneEntry();
  // Three states: undefined while nothing was sent or declined on this visit, a number once a code
  // went out, null once the waiting change was declined.
  const [sentNow, setSentTo] = useState<string | null>();
  // Whoever said "Later" goes on with the code.
  const waiting = useQuery(phoneChangeQuery()).data;
  // The waiting number counts only while sentNow is undefined and the field is not filled. After a
  // decline sentNow is null, so the entry form stays even if the query still holds the old number.
  const sentTo = sentNow === undefined && !entry.filled ? (waiting?.phone ?? null) : (sentNow ?? null);
  const written = useWrittenPhone(sentTo);
  const start = useMutation({
    mutationFn: async () => {
      // Without a usable number the mutation ends here with no request, and the page stays on the
      // entry form.
      const phone = await entry.check();
      if (!phone) return;
      // proof is declared further down, yet this is fine because the function runs on a press,
      // after the render has finished.
      await answerOf(api.POST('/v1/me/phone-change/start', { body: { phone, ...(await proof.body()) } }));
      // Comes after the request, so a refusal keeps the entry form open with its error.
      setSentTo(phone);
    },
  });
  const proof = useProof(start.error);
  const problem = start.error && phoneProblem(start.error, proof.mode, strings);
  // A number that was mistyped must not go on waiting for its code.
  const startAgain = useMutation({
    mutationFn: declinePhoneChange,
    // Must be null: undefined would fall back to the waiting number.
    onSuccess: () => setSentTo(null),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });

  async function confirm(code: string) {
    // A rejected code throws here, before any state is touched.
    const answer = await confirmPhoneChange(code, sentTo);
    client.setQueryData(phoneChangeKey, null);
    // The number has already changed by now, so a failed read falls back to the account in the
    // confirmation's answer instead of failing the whole step.
    const account = await answerOf(api.GET('/v1/me')).catch(() => answer);
    useAuth.getState().setAccount(account);
    client.setQueryData(accountQuery().queryKey, account);
    showToast(words.changed, { icon: 'check', tone: 'done' });
    goBack(router, toHref('/(app)/profile'));
  }

  return (
    <SubPage
      title={words.title}
      purpose={sentTo ? words.sentTo(written) : words.purpose(own)}
      fallback="/(app)/(tabs)/me"
    >
      {sentTo ? (
        <Blocks>
          <CodeForm confirm={confirm} resend={resendPhoneChange} />
          <Button
            variant="quiet"
            title={strings.otp.changeNumber}
            loading={startAgain.isPending}
            onPress={() => startAgain.mutate()}
          />
        </Blocks>
      ) : (
        <Blocks>
          <FormCard>
            <PhoneField
              {...entry.field}
              label={words.newNumber}
              error={entry.field.error ?? (problem?.field === 'phone' ? problem.text : null)}
            />
            {proof.field}
          </FormCard>
          {problem && !problem.field ? <Note kitIcon="alert" tone="red" text={problem.text} /> : null}
          <Button
            title={words.sendCode}
            loading={start.isPending}
            disabled={!entry.filled || !proof.ready}
            onPress={() => start.mutate()}
          />
        </Blocks>
      )}
    </SubPage>
  );
}
