import { useState } from 'react';

import type { ChatViewProps } from './ChatViewProps';
import { Ended } from './Ended';
import { LiveChat } from './LiveChat';
import { NotStarted } from './NotStarted';
import { WaitingForAnswer } from './WaitingForAnswer';

/** The chat of the member who asked for it, in whichever state it is. */
export function MemberChat({ rateNow, ...props }: ChatViewProps & { rateNow: boolean }) {
  const { status } = props.chat.session;
  const [hasWaited] = useState(status === 'requested');
  switch (status) {
    case 'requested':
      return <WaitingForAnswer {...props} />;
    case 'active':
      return <LiveChat {...props} begins={hasWaited} />;
    case 'cancelled':
      return <NotStarted {...props} />;
    case 'ended':
      return <Ended {...props} rateNow={rateNow} />;
  }
}
