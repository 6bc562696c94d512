import { type Href, useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { GroupMark } from '@/kit/people/GroupMark';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { accentOf, logoOf } from '@/shell/communities/communityLook';
import { MetaRuns } from '@/shell/rows/MetaRuns';

import type { MyChat } from './myChats';

export const chatHref = ({ community, group }: MyChat) =>
  `/(app)/community/${community.id}/groups/${group.id}` as Href;

const isMuted = ({ mutedUntil }: Group) => !!mutedUntil && Date.parse(mutedUntil) > Date.now();

interface MyChatRowProps {
  chat: MyChat;
  /** Among the groups of several communities the row also shows whose it is. */
  mixed?: boolean;
  sel?: boolean;
  /** In place of opening the chat's own page. */
  onPress?: () => void;
}

/** A group with its newest message. */
export function MyChatRow({ chat, mixed = false, sel, onPress }: MyChatRowProps) {
  const { shell, chatMedia } = useStrings();
  const router = useRouter();
  const prefetch = usePrefetch();
  const { community, group } = chat;
  const { lastMessageAt, lastMessageAuthor, lastMessageFromMe, lastMessagePreview, unreadCount } = group;
  const preview = localPreview(lastMessagePreview, chatMedia);
  const author = lastMessageFromMe
    ? shell.chats.you
    : lastMessageAuthor && shell.chats.said(lastMessageAuthor);
  return (
    <Row
      leading={
        <GroupMark
          name={group.name}
          icon={KIND_HUES[groupKindOf(group)].icon}
          accent={accentOf(community.theme)}
          badgeUri={mixed ? logoOf(community) : null}
        />
      }
      title={group.name}
      meta={
        preview ? <MetaRuns lead={author} rest={preview} /> : (group.description ?? shell.tabPages.writeFirst)
      }
      right={
        <RowEnd
          time={lastMessageAt ? chatTime(lastMessageAt) : null}
          count={unreadCount}
          muted={isMuted(group)}
        />
      }
      unread={unreadCount > 0}
      sel={sel}
      onPressIn={() => prefetch(chatHref(chat) as string)}
      onPress={onPress ?? (() => router.push(chatHref(chat)))}
    />
  );
}
