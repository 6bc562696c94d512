import { useEffect, useState } from 'react';

import type { LinkResult } from '@/contract/alertPosts';
import { api } from '@/core/api/api';

import { looksLikeHttpsLink, withHttps } from '../alertFields';

export type LinkState = 'idle' | 'checking' | LinkResult;

const PAUSE_MS = 700;

/** Whether a link that is being typed leads anywhere. It is advice: nothing waits for it. */
export function useLinkCheck(communityId: string, text: string) {
  const link = withHttps(text);
  const isLink = looksLikeHttpsLink(link);
  const [held, setHeld] = useState<{ link: string; round: number; result: LinkResult } | null>(null);
  const [round, setRound] = useState(0);
  useEffect(() => {
    if (!isLink) return undefined;
    let isCurrent = true;
    const timer = setTimeout(() => {
      const params = { path: { communityId } };
      void api
        .POST('/v1/communities/{communityId}/alerts/check-link', { params, body: { url: link } })
        .then(({ data }) => isCurrent && setHeld({ link, round, result: data?.result ?? 'unreachable' }));
    }, PAUSE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [communityId, link, isLink, round]);
  const state: LinkState = !isLink
    ? 'idle'
    : held?.link === link && held.round === round
      ? held.result
      : 'checking';
  return { state, again: () => setRound((now) => now + 1) };
}
