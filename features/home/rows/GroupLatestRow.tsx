import type { Group } from '@/contract/group';
import { useDay } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { GroupMark } from '@/kit/people/GroupMark';
import { initialsOf } from '@/kit/people/initialsOf';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { toneOf } from '@/shell/communities/communityLook';
import { MetaRuns } from '@/shell/rows/MetaRuns';

interface GroupLatestRowProps {
  communityId: string;
  group: Group;
  badgeUri?: string | null;
}

/** A group with its latest message. */
export function GroupLatestRow({ communityId, group, badgeUri }: GroupLatestRowProps) {
  const { chatMedia, shell } = useStrings();
  const { chats } = shell;
  const router = useWarmRouter();
  const now = useDay();
  const { id, name, unreadCount, lastMessageAt, lastMessageAuthor, lastMessagePreview } = group;
  const isChannel = group.type === 'broadcast';
  const lead = group.lastMessageFromMe ? chats.you : lastMessageAuthor && chats.said(lastMessageAuthor);
  const time = lastMessageAt && chatTime(lastMessageAt, undefined, now);
  return (
    <Row
      leading={
        <GroupMark
          name={name}
          badgeUri={badgeUri}
          icon={isChannel ? 'mega' : undefined}
          tone={isChannel ? undefined : toneOf(id)}
          // The logo covers a second one.
          letters={initialsOf(name.trim().split(/\s/, 1)[0]!)}
        />
      }
      title={name}
      meta={
        <MetaRuns
          channel={isChannel ? chats.channelPrefix : null}
          channelTone="accent"
          lead={lead}
          rest={localPreview(lastMessagePreview, chatMedia)}
        />
      }
      right={time || unreadCount > 0 ? <RowEnd time={time} count={unreadCount} /> : null}
      unread={unreadCount > 0}
      onPress={() => router.push(`/(app)/community/${communityId}/groups/${id}`)}
    />
  );
}
