import type { InboxThreadItem } from '@/contract/directMessage';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { paidPaiseOf } from '@/core/queries/inbox';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { useAuth } from '@/core/session/useAuth';
import { PersonLead } from '@/kit/rows/chatLeads';
import { ChatLine, type ChatLinePlace } from '@/kit/rows/ChatLine';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { PaidEnd } from '../paid/PaidEnd';

interface MemberChatRowProps extends ChatLinePlace {
  thread: InboxThreadItem;
  name: string;
  now: number;
  /** An open question shows its money and the time that is left. */
  paid?: boolean;
  /** Whose inbox the question waits in. */
  community?: string;
}

/** A member's thread in my inbox. */
export function MemberChatRow({ thread, name, now, paid = false, community, ...place }: MemberChatRowProps) {
  const { chatMedia, final1121ChatsMe, shell } = useStrings();
  const { lastMessage, member, openPriority, unread } = thread;
  const isMine = useAuth(
    ({ session }) => !lastMessage?.writerId || lastMessage.writerId === session?.account.id,
  );
  if (!lastMessage) return null;
  const line = {
    ...place,
    lead: <PersonLead name={name} uri={publicAssetUrl(member.avatarKey)} />,
    title: name,
    meta: localPreview(lastMessage.body, chatMedia) ?? '',
  };
  if (paid && openPriority) {
    const end = <PaidEnd paise={paidPaiseOf(openPriority)} endsAt={openPriority.replyWindowEndsAt} />;
    return <ChatLine {...line} sub={community} right={place.right ?? end} />;
  }
  return (
    <ChatLine
      {...line}
      // What a colleague answered was not said by me.
      metaLead={lastMessage.fromCreator ? shell.chats[isMine ? 'you' : 'team'] : undefined}
      time={chatTime(lastMessage.createdAt, final1121ChatsMe.time, now)}
      count={unread ? 1 : 0}
    />
  );
}
