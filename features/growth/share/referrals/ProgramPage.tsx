import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReferralProgram } from '@/contract/referrals';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { referralProgramsQuery } from '@/core/queries/referrals';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { dateToField } from '@/kit/dates/fieldDate';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { digitsOnly } from '@/kit/fields/digits';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { formTerms, mergedTerms, type ProgramForm } from './referralPrograms';
import { useSaveProgram } from './useSaveProgram';

/** The terms for the whole community. */
export function ProgramPage({ communityId }: { communityId: string }) {
  const words = useStrings().referrals;
  // A colleague may have changed them: the form starts from those of now.
  const read = useQuery({ ...referralProgramsQuery(communityId), refetchOnMount: 'always' });
  const [opened, setOpened] = useState<ReferralProgram[] | null>(null);
  if (!opened && read.data && read.isFetchedAfterMount && read.isSuccess) setOpened(read.data);
  if (opened) return <Form communityId={communityId} programs={opened} />;
  return (
    <ManagePage title={words.terms} section={words.section} communityId={communityId}>
      {read.isError ? <ReadFailed error={read.error} onRetry={read.refetch} /> : <SkeletonList count={4} />}
    </ManagePage>
  );
}

function Form({ communityId, programs }: { communityId: string; programs: ReferralProgram[] }) {
  const router = useRouter();
  const explain = useErrorText();
  const words = useStrings().referrals;
  const before = mergedTerms(programs, { groupId: null });
  const [form, setForm] = useState<ProgramForm>({
    join: String(before.joinRewardCredits),
    buy: String(before.purchaseRewardCredits),
    welcome: String(before.refereeCredits),
    days: String(before.qualifyAfterDays),
    cap: before.capPerReferrer ? String(before.capPerReferrer) : '',
    endsOn: before.endsAt ? dateToField(new Date(before.endsAt), 'date') : '',
  });
  const [today] = useState(() => new Date());
  const [ends, setEnds] = useState(form.endsOn !== '');
  const set = (change: Partial<ProgramForm>) => setForm({ ...form, ...change });
  const guard = useLeaveGuard({ form, ends });
  const save = useSaveProgram(communityId);
  const field = (name: keyof ProgramForm, label: string, hint?: string, placeholder?: string) => (
    <FormRow label={label} hint={hint} optional={name === 'cap'}>
      <RowInput
        aria-label={label}
        inputMode="numeric"
        placeholder={placeholder}
        value={form[name]}
        onChangeText={(text) => set({ [name]: digitsOnly(text) })}
        maxLength={4}
      />
    </FormRow>
  );
  const send = () =>
    save.mutate(formTerms({ ...form, endsOn: ends ? form.endsOn : '' }, before.enabled), {
      onSuccess() {
        guard.release();
        showToast(words.saved, { icon: 'check' });
        goBack(router, toHref(`/community/${communityId}/referrals`));
      },
    });
  return (
    <ManagePage
      title={words.terms}
      purpose={words.termsPurpose}
      section={words.section}
      communityId={communityId}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={ends && !form.endsOn}
            onPress={send}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard title={words.credits} footer={words.paidBy}>
          {field('join', words.join)}
          {field('buy', words.buy)}
          {field('welcome', words.welcome)}
        </FormCard>
        <FormCard title={words.limits}>
          {field('days', words.days, words.daysHint)}
          {field('cap', words.cap, words.capHint, words.noCap)}
          <SwitchRow title={words.ends} on={ends} onChange={setEnds} />
          {ends ? (
            <FormRow label={words.endsOn}>
              <DateTimeField
                bare
                mode="date"
                label={words.endsOn}
                value={form.endsOn}
                minimumDate={today}
                onChange={(endsOn) => set({ endsOn })}
              />
            </FormRow>
          ) : null}
        </FormCard>
        {save.error ? <Text tone="danger">{explain(save.error)}</Text> : null}
      </Stack>
    </ManagePage>
  );
}
