import { summaryOf } from './communities';
import { onOpen } from '../frame/on';
import { personBy } from '../world/access';
import { isFound } from './searchWords';

onOpen('GET /v1/public/search', ({ world, query: { q = '', niche, limit } }) => ({
  results: world.communities
    .filter(
      (community) =>
        community.communityStatus === 'active' &&
        community.listedInSearch &&
        (!niche || community.niche === niche),
    )
    .map((community) => {
      const { id, handle, name, avatarKey, coverKey, theme, memberCount, memberCountHidden } = summaryOf(
        world,
        community,
      );
      const { displayName, avatarKey: photo, verified } = personBy(world, community.creatorId);
      const creator = { displayName, avatarKey: photo, verified };
      return {
        id,
        handle,
        name,
        avatarKey,
        coverKey,
        niche: community.niche,
        description: community.description,
        theme,
        memberCount,
        memberCountHidden,
        creator,
      };
    })
    .filter(({ name, handle, creator, description, niche: topic }) =>
      isFound(q, { names: [name, handle, creator.displayName], description, niche: topic }),
    )
    .slice(0, Number(limit) || 50),
}));
