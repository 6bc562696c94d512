import { useRef, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { openCamera, pickFromLibrary } from '@/device/pictures/pickMedia';
import type { UploadFile } from '@/device/files/UploadFile';
import { askPermission } from '@/media/permissions/askPermission';
import { shrinkForUpload } from '@/media/uploads/shrinkForUpload';
import { startUpload } from '@/media/uploads/startUpload';

interface AnswerPage {
  key: number;
  uri: string;
  /** Null while it uploads. */
  assetId: string | null;
}

export const MOST_PAGES = 20;

/** The photos of an answer on paper, in order. */
export function useAnswerPages() {
  const { uploadFailed } = useStrings().tasks;
  const [pages, setPages] = useState<readonly AnswerPage[]>([]);
  const [problem, setProblem] = useState<string | null>(null);
  const count = useRef(0);

  async function add(photo: UploadFile) {
    const key = (count.current += 1);
    setPages((all) => [...all, { key, uri: photo.uri, assetId: null }]);
    try {
      const assetId = await startUpload(await shrinkForUpload(photo), 'submission').done;
      setPages((all) => all.map((page) => (page.key === key ? { ...page, assetId } : page)));
    } catch {
      setPages((all) => all.filter((page) => page.key !== key));
      setProblem(uploadFailed);
    }
  }
  function addAll(photos: readonly UploadFile[]) {
    setProblem(null);
    for (const photo of photos) void add(photo);
  }
  const [first, ...more] = pages.flatMap(({ assetId }) => assetId ?? []);
  const uploading = pages.some(({ assetId }) => assetId === null);
  return {
    pages,
    problem,
    uploading,
    remove: (key: number) => setPages((all) => all.filter((page) => page.key !== key)),
    async shoot() {
      if ((await askPermission('camera')) !== 'granted') return;
      const photo = await openCamera('photo');
      if (photo) addAll([photo]);
    },
    async choose() {
      const most = MOST_PAGES - pages.length;
      addAll(await pickFromLibrary({ kinds: ['photo'], most, namedAfter: 'page' }));
    },
    /** Null until there is something to send, and all of it has arrived. */
    uploads:
      first && !uploading ? { uploadId: first, ...(more.length > 0 && { moreUploadIds: more }) } : null,
  };
}
