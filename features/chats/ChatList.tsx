import { Fragment } from 'react';

import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';

import { MyChatRow } from './MyChatRow';
import type { MyChat } from './myChats';

interface ChatListProps {
  chats: readonly MyChat[];
  mixed?: boolean;
  /** The chat that stands beside the list. */
  open?: string | null;
  onOpen?: (chat: MyChat) => void;
}

/** Groups, one under the other. */
export const ChatList = ({ chats, mixed, open, onOpen }: ChatListProps) => (
  <Card kind="list">
    {chats.map((chat, at) => (
      <Fragment key={chat.key}>
        {at > 0 ? <Hair inset={72} /> : null}
        <MyChatRow
          chat={chat}
          mixed={mixed}
          sel={onOpen ? chat.group.id === open : undefined}
          onPress={onOpen && (() => onOpen(chat))}
        />
      </Fragment>
    ))}
  </Card>
);
