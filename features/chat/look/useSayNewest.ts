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

/** Where all of these are new, somebody was away for long: that is not read out. */
const MOST = 6;

/** Says what the others write while the chat is open. The newest message stands last. */
export function useSayNewest<Any extends Message>(messages: readonly Any[], read: (message: Any) => Said) {
  const isOpen = useScreenFocused();
  const heard = useRef<string>(null);
  const say = useEffectEvent(() => {
    const latest = messages.slice(-MOST);
    const since = heard.current;
    const news = since === null ? [] : latest.filter(({ createdAt }) => createdAt > since);
    if (since === null || news.length > 0) heard.current = latest.at(-1)!.createdAt;
    const said = news
      .slice(news.length === MOST ? -1 : 0)
      .map(read)
      .filter(({ mine }) => !mine);
    if (isOpen && said.length > 0) announce(said.map(({ who, words }) => `${who}: ${words}`).join('. '));
  });
  const id = messages.at(-1)?.id;
  useEffect(() => {
    if (id) say();
  }, [id]);
}
