import { type Href, useRouter } from 'expo-router';

import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { GroupMark } from '@/kit/people/GroupMark';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { Row } from '@/kit/rows/Row';
import { accentOf, logoOf, ownColourOf } from '@/shell/communities/communityLook';

import type { MyChat } from '@/features/chats/myChats';
import { useLastWords } from '@/shell/rows/useLastWords';

export const chatHref = ({ community, group }: MyChat) =>
  `/(app)/community/${community.id}/groups/${group.id}` as Href;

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
  const router = useRouter();
  const prefetch = usePrefetch();
  const { community, group } = chat;
  return (
    <Row
      {...useLastWords(group)}
      leading={
        <GroupMark
          name={group.name}
          icon={KIND_HUES[groupKindOf(group)].icon}
          accent={ownColourOf(group) ?? accentOf(community.theme)}
          badgeUri={mixed ? logoOf(community) : null}
        />
      }
      title={group.name}
      sel={sel}
      onPressIn={() => prefetch(chatHref(chat) as string)}
      onPress={onPress ?? (() => router.push(chatHref(chat)))}
    />
  );
}
