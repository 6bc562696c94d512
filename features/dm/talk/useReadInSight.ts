import { useEffect, useEffectEvent, useRef } from 'react';

import type { DmPage } from '@/contract/directMessage';
import { useInSight } from '@/core/realtime/useInSight';
import { type Read, wasRead } from '@/features/chat/feed/isFresh';

/**
 * Reports a chat as read while it is in sight, and again for each message that arrives. A saved answer does not
 * count: it may lack the very message that is unread.
 */
export function useReadInSight(chat: Read & { data: DmPage | undefined }, report: () => Promise<unknown>) {
  const isInSight = useInSight();
  const theirNewest = chat.data?.messages.find(({ fromMe }) => !fromMe)?.id;
  const due = isInSight && chat.isSuccess && wasRead(chat) ? theirNewest : undefined;
  const reported = useRef<string>(null);
  const tell = useEffectEvent((messageId: string) => {
    reported.current = messageId;
    // One that fails is made again after the next read.
    report().catch(() => (reported.current = null));
  });
  useEffect(() => {
    if (due && due !== reported.current) tell(due);
  }, [due]);
}
