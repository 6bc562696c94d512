import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { chatTime } from '@/core/format/chatTime';
import { splitGroupName } from '@/core/format/splitGroupName';
import { useStrings } from '@/core/locale/useStrings';
import { isGroupMuted } from '@/features/chat/groups/isGroupMuted';
import { GROUP_LEAD, GroupRowLead } from '@/kit/rows/chatLeads';
import { ChatLine, type ChatLinePlace } from '@/kit/rows/ChatLine';
import { typeStyle } from '@/kit/text/typeScale';
import { usePaletteFor } from '@/kit/theme/useTheme';

import { groupLine } from './groupLine';

const TITLE = typeStyle('rowTitle');

interface GroupChatRowProps extends ChatLinePlace {
  community: MyCommunity;
  group: Group;
  now: number;
}

export function GroupChatRow({ community, group, now, ...place }: GroupChatRowProps) {
  const strings = useStrings();
  const { primaryStrong } = usePaletteFor(community.theme);
  const muted = useTimely((at) => isGroupMuted(group, at));
  return (
    <ChatLine
      {...place}
      lead={<GroupRowLead channel={group.type === 'broadcast'} color={primaryStrong} />}
      leadWidth={GROUP_LEAD}
      title={splitGroupName(group.name).title}
      titleStyle={TITLE}
      meta={groupLine(group, strings)}
      time={group.lastMessageAt && chatTime(group.lastMessageAt, strings.final1121ChatsMe.time, now)}
      count={group.unreadCount}
      muted={muted}
    />
  );
}
