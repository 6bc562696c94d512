/*
 * Turns a link to a group into a card through a chain of reads. The linked item names its
 * community, and the reader's membership of that community then picks one of two sources: the
 * groups a member sees, or the community's public page. The two are never enabled together, and
 * both end in the same card builder.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { itemHref } from '@/auth/links/itemHref';
import type { Group } from '@/contract/group';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';

import { type Adapted, cardOfRead } from '../adapters/cardOfRead';
import { mastermindCard } from './mastermindCard';
import { openItem, useLinkedItem } from './useItemCard';

/** Members are told more of a group than the community's public page says. */
type Known = Pick<Group, 'id' | 'type' | 'joinMode'> & Partial<Group>;

/**
 * The order matters: staff open a group without joining it, and a pending request hides the join
 * mode, so a pending reader of an 'approval' group gets 'requested' and not 'ask'. A group without
 * `membership` falls through to the join mode.
 */
function actionOf({ membership, joinMode }: Known, isStaff: boolean) {
  if (isStaff || membership === 'active') return 'open';
  if (membership === 'pending') return 'requested';
  return joinMode === 'approval' || joinMode === 'invite' ? 'ask' : 'join';
}

/** The card of a link to a group or a channel. */
export function useGroupCard(link: { handle: string; id: string } | null): Adapted {
  const strings = useStrings();
  const { hubLinks } = strings;
  const read = useLinkedItem(link && { ...link, slug: 'group' });
  const community = read.data?.community;
  const mine = useMine(community?.id);
  // The empty id only fills the query's key while the read is off.
  const own = useQuery({ ...groupsQuery(community?.id ?? ''), enabled: Boolean(mine) });
  const page = useQuery({
    ...publicCommunityQuery(community?.handle ?? ''),
    enabled: Boolean(community && !mine),
  });

  return cardOfRead(read, (item) => {
    function cardOf(groups: readonly Known[]): Adapted {
      const group = groups.find(({ id }) => id === item.id);
      if (!group) return null;
      const { type, memberCount } = group;
      const action = actionOf(group, mayIn(mine, 'team'));
      const lockWord = type === 'private' || type === 'premium' ? hubLinks.lock[type] : null;
      // A member of the community who is not in the group yet goes to the group's page in the app.
      // Otherwise this stays undefined and `openItem` picks the way.
      const about = mine && action !== 'open' ? itemHref('group', item.id, mine.id) : undefined;
      // Tested against undefined, so that a count of 0 is still shown.
      const isCounted = memberCount !== undefined && !item.community.memberCountHidden;
      const onOpen = () => (about ? router.push(about) : openItem(item));
      const members = isCounted ? hubLinks.members(memberCount) : null;
      if (group.mastermind) return mastermindCard(group, { item, strings, onOpen }, { action, members });
      return {
        kind: type === 'broadcast' ? 'channel' : 'group',
        label: item.title,
        onOpen,
        data: {
          name: item.title,
          locked: lockWord !== null && action !== 'open',
          lockWord,
          communityName: item.community.name,
          members,
          action,
        },
      };
    }
    return mine ? cardOfRead(own, cardOf) : cardOfRead(page, ({ groups }) => cardOf(groups));
  });
}
