import { useState } from 'react';
import { Platform } from 'react-native';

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

/** Browsers block a tab that opens after a wait. */
const opensAtOnce = ({ url }: LookTag) => Platform.OS === 'web' && url !== '';

/** Opens the links of a look's pieces, and knows the places of those that were opened. */
export function useOpenPiece(communityId: string) {
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set());
  const { mutate } = useMutation({
    mutationFn: ({ tag }: { tag: LookTag; index: number }) => pieceUrl(communityId, tag),
    onSuccess: (url, { tag, index }) => {
      setOpened((before) => new Set(before).add(index));
      if (!opensAtOnce(tag)) void openInBrowser(url);
    },
    onError: (error, { tag }) => opensAtOnce(tag) || showToast(error, { tone: 'failed' }),
  });
  function open(piece: { tag: LookTag; index: number }) {
    if (opensAtOnce(piece.tag)) void openInBrowser(piece.tag.url);
    mutate(piece);
  }
  return { open, opened };
}
