import { ownKey } from '../frame/clientKeys';
import { demoId } from '../frame/ids';
import { hidingFrom } from '../people/hiddenMembers';
import { grantOf, isStaff, personBy } from '../world/access';
import { moment } from '../world/clock';
import { firstNameOf, isByTeam } from '../world/names';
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

/** Without what people say whom this reader has hidden. */
export const heardBy = (me: Person, community: StoredCommunity, said: StoredComment[]) =>
  said.filter(({ authorId }) => !hidingFrom(community, authorId).includes(me.id));

/** Members keep their alias here after they have left, and the team reads their names; guests show their first name. */
function nameOf(world: World, community: StoredCommunity, said: StoredComment, me: Person) {
  const person = personBy(world, said.authorId);
  const alias = community.members.find(({ personId: id }) => id === said.authorId)?.alias;
  const isNamed = isByTeam(community, said) || (alias && isStaff(community, me.id));
  return (isNamed && person.displayName) || (alias ?? firstNameOf(person));
}

export const commentViews = (world: World, community: StoredCommunity, said: StoredComment[], me: Person) =>
  said.map((each) => {
    const { authorId, ...comment } = each;
    const ofTeam = isByTeam(community, each);
    return {
      ...comment,
      ...ownKey(me, comment.id),
      author: nameOf(world, community, each, me),
      isStaff: ofTeam,
      staffRole: (ofTeam && grantOf(community, authorId)?.role) || null,
      mine: authorId === me.id,
    };
  });
