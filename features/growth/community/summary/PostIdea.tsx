/*
 * Lets a creator edit the idea of one week's summary and post it to a group. The idea and the
 * groups come from queries, and local state holds only what the creator changed, so the defaults
 * show through until then. Those changes are kept under a key for the community and week. After a
 * successful post the leave guard is released and the page is replaced by the group's.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { WEB_URL } from '@/core/api/webUrl';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { summariesQuery } from '@/core/queries/studio';
import { useMutation } from '@/core/writes/useMutation';
import { unarchivedGroups } from '@/features/posts/postingRules';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { postOnce } from '@/features/share/published/postItemToGroups';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { PickRow } from '@/kit/rows/PickRow';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { withLink } from './shareLines';

interface PostIdeaProps {
  communityId: string;
  /** The week whose idea it is. */
  week?: string;
}

/** Posts what the summary proposes, in the creator's own words. */
export function PostIdea({ communityId, week }: PostIdeaProps) {
  const router = useRouterHere();
  const { manageTab, forms } = useStrings();
  const words = manageTab.ins.ai;
  // Undefined while the summaries load, or when no summary has this week's id; the text field then
  // starts empty.
  const idea = useQuery(summariesQuery(communityId)).data?.find(({ id }) => id === week)?.summary.tryPosting;
  const groups = unarchivedGroups(useQuery(groupsQuery(communityId)).data ?? []);
  const handle = useCommunity(communityId).data?.handle;
  // Null means untouched, which is different from an empty string: someone who clears the field
  // keeps it empty and does not get the idea back.
  const [typed, setTyped] = useState<string | null>(null);
  const [picked, pick] = useState<string | null>(null);
  const [linked, setLinked] = useState(false);
  const guard = useLeaveGuard([typed, linked]);
  const text = typed ?? idea ?? '';
  // Without a pick the first unarchived group is taken. With no groups there is no id, and the
  // post button stays disabled.
  const groupId = picked ?? groups[0]?.id;
  const post = useMutation({
    async mutationFn() {
      if (!groupId) throw new Error('No group was picked');
      // The link needs both the switch and a loaded handle; otherwise null goes to withLink, which
      // then returns the body as it is.
      const link = linked && handle ? `${WEB_URL}/${handle}` : null;
      await postOnce(communityId, groupId, {
        kind: 'text',
        body: withLink(text.trim(), link),
        attachments: [],
        silent: false,
        commentsEnabled: true,
      });
      // Returned so that onSuccess opens the group that was posted to, even if another one was
      // picked in the meantime.
      return groupId;
    },
    // The guard has to go before the navigation, since the typed text still counts as a change.
    // Replace, not push, keeps the finished form out of the way back.
    onSuccess(id) {
      guard.release();
      router.replace(toHref(`/community/${communityId}/groups/${id}`));
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Once the post is out the key is dropped, so the form is no longer kept under this week's name.
  const key = post.isSuccess ? undefined : `idea.${communityId}.${week}`;
  useKeptForm(key, { typed, picked, linked }, (kept) => {
    setTyped(kept.typed);
    pick(kept.picked);
    setLinked(kept.linked);
  });
  return (
    <ManagePage
      communityId={communityId}
      title={words.postTitle}
      footer={
        <ActionBar>
          <Button
            title={words.post}
            loading={post.isPending}
            disabled={!text.trim() || !groupId}
            onPress={() => post.mutate()}
          />
        </ActionBar>
      }
    >
      <FormCard>
        <PickRow
          label={words.postGroup}
          value={groupId}
          options={groups.map(({ id, name }) => ({ key: id, label: name }))}
          onPick={pick}
        />
        <FormRow label={words.postText}>
          <RowInput
            multiline
            aria-label={words.postText}
            value={text}
            onChangeText={setTyped}
            maxLength={4000}
          />
        </FormRow>
        <SwitchFormRow label={words.postLink} on={linked} onToggle={setLinked} />
      </FormCard>
    </ManagePage>
  );
}
