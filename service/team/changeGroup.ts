/*
 * Changes a group's settings, makes a paid group free, and archives groups whose end has come. The
 * PATCH handler first runs every check and gathers the result in one change, then applies it or
 * makes the group free, and last compares the group with values kept from before to decide who
 * must hear of it. The notices rest on marks left earlier: keepsAlias on what was written under an
 * alias, and closedAt for when an open group was closed.
 */
import { isForAll } from '@/contract/agreed/isForAll';
import type { GroupChange, GroupSettingsRecord } from '@/contract/group';
import { challengesOf } from '../challenges/storedChallenges';
import { takenDownOf } from '../chat/takenDown';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { wasTakenOut } from '../communities/takeOut';
import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import {
  checkAccent,
  checkApplyBy,
  checkDescription,
  checkGroupName,
  checkJoinQuestion,
  checkPerks,
  checkPlace,
  GROUP_TYPES,
} from '../groups/groupChecks';
import { letInWaiting } from '../groups/decideRequest';
import { groupView } from '../groups/groups';
import { leavePlan } from '../courses/leavePlan';
import { allCourses } from '../courses/storedCourses';
import { endPlans } from '../money/endPlans';
import { tellOfGroupEnd } from '../money/tellOfGroupEnd';
import { notify } from '../people/notifications';
import { testsOf } from '../tests/storedTests';
import { groupMember, isStaff, managedGroup, mayManage, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

const ACCESS = ['membersCanPost', 'listedOnProfile', 'manualInvitesAllowed', 'liveAdvice'] as const;
const SWITCHES = [
  'commentsEnabled',
  'topicsEnabled',
  'hiddenIdentities',
  'screenshotBlock',
  'copyForwardEnabled',
  'kidsGroup',
  'callFirst',
] as const;

/** Those of the switches that were sent. */
function switchesOf<Name extends string>(names: readonly Name[], sent: Partial<Record<Name, boolean>> = {}) {
  const found: Partial<Record<Name, boolean>> = {};
  // Anything but a boolean is dropped, while false is kept. The `?.` is for a null, which the
  // default does not replace.
  for (const name of names) if (typeof sent?.[name] === 'boolean') found[name] = sent[name];
  return found;
}

/**
 * Each part is spread in only if its key was sent, so that what was not sent keeps its stored
 * value when the handler lays this over the group's settings. A null for autoPinReactions is kept
 * as null; any other value must be a whole number from 1.
 */
const checkSettings = (sent: Partial<GroupSettingsRecord>): Partial<GroupSettingsRecord> => ({
  ...switchesOf(SWITCHES, sent),
  ...('slowModeSeconds' in sent && { slowModeSeconds: checkWhole(sent, 'slowModeSeconds', { max: 86_400 }) }),
  ...('autoPinReactions' in sent && {
    autoPinReactions:
      sent.autoPinReactions === null ? null : checkWhole(sent, 'autoPinReactions', { min: 1 }),
  }),
  ...('theme' in sent && { theme: checkAccent(sent) }),
  ...('inside' in sent && { inside: checkPerks(sent) }),
  ...('applyBy' in sent && { applyBy: checkApplyBy(sent) }),
  ...('place' in sent && { place: checkPlace(sent) }),
});

/** The type, and the way in that goes with it. */
function checkDoor(group: StoredGroup, sent: GroupChange) {
  const type = sent.type ? checkOneOf(sent, 'type', GROUP_TYPES) : group.type;
  // Sending the present joinMode again is no move, so a paid group accepts a form that returns all
  // its fields unchanged.
  const movesDoor = sent.joinMode !== undefined && sent.joinMode !== group.joinMode;
  if (group.type === 'premium' && (type !== 'premium' || movesDoor))
    refuse(409, 'group.paid_stays', 'A paid group stays paid until you make it free');
  if (group.type !== 'premium' && type === 'premium')
    refuse(409, 'group.free_stays', 'A free group cannot become paid');
  const joinMode = movesDoor
    ? checkOneOf(sent, 'joinMode', ['open', 'link', 'approval', 'invite'])
    : group.joinMode;
  // Turning private shuts a door that anybody could use: a public group with joinMode 'open'
  // becomes private with 'approval', even if 'open' was sent along. One with 'invite' keeps it. A
  // group that was private already is left with the joinMode it has or was sent.
  const closes = type === 'private' && group.type !== type && (joinMode === 'open' || joinMode === 'link');
  return { type, joinMode: closes ? 'approval' : joinMode } as const;
}

function checkEnd(group: StoredGroup, sent: GroupChange) {
  // Not sent keeps the present end, null takes it away, and a text sets a new one.
  if (sent.endsAt === undefined || sent.endsAt === null) return sent.endsAt === null ? null : group.endsAt;
  const end = Date.parse(checkText(sent, 'endsAt'));
  // An unreadable date parses to NaN, which is never greater than now, so it is refused like a
  // past one.
  return end > Date.now()
    ? new Date(end).toISOString()
    : refuse(422, 'group.ends_at', 'The end date must lie ahead');
}

function checkCap(group: StoredGroup, sent: GroupChange) {
  // As with the end date, not sent means unchanged and null means no cap.
  if (sent.memberCap === undefined) return group.memberCap;
  return sent.memberCap === null ? null : checkWhole(sent, 'memberCap', { min: 2 });
}

/** A mastermind may take more people than last year; no other group becomes one. */
function checkSeats({ mastermind = null }: StoredGroup, sent: GroupChange['settings']) {
  if (!mastermind || !sent?.mastermind) return mastermind;
  return { ...mastermind, seats: checkWhole(sent.mastermind, 'seats', { min: 2, max: 500 }) };
}

const STOPPED =
  'This group is free now, and you stay in. Your plan has stopped. If you have paid for longer, ask the creator about the rest.';

/** The plans end at once, and their members stay. Gives those who hear so. */
function makeFree(world: World, community: StoredCommunity, group: StoredGroup, me: Person) {
  if (group.type !== 'premium') refuse(409, 'group.already_free', 'This group is free already');
  // Its courses stay with whoever paid for them here. All who come now get those that are free, and no others.
  for (const { course } of allCourses(world))
    if (course.plans.includes(group))
      leavePlan(
        course,
        group,
        group.members.map(({ personId }) => personId),
      );
  Object.assign(group, { type: 'public', joinMode: 'open', productId: null, price: null, syncedPlanIds: [] });
  delete group.waitingPricePaise;
  for (const member of group.members) member.letInFree = true;
  // Plans are matched by the group's id, not by the product, which was cleared just above.
  const ended = endPlans(world, (plan) => plan.group?.id === group.id);
  const alert = {
    type: 'subscription.group_free' as const,
    title: asWritten(community.name, group.name),
    communityId: community.id,
    link: `/community/${community.id}/groups/${group.id}`,
  };
  for (const { buyerId } of ended)
    if (!wasTakenOut(community, buyerId)) notify(world, buyerId, { ...alert, body: STOPPED });
  // This income of the creator's is over.
  if (me.id !== community.creatorId)
    notify(world, community.creatorId, {
      ...alert,
      body: {
        en: `${me.displayName} made this group free. Plans that have stopped: ${ended.length}.`,
        hi: `${me.displayName} ने यह ग्रुप मुफ़्त कर दिया है। बंद हुए प्लान: ${ended.length}।`,
      },
    });
  // The handler passes these to tellOfOpening, so that nobody who heard their plan has stopped
  // gets a second notice about the same step.
  return ended.map(({ buyerId }) => buyerId);
}

/** Names are shown from now on: what was written under an alias stays so, also what an appeal may bring back. */
function keepAliases(community: StoredCommunity, { id, messages }: StoredGroup) {
  const takenDown = takenDownOf(community).filter(({ groupId }) => groupId === id);
  const isHere = ({ groupId }: { groupId: string | null }) => groupId === id;
  // Giveaways without entries and tests without attempts hold nothing under an alias yet, so they
  // are not marked and will show names.
  for (const each of [
    ...messages,
    ...takenDown.flatMap((taken) => taken.messages),
    ...challengesOf(community)
      .filter(isHere)
      .flatMap(({ checkins }) => checkins),
    ...giveawaysOf(community).filter((giveaway) => isHere(giveaway) && giveaway.entries.size),
    ...testsOf(community).filter((test) => isHere(test) && test.attempts.length),
  ])
    each.keepsAlias = true;
}

/** Whoever has written there under an alias would go on under their name, and not know it. They hear it once. */
function tellWriters(world: World, community: StoredCommunity, group: StoredGroup) {
  // Messages marked in an earlier switch are left out, as their writers were told then. If aliases
  // are turned on and off again, only those who wrote in between hear it.
  const aliased = group.messages.filter(({ keepsAlias }) => !keepsAlias);
  for (const who of new Set(aliased.map(({ authorId }) => authorId)))
    if (groupMember(group, who) && !isStaff(community, who))
      notify(world, who, {
        type: 'group.names',
        title: asWritten(community.name, group.name),
        body: 'From now on, members see your name here',
        communityId: community.id,
        link: `/community/${community.id}/groups/${group.id}/about`,
      });
}

/** When a group that had been open to all was closed. What was written before was for all. */
const closedAt = new WeakMap<StoredGroup, string>();

/** What was told to few can now be read by all. Its writers hear it, also those who left, while they can still delete it. */
function tellOfOpening(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  told: readonly string[],
) {
  // Without a noted closing the bound is an empty text, which sorts before any date, so every
  // message counts as written for few. The map lives in memory only, so this also holds for a
  // group closed before a restart.
  const forFew = group.messages.filter(({ createdAt }) => createdAt >= (closedAt.get(group) ?? ''));
  for (const who of new Set(forFew.map(({ authorId }) => authorId)))
    if (membershipOf(community, who) && !isStaff(community, who) && !told.includes(who))
      notify(world, who, {
        type: 'group.opened',
        title: asWritten(community.name, group.name),
        body: 'Everybody in this community can now join this group, and read what you wrote there',
        communityId: community.id,
        link: `/community/${community.id}/groups/${group.id}/about`,
      });
}

on('PATCH /v1/communities/{communityId}/groups/{groupId}', ({ world, me, path, body = {} }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const group = managedGroup(community, me, path.groupId);
  // All is checked before anything changes.
  const door = checkDoor(group, body);
  const mastermind = checkSeats(group, body.settings);
  // The spread gives checkSettings an object even when no settings were sent; its `in` checks
  // would throw on undefined.
  const settings = { ...group.settings, ...checkSettings({ ...body.settings }), mastermind };
  // Where several spreads set one key, the last wins. A new type first lets members post, then a
  // sent switch may overrule that, and 'broadcast' forbids it in any case. Unarchiving stands last
  // and clears the end date too, even one sent along: with a past end left in place, the check
  // that runs every second would archive the group again.
  const change: Partial<StoredGroup> = {
    ...door,
    ...('name' in body && { name: checkGroupName(body) }),
    ...('description' in body && { description: checkDescription(body) }),
    ...('joinQuestion' in body && { joinQuestion: checkJoinQuestion(body) }),
    endsAt: checkEnd(group, body),
    memberCap: checkCap(group, body),
    access: {
      ...group.access,
      ...(door.type !== group.type && { membersCanPost: true }),
      ...switchesOf(ACCESS, body.access),
      ...(door.type === 'broadcast' && { membersCanPost: false }),
    },
    settings,
    mastermind,
    ...(settings.applyBy !== undefined && { applyBy: settings.applyBy }),
    ...(settings.place !== undefined && { place: settings.place }),
    ...(body.unarchive && { archivedAt: null, endsAt: null }),
  };
  // What the group was before must be read here, as makeFree and Object.assign both change the
  // group itself.
  const { endsAt, archivedAt } = group;
  const hadNoNames = group.settings.hiddenIdentities;
  const wasForAll = isForAll(group);
  // Making a group free stands alone: the other fields are checked, but `change` is not applied.
  const told = body.makeFree ? makeFree(world, community, group, me) : [];
  if (!body.makeFree) {
    Object.assign(group, change);
    if (hadNoNames && !settings.hiddenIdentities) {
      // The writers must be told first. keepAliases marks every message, and tellWriters passes
      // over marked ones, so the other way round nobody would hear it.
      tellWriters(world, community, group);
      keepAliases(community, group);
    }
  }
  // Notes the time only on the step from open to closed; tellOfOpening reads it if the group opens
  // again.
  if (wasForAll && !isForAll(group)) closedAt.set(group, new Date().toISOString());
  if (!wasForAll && isForAll(group)) tellOfOpening(world, community, group, told);
  if (group.joinMode === 'open') letInWaiting(world, community, group);
  // A missing end and a null one count as the same, so sending null for a group that never had an
  // end tells nobody.
  if ((group.endsAt ?? null) !== (endsAt ?? null) || group.archivedAt !== archivedAt)
    tellOfGroupEnd(world, me, community, group);
  return groupView(world, community, group, me);
});

everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const group of community.groups) {
      // The archive time is the end itself, not the moment of this tick. Both sides are ISO text,
      // as checkEnd stores it, so `<=` compares times.
      if (!group.archivedAt && group.endsAt && group.endsAt <= now) group.archivedAt = group.endsAt;
    }
});
