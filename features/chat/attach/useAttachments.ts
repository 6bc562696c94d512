import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useId, useRef } from 'react';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useErrorText } from '@/core/api/useErrorText';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useAhead } from '@/core/launch/useAhead';
import type { UploadFile } from '@/device/files/UploadFile';
import type { MediaKind } from '@/device/pictures/pickMedia';
import { showToast } from '@/kit/dialogs/showToast';
import type { UploadPurpose } from '@/media/uploads/UploadPurpose';

import type { Adding, LibraryOptions } from './addingFiles';
import {
  changeFiles,
  endUpload,
  fileOfUpload,
  filesOf,
  isUploading,
  letGoOfFiles,
  NO_FILES,
  type PendingUpload,
  useHeldFiles,
  whilePreparing,
} from './heldFiles';
import { useUploadLimits } from './uploadLimits';

export const hasCamera = true;

export const loadWays = () => import('./addingFiles');

/** Null when their code could not be downloaded, which is then said. */
async function waysToAdd(adding: Adding) {
  try {
    return (await loadWays()).addingFiles(adding);
  } catch (error) {
    showToast(error as Error, { tone: 'failed' });
    return null;
  }
}

/**
 * Files that a person adds to what they write: picked, checked, uploaded and kept until it is sent. They go with
 * the caller, unless it names their holder: then an upload goes on behind a page that was left, and is there again.
 */
export function useAttachments(purpose: UploadPurpose, communityId?: string, heldBy?: string) {
  useAhead(loadWays);
  const client = useQueryClient();
  const caps = useUploadLimits().data;
  const explain = useErrorText();
  const ownId = useId();
  const holder = heldBy ?? ownId;
  const files = useHeldFiles((all) => all[holder]) ?? NO_FILES;
  const { done, pending, locals } = files;
  const isLeft = useRef(false);
  useEffect(() => {
    if (heldBy) return undefined;
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      letGoOfFiles(ownId);
    };
  }, [heldBy, ownId]);

  const setDone = (change: (done: MessageAttachment[]) => MessageAttachment[]) =>
    changeFiles(holder, (held) => ({ done: change(held.done) }));
  const setPending = (change: (pending: PendingUpload[]) => PendingUpload[]) =>
    changeFiles(holder, (held) => ({ pending: change(held.pending) }));
  const uploading = pending.filter(({ error }) => error === null);

  /** Takes out a file that failed, or stops one on its way. */
  function dismiss(key: string) {
    endUpload(key)?.handle?.abort();
    setPending((all) => all.filter((each) => each.key !== key));
  }

  const adding = (pickOther?: () => unknown) => {
    const isWriterHere = sameAccount();
    return waysToAdd({
      holder,
      purpose,
      communityId,
      client,
      caps,
      explain,
      isOwnerHere: () => !isLeft.current && isWriterHere(),
      pickOther,
      dismiss,
    });
  };

  return {
    done,
    pending,
    uploading,
    busy: isUploading(files),
    /** What is held at the moment of the call, also after the page was left. */
    now: () => filesOf(holder),
    locals,
    /** A file that is too big asks for another one: `pickOther` takes it as it is. */
    upload: (file: UploadFile, pickOther?: () => unknown) =>
      whilePreparing(holder, async () => (await adding(pickOther))?.upload(file) ?? null, file),
    retry: (key: string, pickOther?: () => unknown) =>
      whilePreparing(holder, async () => (await adding(pickOther))?.retry(key), fileOfUpload(key)),
    pickMedia: async () => (await adding())?.pickMedia(),
    pickAll: async (options?: LibraryOptions) => (await adding())?.pickAll(options),
    pickCamera: async (kind: MediaKind) => (await adding())?.pickCamera(kind),
    pickFiles: async (types?: string[]) => (await adding())?.pickFiles(types),
    pickPhotos: async (most: number, onExtra?: (count: number) => void) =>
      (await adding())?.pickPhotos(most, onExtra),
    remove: (assetId: string) => setDone((all) => all.filter((each) => each.assetId !== assetId)),
    dismiss,
    reset: () => setDone(() => []),
    /** Goes on with files that were uploaded earlier, such as a draft's. */
    restore: (earlier: MessageAttachment[]) => setDone(() => earlier),
  };
}

export type Attachments = ReturnType<typeof useAttachments>;
