import { useEffect, useEffectEvent, useRef } from 'react';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { announce } from '@/device/announce';

interface Newest {
  id: string;
  at: string;
  mine: boolean;
  who: string;
  words: string;
}

/** Says each message of the others that comes while the chat is open. */
export function useSayNewest(newest: Newest | undefined) {
  const isOpen = useScreenFocused();
  const heard = useRef<string>(null);
  const say = useEffectEvent(() => {
    if (!newest) return;
    const isNews = heard.current !== null && newest.at > heard.current;
    if (heard.current === null || isNews) heard.current = newest.at;
    if (isNews && isOpen && !newest.mine) announce(`${newest.who}: ${newest.words}`);
  });
  const id = newest?.id;
  useEffect(() => {
    if (id) say();
  }, [id]);
}
