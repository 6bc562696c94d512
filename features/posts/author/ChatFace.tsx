import { Avatar } from '@/kit/people/Avatar';
import { CHAT } from '@/kit/theme/chatLook';

import type { ChatAuthor } from './ChatAuthor';
import { V8Face } from '@/kit/chat/V8Face';
import { V8PersonDisc } from '@/kit/chat/V8PersonDisc';

interface ChatFaceProps {
  author: ChatAuthor;
  /** Shown for the creator alone. */
  photo?: string | null;
}

/** Who wrote a run of posts, beside its last one. */
export function ChatFace({ author, photo }: ChatFaceProps) {
  if (author.creator) return <V8Face name={author.name} uri={photo} size={CHAT.size.creatorAvatar} />;
  if (author.plain) return <V8PersonDisc />;
  return <Avatar name={author.name} size={CHAT.size.memberAvatar} shape="disc" />;
}
