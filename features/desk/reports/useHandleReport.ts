import { useQueryClient } from '@tanstack/react-query';

import type { ReportGroup, ReportOutcome } from '@/contract/moderation';
import { SaidError } from '@/core/api/SaidError';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey } from '@/core/queries/keys';
import { fetchPost } from '@/core/queries/posts';
import { membersKey } from '@/core/queries/members';
import { communityReportsQuery } from '@/core/queries/studio';
import { useMutation } from '@/core/writes/useMutation';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { warnMember } from '@/features/moderation/acts/warnMember';
import { showToast } from '@/kit/dialogs/showToast';

export interface ReportAction {
  item: ReportGroup;
  action: ReportOutcome;
  member?: 'mute';
}

/** A post that is gone already was what we wanted. */
async function deletePost(communityId: string, { groupId, id }: NonNullable<ReportGroup['message']>) {
  try {
    await answerOf(
      api.DELETE('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', {
        params: { path: { communityId, groupId, messageId: id } },
      }),
    );
  } catch (error) {
    if (!(error instanceof ApiError && error.status === 404)) throw error;
  }
}

/** Whether members still read it. Without an answer nobody is told so. */
const isUp = (communityId: string, { groupId, id }: NonNullable<ReportGroup['message']>) =>
  fetchPost(communityId, groupId, id).then(
    ({ moderationStatus }) => moderationStatus === 'approved',
    () => false,
  );

/** What was done about a post whose report is still open: whoever comes back to the desk goes on from there. */
const stepsOf = new Map<string, Set<string>>();

/** Carries out what was decided about a reported post, step by step. A second try goes on where the first broke off. */
export function useHandleReport(communityId: string) {
  const client = useQueryClient();
  const {
    common,
    manageTab: { held: words },
    modq,
  } = useStrings();
  const { queryKey, ...read } = communityReportsQuery(communityId);
  const fresh = async (id: string) =>
    (await client.fetchQuery({ queryKey, ...read, staleTime: 0 })).find(({ targetId }) => targetId === id);
  return useMutation({
    async mutationFn({ item, action, member: also }: ReportAction) {
      const { targetId, message, member } = item;
      if (!message) throw new SaidError(common.offline);
      const done = stepsOf.get(targetId) ?? new Set<string>();
      // Two warnings for one post would be two strikes.
      const waiting = done.size > 0 ? item : await fresh(targetId);
      if (!waiting) {
        const isStillUp = action === 'removed' && (await isUp(communityId, message));
        return { text: isStillUp ? words.decidedStillUp : modq.decidedBefore };
      }
      stepsOf.set(targetId, done);
      const step = async (name: string, run: () => Promise<unknown>) => {
        if (done.has(name)) return;
        await run();
        done.add(name);
      };
      const reason = words.reportWarnText;
      if (also && member)
        await step(also, () => changeMember(communityId, member.membershipId, also, { reason }));
      if (action === 'removed') await step(action, () => deletePost(communityId, message));
      if (action === 'warned' && member)
        await step(action, () => warnMember(communityId, member.membershipId, reason, targetId));
      await answerOf(
        api.POST('/v1/communities/{communityId}/moderation/reports/handled', {
          params: { path: { communityId } },
          body: { targetKind: 'message', targetId, action },
        }),
      );
      stepsOf.delete(targetId);
      const handled = waiting.message?.since?.kind === 'deleted' ? words.handledDeleted : words.handled;
      return { text: handled[action], icon: 'check' as const };
    },
    onSuccess({ text, icon }, { item }) {
      editAnswer(client, queryKey, (all) => all.filter(({ targetId }) => targetId !== item.targetId));
      showToast(text, { icon });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled(_, __, { item: { message } }) {
      void client.invalidateQueries({ queryKey });
      void client.invalidateQueries({ queryKey: membersKey(communityId) });
      if (message) void client.invalidateQueries({ queryKey: feedKey(message.groupId) });
    },
  });
}
