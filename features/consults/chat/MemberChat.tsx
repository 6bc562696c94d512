import { useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useSettled } from '@/core/launch/useSettled';

import { ChatComing } from './ChatComing';
import type { ChatViewProps } from './ChatViewProps';
import { LiveChat } from './LiveChat';
import { WaitingForAnswer } from './WaitingForAnswer';

const loadOver = () => import('./ChatOver');

/** The chat of the member who asked for it, in whichever state it is. How it ends comes while they talk. */
export function MemberChat({ rateNow, ...props }: ChatViewProps & { rateNow: boolean }) {
  const { status } = props.chat.session;
  const isOver = status === 'cancelled' || status === 'ended';
  const over = useLoadedPart(useSettled(true) || isOver, loadOver);
  const [hasWaited] = useState(status === 'requested');
  if (status === 'requested') return <WaitingForAnswer {...props} />;
  if (status === 'active') return <LiveChat {...props} begins={hasWaited} />;
  return over ? <over.ChatOver {...props} rateNow={rateNow} /> : <ChatComing onBack={props.onBack} />;
}
