import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GiveawayInfo, GiveawayTexts } from '@/contract/giveaways';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { giveawayQuery, giveawaysKey, readGiveaway } from '@/core/queries/giveaways';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { changeGiveaway, textsOf } from './giveawayCalls';
import { GiveawayFields, usePrizePicture } from './GiveawayFields';
import { giveawayProblem, giveawayTexts, textOfGiveaway } from './giveawayForm';

/** Changes what a running giveaway says, and when it ends. */
export function EditGiveaway({ communityId, giveawayId }: { communityId: string; giveawayId: string }) {
  const title = useStrings().growth.giveaway.edit;
  const { data, error, refetch } = useOpened(giveawayQuery(communityId, giveawayId));
  return data ? (
    <EditForm key={giveawayId} communityId={communityId} giveaway={data} />
  ) : (
    <ManagePageLoading {...{ communityId, title, error }} onRetry={refetch} />
  );
}

const wordsOf = ({ title, prize, details }: GiveawayTexts) => ({ title, prize, details });

function EditForm({ communityId, giveaway }: { communityId: string; giveaway: GiveawayInfo }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const {
    growth: { giveaway: words },
    forms,
  } = useStrings();
  const [opened] = useState(() => ({ record: textsOf(giveaway), text: textOfGiveaway(giveaway) }));
  const [text, setText] = useState(opened.text);
  const picture = usePrizePicture(giveaway.imageKey);
  const guard = useLeaveGuard([text, picture.key]);
  const key = giveawaysKey(communityId);
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useOptimisticMutation({
    async mutationFn(change: Partial<GiveawayTexts>) {
      const now = await readGiveaway(communityId, giveaway.id);
      othersFirst(wordsOf(now), {
        opened: wordsOf(opened.record),
        typed: wordsOf({ ...opened.record, ...change }),
      });
      return changeGiveaway(communityId, giveaway.id, change);
    },
    keys: [key],
    apply(cache, change) {
      const merge = (record: GiveawayInfo) => ({ ...record, ...change });
      editAnswer(cache, giveawayQuery(communityId, giveaway.id).queryKey, merge);
      patchItem<GiveawayInfo>(cache, key, giveaway.id, merge);
    },
    onSuccess(saved) {
      guard.release();
      client.setQueryData(giveawayQuery(communityId, giveaway.id).queryKey, saved);
      goBack(router);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  function submit() {
    const problem = giveawayProblem(text);
    if (problem) return showToast(words.problems[problem], { icon: 'info' });
    const typed = giveawayTexts(text, picture.key);
    // The field knows no seconds: an end that nobody touched stays as it is.
    if (text.ends === opened.text.ends) typed.endsAt = opened.record.endsAt;
    save.mutate(changedFields({ opened: opened.record, typed }));
  }
  return (
    <ManagePage
      communityId={communityId}
      title={words.edit}
      section={words.title}
      purpose={words.editPurpose}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={!guard.dirty || picture.busy}
            onPress={submit}
          />
        </ActionBar>
      }
    >
      <Stack>
        <GiveawayFields
          {...{ communityId, text, picture }}
          set={(change) => setText((now) => ({ ...now, ...change }))}
        />
        <WhatsOnSwitch communityId={communityId} kind="giveaway" id={giveaway.id} />
      </Stack>
    </ManagePage>
  );
}
