import { useState } from 'react';

import { pickDocuments } from '@/device/files/pickDocuments';

import { mediaDurationSeconds } from './mediaDurationSeconds';
import { startUpload } from './startUpload';
import type { UploadPurpose } from './UploadPurpose';
import { useNewest } from './useNewest';

/** A file on its way. */
export interface FileUpload {
  name: string;
  /** In bytes. */
  sent: number;
  total: number;
}

export interface UploadedFile {
  /** Of the stored asset. */
  id: string;
  name: string;
  mimeType: string;
  /** Null where the picker does not tell. */
  sizeBytes: number | null;
  /** The length of a film or a recording. */
  seconds?: number;
}

interface FileWish {
  purpose: UploadPurpose;
  /** MIME types; any file when left out. */
  types?: string[];
  /** The type of a file whose picker knows none. */
  usual?: string;
}

/** Lets the person pick one file and stores it. A new pick, `stop` and leaving the page end the upload. */
export function useFileUpload({ purpose, types, usual }: FileWish) {
  const [upload, setUpload] = useState<FileUpload | null>(null);
  const newest = useNewest();

  function stop() {
    newest.stop();
    setUpload(null);
  }

  /** Gives nothing when the person turns away or the upload is stopped; a failed one is thrown. */
  async function pick(): Promise<UploadedFile | undefined> {
    const [picked] = await pickDocuments({ types });
    if (!picked) return undefined;
    const signal = newest.begin();
    const { name } = picked;
    const mimeType = (picked.mimeType === 'application/octet-stream' && usual) || picked.mimeType;
    const show = (sent: number, total: number) => {
      if (!signal.aborted) setUpload({ name, sent, total });
    };
    show(0, picked.size ?? 0);
    const store = async () => {
      const seconds = (await mediaDurationSeconds(picked.uri, mimeType)) || undefined;
      if (signal.aborted) return undefined;
      const { done, abort } = startUpload({ ...picked, mimeType }, purpose, show);
      signal.addEventListener('abort', abort);
      const id = await done;
      return signal.aborted ? undefined : { id, name, mimeType, sizeBytes: picked.size ?? null, seconds };
    };
    return store()
      .catch((error: unknown) => {
        if (signal.aborted) return undefined;
        throw error;
      })
      .finally(() => !signal.aborted && setUpload(null));
  }

  return { upload, pick, stop };
}
