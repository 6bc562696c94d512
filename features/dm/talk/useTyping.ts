import { useEffect, useRef, useState } from 'react';

import type { RealtimeChannel } from '@/contract/realtimeEvent';
import { useChannel } from '@/core/realtime/useChannel';

const SHOWN_MS = 4000;
const ANNOUNCE_MS = 3000;
const TIMER_SLACK_MS = 20;

/** Whether the other side is typing, and `signal` to call for each letter of one's own. */
export function useTyping(
  channel: RealtimeChannel | null | undefined,
  /** Whoever of the chat is on the other side. */
  isOther: (accountId: string) => boolean,
  announce: () => Promise<unknown>,
) {
  const [until, setUntil] = useState(0);
  const announcedAt = useRef(0);

  useChannel(channel, (event) => {
    if (event.type === 'dm.typing' && isOther(event.from)) setUntil(Date.now() + SHOWN_MS);
  });
  useEffect(() => {
    if (!until) return undefined;
    const timer = setTimeout(() => setUntil(0), until - Date.now() + TIMER_SLACK_MS);
    return () => clearTimeout(timer);
  }, [until]);

  const signal = () => {
    if (Date.now() - announcedAt.current < ANNOUNCE_MS) return;
    announcedAt.current = Date.now();
    announce().catch(() => undefined);
  };
  return { typing: until > 0, signal };
}
