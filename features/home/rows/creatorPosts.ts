import type { Group } from '@/contract/group';
import { liveGroups } from '@/core/communities/liveGroups';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { byText } from '@/core/format/byText';

import type { CommunitiesWithGroups } from './CommunitiesWithGroups';

export interface CreatorPost {
  community: MyCommunity;
  group: Group;
  line: string;
  at: string;
}

/** The newest post of each channel that I follow as a member, the newest first. */
export const creatorPosts = (
  list: readonly MyCommunity[],
  byId: CommunitiesWithGroups['byId'],
): CreatorPost[] =>
  list
    .filter(({ role, communityStatus }) => role === 'member' && communityStatus !== 'suspended')
    .flatMap((community) =>
      liveGroups(byId[community.id]).flatMap((group) => {
        const { type, lastMessagePreview: line, lastMessageAt: at } = group;
        return type === 'broadcast' && line && at ? { community, group, line, at } : [];
      }),
    )
    .toSorted((a, b) => byText(b.at, a.at));
