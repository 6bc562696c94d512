import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { MessageAttachment } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { pickDocuments } from '@/device/pickDocuments';
import { type MediaKind, openCamera, pickFromLibrary } from '@/device/pickMedia';
import type { UploadFile } from '@/device/UploadFile';
import { showDayUsed, showUploadLimit } from '@/media/limits/limitStore';
import { askPermission, getPerm, showCameraOff } from '@/media/permissions/askPermission';
import { showPhotoSheet } from '@/media/permissions/permissionStore';
import { sharedPhotoFile } from '@/media/permissions/sharedPhotos';
import { formatBytes } from '@/media/uploads/formatBytes';
import { kindOf } from '@/media/uploads/kindOf';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload, type UploadHandle } from '@/media/uploads/startUpload';
import { ChatStorageFullError, UploadLimitError } from '@/media/uploads/uploadErrors';
import type { StorageFullReply } from '@/media/uploads/UploadLimitReply';
import type { UploadPurpose } from '@/media/uploads/UploadPurpose';

import { dailyUploadQuery, useUploadLimits } from './uploadLimits';
import { type Allowance, allowanceWords, attachmentOf, brokenCap, isWorkPhoto } from './uploadRules';

/** A file that is on its way, or did not get through. */
export interface PendingUpload {
  key: string;
  name: string;
  /** From 0 to 100. */
  pct: number;
  error: string | null;
  uri: string;
  media: boolean;
  /** Today's uploads are used up. */
  limit?: boolean;
  full?: StorageFullReply;
}

/** What this device knows of a file that is uploaded. */
interface LocalFile {
  uri: string;
  size: number | null;
}

interface LibraryOptions {
  /** One film, which can be cut. */
  trim?: boolean;
  photos?: boolean;
}

export const hasCamera = true;

const MOST_AT_ONCE = 5;

/** Files that a person adds to what they write: picked, checked, uploaded and kept until it is sent. */
export function useAttachments(purpose: UploadPurpose, communityId?: string) {
  const client = useQueryClient();
  const caps = useUploadLimits().data;
  const words = useStrings().states.upload;
  const [done, setDone] = useState<MessageAttachment[]>([]);
  const [pending, setPending] = useState<PendingUpload[]>([]);
  const [locals, setLocals] = useState<Readonly<Record<string, LocalFile>>>({});
  const [preparing, setPreparing] = useState(0);
  const running = useRef(new Map<string, { file: UploadFile; handle?: UploadHandle }>());

  const uploading = pending.filter(({ error }) => error === null);
  const patch = (key: string, fields: Partial<PendingUpload>) =>
    setPending((all) => all.map((each) => (each.key === key ? { ...each, ...fields } : each)));

  /** Takes out a file that failed, or stops one on its way. */
  function dismiss(key: string) {
    const stopped = running.current.get(key);
    running.current.delete(key);
    stopped?.handle?.abort();
    setPending((all) => all.filter((each) => each.key !== key));
  }

  const kindWord = (file: UploadFile) => {
    const kind = kindOf(file.mimeType);
    return (words.kindWord as Partial<Record<string, string>>)[kind] ?? words.kindWord.file;
  };
  const isMedia = ({ mimeType }: UploadFile) => ['image', 'video'].includes(kindOf(mimeType));

  const tooBig = (file: UploadFile, body: string) =>
    showUploadLimit({
      title: words.tooBigTitle,
      body,
      pickAnother: () => void (isMedia(file) ? pickAll() : pickFiles()),
    });
  const dayUsed = (file: UploadFile, allowance: Allowance) =>
    showDayUsed({
      ...allowanceWords(allowance),
      kind: kindWord(file),
      size: formatBytes(file.size ?? 0),
      ...(kindOf(file.mimeType) === 'video' && { onTrim: () => void pickAll({ trim: true }) }),
      onPhoto: () => void pickAll({ photos: true }),
    });

  /** Tells the person when the file cannot go up. */
  async function isRefused(file: UploadFile) {
    const { size } = file;
    const cap = brokenCap(caps, purpose, file);
    if (cap !== undefined) {
      tooBig(file, words.kindCap(kindWord(file), formatBytes(cap), formatBytes(size!)));
      return true;
    }
    if (!size || isWorkPhoto(purpose, kindOf(file.mimeType))) return false;
    const daily = await client.fetchQuery({ ...dailyUploadQuery(), retry: false }).catch(() => null);
    if (!daily || size <= daily.leftBytes) return false;
    if (size > daily.limitBytes) {
      const { limit, left } = allowanceWords(daily);
      tooBig(file, words.dailyBody(limit, left, kindWord(file), formatBytes(size)));
    } else dayUsed(file, daily);
    return true;
  }

  async function send(file: UploadFile): Promise<MessageAttachment | null> {
    const { uri, name, size } = file;
    const key = `${uri}:${Date.now()}`;
    const entry: { file: UploadFile; handle?: UploadHandle } = { file };
    running.current.set(key, entry);
    setPending((all) => [...all, { key, name, pct: 0, error: null, uri, media: isMedia(file) }]);
    try {
      entry.handle = startUpload(
        file,
        purpose,
        (sent, total) => patch(key, { pct: total ? Math.round((sent / total) * 100) : 0 }),
        { communityId },
      );
      const assetId = await entry.handle.done;
      if (!running.current.has(key)) return null;
      running.current.delete(key);
      const attachment = attachmentOf(assetId, file);
      setLocals((all) => ({ ...all, [assetId]: { uri, size } }));
      setDone((all) => [...all, attachment]);
      setPending((all) => all.filter((each) => each.key !== key));
      return attachment;
    } catch (failure) {
      if (!running.current.has(key)) return null;
      if (failure instanceof UploadLimitError && size) {
        dismiss(key);
        dayUsed(file, failure);
        return null;
      }
      patch(key, {
        error: (failure instanceof Error && failure.message) || 'failed',
        limit: failure instanceof UploadLimitError,
        ...(failure instanceof ChatStorageFullError && { full: failure.body }),
      });
      return null;
    }
  }

  /** While this runs, nothing may be sent without the file. */
  async function whilePreparing<T>(work: () => Promise<T>): Promise<T> {
    setPreparing((count) => count + 1);
    try {
      return await work();
    } finally {
      setPreparing((count) => count - 1);
    }
  }

  async function upload(file: UploadFile) {
    if (await whilePreparing(() => isRefused(file))) return null;
    return send(file);
  }

  const add = (files: readonly UploadFile[]) =>
    whilePreparing(async () => {
      for (const file of files) void upload(await shrinkForUpload(file));
    });

  async function retry(key: string) {
    const failed = running.current.get(key);
    dismiss(key);
    if (failed) await upload(failed.file);
  }

  const pickAll = async ({ trim = false, photos = false }: LibraryOptions = {}) =>
    add(
      await pickFromLibrary({
        kinds: trim ? ['video'] : photos ? ['photo'] : ['photo', 'video'],
        most: trim ? 1 : MOST_AT_ONCE,
        edit: trim,
        namedAfter: 'media',
      }),
    );

  async function pickCamera(kind: MediaKind): Promise<'denied' | null> {
    const permission = await askPermission('camera');
    if (permission !== 'granted') return permission === 'denied' ? 'denied' : null;
    const shot = await openCamera(kind);
    if (shot) await add([shot]);
    return null;
  }

  async function pickMedia() {
    const status = await getPerm('photos');
    if (status !== 'limited' && status !== 'denied') return pickAll();
    showPhotoSheet({
      status,
      onPhoto: (photo) => void sharedPhotoFile(photo).then((file) => file && add([file])),
      onCamera: () => void pickCamera('photo').then((answer) => answer === 'denied' && showCameraOff()),
      onAll: () => void pickAll(),
    });
    return undefined;
  }

  async function pickFiles() {
    for (const file of await pickDocuments({ many: true })) void upload(file);
  }

  async function pickPhotos(limit: number, onExtra?: (count: number) => void) {
    if (limit <= 0) return;
    const picked = await pickFromLibrary({ kinds: ['photo'], most: limit, namedAfter: 'photo' });
    if (picked.length > limit) onExtra?.(picked.length - limit);
    await add(picked.slice(0, limit));
  }

  return {
    done,
    pending,
    uploading,
    busy: uploading.length > 0 || preparing > 0,
    locals,
    upload,
    retry,
    pickMedia,
    pickAll,
    pickCamera,
    pickFiles,
    pickPhotos,
    remove: (assetId: string) => setDone((all) => all.filter((each) => each.assetId !== assetId)),
    dismiss,
    reset: () => setDone([]),
    /** Goes on with files that were uploaded earlier, such as a draft's. */
    restore: (files: MessageAttachment[]) => setDone(files),
  };
}

export type Attachments = ReturnType<typeof useAttachments>;
