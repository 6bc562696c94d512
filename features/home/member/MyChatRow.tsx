import { type Href, useRouter } from 'expo-router';

import { usePrefetch } from '@/core/prefetch/usePrefetch';
import type { MyChat } from '@/features/chats/myChats';
import { GroupMark } from '@/kit/people/GroupMark';
import { groupKindOf } from '@/kit/people/groupKindOf';
import { KIND_HUES } from '@/kit/icons/KindCircle';
import { Row } from '@/kit/rows/Row';
import { accentOf, ownColourOf } from '@/shell/communities/communityLook';
import { useLastWords } from '@/shell/rows/useLastWords';

/** A group with its newest message. */
export function MyChatRow({ community, group }: Pick<MyChat, 'community' | 'group'>) {
  const router = useRouter();
  const prefetch = usePrefetch();
  const href = `/(app)/community/${community.id}/groups/${group.id}`;
  return (
    <Row
      {...useLastWords(group)}
      leading={
        <GroupMark
          name={group.name}
          icon={KIND_HUES[groupKindOf(group)].icon}
          accent={ownColourOf(group) ?? accentOf(community.theme)}
        />
      }
      title={group.name}
      onPressIn={() => prefetch(href)}
      onPress={() => router.push(href as Href)}
    />
  );
}
