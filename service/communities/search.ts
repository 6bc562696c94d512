import { summaryOf } from './communities';
import { onOpen } from '../frame/on';
import { personBy } from '../world/access';
import { isFound, isFoundByEar } from './searchWords';
import { TOPIC_WORDS } from './topicWords';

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
    const textsOf = ({ name, handle, creator, niche: its, description }: (typeof open)[number]) => {
      const called = { names: [name, handle, creator.displayName], description: null };
      const about = { ...called, topic: its ? TOPIC_WORDS[its] : '' };
      return [called, about, { ...about, description }];
    };
    /** Whose name was typed, then whose topic: many only mention a word. */
    const closeness = (community: (typeof open)[number]) =>
      textsOf(community).filter((texts) => finds(q, texts)).length;
    return open
      .map((community) => ({ community, close: closeness(community) }))
      .filter(({ close }) => close > 0)
      .toSorted((a, b) => b.close - a.close || b.community.memberCount - a.community.memberCount)
      .map(({ community }) => community);
  };
  const found = foundBy(isFound);
  const results = found.length ? found : foundBy(isFoundByEar);
  return { results: results.slice(0, Number(limit) || 50) };
});
