import { useState } from 'react';

import type { LookTag } from '@/contract/structuredPosts';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';
import { useMutation } from '@/core/writes/useMutation';
import { openInBrowser } from '@/device/links/openInBrowser';
import { showToast } from '@/kit/dialogs/showToast';

/** A pick counts the click, and may know a newer address than the tag. */
export async function pieceUrl(communityId: string, { pickId, url }: LookTag) {
  if (!pickId) return url;
  const { data, error, response } = await api.POST(
    '/v1/communities/{communityId}/market/picks/{pickId}/click',
    {
      params: { path: { communityId, pickId } },
    },
  );
  if (!data && response.status >= 500) throw toApiError(response.status, error);
  return data?.url ?? url;
}

/** Opens the links of a look's pieces, and knows the places of those that were opened. */
export function useOpenPiece(communityId: string) {
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set());
  const { mutate: open } = useMutation({
    mutationFn: ({ tag }: { tag: LookTag; index: number }) => pieceUrl(communityId, tag),
    onSuccess: (url, { index }) => {
      setOpened((before) => new Set(before).add(index));
      void openInBrowser(url);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return { open, opened };
}
