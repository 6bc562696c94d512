/*
 * Collects everything for a new challenge and creates it as a draft or published at once. The
 * state is split: typed holds what the person entered, while text adds a default group and is what
 * gets shown, checked and sent. Both buttons go through submit, which stops at the first problem
 * reported for that kind of save. The leave guard saves a draft by calling the mutation directly,
 * without moving to the new page. Unfinished input is handed to useKeptForm and can come back with
 * its id and cover.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { appendItem } from '@/core/cache/listEdits';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { groupsQuery } from '@/core/queries/groups';
import { useMutation } from '@/core/writes/useMutation';
import { randomId } from '@/device/random';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showPublished } from '@/features/share/published/showPublished';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { toHref } from '@/shell/toHref';

import { createChallenge } from '../challengeCalls';
import { postedIn } from '../challengeRules';
import { ChallengeExtras } from './ChallengeExtras';
import { challengeBody, challengeProblem, type ChallengeText, CHECKINS } from './challengeForm';
import { CoverRow, useCover } from './CoverRow';

/**
 * Numbers are held as text because they are bound to input fields. Group and start are empty here
 * and filled in by the form. The templates array is shared by all new forms, which is fine as long
 * as edits build new arrays, as ChallengeExtras does.
 */
const EMPTY: ChallengeText = {
  groupId: '',
  title: '',
  start: '',
  days: '21',
  checkin: 'note',
  certificate: true,
  anonymousLeaderboard: false,
  repeatWeekly: false,
  postAt: '06:30',
  measure: '',
  target: '',
  rules: '',
  details: '',
  templates: [],
};

interface NewChallengeProps {
  communityId: string;
  /** A day to begin on, as the text of a date field. */
  at?: string;
}

/** Plans something that a group does every day for a while. */
export function NewChallengeForm({ communityId, at }: NewChallengeProps) {
  const router = useRouter();
  const client = useQueryClient();
  const {
    growth: { challenge: challengeWords },
    forms,
  } = useStrings();
  const words = challengeWords.creator;
  const all = useQuery(groupsQuery(communityId)).data;
  // The same for every press: an answer that was lost makes no second challenge.
  const [id, setId] = useState(randomId);
  // Without a given day the challenge begins tomorrow by the calendar of India, reckoned from
  // platformTime and not from the device's own time zone.
  const [typed, setText] = useState<ChallengeText>(() => ({
    ...EMPTY,
    start: at ? at.slice(0, 10) : addDays(indiaDate(platformTime()), 1),
  }));
  const cover = useCover(null);
  // Archived groups cannot be chosen. Until the groups are read, the list is empty.
  const groups = (all ?? []).filter(({ archivedAt }) => !archivedAt);
  const options = groups.map(({ id: key, name: label }) => ({ key, label }));
  // People do it together: where only the team writes, nobody would hear of the others.
  const usual = groups.find(({ type }) => type !== 'broadcast') ?? groups[0];
  // The default group is added on each render and never written into typed. The form can therefore
  // open before the groups have arrived, and a default that turns up late does not look like
  // something the person entered. With no group at all the id stays empty.
  const text = { ...typed, groupId: typed.groupId || (usual?.id ?? '') };
  // A draft and a published challenge are checked by different measures, so both results are kept:
  // submit picks one, and canKeep needs only that of the draft.
  const problems = { draft: challengeProblem(text, false), live: challengeProblem(text, true) };
  // Merges into the latest state, so two changes in quick succession do not undo each other.
  const set = (change: Partial<ChallengeText>) => setText((now) => ({ ...now, ...change }));
  // The name is made of the community and the given day, so forms opened for different days are
  // kept apart. What is stored is typed, without the default group.
  useKeptForm(['challenge', communityId, at].join('.'), { id, typed, cover: cover.key }, (kept) => {
    // The old id comes back too, so a form that was sent but never answered is still sent as the
    // same challenge.
    setId(kept.id);
    // The dates are compared as text, which relies on the year coming first, then month and day.
    // An empty start sorts before any date and so counts as past as well.
    const isPast = kept.typed.start < indiaDate(platformTime());
    // A start that has gone by is replaced with the one this form opened with; everything else
    // returns as it was kept.
    set({ ...kept.typed, ...(isPast && { start: typed.start }) });
    cover.restore(kept.cover);
  });
  const save = useMutation({
    // The flag decides between publishing and a draft. The id is set after the body is spread, so
    // it wins over any id in there.
    mutationFn: (publish: boolean) =>
      createChallenge(communityId, { ...challengeBody(text, cover.key), id, publish }),
    onSuccess(challenge, publish) {
      // Fills the cache of the single challenge before submit moves on to its page, which can then
      // show it without waiting. The list gets the item at once and is read again afterwards.
      client.setQueryData(challengeQuery(communityId, challenge.id).queryKey, challenge);
      appendItem(client, challengesKey(communityId), challenge);
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      if (publish) showPublished({ slug: 'challenge', id: challenge.id, postedIn: postedIn(challenge) });
      else showDraftSaved(forms);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Leaving offers a draft only when one could really be saved: the input passes the draft check,
  // no cover is on its way and no save is running.
  const canKeep = !problems.draft && !cover.busy && !save.isPending;
  // Uses mutateAsync, so the guard gets a promise it can wait for. The steps in submit that open
  // the new page belong to its own call and do not run here.
  const guard = useLeaveGuard([typed, cover.key], {
    onSaveDraft: canKeep ? () => save.mutateAsync(false) : undefined,
  });
  // The buttons are not disabled over missing input; a press names the problem in a toast and
  // sends nothing.
  function submit(publish: boolean) {
    const problem = publish ? problems.live : problems.draft;
    if (problem) return showToast(words.problems[problem], { icon: 'info' });
    return save.mutate(publish, {
      onSuccess(challenge) {
        // Comes before the change of page, which the guard would otherwise treat as leaving with
        // unsaved input. Replacing the route keeps the finished form out of the way back.
        guard.release();
        router.replace(toHref(`/community/${communityId}/growth/challenges/${challenge.id}`));
      },
    });
  }
  // Builds the props for both buttons. While a save runs, both are disabled, but only the one
  // whose flag matches the running call shows as loading: after a press on publish, that is true
  // and not the draft's false.
  const button = (publish: boolean) => ({
    loading: save.isPending && save.variables === publish,
    disabled: save.isPending || cover.busy,
    onPress: () => submit(publish),
  });
  return (
    <ManagePage
      communityId={communityId}
      title={words.newTitle}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={words.saveDraft} {...button(false)} />
            <Button title={challengeWords.publish} {...button(true)} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <RowInput
              aria-label={words.name}
              placeholder={words.namePh}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={120}
            />
          </FormRow>
          <PickRow
            label={words.group}
            value={text.groupId}
            options={options}
            onPick={(groupId) => set({ groupId })}
          />
          <CoverRow cover={cover} />
        </FormCard>
        <FormCard>
          <FormRow label={words.start}>
            <DateTimeField
              bare
              mode="date"
              label={words.start}
              value={text.start}
              onChange={(start) => set({ start })}
            />
          </FormRow>
          <FormRow label={words.days}>
            <RowInput
              aria-label={words.days}
              keyboardType="number-pad"
              value={text.days}
              onChangeText={(days) => set({ days })}
              maxLength={3}
            />
          </FormRow>
          <FormRow label={words.checkin} hint={words.checkinHint}>
            <ToolChips
              variant="radio"
              options={CHECKINS.map((key) => ({ key, label: words.checkins[key] }))}
              isOn={(key) => key === text.checkin}
              onPick={(checkin) => set({ checkin })}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormPair>
            <FormRow optional label={words.measure}>
              <RowInput
                aria-label={words.measure}
                placeholder={words.measurePh}
                value={text.measure}
                onChangeText={(measure) => set({ measure })}
                maxLength={20}
              />
            </FormRow>
            <FormRow optional label={words.target}>
              <RowInput
                aria-label={words.target}
                keyboardType="decimal-pad"
                value={text.target}
                onChangeText={(target) => set({ target })}
                maxLength={8}
              />
            </FormRow>
          </FormPair>
          <SwitchFormRow
            label={words.certificate}
            on={text.certificate}
            onToggle={(certificate) => set({ certificate })}
          />
          <SwitchFormRow
            label={words.anonymous}
            on={text.anonymousLeaderboard}
            onToggle={(anonymousLeaderboard) => set({ anonymousLeaderboard })}
          />
        </FormCard>
        <ChallengeExtras communityId={communityId} text={text} onChange={set} />
      </Stack>
    </ManagePage>
  );
}
