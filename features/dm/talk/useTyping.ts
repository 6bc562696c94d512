import { useEffect, useRef, useState } from 'react';

import type { RealtimeChannel } from '@/contract/realtimeEvent';
import { useChannel } from '@/core/realtime/useChannel';

const SHOWN_MS = 4000;
const ANNOUNCE_MS = 3000;
const TIMER_SLACK_MS = 20;
const NOBODY = { by: null, until: 0 };

/** Whose account is typing, and `signal` to call for each letter of one's own. */
export function useTyping(
  channel: RealtimeChannel | null | undefined,
  myId: string | undefined,
  announce: () => Promise<unknown>,
) {
  const [{ by, until }, setTyping] = useState<{ by: string | null; until: number }>(NOBODY);
  const announcedAt = useRef(0);

  useChannel(channel, (event) => {
    if (event.type === 'dm.typing' && event.from !== myId)
      setTyping({ by: event.from, until: Date.now() + SHOWN_MS });
  });
  useEffect(() => {
    if (!until) return undefined;
    const timer = setTimeout(() => setTyping(NOBODY), until - Date.now() + TIMER_SLACK_MS);
    return () => clearTimeout(timer);
  }, [until]);

  const signal = () => {
    if (Date.now() - announcedAt.current < ANNOUNCE_MS) return;
    announcedAt.current = Date.now();
    announce().catch(() => undefined);
  };
  return { typing: by, signal };
}
