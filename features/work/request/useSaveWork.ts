import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { fetchAssetBytes, openAssetUrl } from '@/media/assets/openAssetUrl';
import { saveFile } from '@/media/saveFile';

interface FinishedFile {
  id: string;
  url: string;
  name: string;
  mimeType?: string;
}

/** Gets finished files to the person, one after the other: a phone shows one such window at a time. */
export const useSaveWork = () =>
  useMutation({
    async mutationFn(files: FinishedFile[]) {
      for (const { id, url, name, mimeType } of files)
        if (mimeType?.startsWith('image/'))
          await saveFile({ name, mimeType, data: await fetchAssetBytes(id) });
        else await openAssetUrl(url, { name, mimeType });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
