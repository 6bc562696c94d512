import { useEffect, useEffectEvent } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import { toastFailed } from '../menu/actToasts';
import { useCardShare } from './useCardShare';
import { useShareWords } from './useShareWords';

interface ShareNowProps {
  communityId: string;
  groupId: string;
  post: GroupMessage;
  onDone: () => void;
}

/** How long the link of a post may take; then its words go without one. */
const LINK_MS = 1500;

/** Shares a post as soon as its link is known. */
export function ShareNow({ communityId, groupId, post, onDone }: ShareNowProps) {
  const card = useCardShare(communityId, groupId, post);
  const words = useShareWords(communityId);
  const share = useEffectEvent(() => {
    (card?.() ?? words(post)).catch(toastFailed);
    onDone();
  });
  const hasCard = card !== null;
  useEffect(() => {
    const timer = setTimeout(share, hasCard ? 0 : LINK_MS);
    return () => clearTimeout(timer);
  }, [hasCard]);
  return null;
}
