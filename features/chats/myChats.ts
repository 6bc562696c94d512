import type { Group } from '@/contract/group';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { byText } from '@/core/format/byText';

/** One of my groups, with the community it belongs to. */
export interface MyChat {
  key: string;
  community: MyCommunity;
  group: Group;
}

type GroupsById = Readonly<Record<string, readonly Group[] | undefined>>;

const timeOf = ({ group }: MyChat) => group.lastMessageAt ?? '';

export const unreadPosts = (chats: readonly MyChat[]) =>
  chats.reduce((sum, { group }) => sum + group.unreadCount, 0);

/** The groups I am in, those with the newest message first. */
export const myChats = (communities: readonly MyCommunity[], byId: GroupsById): MyChat[] =>
  communities
    .filter(({ communityStatus }) => communityStatus !== 'suspended')
    .flatMap((community) =>
      (byId[community.id] ?? [])
        .filter((group) => group.membership === 'active' && !group.archivedAt)
        .map((group) => ({ key: `${community.id}/${group.id}`, community, group })),
    )
    .toSorted((a, b) => byText(timeOf(b), timeOf(a)));
