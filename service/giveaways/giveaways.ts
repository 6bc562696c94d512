import type { GiveawayInfo } from '@/contract/giveaways';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkText } from '../frame/checkField';
import { hasCome, later } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayKnowOf } from '../groups/groups';
import { broughtTo } from '../people/referralPrograms';
import { groupBy, groupMember, isStaff, membershipOf, mySide } from '../world/access';
import { aliasOf, playerName } from '../world/names';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { everyGroupOf, giveawaysOf, type StoredGiveaway } from './storedGiveaways';

/*
 * Giveaways:
 *
 * 1. A giveaway is on while its post is there, and whoever is off the team can't take that away.
 * 2. Whoever is not in its group has no entries in it, neither before the draw nor in its result. It is where its post is,
 *    and those who entered before that was moved stay in.
 * 3. Each friend who came in meanwhile is one more entry, and who only opened the link is none.
 * 4. What its form sends again is one and the same, as it was sent last.
 * 5. Whoever has entered hears when its prize changes.
 */

/**
 * Everybody's entries: for what they did themselves, and one for each friend who came in through their link meanwhile. Until
 * the draw, whoever has left the group is out.
 */
export function entriesOf(world: World, community: StoredCommunity, giveaway: StoredGiveaway) {
  const { status, entries, entryMethods, createdAt, endsAt } = giveaway;
  const groups = community.groups.filter(({ id }) => everyGroupOf(giveaway).includes(id));
  const counts = (who: string) => status !== 'open' || groups.some((group) => groupMember(group, who));
  const brought = entryMethods.referral
    ? broughtTo(world, community.id).filter(
        ({ personId, at }) => at >= createdAt && at <= endsAt && membershipOf(community, personId),
      )
    : [];
  const friendsOf = (who: string) => brought.filter(({ referrerId }) => referrerId === who).length;
  return new Map(
    [...entries]
      .filter(([who]) => counts(who))
      .map(([who, entry]) => [who, { ...entry, entries: entry.entries + friendsOf(who) }]),
  );
}

export function giveawayView(
  world: World,
  community: StoredCommunity,
  stored: StoredGiveaway,
  me: Person,
): AnswerOf<StoredGiveaway, GiveawayInfo> {
  const { entries: _entries, movedFrom: _movedFrom, winnerIds, keepsAlias, ...giveaway } = stored;
  const entries = entriesOf(world, community, stored);
  const group = community.groups.find(({ id }) => id === stored.groupId);
  const nameOf = (id: string) =>
    group ? playerName(world, community, group, { authorId: id, keepsAlias }, me) : aliasOf(community, id);
  const entrants = [...entries].map(([id, entry]) => ({ ...entry, alias: nameOf(id) }));
  return {
    ...giveaway,
    communityId: community.id,
    groupName: group?.name ?? '',
    entrantCount: entries.size,
    totalEntries: entrants.reduce((sum, entrant) => sum + entrant.entries, 0),
    winners: winnerIds.map((id, at) => ({
      position: at + 1,
      alias: nameOf(id),
      isMe: id === me.id,
      entries: entries.get(id)?.entries,
      membershipId: isStaff(community, me.id) ? membershipOf(community, id)?.id : undefined,
    })),
    myEntry: entries.get(me.id) ?? null,
    entrants: isStaff(community, me.id) ? entrants : [],
  };
}

/** Entries that were sent in time may arrive a little late. */
export const drawnAfter = ({ endsAt }: StoredGiveaway) => later(endsAt, 60_000);

export const giveawayBy = (community: StoredCommunity, giveawayId: string) =>
  giveawaysOf(community).find(({ id }) => id === giveawayId) ??
  refuse(404, 'giveaway.not_found', 'This giveaway is no longer there');

on('GET /v1/communities/{communityId}/giveaways', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const groups = community.groups.filter((group) => mayKnowOf(world, community, group, me));
  const known = giveawaysOf(community).filter(
    ({ groupId, entries }) => entries.has(me.id) || groups.some(({ id }) => id === groupId),
  );
  // Thousands may have entered each of them: their names are for its own page.
  const row = (giveaway: StoredGiveaway) => ({
    ...giveawayView(world, community, giveaway, me),
    entrants: [],
  });
  return { giveaways: known.map(row) };
});

on('GET /v1/communities/{communityId}/giveaways/{giveawayId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return giveawayView(world, community, giveawayBy(community, path.giveawayId), me);
});

on('POST /v1/communities/{communityId}/giveaways/{giveawayId}/enter', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const giveaway = giveawayBy(community, path.giveawayId);
  if (isStaff(community, me.id)) refuse(403, 'giveaway.staff', 'The team cannot enter its own giveaway');
  if (!groupMember(groupBy(community, giveaway.groupId), me.id))
    refuse(403, 'group.not_member', 'Join the group to enter');
  if (giveaway.status !== 'open' || hasCome(drawnAfter(giveaway)))
    refuse(409, 'giveaway.ended', 'This giveaway has ended');

  const ways = giveaway.entryMethods;
  const earlier = giveaway.entries.get(me.id);
  const said = body.answer === undefined ? '' : checkText(body, 'answer', { min: 0, max: 500 }).trim();
  const answer = ways.answer ? said || earlier?.answer : undefined;
  if (ways.answer?.required && !answer) refuse(422, 'giveaway.answer_required', 'Answer the question first');
  const shared = ways.share && (body.shared === true || earlier?.shared === true);
  const entries = Math.max(1, [ways.join, shared, answer].filter(Boolean).length);
  giveaway.entries.set(me.id, { entries, shared, answer });
  return giveawayView(world, community, giveaway, me);
});
