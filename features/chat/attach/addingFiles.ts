import type { QueryClient } from '@tanstack/react-query';

import type { MessageAttachment } from '@/contract/groupMessage';
import { activeLocale } from '@/core/locale/activeLocale';
import { pickDocuments } from '@/device/files/pickDocuments';
import type { UploadFile } from '@/device/files/UploadFile';
import { type MediaKind, pickFromLibrary } from '@/device/pictures/pickMedia';
import { shootFor } from '@/media/camera/shootFor';
import { showDayUsed, showUploadLimit, useLimitStore } from '@/media/limits/limitStore';
import { askToShoot, getPerm, showCameraOff } from '@/media/permissions/askPermission';
import { showPhotoSheet } from '@/media/permissions/permissionStore';
import { sharedPhotoFile } from '@/media/permissions/sharedPhotos';
import { formatBytes } from '@/media/uploads/formatBytes';
import { kindOf } from '@/media/uploads/kindOf';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';
import { ChatStorageFullError, UploadLimitError } from '@/media/uploads/uploadErrors';
import type { UploadPurpose } from '@/media/uploads/UploadPurpose';
import { stringsFor } from '@/strings/stringsFor';

import {
  changeFiles,
  endUpload,
  filesOf,
  holdUpload,
  inPlace,
  isHeldUpload,
  nextPlace,
  type PendingUpload,
  whilePreparing,
} from './heldFiles';
import { dailyUploadQuery, type UploadCaps } from './uploadLimits';
import { type Allowance, allowanceWords, attachmentOf, brokenCap, isWorkPhoto } from './uploadRules';

export interface LibraryOptions {
  /** One film, which can be cut. */
  trim?: boolean;
  photos?: boolean;
}

const MOST_AT_ONCE = 5;

export interface Adding {
  /** Who holds the files. */
  holder: string;
  purpose: UploadPurpose;
  communityId?: string;
  client: QueryClient;
  caps?: UploadCaps;
  explain: (error: Error) => string;
  /** Whoever asked for it is still signed in, and has not left the form. */
  isOwnerHere: () => boolean;
  /** Takes the place of the library, whose pictures are made smaller. */
  pickOther?: () => unknown;
  dismiss: (key: string) => void;
}

/** The ways in which files are picked, checked and uploaded. */
export function addingFiles(adding: Adding) {
  const { holder, purpose, communityId, client, caps, explain, isOwnerHere, pickOther, dismiss } = adding;
  const words = stringsFor(activeLocale()).states.upload;
  const setPending = (change: (pending: PendingUpload[]) => PendingUpload[]) =>
    changeFiles(holder, (held) => ({ pending: change(held.pending) }));
  const patch = (key: string, fields: Partial<PendingUpload>) =>
    setPending((all) => all.map((each) => (each.key === key ? { ...each, ...fields } : each)));

  const kindWord = (file: UploadFile) => {
    const kind = kindOf(file.mimeType);
    return (words.kindWord as Partial<Record<string, string>>)[kind] ?? words.kindWord.file;
  };
  const isMedia = ({ mimeType }: UploadFile) => ['image', 'video'].includes(kindOf(mimeType));
  const dayUsed = (file: UploadFile, allowance: Allowance) =>
    showDayUsed({
      ...allowanceWords(allowance),
      kind: kindWord(file),
      size: formatBytes(file.size ?? 0),
      ...(kindOf(file.mimeType) === 'video' && !pickOther && { onTrim: () => void pickAll({ trim: true }) }),
      onPhoto: () => void (pickOther ? pickOther() : pickAll({ photos: true })),
    });

  /** Tells the person when the file cannot go up. */
  async function isRefused(file: UploadFile, pickAnother: () => void) {
    const { name, size } = file;
    const tooBig = (body: string) => showUploadLimit({ title: words.tooBigTitle, name, body, pickAnother });
    const cap = brokenCap(caps, purpose, file);
    if (cap !== undefined) {
      tooBig(words.kindCap(kindWord(file), formatBytes(cap), formatBytes(size!)));
      return true;
    }
    if (!size || isWorkPhoto(purpose, kindOf(file.mimeType))) return false;
    const daily = await client.fetchQuery({ ...dailyUploadQuery(), retry: false }).catch(() => null);
    if (!daily || size <= daily.leftBytes) return false;
    // Today's rest is told for one file at a time.
    if (size > daily.limitBytes || useLimitStore.getState().day) {
      const { limit, left } = allowanceWords(daily);
      tooBig(words.dailyBody(limit, left, kindWord(file), formatBytes(size)));
    } else dayUsed(file, daily);
    return true;
  }

  async function send(file: UploadFile, place: number): Promise<MessageAttachment | null> {
    const { uri, name, size } = file;
    const key = `${uri}:${Date.now()}`;
    const entry = holdUpload(key, file, place);
    setPending((all) => [...all, { key, name, pct: 0, error: null, uri, media: isMedia(file) }]);
    try {
      entry.handle = startUpload(
        file,
        purpose,
        (sent, total) => patch(key, { pct: total ? Math.round((sent / total) * 100) : 0 }),
        { communityId },
      );
      const assetId = await entry.handle.done;
      if (!endUpload(key)) return null;
      const attachment = attachmentOf(assetId, file);
      changeFiles(holder, (held) => ({
        locals: { ...held.locals, [assetId]: { uri, size, place } },
        done: inPlace(held, attachment, place),
        pending: held.pending.filter((each) => each.key !== key),
      }));
      return attachment;
    } catch (failure) {
      if (!isHeldUpload(key)) return null;
      if (failure instanceof UploadLimitError && size) {
        dismiss(key);
        dayUsed(file, failure);
        return null;
      }
      patch(key, {
        error: explain(failure as Error),
        limit: failure instanceof UploadLimitError,
        ...(failure instanceof ChatStorageFullError && { full: failure.body }),
      });
      // Its page was left: nobody can send it again.
      if (!filesOf(holder).pending.some((each) => each.key === key)) endUpload(key);
      return null;
    }
  }

  /** Called in the order in which the files were picked, which they keep. */
  async function upload(
    file: UploadFile,
    place = nextPlace(),
    pickAnother: () => unknown = pickOther ?? (isMedia(file) ? pickAll : pickFiles),
  ) {
    const refused = () => isRefused(file, () => void pickAnother());
    // What waits for it must find it held at every moment: it goes up before the look at it ends.
    const begun = await whilePreparing(holder, async () =>
      (await refused()) || !isOwnerHere() ? null : { sent: send(file, place) },
    );
    return begun && begun.sent;
  }

  const add = (picked: readonly UploadFile[]) =>
    whilePreparing(holder, async () => {
      for (const file of picked) {
        const small = await shrinkForUpload(file);
        if (isOwnerHere()) void upload(small);
      }
    });

  async function retry(key: string) {
    const failed = endUpload(key);
    dismiss(key);
    if (failed) await upload(failed.file, failed.place);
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
    const permission = await askToShoot();
    if (permission !== 'granted') return permission === 'denied' ? 'denied' : null;
    const shot = await shootFor(holder, kind);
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

  /** Files as they are, also pictures: the library's are made smaller. */
  const pickFiles = async (types?: string[]) => {
    for (const file of await pickDocuments({ types, many: true }))
      void upload(file, undefined, () => pickFiles(types));
  };

  async function pickPhotos(limit: number, onExtra?: (count: number) => void) {
    if (limit <= 0) return;
    const picked = await pickFromLibrary({ kinds: ['photo'], most: limit, namedAfter: 'photo' });
    if (picked.length > limit) onExtra?.(picked.length - limit);
    await add(picked.slice(0, limit));
  }

  return { upload, retry, pickMedia, pickAll, pickCamera, pickFiles, pickPhotos };
}
