import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import type { SharedItem } from '@/contract/join';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { clearPendingLink, takeLinkThroughSignIn } from '../links/entryRoute';
import { isShareSlug } from '../links/itemKinds';
import { sharedItemLanding } from '../links/sharedItemRoute';
import { enterItem, openItem } from './enterItem';
import { joinItemCommunity } from './joinItemCommunity';

export interface LinkedItem {
  slug: string;
  id: string;
  handle?: string;
  /** The invite code of the person who shared it. */
  refCode?: string;
  /** Joins a free community without asking. */
  join?: boolean;
}

type Landing =
  | { kind: 'opening' | 'gone' }
  | { kind: 'page'; item: SharedItem }
  | { kind: 'failed'; error: Error };

/** Reads a shared thing once and goes where this person belongs; says what to show meanwhile. */
export function useItemLanding({ slug, id, handle, refCode, join }: LinkedItem): Landing {
  const router = useRouter();
  const client = useQueryClient();
  const started = useRef(false);
  const [landing, setLanding] = useState<Landing>({ kind: isShareSlug(slug) ? 'opening' : 'gone' });

  useEffect(() => {
    if (started.current) return;
    started.current = true;
    clearPendingLink();
    const mayJoin = takeLinkThroughSignIn() || join;
    if (!isShareSlug(slug)) return;

    const land = async () => {
      const params = { path: { slug, id }, query: handle ? { handle } : {} };
      const read = () => answerOf(api.GET('/v1/me/items/{slug}/{id}', { params }));
      const item = await read();
      const way = sharedItemLanding(item);
      if (way === 'open') return openItem(router, item);
      if (way !== 'auto-join' || !mayJoin) return setLanding({ kind: 'page', item });
      const isIn = await joinItemCommunity(item.community.id, refCode).catch(() => false);
      // Where the team lets people in, the request is with them now. A lost answer may have let the person in.
      const now = isIn ? item : await read().catch(() => item);
      if (isIn || sharedItemLanding(now) === 'open') return enterItem(router, now, client);
      return setLanding({ kind: 'page', item: now });
    };
    land().catch((error: unknown) => {
      if (error instanceof ApiError && error.status === 404) return setLanding({ kind: 'gone' });
      setLanding({ kind: 'failed', error: error as Error });
    });
  }, [slug, id, handle, refCode, join, router, client]);

  return landing;
}
