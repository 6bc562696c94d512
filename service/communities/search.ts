import type { PublicCommunityHit } from '@/contract/search';
import { summaryOf } from './communities';
import { onOpen } from '../frame/on';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isFound, isFoundByEar, type Searched } from './searchWords';
import { TOPIC_WORDS } from './topicWords';

function hitOf(world: World, community: StoredCommunity): PublicCommunityHit {
  const { niche, description } = community;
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
    niche,
    description,
    theme,
    memberCount,
    memberCountHidden,
    creator,
  };
}

/** Whose name was typed, then whose topic: many only mention a word. 0 where nothing fits. */
function closeness(world: World, community: StoredCommunity, fits: (texts: Searched) => boolean) {
  const { name, handle, niche, description, creatorId } = community;
  const creator = personBy(world, creatorId);
  const called = { names: [name, handle, creator.displayName, creator.handle ?? ''], description: null };
  const about = { ...called, topic: niche ? TOPIC_WORDS[niche] : '' };
  return [called, about, { ...about, description }].filter(fits).length;
}

/** The largest of every topic, then the second ones: of thousands, newcomers are shown those on what they like. */
function fromEachTopic(hits: PublicCommunityHit[]) {
  const topics = Map.groupBy(hits, ({ niche }) => niche);
  const placeOf = (hit: PublicCommunityHit) => topics.get(hit.niche)!.indexOf(hit);
  return hits.toSorted((a, b) => placeOf(a) - placeOf(b));
}

onOpen('GET /v1/public/search', ({ world, query: { q = '', niche, limit } }) => {
  const open = world.communities.filter(
    (community) =>
      community.communityStatus === 'active' &&
      community.listedInSearch &&
      (!niche || community.niche === niche),
  );
  const foundBy = (finds: typeof isFound) =>
    open
      .map((community) => ({ community, close: closeness(world, community, (texts) => finds(q, texts)) }))
      .filter(({ close }) => close > 0)
      .map(({ community, close }) => ({ hit: hitOf(world, community), close }))
      .toSorted((a, b) => b.close - a.close || b.hit.memberCount - a.hit.memberCount)
      .map(({ hit }) => hit);
  const found = foundBy(isFound);
  const results = found.length ? found : foundBy(isFoundByEar);
  return { results: (q ? results : fromEachTopic(results)).slice(0, Number(limit) || 50) };
});
