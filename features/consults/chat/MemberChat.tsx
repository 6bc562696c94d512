import type { ChatViewProps } from './ChatViewProps';
import { Ended } from './Ended';
import { LiveChat } from './LiveChat';
import { NotStarted } from './NotStarted';
import { WaitingForAnswer } from './WaitingForAnswer';

/** The chat of the member who asked for it, in whichever state it is. */
export function MemberChat({ rateNow, ...props }: ChatViewProps & { rateNow: boolean }) {
  switch (props.chat.session.status) {
    case 'requested':
      return <WaitingForAnswer {...props} />;
    case 'active':
      return <LiveChat {...props} />;
    case 'cancelled':
      return <NotStarted {...props} />;
    case 'ended':
      return <Ended {...props} rateNow={rateNow} />;
  }
}
