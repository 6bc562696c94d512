import { isIn } from '../world/access';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';

/** Somebody leaves, or is taken out: they were a member until now. */
export function endMembership(member: Membership, status: 'left' | 'banned' | 'removed') {
  if (isIn(member))
    member.timesIn = [...(member.timesIn ?? []), { from: member.joinedAt, until: new Date().toISOString() }];
  member.status = status;
  member.placesKept = undefined;
  member.letBack = undefined;
}

/** Their times as a member, the present one without an end. Who only asked to come in has none. */
const timesOf = (member: Membership) => [
  ...(member.timesIn ?? []),
  ...(isIn(member) ? [{ from: member.joinedAt, until: '~' }] : []),
];

/** How many people a community had at a moment, its creator included. */
export const sizeAt = ({ members }: StoredCommunity, at: string) =>
  members.filter((member) => timesOf(member).some(({ from, until }) => from <= at && at < until)).length;

/** Who came in since one moment, and before another, also if they have left again: all figures of newcomers are these. */
export const cameBetween = ({ members, creatorId }: StoredCommunity, since: string, before = '~') =>
  members.filter(
    (member) =>
      member.personId !== creatorId && timesOf(member).some(({ from }) => from >= since && from < before),
  );
