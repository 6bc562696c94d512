import type { ReferralProgram, ReferralTerms } from '@/contract/referrals';
import type { AnswerOf } from '../frame/AnswerOf';
import { type Brought, invitesOf } from '../communities/invites';
import { checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { hasEarned, payForReward } from '../money/earnCredits';
import { ordersOf } from '../money/storedOrders';
import {
  communityBy,
  groupBy,
  groupMember,
  isBanned,
  mayManage,
  membershipOf,
  mustCreate,
  personBy,
} from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { programsOf, type StoredProgram } from './storedPrograms';
import { moveCredits, walletOf } from './wallet';

/*
 * Who brings a friend gets what was promised on that day, once the friend has stayed, up to today's limit.
 * The reward for a friend's purchase stays as long as the friend keeps one.
 * Creators pay for all of it out of what they have earned: before that, nobody is promised anything.
 * They get nothing for whom they bring themselves: the friend alone does.
 */

const DAY_MS = 86_400_000;

interface Rewarded {
  referrerId: string;
  programId: string;
  /** What the creator has paid for both. */
  credits: number;
  /** The friend has stayed long enough, and both have their credits. Until then, these are only set aside. */
  isGiven: boolean;
  /** What the referrer has of it for what the friend bought; null while there was nothing. */
  forPurchase: number | null;
}

const NOTHING = { creditsGranted: 0, pending: 0, qualified: 0, referrals: 0 };

/** What there is for each person who was brought in, by their id. */
const rewardedOf = keptFor((_community: StoredCommunity) => new Map<string, Rewarded>());

/** Who came into a community through which member's own link, when, and what they were promised for it. */
export function broughtTo(world: World, communityId: string) {
  return invitesOf(world)
    .filter((invite) => invite.communityId === communityId && invite.referrerId)
    .flatMap(({ referrerId, brought, cameAt }) =>
      [...(brought ?? [])].map(([personId, came]) => ({
        referrerId: referrerId!,
        personId,
        openedAt: cameAt?.get(personId) ?? came.at,
        ...came,
      })),
    );
}

/** A group's own programme goes before that of the community. */
function programFor(community: StoredCommunity, { personId, programs }: Brought & { personId: string }) {
  const inGroup = ({ groupId }: StoredProgram) => {
    const group = community.groups.find(({ id }) => id === groupId);
    return group && groupMember(group, personId)?.status === 'active';
  };
  return programs.find(inGroup) ?? programs.find(({ groupId }) => !groupId);
}

function statsOf(world: World, community: StoredCommunity, { id, before }: StoredProgram) {
  const rewarded = rewardedOf(community);
  const given = [...rewarded.values()].filter(({ programId, isGiven }) => isGiven && programId === id);
  const others = broughtTo(world, community.id).filter(
    (friend) => !rewarded.get(friend.personId)?.isGiven && programFor(community, friend)?.id === id,
  );
  // Nothing is to come any more for those who have left.
  const pending = others.filter(({ personId }) => membershipOf(community, personId)).length;
  return {
    creditsGranted: before.creditsGranted + given.reduce((sum, { credits }) => sum + credits, 0),
    pending: before.pending + pending,
    qualified: before.qualified + given.length,
    referrals: before.referrals + given.length + others.length,
  };
}

function view(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
): AnswerOf<StoredProgram, ReferralProgram> {
  const { before: _before, ...terms } = program;
  const groupName = community.groups.find(({ id }) => id === program.groupId)?.name ?? null;
  return { ...terms, groupName, stats: statsOf(world, community, program) };
}

on('GET /v1/communities/{communityId}/referrals', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  return { programs: programsOf(community).map((program) => view(world, community, program)) };
});

/** Rewards are paid from the creator's earnings: nobody else sets what they are. */
on('PUT /v1/communities/{communityId}/referrals/program', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const groupId = body.groupId ? groupBy(community, body.groupId).id : null;
  if (typeof body.enabled !== 'boolean') refuseFields({ path: ['enabled'], code: 'invalid_type' });
  const end = body.endsAt === null ? null : Date.parse(body.endsAt);
  if (Number.isNaN(end)) refuseFields({ path: ['endsAt'], code: 'invalid_value' });
  const terms: ReferralTerms = {
    groupId,
    enabled: body.enabled,
    joinRewardCredits: checkWhole(body, 'joinRewardCredits', { max: 10_000 }),
    purchaseRewardCredits: checkWhole(body, 'purchaseRewardCredits', { max: 10_000 }),
    refereeCredits: checkWhole(body, 'refereeCredits', { max: 10_000 }),
    qualifyAfterDays: checkWhole(body, 'qualifyAfterDays', { max: 90 }),
    capPerReferrer: body.capPerReferrer === null ? null : checkWhole(body, 'capPerReferrer', { min: 1 }),
    endsAt: end === null ? null : new Date(end).toISOString(),
  };
  const programs = programsOf(community);
  let program = programs.find((each) => each.groupId === groupId);
  if (terms.enabled && !program?.enabled && !hasEarned(world, community))
    refuse(409, 'referral.nothing_earned', 'Credits are paid from your earnings. Sell something first.');
  if (program) Object.assign(program, terms);
  else programs.unshift((program = { ...terms, id: nextId(), before: NOTHING }));
  return view(world, community, program);
});

type Friend = ReturnType<typeof broughtTo>[number];

/** Whoever has to pay to come in buys that before they are in. */
const purchaseOf = (world: World, { id }: StoredCommunity, { personId, openedAt }: Friend) =>
  ordersOf(world).find(
    (order) =>
      order.buyerId === personId &&
      order.communityId === id &&
      order.totalPaise > 0 &&
      order.status !== 'refunded' &&
      (order.paidAt ?? '') >= openedAt,
  );

const todays = (community: StoredCommunity, { id }: StoredProgram) =>
  programsOf(community).find((program) => program.id === id);

/** Nobody was promised anything for a purchase: it never brings more than it does today. */
function forPurchaseOf(community: StoredCommunity, program: StoredProgram) {
  const today = todays(community, program);
  return today?.enabled ? Math.min(program.purchaseRewardCredits, today.purchaseRewardCredits) : 0;
}

/** Today's limit counts those first whose credits were given, then the others as they came. */
function isWithinLimit(community: StoredCommunity, { referrerId, personId }: Friend, program: StoredProgram) {
  const rewarded = rewardedOf(community);
  const theirs = [...rewarded.values()].filter((each) => each.referrerId === referrerId);
  const known = rewarded.get(personId);
  const before = theirs.filter(({ isGiven }, at) => isGiven || !known || at < theirs.indexOf(known));
  return before.length < (todays(community, program)?.capPerReferrer ?? Infinity);
}

const mayEarn = (community: StoredCommunity, referrerId: string) =>
  referrerId !== community.creatorId && !isBanned(community, referrerId);

/** The money for both is set aside once the friend is in, and is the creator's again if nothing comes of it. */
function rewardComing(world: World, community: StoredCommunity, friend: Friend, now: number) {
  const { referrerId, personId, at } = friend;
  const rewarded = rewardedOf(community);
  const setAside = rewarded.get(personId)?.credits ?? 0;
  const program = programFor(community, friend);
  if (!program || !membershipOf(community, personId) || !isWithinLimit(community, friend, program)) {
    payForReward(world, community, -setAside);
    rewarded.delete(personId);
    return;
  }
  // The friend of somebody who was banned is welcomed all the same.
  const forReferrer = mayEarn(community, referrerId) ? program.joinRewardCredits : 0;
  const credits = forReferrer + program.refereeCredits;
  if (!payForReward(world, community, credits - setAside)) return;
  const isGiven = Date.parse(at) + program.qualifyAfterDays * DAY_MS <= now;
  rewarded.set(personId, { referrerId, programId: program.id, credits, isGiven, forPurchase: null });
  if (!isGiven) return;
  const payee = community.name;
  moveCredits(personBy(world, referrerId), forReferrer, { kind: 'referral_reward', payee });
  moveCredits(personBy(world, personId), program.refereeCredits, { kind: 'referral_welcome', payee });
}

/** What was given for purchases that are gone goes back, as far as it is still there. */
function rewardPurchase(world: World, community: StoredCommunity, friend: Friend, reward: Rewarded) {
  const { referrerId, personId } = friend;
  const { forPurchase } = reward;
  const referrer = personBy(world, referrerId);
  const payee = community.name;
  const program = programFor(community, friend);
  if (purchaseOf(world, community, friend)) {
    const mayHave = membershipOf(community, personId) && mayEarn(community, referrerId);
    const credits = program && mayHave && forPurchase === null ? forPurchaseOf(community, program) : 0;
    if (credits === 0 || !payForReward(world, community, credits)) return;
    moveCredits(referrer, credits, { kind: 'referral_reward', payee });
    reward.credits += credits;
    reward.forPurchase = credits;
  } else if (forPurchase) {
    const back = Math.min(forPurchase, Math.max(0, walletOf(referrer).credits));
    moveCredits(referrer, -back, { kind: 'referral_reversal', payee });
    payForReward(world, community, -back);
    reward.credits -= back;
    // Who has spent some of it gets no second reward for the same friend.
    reward.forPurchase = back === forPurchase ? null : 0;
  }
}

export function rewardReferrals(world: World, now = Date.now()) {
  const communityIds = new Set(
    invitesOf(world).flatMap(({ communityId, brought }) => (brought?.size ? communityId : [])),
  );
  for (const communityId of communityIds) {
    const community = communityBy(world, communityId);
    for (const friend of broughtTo(world, communityId)) {
      const reward = rewardedOf(community).get(friend.personId);
      if (reward?.isGiven) rewardPurchase(world, community, friend, reward);
      else rewardComing(world, community, friend, now);
    }
  }
}

everySecond((world) => rewardReferrals(world));
