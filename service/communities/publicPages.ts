import type { PublicCommunityPage } from '@/contract/join';
import { summaryOf } from './communities';
import { priceOfGroup } from './sharedItems';
import { creatorBy } from '../creators/creatorBy';
import { sebiOf } from '../verification/storedCredentials';
import { planMappingOf } from '../creators/integrations';
import { experienceOf } from '../creators/profile';
import { onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { offersOf } from '../creators/offers';
import { isFull } from '../groups/joinRequests';
import { mayFind, personBy } from '../world/access';
import { type Person, shownCityOf } from '../world/Person';
import { publishedPosts } from '../world/posts';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

const WEEK = 7 * 24 * 3_600_000;

const postsPerWeek = (group: StoredGroup) => {
  const since = new Date(Date.now() - WEEK).toISOString();
  return publishedPosts(group).filter(({ publishedAt }) => publishedAt! > since).length;
};

export function publicPage(world: World, community: StoredCommunity, me: Person | null): PublicCommunityPage {
  const { id, displayName, handle, avatarKey, verified } = personBy(world, community.creatorId);
  const mine = community.members.find(({ personId }) => personId === me?.id);
  return {
    ...summaryOf(world, community),
    description: community.description,
    rules: community.rules,
    languages: community.languages,
    links: community.links,
    membership: mine ? { status: mine.status } : null,
    creator: { id, displayName, handle: handle ?? '', avatarKey, verified },
    ...(planMappingOf(community).setup?.mappings.length && { soldOutside: true }),
    groups: community.groups
      .filter(({ access, archivedAt }) => access.listedOnProfile && !archivedAt)
      .map((group) => ({
        id: group.id,
        name: group.name,
        type: group.type,
        joinMode: group.joinMode,
        price: priceOfGroup(group),
        membersCanPost: group.access.membersCanPost,
        postsPerWeek: postsPerWeek(group),
        isFull: isFull(group),
      })),
    ...offersOf(community),
  };
}

onOpen('GET /v1/communities/handle/{handle}', ({ world, me, path }) => {
  const handle = path.handle.replace(/^@/, '').toLowerCase();
  const community = world.communities.find((each) => each.handle === handle || each.id === handle);
  return community ? publicPage(world, community, me) : refuse(404, 'community.not_found', 'Nobody is here');
});

onOpen('GET /v1/public/creators/{handle}', ({ world, me, path }) => {
  const creator = creatorBy(world, path.handle);
  const { id, handle, displayName, avatarKey, verified, bio } = creator;
  return {
    handle: handle!,
    displayName,
    avatarKey,
    verified,
    tagline: bio,
    experienceYears: experienceOf(creator) || null,
    city: shownCityOf(creator),
    sebiRegistrationNo: sebiOf(creator)?.number ?? null,
    communities: world.communities
      .filter(({ creatorId, communityStatus }) => creatorId === id && communityStatus === 'active')
      .filter((community) => mayFind(community, me?.id))
      .map((community) => summaryOf(world, community)),
  };
});
