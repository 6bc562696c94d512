/*
 * Lets the creator pick a PDF or image, uploads it and keeps the resulting id and name. Each pick
 * gets its own abort signal, and every state change after the upload starts first checks that
 * signal, so an outdated upload cannot overwrite a newer one. `progress` is null when nothing is
 * uploading.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { pickDocuments } from '@/device/files/pickDocuments';
import { startUpload } from '@/media/uploads/startUpload';
import { useNewest } from '@/media/uploads/useNewest';

import { failureText } from '../sendThen';
import type { CredentialDocument } from './credentialForm';

/**
 * A total of 0 gives 0 and not NaN. With 512 of 2048 bytes sent the result is 25, and the cap
 * keeps it at 100 if more is reported than the total.
 */
const percentOf = (sent: number, total: number) =>
  total ? Math.min(100, Math.round((sent / total) * 100)) : 0;

interface DocumentOptions {
  onPick: () => void;
  onFail: (message: string) => void;
}

/** The paper itself. A new one takes the old one's place once it is up; of two, the one picked last stays. */
export function useCredentialDocument({ onPick, onFail }: DocumentOptions) {
  const { offline } = useStrings().common;
  const newest = useNewest();
  const [document, setDocument] = useState<CredentialDocument | null>(null);
  const [progress, setProgress] = useState<number | null>(null);

  async function pick() {
    onPick();
    const [file] = await pickDocuments({ types: ['application/pdf', 'image/*'] });
    if (!file) return;
    // Begun only after a file was chosen, so closing the picker leaves a running upload as it was.
    const signal = newest.begin();
    if (signal.aborted) return;
    setProgress(0);
    // A file with the generic binary type is declared as a PDF; other types pass unchanged.
    const mimeType = file.mimeType === 'application/octet-stream' ? 'application/pdf' : file.mimeType;
    const upload = startUpload({ ...file, mimeType }, 'credential', (sent, total) => {
      if (!signal.aborted) setProgress(percentOf(sent, total));
    });
    signal.addEventListener('abort', upload.abort);
    try {
      const id = await upload.done;
      // Set only when the upload is done, so the previous document stays in place until then, and
      // also if the new upload fails.
      if (!signal.aborted) setDocument({ id, name: file.name });
    } catch (failure) {
      if (!signal.aborted) onFail(failureText(failure, offline));
    }
    // An aborted run leaves the progress alone, because by then it may belong to the upload that
    // replaced it.
    if (!signal.aborted) setProgress(null);
  }
  return { document, progress, pick: () => void pick() };
}
