/*
 * Edits the title, rules, details and cover of an existing challenge. EditChallenge reads the
 * record and shows the form once there is data. EditForm keeps the record as it was opened,
 * because saving compares three states: what was opened, what is typed and what the server holds
 * now. A save reads the record afresh, lets othersFirst look at the three, and then sends only the
 * changed fields. After success the leave guard must be released before going back.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { useOpened } from '@/core/writes/useOpened';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { changeChallenge } from '../challengeCalls';
import { CoverRow, useCover } from './CoverRow';

interface EditChallengeProps {
  communityId: string;
  challengeId: string;
}

/** The texts and the cover of a challenge; its days are settled. */
export function EditChallenge({ communityId, challengeId }: EditChallengeProps) {
  // These texts serve the page before the form exists; EditForm sets the same ones for itself.
  const { editTitle, section, editPurpose } = useStrings().growth.challenge.creator;
  const { data, error, refetch } = useOpened(challengeQuery(communityId, challengeId));
  // Data goes before the error, so a later read that fails does not take away a form that is
  // already open. The key makes a new form for another challenge, as the fields take their first
  // values only once.
  if (data) return <EditForm key={data.id} communityId={communityId} challenge={data} />;
  return (
    <ManagePage communityId={communityId} title={editTitle} section={section} purpose={editPurpose}>
      {error ? <ReadFailed error={error} onRetry={refetch} /> : null}
    </ManagePage>
  );
}

/**
 * Missing rules and details become empty text, the same shape the fields hold. Without this, null
 * on the record and an untouched empty field would look like a difference.
 */
const textsOf = ({ title, rules, details }: Challenge) => ({
  title,
  rules: rules ?? '',
  details: details ?? '',
});

function EditForm({ communityId, challenge: read }: { communityId: string; challenge: Challenge }) {
  // What the fields were filled with: the record is read again while they are open.
  const [challenge] = useState(read);
  const router = useRouterHere();
  const client = useQueryClient();
  const {
    growth: { challenge: challengeWords },
    forms,
  } = useStrings();
  const words = challengeWords.creator;
  const [title, setTitle] = useState(challenge.title);
  const [rules, setRules] = useState(challenge.rules ?? '');
  const [details, setDetails] = useState(challenge.details ?? '');
  const cover = useCover(challenge.coverAssetId);
  // Watches the raw texts and the cover key; the save button stays disabled until the guard
  // reports a change.
  const guard = useLeaveGuard([title, rules, details, cover.key]);
  // Made once and kept in state, so that every press of save uses the same function instead of a
  // new one for each render.
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useMutation({
    async mutationFn() {
      // A staleTime of 0 keeps the cached copy from being taken as current. If this read fails,
      // nothing is sent.
      const now = await client.fetchQuery({ ...challengeQuery(communityId, challenge.id), staleTime: 0 });
      // Its result is not used, so it can hold back the save only by throwing. The error then goes
      // to onError like any other failure.
      othersFirst(textsOf(now), { opened: textsOf(challenge), typed: { title, rules, details } });
      // The record's own values, with null left as null, are what the typed ones are measured
      // against. Typed texts are trimmed and an empty one turns into null: rules that were null
      // and a field holding only spaces both come to null, so they count as unchanged.
      const { title: name, rules: before, details: told, coverAssetId } = challenge;
      // Only what was changed here: the other texts may have been mended elsewhere meanwhile.
      const change = changedFields({
        opened: { title: name, rules: before, details: told, coverAssetId },
        typed: {
          title: title.trim(),
          rules: rules.trim() || null,
          details: details.trim() || null,
          coverAssetId: cover.key,
        },
      });
      // The call gets the id from the opened record and the reduced change, not the whole form.
      return changeChallenge({ communityId, challengeId: challenge.id }, change);
    },
    onSuccess(saved) {
      // Released first, so that going back is not met by the guard over changes that have just
      // been saved.
      guard.release();
      // The answer goes straight into the cache of this one challenge, so the page behind has the
      // new texts without waiting. The lists are read again in the background.
      client.setQueryData(challengeQuery(communityId, challenge.id).queryKey, saved);
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      goBack(router);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  return (
    <ManagePage
      communityId={communityId}
      title={words.editTitle}
      section={words.section}
      purpose={words.editPurpose}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={!guard.dirty || cover.busy}
            whyNot={!title.trim() && words.problems.title}
            onPress={() => save.mutate()}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <RowInput aria-label={words.name} value={title} onChangeText={setTitle} maxLength={120} />
          </FormRow>
          <CoverRow cover={cover} />
          <FormRow optional label={challengeWords.rules}>
            <RowInput
              multiline
              aria-label={challengeWords.rules}
              value={rules}
              onChangeText={setRules}
              maxLength={2000}
            />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="challenge"
            title={title}
            value={details}
            onChange={setDetails}
          />
        </FormCard>
        <WhatsOnSwitch communityId={communityId} kind="challenge" id={challenge.id} />
      </Stack>
    </ManagePage>
  );
}
