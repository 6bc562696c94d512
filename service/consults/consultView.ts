/*
 * Decides what a reader gets to see of a stored consult session, and who counts as staff for it.
 * Everything hangs on the permission 'consult.manage': runsConsults tests one person for it and
 * consultTeam lists its holders. sessionView takes a stored row apart, holds back the internal
 * fields and adds the two people involved, with extras for the team. pageOf cuts a list of rows
 * into pages and works on its own.
 */
import type { ConsultSession } from '@/contract/consults';
import type { AnswerOf } from '../frame/AnswerOf';
import { may, membershipOf, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { personIn } from '../world/personIn';
import type { StoredSession } from './storedConsults';

export const runsConsults = (community: StoredCommunity, personId: string) =>
  may(community, personId, 'consult.manage');

/** All who answer consults, but for the one who buys this one. */
export const consultTeam = (community: StoredCommunity, buyerId?: string) =>
  whoMay(community, 'consult.manage').filter((id) => id !== buyerId);

export function creatorOf(world: World, community: StoredCommunity) {
  const { name, avatarKey } = personIn(world, community, community.creatorId);
  return { name, avatarKey };
}

export const askerIn = (world: World, community: StoredCommunity, personId: string) => ({
  ...personIn(world, community, personId),
  membershipId: membershipOf(community, personId)?.id ?? null,
});

/**
 * Messages, personId and both pickup fields are taken out by name here, so a new field on
 * StoredSession reaches the member through the spread unless it is named here too.
 */
export function sessionView(
  world: World,
  community: StoredCommunity,
  { personId, earnedPaise, messages, pickedUpBy: _by, pickedUpAt: _at, ...session }: StoredSession,
  me: Person,
): AnswerOf<StoredSession, ConsultSession> {
  const isTeam = runsConsults(community, me.id);
  return {
    ...session,
    ...(isTeam && { earnedPaise }),
    ...(isTeam && session.status === 'requested' && { opening: messages[0]?.body }),
    creator: creatorOf(world, community),
    member: askerIn(world, community, personId),
  };
}

/** The cursor is the id of the last row that was read. */
export function pageOf<Row extends { id: string }>(
  rows: Row[],
  { limit, cursor }: { limit?: string; cursor?: string },
) {
  // Without a cursor, or with an unknown one, findIndex gives -1 and reading starts at row 0.
  const rest = rows.slice(rows.findIndex(({ id }) => id === cursor) + 1);
  // No limit, '0' or 'abc' gives 20, '-5' gives 1 and '500' gives 100.
  const page = rest.slice(0, Math.min(Math.max(Number(limit) || 20, 1), 100));
  return { page, nextCursor: rest.length > page.length ? page.at(-1)!.id : null };
}
