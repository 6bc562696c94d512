import { requestsOf } from '../groups/joinRequests';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';

/**
 * Who comes back begins anew: on no team, in no group that let them in unless their place was kept, and with no request
 * that still waits.
 */
export function takeOut(community: StoredCommunity, leaverId: string) {
  community.team = community.team.filter(({ personId }) => personId !== leaverId);
  for (const group of community.groups) {
    for (const request of requestsOf(group))
      if (request.personId === leaverId && request.status === 'pending') request.status = 'rejected';
    group.members = group.members.filter(({ personId }) => personId !== leaverId);
  }
}

export const isOut = ({ status }: Membership) => status === 'banned' || status === 'removed';

/** What somebody has paid who was banned or removed is not given back. */
export const wasTakenOut = ({ members }: StoredCommunity, who: string) =>
  members.some((member) => member.personId === who && isOut(member));
