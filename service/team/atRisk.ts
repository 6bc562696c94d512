/*
 * Finds active members who have given no sign for 14 days or more, for those who may manage the
 * inbox. A listener notes when somebody last wrote through the service, and lastSigns merges that
 * with join dates, read marks and messages into one latest time per member. quietMembers turns it
 * into days and adds the plan and the last nudge. Times are compared as ISO text.
 */
import type { AtRiskMember } from '@/contract/members';
import { coursesOf } from '../courses/storedCourses';
import { threadsOf } from '../direct/dmThreads';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { onWritten } from '../frame/written';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { isStaff, mayManage, personBy } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const DAY = 86_400_000;
const QUIET_DAYS = 14;
const DEMO_AWAY_DAYS: Record<string, number[]> = { riverside: [15, 17, 22, 31, 46], ledger: [19, 28] };

/** Of the demo's people who never speak, some have also stayed away. */
const awayOf = keptFor(({ handle, members }: StoredCommunity) => {
  const longAgo = moment('60d');
  const silent = members.filter(({ alias, joinedAt }) => alias.startsWith('Member ') && joinedAt < longAgo);
  // A handle without an entry gives no days, so the slice takes nobody. For ledger, the first
  // silent member gets 19 days and the second 28.
  const days = DEMO_AWAY_DAYS[handle] ?? [];
  return new Map(silent.slice(0, days.length).map(({ personId }, at) => [personId, moment(`${days[at]}d`)]));
});

/**
 * The listener below fills this map and lastSigns reads it, so both must get the same map for a
 * community.
 */
const lastActs = keptFor((_community: StoredCommunity) => new Map<string, string>());

onWritten(({ world, me, path }) => {
  const community = world.communities.find(
    (each) => each.id === path.communityId || coursesOf(each).some(({ id }) => id === path.courseId),
  );
  if (community) lastActs(community).set(me.id, new Date().toISOString());
});

/** When each member last read, wrote or sent anything. */
function lastSigns(community: StoredCommunity) {
  // Whoever never did anything is counted from the day they joined.
  const last = new Map(community.members.map((member) => [member.personId, member.joinedAt]));
  const note = (who: string, at: string) => at > (last.get(who) ?? '') && last.set(who, at);
  for (const { members } of community.groups) for (const each of members) note(each.personId, each.readUpTo);
  // Overwrites join date and read mark, so it must follow them; messages noted afterwards can
  // still move the time forward.
  for (const [who, at] of awayOf(community)) last.set(who, at);
  for (const { messages } of community.groups)
    for (const each of messages) note(each.authorId, each.createdAt);
  for (const { messages } of threadsOf(community))
    for (const each of messages) note(each.senderAccountId, each.createdAt);
  for (const [who, at] of lastActs(community)) note(who, at);
  return last;
}

/** The longest away first. Whatever the team wrote to somebody since counts as a nudge. */
export function quietMembers(world: World, community: StoredCommunity) {
  const signs = lastSigns(community);
  return community.members
    .flatMap(({ id, personId: who, alias, status }): AtRiskMember[] => {
      const since = signs.get(who)!;
      // Only full days count: 13 days and 23 hours give 13, which is not yet quiet.
      const quietDays = Math.floor((Date.now() - Date.parse(since)) / DAY);
      if (quietDays < QUIET_DAYS || status !== 'active' || isStaff(community, who)) return [];
      const thread = threadsOf(community).find(({ memberId }) => memberId === who);
      if (thread?.blocked) return [];
      const { displayName, avatarKey } = personBy(world, who);
      const plan = subscriptionsOf(world).find(
        (each) => each.buyerId === who && each.communityId === community.id && opensNow(each),
      );
      // The member's own messages cannot be later than `since`, as lastSigns counted them, so the
      // sender needs no check.
      const nudge = thread?.messages.findLast(({ createdAt, autoReply }) => createdAt > since && !autoReply);
      return [
        {
          membershipId: id,
          displayName,
          alias,
          avatarKey,
          plan: plan?.product.name ?? null,
          quietDays,
          nudgedAt: nudge?.createdAt ?? null,
        },
      ];
    })
    .toSorted((a, b) => b.quietDays - a.quietDays);
}

on('GET /v1/communities/{communityId}/insights/at-risk', ({ world, me, path }) =>
  quietMembers(world, mayManage(world, me, path.communityId, 'inbox.manage')),
);
