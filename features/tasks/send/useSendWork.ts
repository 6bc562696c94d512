import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { NewSubmission, Task, WorkMedium } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import { fetchTask, submissionQuery, submissionsKey, tasksKey } from '@/core/queries/tasks';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { pickDocuments } from '@/device/files/pickDocuments';
import { type MediaKind, pickFromLibrary } from '@/device/pictures/pickMedia';
import type { UploadFile } from '@/device/files/UploadFile';
import { useUploadLimits } from '@/features/chat/attach/uploadLimits';
import { sentFrom } from '@/features/payments/open/useOpenPayments';
import { readDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';
import { useHeldFile } from '@/media/storage/useHeldFile';
import { kindOf } from '@/media/uploads/kindOf';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';
import { useNewest } from '@/media/uploads/useNewest';

import type { ChildTask } from '@/core/format/taskRules';
import { normaliseLink } from './links';
import { childKey, filesKey, forgetFiles, tryKey, useKeptFiles } from './useKeptFiles';

export interface PickedWork {
  /** Null while it uploads. */
  assetId: string | null;
  name: string;
  medium: WorkMedium;
}

/** A whole dance, or a set of exercises. */
export const LONGEST_FILM_S = 600;

const mediumOf = (mimeType: string): WorkMedium => {
  const kind = kindOf(mimeType);
  return kind === 'video' || kind === 'audio' || kind === 'image' ? kind : 'file';
};

/**
 * What is written about a try. It outlasts a reload, until the try is sent. A link does not: it is work by itself, and
 * would go out alone where a film or photos were to go with it.
 */
export function useWorkNote(task: Task) {
  const key = tryKey(task);
  const [text, setText] = useState(() => readDraft(key));
  useTextDraft(key, text, setText);
  return [text, setText] as const;
}

/**
 * Sends a try. One whose answer was lost has arrived when the task counts one more. Other work than was sent then is
 * refused: it has not arrived.
 */
export function useSubmit(communityId: string, task: ChildTask) {
  const client = useQueryClient();
  const { placeId } = task;
  const before = task.mine?.attempt ?? 0;
  const [lost, setLost] = useState<readonly NewSubmission[]>([]);
  return useMutation({
    async mutationFn(body: NewSubmission) {
      if (lost.some((one) => sameValue(one, body))) {
        // Not into the cache: the page begins anew with each try, and would forget what it waits for.
        const now = await fetchTask(communityId, task.id);
        const { mine } = now.children?.find((child) => child.placeId === placeId) ?? now;
        if (mine && mine.attempt > before)
          return client.fetchQuery(submissionQuery(communityId, mine.submissionId));
      }
      return answerOf(
        api.POST('/v1/communities/{communityId}/tasks/{taskId}/submissions', {
          params: { path: { communityId, taskId: task.id } },
          body: { ...(placeId && { placeId }), ...body },
        }),
      );
    },
    onMutate: () => sameAccount(),
    onError: (error, body) => isUnclear(error) && setLost((all) => [...all, body]),
    onSuccess(_sent, _body, isSamePerson) {
      if (isSamePerson()) {
        writeDraft(tryKey(task), '');
        writeDraft(childKey(task), '');
        forgetFiles(task);
        sentFrom(`/community/${communityId}/tasks/${task.id}`);
      }
      void client.invalidateQueries({ queryKey: tasksKey(communityId) });
      void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    },
  });
}

const small = (found: UploadFile) => (mediumOf(found.mimeType) === 'image' ? shrinkForUpload(found) : found);

/** The file, link and note that a member sends to a task. */
export function useSendWork(communityId: string, task: Task) {
  const { tasks } = useStrings();
  const caps = useUploadLimits().data;
  const newest = useNewest();
  const [picked, setPicked] = useState<PickedWork | null>(null);
  const [pct, setPct] = useState<number | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const [link, setLink] = useState('');
  const [note, setNote] = useWorkNote(task);
  const [isFilming, setFilming] = useState(false);
  // A film of the camera is nowhere else: one that did not arrive is kept, to be sent again.
  const [taken, setTaken] = useState<UploadFile | null>(null);
  useHeldFile(taken?.uri);
  const submit = useSubmit(communityId, task);

  async function take(found: UploadFile | null | undefined) {
    if (!found) return;
    setProblem(null);
    const medium = mediumOf(found.mimeType);
    if (!task.accepts.includes(medium)) {
      const named = task.accepts.filter((each) => each !== 'link').map((each) => tasks.media[each]);
      return setProblem(tasks.onlyTakes(named.join(', ')));
    }
    const cap = caps?.[kindOf(found.mimeType)];
    if (cap && found.size !== null && found.size > cap) return setProblem(tasks.tooBig);
    const signal = newest.begin();
    setTaken(found);
    setPicked({ assetId: null, name: found.name, medium });
    setPct(0);
    try {
      const file = await small(found);
      const { done, abort } = startUpload(file, 'submission', (sent, total) => {
        if (!signal.aborted) setPct(total ? Math.round((sent / total) * 100) : 0);
      });
      signal.addEventListener('abort', abort);
      const assetId = await done;
      if (!signal.aborted) setPicked({ assetId, name: found.name, medium });
    } catch (failure) {
      if (signal.aborted) return;
      setPicked(null);
      // A file over today's limit would fail again: the text names the limit.
      setProblem(failedUploadText(failure, tasks.uploadFailed));
    }
    if (!signal.aborted) setPct(null);
  }

  const files = taken ? [{ file: taken, assetId: picked?.assetId ?? null }] : [];
  useKeptFiles(filesKey(task, 'work'), files, ([kept]) => {
    if (!kept || taken) return;
    const { file, assetId } = kept;
    setTaken(file);
    if (assetId) setPicked({ assetId, name: file.name, medium: mediumOf(file.mimeType) });
    else void take(file);
  });

  const linkUrl = normaliseLink(link);
  const uploading = picked !== null && picked.assetId === null;
  const canSend = !uploading && Boolean(picked?.assetId || (task.accepts.includes('link') && linkUrl));
  return {
    picked,
    pct,
    uploading,
    problem,
    setProblem,
    link,
    setLink,
    isLinkWrong: linkUrl === null,
    note,
    setNote,
    canSend,
    submit,
    /** Opens the camera, which the page draws while `isFilming`. */
    record: () => setFilming(true),
    closeCamera: () => setFilming(false),
    isFilming,
    take,
    unsent: picked ? null : taken,
    /** To be looked at before it goes: what was sent can't be taken back. */
    photoUri: picked?.medium === 'image' ? taken?.uri : undefined,
    library: async (kind: MediaKind = 'photo') =>
      take((await pickFromLibrary({ kinds: [kind], most: 1, namedAfter: 'work' }))[0]),
    pickFile: async () =>
      take((await pickDocuments({ types: task.accepts.includes('file') ? ['*/*'] : ['audio/*'] }))[0]),
    clear() {
      newest.stop();
      setPicked(null);
      setTaken(null);
      setPct(null);
    },
    /** What is sent: the pages or one file, or else the link. Beside them the link goes with the note, also a mistyped one. */
    body(pages: Pick<NewSubmission, 'uploadId' | 'moreUploadIds'> | null = null): NewSubmission {
      const uploads = pages ?? (picked?.assetId ? { uploadId: picked.assetId } : null);
      const words = [note.trim(), uploads && (linkUrl ?? link.trim())].filter(Boolean).join('\n');
      return { ...(uploads ?? (linkUrl ? { linkUrl } : {})), ...(words && { body: words }) };
    },
  };
}

export type SendWork = ReturnType<typeof useSendWork>;
