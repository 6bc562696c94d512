import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { saveAsset } from '@/media/assets/openAssetUrl';

interface FinishedFile {
  id: string;
  name: string;
  mimeType?: string;
}

/** Gets finished files to the person, one after the other: a phone shows one such window at a time. */
export const useSaveWork = () =>
  useMutation({
    async mutationFn(files: FinishedFile[]) {
      for (const { id, name, mimeType } of files)
        await saveAsset(id, { name, mimeType: mimeType ?? 'application/octet-stream' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
