import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Task } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import type { UploadFile } from '@/device/files/UploadFile';
import { showToast } from '@/kit/dialogs/showToast';
import { lostShotFor, shootFor } from '@/media/camera/shootFor';
import { askToShoot } from '@/media/permissions/askPermission';
import { holdFile } from '@/media/storage/holdFile';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';

import { filesKey, type TakenFile, useKeptFiles } from './useKeptFiles';

interface AnswerPage {
  key: number;
  photo: UploadFile;
  /** Null until it has arrived. */
  assetId: string | null;
  failed: boolean;
}

export const MOST_PAGES = 20;

/** The photos of an answer on paper, in order. */
export function useAnswerPages(task: Task) {
  const { tasks, forms } = useStrings();
  const [pages, setPages] = useState<readonly AnswerPage[]>([]);
  const count = useRef(0);
  const name = filesKey(task, 'pages');
  useEffect(() => {
    const releases = pages.map(({ photo }) => holdFile(photo.uri));
    return () => releases.forEach((release) => release());
  }, [pages]);

  const change = (key: number, part: Partial<AnswerPage>) =>
    setPages((all) => all.map((page) => (page.key === key ? { ...page, ...part } : page)));
  async function upload({ key, photo }: Pick<AnswerPage, 'key' | 'photo'>) {
    change(key, { failed: false });
    try {
      change(key, { assetId: await startUpload(await shrinkForUpload(photo), 'submission').done });
    } catch {
      // It keeps its place: an answer does not go out without one of its pages.
      change(key, { failed: true });
    }
  }
  const pagesOf = (files: readonly TakenFile[]): AnswerPage[] =>
    files.map(({ file, assetId }) => ({ key: (count.current += 1), photo: file, assetId, failed: false }));
  function addAll(photos: readonly UploadFile[]) {
    const added = pagesOf(photos.map((file) => ({ file, assetId: null })));
    setPages((all) => [...all, ...added]);
    for (const page of added) void upload(page);
  }
  const taken = pages.map(({ photo, assetId }) => ({ file: photo, assetId }));
  const isWhole = useKeptFiles(name, taken, (files) => {
    const kept = pagesOf(files);
    setPages((all) => [...kept, ...all]);
    for (const page of kept) if (!page.assetId) void upload(page);
  });
  const takeLost = useEffectEvent((photo: UploadFile | null) => photo && addAll([photo]));
  useEffect(() => {
    if (isWhole) void lostShotFor(name).then(takeLost);
  }, [isWhole, name]);
  const failed = pages.filter((page) => page.failed);
  const [first, ...more] = pages.flatMap(({ assetId }) => assetId ?? []);
  const uploading = pages.some((page) => !isWhole || (page.assetId === null && !page.failed));
  return {
    pages,
    problem: failed.length > 0 ? tasks.uploadFailed : null,
    again: () => failed.forEach((page) => void upload(page)),
    uploading,
    remove: (key: number) => setPages((all) => all.filter((page) => page.key !== key)),
    async shoot() {
      if ((await askToShoot()) !== 'granted') return;
      const photo = await shootFor(name, 'photo');
      if (photo) addAll([photo]);
    },
    async choose() {
      const most = MOST_PAGES - pages.length;
      const photos = await pickFromLibrary({ kinds: ['photo'], most, namedAfter: 'page' });
      addAll(photos.slice(0, most));
      // A browser lets one pick any number.
      if (photos.length > most) showToast(forms.photos.tooMany(MOST_PAGES, photos.length - most));
    },
    /** Null until there is something to send, and all of it has arrived. */
    uploads:
      first && !uploading && failed.length === 0
        ? { uploadId: first, ...(more.length > 0 && { moreUploadIds: more }) }
        : null,
  };
}
