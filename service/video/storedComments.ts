import { demoId } from '../frame/ids';
import { membershipOf, personBy } from '../world/access';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** What is said under a reel or during a live session. */
export interface StoredComment {
  id: string;
  authorId: string;
  body: string;
  createdAt: string;
  /** Credits that came with it. */
  tip?: number;
}

export const demoComment = (by: CastName, at: string, body: string): StoredComment => ({
  id: demoId(`video comment ${by} ${body}`),
  authorId: personId(by),
  body,
  createdAt: moment(at),
});

export const commentViews = (world: World, community: StoredCommunity, said: StoredComment[], me: Person) =>
  said.map(({ authorId, ...comment }) => ({
    ...comment,
    author: membershipOf(community, authorId)?.alias ?? personBy(world, authorId).displayName,
    mine: authorId === me.id,
  }));
