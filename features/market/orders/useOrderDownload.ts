import type { BoughtFile } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { saveAsset } from '@/media/assets/openAssetUrl';

/** A book is bought to be read; its reader can also keep it. */
const handOver = ({ assetId, ...file }: BoughtFile) =>
  saveAsset(assetId, { ...file, opens: file.mimeType === 'application/pdf' });

const onError = (error: Error) => showToast(error, { tone: 'failed' });

/** Gets one file of an order to its buyer, and tells of a failure itself. */
export const useOrderDownload = () =>
  useMutation({
    mutationFn: ({ part, ...path }: { orderId: string; itemId: string; part?: string }) =>
      answerOf(
        api.GET('/v1/me/orders/{orderId}/items/{itemId}/download', { params: { path, query: { part } } }),
      ).then(handOver),
    onError,
  });

/** The same for a product that I own, whichever order it came with. */
export const useProductDownload = (communityId: string) =>
  useMutation({
    mutationFn: (productId: string) =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/products/{productId}/download', {
          params: { path: { communityId, productId } },
        }),
      ).then(handOver),
    onError,
  });
