/*
 * Holds the rules that the join screens share: how membership and request become one standing, who
 * has to wait, and what closes a group. These are plain functions that take the current time as an
 * argument, so the same input gives the same result.
 */
import type { Group, MyGroupRequest } from '@/contract/group';
import { applyClosed } from '@/features/cards/niche/horoscopeDates';

/** Where a person stands with a group. */
export type Standing =
  | { kind: 'in' | 'pending' | 'none' }
  | { kind: 'removed'; againAt: string | null }
  | { kind: 'declined'; on: string | null; againAt: string | null; waits: boolean };

/** The group's own record leads: it knows of a join before the request is read again. */
export function standingOf(
  membership: Group['membership'] | undefined,
  request: MyGroupRequest | null | undefined,
  now: number,
): Standing {
  if (membership === 'active' || request?.status === 'approved') return { kind: 'in' };
  if (membership === 'pending' || request?.status === 'pending') return { kind: 'pending' };
  if (!request) return { kind: 'none' };
  // Null means opposite things by status: a refusal without a date may be followed by a new try at
  // once, a removal without one is final.
  const againAt = request.canAskAgainAt;
  // A date equal to now no longer waits.
  const waits = againAt !== null && Date.parse(againAt) > now;
  if (request.status === 'rejected') return { kind: 'declined', on: request.decidedAt, againAt, waits };
  return waits || againAt === null ? { kind: 'removed', againAt } : { kind: 'none' };
}

export const mustWait = (standing: Standing) =>
  standing.kind === 'removed' || (standing.kind === 'declined' && standing.waits);

export const applyByOf = (group: Group | undefined) => group?.settings.applyBy ?? group?.applyBy ?? null;

/**
 * A missing or zero cap means no limit. A cap of 20 is full at 20 members.
 */
export const isFull = ({ memberCap, memberCount }: Group) => !!memberCap && memberCount >= memberCap;

/** Why nobody can ask to join. */
export function closedBecause(group: Group, now: number) {
  // The order sets which reason is reported: a full group that also needs an invite gives invite.
  const { archivedAt, joinMode, productId } = group;
  if (archivedAt) return 'archived';
  if (joinMode === 'invite' || joinMode === 'synced') return joinMode;
  if (joinMode === 'payment' && !productId) return 'unpriced';
  if (joinMode === 'approval' && applyClosed(applyByOf(group), now)) return 'late';
  return isFull(group) ? 'full' : null;
}
