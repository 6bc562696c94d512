import type { ChatViewProps } from './ChatViewProps';
import { Ended } from './Ended';
import { NotStarted } from './NotStarted';

/** What is left of a chat for the member: what it came to, or why there was none. */
export const ChatOver = ({ rateNow, ...props }: ChatViewProps & { rateNow: boolean }) =>
  props.chat.session.status === 'ended' ? <Ended {...props} rateNow={rateNow} /> : <NotStarted {...props} />;
