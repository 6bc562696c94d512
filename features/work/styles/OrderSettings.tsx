/*
 * Loads the work settings, then hands them to a form that edits a local copy. The form keeps two
 * versions, the fields as opened and the fields as typed, and saving compares them so that only
 * changes are sent. Before the write it reads the settings again and passes the intro and away
 * note through othersFirst along with both versions. After a save the leave guard is released
 * first, then the cache is updated and the page closes.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { WorkSettings } from '@/contract/work';
import { useTimely } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { dayOfKey } from '@/core/format/dayKeys';
import { useStrings } from '@/core/locale/useStrings';
import { workInboxQuery, workSettingsQuery } from '@/core/queries/work';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { PickChips } from '@/kit/forms/PickChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Blocks } from '@/kit/page/Blocks';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { dueBefore, settingsBody, settingsFields, type SettingsFields } from './settingsBody';
import { changeWorkSettings, showSavedSettings } from './styleCalls';

/**
 * Replies offer no 0, so the chips can treat a falsy value as nothing chosen.
 */
const REPLY_DAYS = [1, 2, 3, 5, 7];
/**
 * Here 0 is a real choice, so the chips test for undefined; a truth test would show 0 as
 * unselected.
 */
const CHANGES = [0, 1, 2, 3];

/** How a creator takes orders: how many, from what price, and when not at all. */
export function OrderSettings({ communityId }: { communityId: string }) {
  const { title } = useStrings().work.workSettings;
  const { data, error, refetch } = useOpened(workSettingsQuery(communityId));
  return data ? (
    <SettingsForm communityId={communityId} saved={data} />
  ) : (
    <ManagePageLoading title={title} communityId={communityId} error={error} onRetry={refetch} />
  );
}

/**
 * The two free texts are the only fields checked against a newer saved version. A missing note
 * becomes an empty string, so null and '' do not count as a difference.
 */
const textsOf = ({ intro, awayNote }: SettingsFields) => ({ intro, awayNote: awayNote ?? '' });

/**
 * Mounted only once the settings are there, so its initial state can be read straight from saved.
 */
function SettingsForm({ communityId, saved }: { communityId: string; saved: WorkSettings }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { work, forms } = useStrings();
  const words = work.workSettings;
  const today = useTimely(indiaDate);
  // Fixed at the first render. If it followed saved, a refetch in the background would move the
  // baseline, and the comparison on saving would no longer show what was changed in this form.
  const [opened] = useState(() => settingsFields(saved));
  const [fields, setFields] = useState(opened);
  // Merges into the latest state rather than the rendered one, so two changes in quick succession
  // both survive.
  const set = (change: Partial<SettingsFields>) => setFields((now) => ({ ...now, ...change }));
  const guard = useLeaveGuard(fields);
  // Created once and kept for the life of the form, so repeated saves go through the same
  // function.
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useMutation({
    async mutationFn() {
      // A stale time of 0 makes this a real request instead of a cached answer; without it, a
      // change saved elsewhere could go unseen. If this or the check on the next line throws,
      // nothing is written.
      const now = await client.fetchQuery({ ...workSettingsQuery(communityId), staleTime: 0 });
      othersFirst(textsOf(settingsFields(now)), { opened: textsOf(opened), typed: textsOf(fields) });
      // Both sides go through settingsBody, so they are compared in the form that is sent and not
      // as typed text.
      return changeWorkSettings(
        communityId,
        changedFields({ opened: settingsBody(opened), typed: settingsBody(fields) }),
      );
    },
    onSuccess(settings) {
      // Has to come before the navigation below, since the typed fields still differ from the
      // opened ones and the guard would see unsaved changes.
      guard.release();
      void showSavedSettings(client, communityId, settings);
      showToast(words.saved, { icon: 'check', tone: 'done' });
      if (router.canGoBack()) router.back();
      else router.replace(toHref(`/community/${communityId}/made-to-order`));
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Asked for only with the 'orders.manage' permission. Without the data the list below is empty,
  // the count is 0 and no hint about due orders appears.
  const paid = useQuery({
    ...workInboxQuery(communityId, 'in_progress'),
    enabled: useMay(communityId)('orders.manage'),
  }).data;
  const due = fields.awayUntil ? dueBefore(paid?.requests ?? [], fields.awayUntil) : 0;
  // Read from the body and not from the text, so the "no limit" hint agrees with what a save would
  // send.
  const takesAll = settingsBody(fields).slotsPerMonth === null;
  // Chip keys are strings, and the change handlers turn them back with Number.
  const daysOf = (count: number) => ({ key: String(count), label: words.days(count) });
  // Adds the creator's own value when the list lacks it, so a saved choice always has a chip. For
  // reply days, 4 gives 1, 2, 3, 4, 5, 7. With no own value the first entry is added again and the
  // Set drops it. The numeric compare keeps the values in order of size, which a default sort
  // would not do for 10 and 2.
  const withOwn = (list: readonly number[], own?: number) =>
    [...new Set([...list, own ?? list[0]!])].toSorted((a, b) => a - b);
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      section={work.mto.section}
      purpose={words.purpose}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={!guard.dirty}
            onPress={() => save.mutate()}
          />
        </ActionBar>
      }
    >
      <Blocks>
        <FormCard>
          <FormRow label={words.slots} hint={takesAll ? words.noLimit : words.slotsHint}>
            <FieldInput
              aria-label={words.slots}
              keyboardType="number-pad"
              placeholder={words.noLimit}
              value={fields.slots}
              onChangeText={(slots) => set({ slots })}
              maxLength={3}
            />
          </FormRow>
          <FormRow optional label={words.from} hint={words.fromHint}>
            <MoneyInput aria-label={words.from} value={fields.from} onChangeText={(from) => set({ from })} />
          </FormRow>
          <FormRow optional label={words.intro}>
            <FieldInput
              multiline
              grow
              aria-label={words.intro}
              placeholder={words.introPh}
              value={fields.intro}
              onChangeText={(intro) => set({ intro })}
              maxLength={500}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormRow
            label={words.away}
            hint={due > 0 && words.dueBefore(due)}
            labelAction={
              fields.awayUntil ? (
                <FieldAction icon={null} title={words.clear} onPress={() => set({ awayUntil: null })} />
              ) : null
            }
          >
            <DateTimeField
              bare
              mode="date"
              label={words.away}
              placeholder={words.awayNone}
              minimumDate={dayOfKey(addDays(today, 1))}
              value={fields.awayUntil ?? ''}
              onChange={(awayUntil) => set({ awayUntil })}
            />
          </FormRow>
          {fields.awayUntil ? (
            <FormRow optional label={words.note}>
              <FieldInput
                multiline
                grow
                aria-label={words.note}
                placeholder={words.notePh}
                value={fields.awayNote ?? ''}
                onChangeText={(awayNote) => set({ awayNote })}
                maxLength={300}
              />
            </FormRow>
          ) : null}
        </FormCard>
        <FormCard>
          <FormRow label={words.reply}>
            <PickChips
              options={withOwn(REPLY_DAYS, fields.replyDays).map(daysOf)}
              value={fields.replyDays ? String(fields.replyDays) : null}
              onChange={(key) => set({ replyDays: Number(key) })}
            />
          </FormRow>
          <FormRow label={words.changes}>
            <PickChips
              options={withOwn(CHANGES, fields.revisionsIncluded).map((count) => ({
                key: String(count),
                label: String(count),
              }))}
              value={fields.revisionsIncluded === undefined ? null : String(fields.revisionsIncluded)}
              onChange={(key) => set({ revisionsIncluded: Number(key) })}
            />
          </FormRow>
        </FormCard>
      </Blocks>
    </ManagePage>
  );
}
