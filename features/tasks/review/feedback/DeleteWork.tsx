/*
 * Deletes sent work after asking, then leads back to the page of its task. The button just opens
 * the dialog; confirming it runs the mutation, whose outcome decides which cached reads are marked
 * stale.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { Href } from 'expo-router';

import type { Submission } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { submissionQuery, submissionsKey, tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { useRouterHere } from '@/shell/useRouterHere';

interface DeleteWorkProps {
  communityId: string;
  d: Submission;
  /** The page of its task. */
  task: Href;
}

/** For whoever sent the wrong film: another one can be sent at once. */
export function DeleteWork({ communityId, d, task }: DeleteWorkProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { tasks: words, chatMedia, common } = useStrings();
  const { mutate, isPending } = useMutation({
    mutationFn: () =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/submissions/{submissionId}', {
          params: { path: { communityId, submissionId: d.id } },
        }),
      ),
    onSuccess() {
      router.dismissTo(task);
      // This page stays in sight for a moment, and would ask for what is gone.
      const { queryKey } = submissionQuery(communityId, d.id);
      // Marks the deleted work as stale without fetching it, so that a later visit does not trust
      // the cached copy.
      void client.invalidateQueries({ queryKey, refetchType: 'none' });
      void client.invalidateQueries({
        queryKey: submissionsKey(communityId),
        // Keys match by their beginning, so the query of this very work can be caught here as
        // well. Without the exception it would be fetched again while its page is still in sight.
        predicate: (query) => query.queryKey.at(-1) !== d.id,
      });
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // Nothing is left out here: after a failure the work may still exist, so its own read may be
      // repeated too.
      void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    },
    // Runs after success and failure alike, since the tasks also tell which work was sent.
    onSettled: () => void client.invalidateQueries({ queryKey: tasksKey(communityId) }),
  });
  // There is nothing to delete in empty work, and work under review must stay. This return has to
  // come after the hooks above, which must run at each render.
  const hasWork = d.uploadId ?? d.linkUrl ?? d.body;
  if (!hasWork || d.status === 'reviewing') return null;
  const askFirst = () =>
    confirmAction({
      title: words.deleteWork,
      message: d.markedUploadId ? words.deleteMarkedBody : words.deleteWorkBody,
      confirmLabel: chatMedia.delete,
      cancelLabel: common.cancel,
      onConfirm: () => mutate(),
    });
  return <Button variant="quiet" title={words.deleteWork} loading={isPending} onPress={askFirst} />;
}
