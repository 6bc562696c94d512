import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { type FileFacts, openAssetUrl } from './openAssetUrl';

/** Opens a stored file. On a weak network that takes minutes: `isPending` meanwhile, and said when it fails. */
export const useOpenAsset = () =>
  useMutation({
    mutationFn: ({ url, ...facts }: FileFacts & { url: string }) => openAssetUrl(url, facts),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
