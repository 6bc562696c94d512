/*
 * Takes a person out of a community at their own wish, by a route that is registered when the
 * module loads. A helper's departure is first logged and told to the creator, with what they had
 * planned; then the membership ends, `takeOut` runs, event seats are given back and plans stop
 * renewing. The news comes first, so that the grant and the plans are read as they stood before.
 */
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, type Both, inOneText } from '../frame/words';
import { audit } from './audit';
import { endMembership } from './comings';
import { takeOut } from './takeOut';
import { giveBackSeats } from '../events/endTicket';
import { stopRenewing } from '../money/endPlans';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { notify } from '../people/notifications';
import { liveSessionsOf } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import { grantOf, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/**
 * No full stops at the end: `inOneText` joins the sentences and puts them in between.
 */
const PLANNED: Record<'posts' | 'reels' | 'live', Both> = {
  posts: {
    en: 'Posts that they have planned wait for you in the chat',
    hi: 'उनकी शेड्यूल की हुई पोस्ट चैट में आपका इंतज़ार कर रही हैं',
  },
  reels: {
    en: 'Reels that they have planned become drafts',
    hi: 'उनकी शेड्यूल की हुई रील ड्राफ़्ट बन जाएँगी',
  },
  live: {
    en: 'Live sessions that they have planned are yours to hold',
    hi: 'उनके शेड्यूल किए हुए लाइव सेशन अब आपको करने हैं',
  },
};

/** What they had planned, and no longer goes out by itself. */
export function leftPlanned(community: StoredCommunity, me: Person) {
  // `plannedBy` is missing when the author planned the post, hence the fallback. A post that
  // somebody else planned counts for the planner, not for the author.
  const hasPosts = community.groups.some(({ messages }) =>
    messages.some(({ authorId, plannedBy = authorId, publishedAt }) => plannedBy === me.id && !publishedAt),
  );
  const hasReels = reelsOf(community).some(
    ({ status, plannedBy }) => status === 'scheduled' && plannedBy === me.id,
  );
  // For live sessions the host counts, whoever scheduled them.
  const hasLive = liveSessionsOf(community).some(
    ({ status, hostId }) => status === 'scheduled' && hostId === me.id,
  );
  return [
    ...(hasPosts ? [PLANNED.posts] : []),
    ...(hasReels ? [PLANNED.reels] : []),
    ...(hasLive ? [PLANNED.live] : []),
  ];
}

/** The creator counts on them, and has to find somebody else for their work. */
function tellOfHelper(world: World, community: StoredCommunity, me: Person) {
  const planned = leftPlanned(community, me);
  audit(community, { by: me, action: 'team.left', target: { kind: 'grant', id: me.id } });
  notify(world, community.creatorId, {
    type: 'community.team_left',
    title: asWritten(community.name),
    body: inOneText([
      { en: `${me.displayName} has left your team`, hi: `${me.displayName} अब आपकी टीम में नहीं` },
      ...planned,
    ]),
    communityId: community.id,
    link: `/community/${community.id}/team`,
  });
}

/** Plans stop renewing. */
export function leaveCommunity(world: World, community: StoredCommunity, me: Person) {
  // Only those with a grant are on the team; an ordinary member leaves without any news to the
  // creator.
  if (grantOf(community, me.id)) tellOfHelper(world, community, me);
  const membership = membershipOf(community, me.id);
  // Somebody may be here without a membership, and the remaining steps still have to run for them.
  if (membership) endMembership(membership, 'left');
  takeOut(community, me.id);
  giveBackSeats(world, community, me.id, me);
  // Only the renewal ends: a plan stays live for the time already paid, so whoever comes back
  // within it has their paid groups again.
  for (const plan of subscriptionsOf(world))
    if (plan.buyerId === me.id && plan.communityId === community.id && isLive(plan)) stopRenewing(plan);
}

on('POST /v1/communities/{communityId}/leave', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  // Checked before anything changes; `refuse` throws, so a creator's community stays as it was.
  if (community.creatorId === me.id)
    refuse(409, 'creator.cannot_leave', 'You cannot leave a community that you run');
  leaveCommunity(world, community, me);
  return { ok: true };
});
