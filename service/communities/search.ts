import { summaryOf } from './communities';
import { onOpen } from '../frame/on';
import { personBy } from '../world/access';
import { isFound, isFoundByEar } from './searchWords';

onOpen('GET /v1/public/search', ({ world, query: { q = '', niche, limit } }) => {
  const open = world.communities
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
    });
  const foundBy = (finds: typeof isFound) => {
    const has = ({ name, handle, creator }: (typeof open)[number], description: string | null) =>
      finds(q, { names: [name, handle, creator.displayName], description });
    /** Many only mention a word. */
    const isNamed = (community: (typeof open)[number]) => Number(has(community, null));
    return open
      .filter((community) => has(community, community.description))
      .toSorted((a, b) => isNamed(b) - isNamed(a) || b.memberCount - a.memberCount);
  };
  const found = foundBy(isFound);
  const results = found.length ? found : foundBy(isFoundByEar);
  return { results: results.slice(0, Number(limit) || 50) };
});
