import { useEffect, useEffectEvent, useRef } from 'react';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { announce } from '@/device/announce';

interface Message {
  id: string;
  createdAt: string;
}

interface Said {
  mine: boolean;
  who: string;
  words: string;
}

/** Where so many are new, somebody was away for long: that is not read out. */
const MOST = 6;

/**
 * Says what the others write while the chat is open. The newest message stands last.
 * `isRead` tells that an empty list is no chat that still loads.
 */
export function useSayNewest<Any extends Message>(
  messages: readonly Any[],
  read: (message: Any) => Said,
  isRead?: boolean,
) {
  const isOpen = useScreenFocused();
  const heard = useRef<string>(null);
  const say = useEffectEvent(() => {
    const latest = messages.slice(-MOST);
    const since = heard.current;
    // My own messages tell the time by this phone, which may be minutes ahead: only the others' count as heard.
    const others = latest.filter((message) => !read(message).mine);
    if (since === null) {
      heard.current = others.at(-1)?.createdAt ?? '';
      return;
    }
    const isNew = ({ createdAt }: Message) => createdAt > since;
    const theirs = others.filter(isNew);
    if (!theirs.length) return;
    heard.current = theirs.at(-1)!.createdAt;
    const wasAway = latest.length === MOST && latest.every(isNew);
    const said = (wasAway ? theirs.slice(-1) : theirs).map(read);
    if (isOpen) announce(said.map(({ who, words }) => `${who}: ${words}`).join('. '));
  });
  // Theirs, not the newest of all: an answer that crosses my own words is read in above them.
  const id =
    (isRead ?? messages.length > 0) ? (messages.findLast((message) => !read(message).mine)?.id ?? '') : null;
  useEffect(() => {
    if (id !== null) say();
  }, [id]);
}
