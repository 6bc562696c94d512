/*
 * Defines what the new group form holds and turns it into what is sent. `blankValues` starts the
 * form, `firstMissing` checks it, and `newGroupBody` builds the request from values that passed
 * the check. `expectedGroup` then fills that body up to a full group for the list. Numbers stay
 * text while they are edited and are converted only in the check and the body.
 */
import type { Group, GroupAccess, GroupJoinMode, GroupType, NewGroup } from '@/contract/group';
import type { AccentKey } from '@/contract/hue';

import { momentNow } from '@/core/clock/platformTime';
import type { ApplicationValues } from './ApplicationRows';
import { groupPlan, groupPriceReady, type PlanInterval } from './groupPrice';
import { perkLines } from './perkLines';

/**
 * `liveAdvice` is left out because the form has no switch for it; `newGroupBody` sends it as
 * false.
 */
export interface NewGroupValues extends ApplicationValues, Omit<GroupAccess, 'liveAdvice'> {
  name: string;
  description: string;
  type: GroupType;
  /** Null for a group that is no mastermind. */
  seats: string | null;
  /**
   * Kept as typed; `paiseOf` reads it when the price is checked or sent.
   */
  price: string;
  interval: PlanInterval;
  covered: boolean;
  perks: string;
  planIds: string[];
  theme: AccentKey | null;
}

export const blankValues = ({
  mastermind,
  paid,
}: {
  /**
   * Wins over `paid`: with both true the group starts as private, not premium.
   */
  mastermind: boolean;
  paid: boolean;
}): NewGroupValues => ({
  name: '',
  description: '',
  type: mastermind ? 'private' : paid ? 'premium' : 'public',
  seats: mastermind ? '10' : null,
  joinQuestion: '',
  applyBy: '',
  place: '',
  callFirst: false,
  price: '',
  interval: 'month',
  covered: false,
  perks: '',
  planIds: [],
  theme: null,
  membersCanPost: true,
  listedOnProfile: true,
  manualInvitesAllowed: true,
});

/**
 * The range from 2 to 500 is tested first and then negated, so text that gives NaN is bad too. ''
 * becomes 0 and is bad, '2' and '500' are fine, and null passes because such a group has no seats
 * to check.
 */
export const isBadSeats = (seats: string | null) =>
  seats !== null && !(Number(seats) >= 2 && Number(seats) <= 500);

/** The first thing that keeps the group from being made. */
export function firstMissing({ name, seats, type, planIds, covered, price }: NewGroupValues) {
  // The order of these checks decides which error the form shows first.
  if (!name.trim()) return 'name';
  if (isBadSeats(seats)) return 'seats';
  return groupPriceReady(type, planIds.length, covered, price) ? null : 'price';
}

/**
 * The way in that each type has by itself; `joinModeOf` puts plans and purchases before it.
 */
const JOIN_MODES = { public: 'open', broadcast: 'open', private: 'approval', premium: 'payment' } as const;

function joinModeOf({ type, planIds, covered }: NewGroupValues): GroupJoinMode {
  // Plans go before everything else: a public group with one plan is 'synced', not 'open'.
  if (planIds.length > 0) return 'synced';
  // There is nothing to buy at the door of a group that comes with a purchase.
  return type === 'premium' && covered ? 'invite' : JOIN_MODES[type];
}

/**
 * The id comes from the caller, so a repeated attempt can send the same one. Values must have
 * passed `firstMissing`, as nothing is refused here.
 */
export function newGroupBody(id: string, values: NewGroupValues): NewGroup {
  const { type, planIds, seats } = values;
  // Answers typed under 'private' stay in the form when the type changes, but are sent only for a
  // private group. A question typed before a switch to public goes out as null.
  const asks = type === 'private';
  return {
    id,
    name: values.name.trim(),
    description: values.description.trim() || null,
    type,
    joinMode: joinModeOf(values),
    joinQuestion: (asks && values.joinQuestion.trim()) || null,
    access: {
      membersCanPost: type !== 'broadcast' && values.membersCanPost,
      listedOnProfile: values.listedOnProfile,
      manualInvitesAllowed: values.manualInvitesAllowed,
      liveAdvice: false,
    },
    settings: {
      theme: values.theme,
      mastermind: seats === null ? null : { seats: Number(seats) },
      ...(type === 'premium' && { inside: perkLines(values.perks) }),
      ...(asks && {
        applyBy: values.applyBy || null,
        place: values.place.trim() || null,
        callFirst: values.callFirst,
      }),
    },
    syncedPlanIds: planIds,
    plan: groupPlan(type, planIds.length, values.covered, values.price, values.interval),
  };
}

/** The group as it stands in the list until the platform has answered. */
export const expectedGroup = (
  communityId: string,
  { plan: _plan, ...sent }: NewGroup,
  position: number,
): Group => ({
  ...sent,
  communityId,
  settings: {
    commentsEnabled: true,
    topicsEnabled: true,
    hiddenIdentities: true,
    screenshotBlock: false,
    copyForwardEnabled: true,
    slowModeSeconds: 0,
    autoPinReactions: null,
    ...sent.settings,
  },
  mastermind: sent.settings.mastermind,
  productId: null,
  memberCount: 0,
  membership: null,
  position,
  createdAt: momentNow(),
  archivedAt: null,
  unreadCount: 0,
  flaggedCount: 0,
  postCount: 0,
  lastMessageAt: null,
  lastMessagePreview: null,
  lastMessageFromMe: null,
});
