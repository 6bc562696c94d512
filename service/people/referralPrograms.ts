import type { ReferralProgram, ReferralTerms } from '@/contract/referrals';
import { type Brought, invitesOf } from '../communities/invites';
import { checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { asWritten } from '../frame/words';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { payForReward } from '../money/earnCredits';
import { orderBy, ordersOf } from '../money/storedOrders';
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
import { notify } from './notifications';
import { programsOf, type StoredProgram } from './storedPrograms';
import { moveCredits, walletOf } from './wallet';

const DAY_MS = 86_400_000;

interface Rewarded {
  referrerId: string;
  programId: string;
  credits: number;
  /** The referrer was thanked for what the new member bought, too. */
  forPurchase: { orderId: string; credits: number } | null;
}

const NOTHING = { creditsGranted: 0, pending: 0, qualified: 0, referrals: 0 };

/** What was given for each person who was brought in, by their id. */
const rewardedOf = keptFor((_community: StoredCommunity) => new Map<string, Rewarded>());

/** Who came into a community through which member's own link, when, and what they were promised for it. */
export function broughtTo(world: World, communityId: string) {
  return invitesOf(world)
    .filter((invite) => invite.communityId === communityId && invite.referrerId)
    .flatMap(({ referrerId, brought }) =>
      [...(brought ?? [])].map(([personId, came]) => ({ referrerId: referrerId!, personId, ...came })),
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
  const given = [...rewarded.values()].filter(({ programId }) => programId === id);
  const others = broughtTo(world, community.id).filter(
    (friend) => !rewarded.has(friend.personId) && programFor(community, friend)?.id === id,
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

function view(world: World, community: StoredCommunity, program: StoredProgram): ReferralProgram {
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
  if (program) Object.assign(program, terms);
  else programs.unshift((program = { ...terms, id: nextId(), before: NOTHING }));
  return view(world, community, program);
});

type Friend = ReturnType<typeof broughtTo>[number];

const purchaseOf = (world: World, { id }: StoredCommunity, { personId, at }: Friend) =>
  ordersOf(world).find(
    (order) =>
      order.buyerId === personId &&
      order.communityId === id &&
      order.totalPaise > 0 &&
      order.status !== 'refunded' &&
      (order.paidAt ?? '') > at,
  );

/**
 * What was given for a purchase goes back to the creator with it, as far as the referrer still has it. Something else
 * that the friend has bought takes its place: the wrong size may have been swapped.
 */
function takeBackRefunded(world: World, community: StoredCommunity, personId: string, reward: Rewarded) {
  const { referrerId, forPurchase } = reward;
  if (!forPurchase?.credits || orderBy(world, forPurchase.orderId).status !== 'refunded') return;
  const friend = broughtTo(world, community.id).find((each) => each.personId === personId);
  const other = friend && purchaseOf(world, community, friend);
  if (other) return void (forPurchase.orderId = other.id);
  const referrer = personBy(world, referrerId);
  const back = Math.min(forPurchase.credits, Math.max(0, walletOf(referrer).credits));
  moveCredits(referrer, -back, { kind: 'referral_reversal', payee: community.name });
  if (back > 0)
    notify(world, referrerId, {
      type: 'order.reward_back',
      title: asWritten(community.name),
      body: {
        en: `A friend’s purchase was refunded, so your reward for it went back: ${back} ${back === 1 ? 'credit' : 'credits'}`,
        hi: `दोस्त की ख़रीदारी का पैसा लौटाया गया, इसलिए उसका इनाम वापस गया: ${back} क्रेडिट`,
      },
      communityId: community.id,
      link: '/credits',
    });
  payForReward(world, community, -back);
  reward.credits -= back;
  // Who has spent some of it gets no second reward for the same friend.
  reward.forPurchase = back === forPurchase.credits ? null : { ...forPurchase, credits: 0 };
}

/** Nobody was promised anything for a purchase: it never brings more than it does today. */
function forPurchaseOf(community: StoredCommunity, { id, purchaseRewardCredits }: StoredProgram) {
  const today = programsOf(community).find((program) => program.id === id);
  return today?.enabled ? Math.min(purchaseRewardCredits, today.purchaseRewardCredits) : 0;
}

/** Who stayed long enough is thanked for once, and so is the member who brought them. */
export function rewardReferrals(world: World, now = Date.now()) {
  const communityIds = new Set(
    invitesOf(world).flatMap(({ communityId, brought }) => (brought?.size ? communityId : [])),
  );
  for (const communityId of communityIds) {
    const community = communityBy(world, communityId);
    const rewarded = rewardedOf(community);
    for (const [personId, reward] of rewarded) takeBackRefunded(world, community, personId, reward);
    for (const friend of broughtTo(world, communityId)) {
      const { referrerId, personId, at } = friend;
      const program = programFor(community, friend);
      if (!program || !membershipOf(community, personId)) continue;
      const referrer = personBy(world, referrerId);
      const payee = community.name;
      // Their friend is welcomed all the same.
      const isOut = isBanned(community, referrerId);
      const known = rewarded.get(personId);
      if (!known) {
        const ofReferrer = [...rewarded.values()].filter((each) => each.referrerId === referrerId).length;
        const isDue = Date.parse(at) + program.qualifyAfterDays * DAY_MS <= now;
        if (!isDue || ofReferrer >= (program.capPerReferrer ?? Infinity)) continue;
        const { refereeCredits } = program;
        const joinRewardCredits = isOut ? 0 : program.joinRewardCredits;
        const credits = joinRewardCredits + refereeCredits;
        if (!payForReward(world, community, credits)) continue;
        moveCredits(referrer, joinRewardCredits, { kind: 'referral_reward', payee });
        moveCredits(personBy(world, personId), refereeCredits, { kind: 'referral_welcome', payee });
        rewarded.set(personId, { referrerId, programId: program.id, credits, forPurchase: null });
      } else if (!known.forPurchase && !isOut && forPurchaseOf(community, program) > 0) {
        const bought = purchaseOf(world, community, friend);
        const credits = forPurchaseOf(community, program);
        if (!bought || !payForReward(world, community, credits)) continue;
        moveCredits(referrer, credits, { kind: 'referral_reward', payee });
        known.credits += credits;
        known.forPurchase = { orderId: bought.id, credits };
      }
    }
  }
}

everySecond((world) => rewardReferrals(world));
