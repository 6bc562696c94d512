import { useEffect, useEffectEvent } from 'react';

import { dropSteps } from '@/core/cache/dropAccount';
import { useInSight as useScreenInSight } from '@/core/realtime/useInSight';
import { hideToast, showToast, useToasts } from '@/kit/dialogs/showToast';

/** A message that failed when its writer had left the chat. */
interface LostMessage {
  words: string;
  again: () => void;
  /** Puts it back into its composer. */
  giveBack?: () => void;
}

interface Telling {
  text: string;
  label: string;
  /** Leads back to the chat, where the message needs a word of its writer. */
  open?: () => void;
}

const lost = new Map<string, LostMessage[]>();
const inSight = new Set<string>();
/** Whose message the last notice was about. */
let toldOf: string | null = null;

dropSteps.lostMessages = () => lost.clear();

function takeLost(composer: string) {
  const messages = lost.get(composer) ?? [];
  lost.delete(composer);
  return messages;
}

/** Whoever has left a chat hears of a message that did not go out, and can send it again from where they are. */
export function tellLost(composer: string, message: LostMessage, { text, label, open }: Telling) {
  const messages = [...(lost.get(composer) ?? []), message];
  lost.set(composer, messages);
  const again = () => {
    for (const each of takeLost(composer)) each.again();
  };
  toldOf = composer;
  showToast(text, {
    icon: 'alert',
    tone: 'failed',
    sub: messages.map(({ words }) => words).join('\n'),
    action: { label, run: open ?? again },
  });
}

export const isInSight = (composer: string) => inSight.has(composer);

/** While a composer is seen, it says itself what became of its messages; those that failed before come back to it. */
export function useInSight(composer: string, lostText: string) {
  const isSeen = useScreenInSight();
  const comeBack = useEffectEvent(() => {
    for (const { giveBack } of takeLost(composer)) giveBack?.();
    if (toldOf === composer && useToasts.getState().shown?.text === lostText) hideToast();
  });
  useEffect(() => {
    if (!isSeen) return undefined;
    inSight.add(composer);
    comeBack();
    return () => void inSight.delete(composer);
  }, [composer, isSeen]);
}
