/*
 * Edits what members get for bringing others in, for the whole community or for one group. The
 * page waits for the programs and then mounts the form, which merges them into starting values and
 * works on its own copy from there on. On saving, the opened and the typed form both pass through
 * formTerms and go to the save together. Success lets go of the leave guard, shows a toast and
 * goes back, while an error stays in the bar next to the button.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReferralProgram } from '@/contract/referrals';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { referralProgramsQuery } from '@/core/queries/referrals';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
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
import { Text } from '@/kit/text/Text';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { formTerms, mergedTerms, type ProgramForm } from './referralPrograms';
import { useSaveProgram } from './useSaveProgram';

interface ProgramPageProps {
  communityId: string;
  /** Null for the whole community. */
  groupId: string | null;
}

/** What members get for bringing others into the community, or into one of its groups. */
export function ProgramPage({ communityId, groupId }: ProgramPageProps) {
  const words = useStrings().referrals;
  // The form is mounted once there is data, because it reads the programs in its first render and
  // keeps what it found. Until then the loading page stands in, with the error and a way to try
  // again.
  const { data, error, refetch } = useOpened(referralProgramsQuery(communityId));
  if (data) return <Form communityId={communityId} groupId={groupId} programs={data} />;
  return (
    <ManagePageLoading
      title={words.terms}
      section={words.section}
      communityId={communityId}
      error={error}
      onRetry={refetch}
    />
  );
}

function Form({ communityId, groupId, programs }: ProgramPageProps & { programs: ReferralProgram[] }) {
  const router = useRouter();
  const explain = useErrorText();
  const words = useStrings().referrals;
  // Undefined for the whole community, and also until the groups are read. The title then falls
  // back to the general words.
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  // Held from the first render, so a later read of the programs cannot overwrite what is being
  // typed.
  const [before] = useState(() => mergedTerms(programs, { groupId }));
  // The same terms as text for the fields. A cap that is null or 0 becomes an empty field, where
  // the placeholder for no cap shows. A missing end becomes an empty day.
  const [opened] = useState<ProgramForm>({
    enabled: before.enabled,
    join: String(before.joinRewardCredits),
    buy: String(before.purchaseRewardCredits),
    welcome: String(before.refereeCredits),
    days: String(before.qualifyAfterDays),
    cap: before.capPerReferrer ? String(before.capPerReferrer) : '',
    endsOn: before.endsAt ? dateToField(new Date(before.endsAt), 'date') : '',
  });
  const [form, setForm] = useState(opened);
  // Kept from the first render, so the earliest day on offer does not change with each keystroke.
  const [today] = useState(() => new Date());
  // The switch is kept apart from the day. Turning it off hides the field but leaves the day in
  // the form, so turning it on again brings the same day back.
  const [ends, setEnds] = useState(form.endsOn !== '');
  // Builds on the latest state rather than on that of the render, so two changes in a row do not
  // undo one another.
  const set = (change: Partial<ProgramForm>) => setForm((now) => ({ ...now, ...change }));
  // The switch is watched along with the form, since it is not part of the form and flipping it is
  // a change too.
  const guard = useLeaveGuard({ form, ends });
  const save = useSaveProgram(communityId);
  // The switch for the reward is excluded because it is not text. Digits alone get through, four
  // at most, and the cap is the one field marked as optional.
  const field = (
    name: Exclude<keyof ProgramForm, 'enabled'>,
    label: string,
    hint?: string,
    placeholder?: string,
  ) => (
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
  // Both sides go through formTerms, so they have the same shape when the save gets them. With the
  // switch off the end is sent on as an empty day, even if the form still holds one. With the
  // switch on and no day picked, the button is given the reason why it cannot save yet.
  const send = () =>
    save.mutate(
      {
        opened: formTerms(opened, groupId),
        typed: formTerms({ ...form, endsOn: ends ? form.endsOn : '' }, groupId),
      },
      {
        // The guard is released before going back, or it would still be watching a form that
        // differs from its start.
        onSuccess() {
          guard.release();
          showToast(words.saved, { icon: 'check' });
          goBack(router, toHref(`/community/${communityId}/referrals`));
        },
      },
    );
  // The purpose line is for the community's own terms. The switch for the reward appears for a
  // group alone, with a note that the community's terms apply while it is off.
  return (
    <ManagePage
      title={group?.name ?? words.terms}
      purpose={groupId ? undefined : words.termsPurpose}
      section={words.section}
      communityId={communityId}
      footer={
        <ActionBar>
          {save.error ? (
            <Text role="alert" tone="danger">
              {explain(save.error)}
            </Text>
          ) : null}
          <Button
            title={words.save}
            loading={save.isPending}
            whyNot={ends && !form.endsOn && words.pickEnd}
            onPress={send}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard title={words.credits} footer={words.paidBy}>
          {groupId ? (
            <SwitchRow
              title={words.reward}
              meta={form.enabled ? undefined : words.asCommunity}
              on={form.enabled}
              onChange={(enabled) => set({ enabled })}
            />
          ) : null}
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
      </Stack>
    </ManagePage>
  );
}
