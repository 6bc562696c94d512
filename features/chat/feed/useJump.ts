import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { useSteady } from '@/core/boot/useSteady';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';

import { usePinJump } from './usePinJump';

const REDRAWN_MS = 60;

interface Options {
  communityId: string;
  groupId: string;
  /** What the list shows now, and all that is loaded. */
  shown: readonly GroupMessage[];
  loaded: readonly GroupMessage[];
  /** False while that may be what an earlier visit left. */
  isRead: boolean;
  showAll: () => void;
  /** Looks the message up in the list as it is at the call. */
  scrollTo: (messageId: string) => void;
}

/** Brings a message into view, or opens its own page when it is not loaded. `flash` tells its row to flash. */
export function useJump({ communityId, groupId, shown, loaded, isRead, showAll, scrollTo }: Options) {
  const router = useRouter();
  const [flash, setFlash] = useState<{ messageId: string; at: number } | null>(null);

  // Every row has it: it stays the same while messages come.
  const jump = useSteady((messageId: string) => {
    const isIt = ({ id }: GroupMessage) => id === messageId;
    if (!loaded.some(isIt)) {
      const pathname = '/(app)/community/[id]/groups/[groupId]/post/[messageId]';
      router.push({ pathname, params: { id: communityId, groupId, messageId } } as never);
      return;
    }
    setFlash({ messageId, at: Date.now() });
    if (shown.some(isIt)) scrollTo(messageId);
    else {
      showAll();
      setTimeout(() => scrollTo(messageId), REDRAWN_MS);
    }
  });

  // The page that asks is still leaving: where it leads to must not be left with it.
  const isFocused = useScreenFocused();
  const isReady = isFocused && loaded.length > 0;
  const answer = useEffectEvent((isWhole: boolean) => {
    const { ask, done } = usePinJump.getState();
    if (ask?.groupId !== groupId) return;
    // An alert leads to what came since the last visit.
    if (!isWhole && !loaded.some(({ id }) => id === ask.messageId)) return;
    done();
    jump(ask.messageId);
  });
  useEffect(() => {
    if (!isReady) return undefined;
    const timer = setTimeout(() => answer(isRead));
    const stop = usePinJump.subscribe(() => answer(isRead));
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isReady, isRead]);

  return { jump, flash };
}
