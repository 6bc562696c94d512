import { useQuery } from '@tanstack/react-query';

import type { DmPage, DmThread } from '@/contract/directMessage';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { dmQuery } from '@/core/queries/directChats';
import { BadgeLead } from '@/kit/rows/chatLeads';
import { ChatLine, type ChatLinePlace } from '@/kit/rows/ChatLine';
import { publicAssetUrl } from '@/media/publicAssetUrl';

const onItsWay = ({ messages }: DmPage) => messages.find(({ sending }) => sending) ?? null;

/** My chat with a creator. */
export function DmChatRow({ dm, now, ...place }: ChatLinePlace & { dm: DmThread; now: number }) {
  const { final1121ChatsMe, homeChats, inbox, shell } = useStrings();
  const { community, creator } = dm;
  const { data: sending } = useQuery({ ...dmQuery(community.id), enabled: false, select: onItsWay });
  const name = creator.displayName || community.name;
  return (
    <ChatLine
      {...place}
      lead={<BadgeLead name={name} uri={publicAssetUrl(creator.avatarKey)} icon="check" />}
      title={name}
      meta={
        sending
          ? `${shell.chats.sending} ${sending.body || inbox.attachment}`
          : homeChats.creatorMeta(community.name)
      }
      metaIcon={sending ? 'clock' : undefined}
      metaWrap={!sending}
      time={chatTime(dm.lastMessageAt, final1121ChatsMe.time, now)}
      count={dm.unreadCount}
    />
  );
}
