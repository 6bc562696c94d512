/*
 * Holds the form that starts a giveaway, from the first keystroke to the published page. What is
 * typed lives in `typed` and `picture`; `text` is that state with a group filled in, and it is
 * what gets checked, saved as a draft and sent. Unfinished work is kept in two ways: as a draft
 * that the user saves and as a kept form that comes back by itself. Publishing checks the text,
 * puts a provisional entry into the cached list, and then replaces it by the platform's answer and
 * moves to the new giveaway's page.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GiveawayInfo, NewGiveaway as NewGiveawayBody } from '@/contract/giveaways';
import { appendItem, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { giveawayQuery, giveawaysKey } from '@/core/queries/giveaways';
import { groupsQuery } from '@/core/queries/groups';
import { randomId } from '@/device/random';
import { unarchivedGroups } from '@/features/posts/postingRules';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showPublished } from '@/features/share/published/showPublished';
import { type ComposeDraft, useComposeDrafts } from '@/features/studio/formDrafts';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { DraftsList } from '@/kit/forms/DraftsList';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { createGiveaway } from './giveawayCalls';
import { GiveawayFields, usePrizePicture } from './GiveawayFields';
import { emptyGiveaway, endOfPlan, giveawayBody, giveawayProblem, hasWay, withDraft } from './giveawayForm';

/** As the list shows it until the platform has answered. */
const toCome = (communityId: string, groupName: string, body: NewGiveawayBody): GiveawayInfo => ({
  ...body,
  communityId,
  groupName,
  prize: body.prize ?? null,
  imageKey: body.imageKey ?? null,
  status: 'open',
  entrantCount: 0,
  totalEntries: 0,
  winners: [],
  drawSeed: null,
  drawnAt: null,
  messageId: null,
  myEntry: null,
  entrants: [],
  createdAt: momentNow(),
});

interface NewGiveawayProps {
  communityId: string;
  /** A day to end on, as the text of a date field. */
  at?: string;
}

/** Starts a prize draw in one group. */
export function NewGiveaway({ communityId, at }: NewGiveawayProps) {
  // Only groups that are not archived and in which this person may manage posts can be chosen. The
  // list is empty until the groups have loaded.
  const router = useRouterHere();
  const client = useQueryClient();
  const {
    growth: { giveaway: words },
    forms,
    drafts: draftWords,
  } = useStrings();
  const mine = useMine(communityId);
  const groups = unarchivedGroups(useQuery(groupsQuery(communityId)).data ?? []).filter((group) =>
    mayIn(mine, 'posts.manage', group.id),
  );
  // The same for every press: an answer that was lost makes no second giveaway.
  const [id, setId] = useState(randomId);
  // `endOfPlan` cuts `at` by position, the day from the first ten characters and the time from the
  // twelfth on: '2027-01-31 09:00' starts the form with an end of '2027-01-31 21:00'. Without `at`
  // the end stays blank, and `submit` reports it until one is given.
  const [typed, setTyped] = useState({ ...emptyGiveaway, ends: at ? endOfPlan(at) : '' });
  // The first group is a default worked out at render, not written into the state. It therefore
  // appears when the groups arrive late, and its arrival does not count as typing, because the
  // leave guard watches `typed` and not `text`.
  const text = { ...typed, groupId: typed.groupId || (groups[0]?.id ?? '') };
  // Merges into the latest state, so two changes made before the next render do not undo each
  // other.
  const set = (change: Partial<typeof typed>) => setTyped((now) => ({ ...now, ...change }));
  const picture = usePrizePicture(null);

  const drafts = useComposeDrafts(communityId, 'giveaway');
  // Saves `text` rather than `typed`, so the draft also holds the default group. A failure is
  // reported here and then thrown again, so that whoever waits for the promise does not take the
  // draft for saved.
  const keep = () =>
    drafts
      .save({ title: text.title.trim(), payload: { ...text, imageKey: picture.key } })
      .catch((error: unknown) => {
        reportSaveFailure(error, forms);
        throw error;
      });
  const guard = useLeaveGuard([typed, picture.key], { onSaveDraft: keep });
  // The kept form has a key of community and planned day, so a form begun for another day is kept
  // apart. An opened draft without further changes has no key, since the draft already holds the
  // same text.
  const { draftId } = drafts;
  // A draft is opened from its list, unless it was written on.
  const keptAs = draftId && !guard.dirty ? undefined : ['giveaway', communityId, at].join('.');
  // The id is kept along with the text. A form that comes back after a lost answer thus sends the
  // same id as before, and the draft it belonged to stays linked to it.
  useKeptForm(keptAs, { id, typed, picture: picture.key, draftId }, (kept) => {
    setId(kept.id);
    set(kept.typed);
    picture.restore(kept.picture);
    drafts.setDraftId(kept.draftId);
  });

  const key = giveawaysKey(communityId);
  // The body carries the id made on this device, so the entry that `apply` appends and the answer
  // in `reconcile` can be matched by id. A new id for each press would break both this match and
  // the safe repeat.
  const create = useOptimisticMutation({
    mutationFn: (body: NewGiveawayBody) => createGiveaway(communityId, body),
    keys: [key],
    // The body has only the group's id, so its name is looked up among the loaded groups; it is
    // blank if the group is not there.
    apply: (cache, body) =>
      appendItem(
        cache,
        key,
        toCome(communityId, groups.find((group) => group.id === body.groupId)?.name ?? '', body),
      ),
    reconcile: (cache, made) => patchItem<GiveawayInfo>(cache, key, made.id, made),
    // The order matters: the guard is released before the route is replaced, or it would still be
    // watching a form whose content is published. The answer goes into the cache of the single
    // giveaway first, so the page that opens next finds it there.
    onSuccess(made) {
      guard.release();
      void drafts.finish();
      client.setQueryData(giveawayQuery(communityId, made.id).queryKey, made);
      router.replace(toHref(`/community/${communityId}/growth/giveaways/${made.id}`));
      // The status is taken from the answer, because a repeated creation can return a giveaway
      // that is no longer open.
      if (made.status === 'open') showPublished({ slug: 'giveaway', id: made.id, postedIn: made.groupId });
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // One problem is shown at a time, in the order title, group, end, ways in. With join, share and
  // referral off and a question that is switched on but blank, the result is 'ways'. The check
  // must come before `giveawayBody`, which relies on an end that can be parsed.
  function submit() {
    const problem = giveawayProblem(text) ?? (hasWay(text) ? null : 'ways');
    if (problem) showToast(words.problems[problem], { icon: 'info' });
    else create.mutate({ ...giveawayBody(text, picture.key), id });
  }
  // Replaces the form by the draft: texts that the draft lacks become blank, while missing
  // switches keep their present position. Rebasing the guard afterwards makes the opened draft the
  // new starting point, so leaving it untouched asks nothing.
  function openDraft({ id: opened, payload }: ComposeDraft) {
    setTyped(withDraft(typed, payload));
    picture.restore(typeof payload.imageKey === 'string' ? payload.imageKey : null);
    drafts.setDraftId(opened);
    guard.rebase();
  }
  // The empty second handler is deliberate: `keep` has already told the user about the failure,
  // and without it the promise would be rejected unhandled. Only a draft that was really saved
  // rebases the guard.
  const saveDraft = () =>
    void keep().then(
      () => {
        guard.rebase();
        showDraftSaved(forms);
      },
      () => undefined,
    );
  // Both buttons wait while the picture is busy, because draft and body read `picture.key` at the
  // moment of the press. Saving a draft is also closed during publishing, and only the publish
  // button then shows that it is loading.
  return (
    <ManagePage
      communityId={communityId}
      title={words.add}
      section={words.title}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={draftWords.saveDraft}
              disabled={create.isPending || picture.busy}
              loading={drafts.saving && !create.isPending}
              onPress={saveDraft}
            />
            <Button
              title={words.publish}
              loading={create.isPending}
              disabled={picture.busy}
              onPress={submit}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <DraftsList
        drafts={drafts.drafts}
        openId={drafts.draftId}
        onOpen={openDraft}
        onDelete={drafts.askToRemove}
      />
      <Stack>
        <FormCard>
          <PickRow
            label={words.group}
            value={text.groupId}
            options={groups.map((group) => ({ key: group.id, label: group.name }))}
            onPick={(groupId) => set({ groupId })}
          />
        </FormCard>
        <GiveawayFields {...{ communityId, text, set, picture }} />
        <SectionLabel text={words.waysTitle} />
        <FormCard>
          <SwitchFormRow label={words.join} on={text.join} onToggle={(join) => set({ join })} />
          <SwitchFormRow label={words.share} on={text.share} onToggle={(share) => set({ share })} />
          <SwitchFormRow
            label={words.referral}
            on={text.referral}
            onToggle={(referral) => set({ referral })}
          />
          <SwitchFormRow label={words.ask} on={text.ask} onToggle={(ask) => set({ ask })} />
          {text.ask ? (
            <FormRow label={words.question}>
              <RowInput
                aria-label={words.question}
                placeholder={words.questionPh}
                value={text.question}
                onChangeText={(question) => set({ question })}
                maxLength={200}
              />
            </FormRow>
          ) : null}
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
