/*
 * Lets a person hide a fellow member of a community from themselves and take that back. Both
 * routes run the same function, told apart by a flag: it first updates the hiders kept for the
 * community, then the hiddenFor list of each message the member has already written in its groups.
 * The two records have to change together, and nothing is touched until the membership has been
 * found.
 */
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { mySide } from './world/access';
import type { Person } from './world/Person';
import type { StoredCommunity } from './world/StoredCommunity';
import type { World } from './world/World';

/** Who has hidden whom: the people who no longer see anything of a member. */
const hidersOf = keptFor((_community: StoredCommunity) => new Map<string, Set<string>>());

export const hidingFrom = (community: StoredCommunity, authorId: string) => [
  ...(hidersOf(community).get(authorId) ?? []),
];

function hide(
  world: World,
  me: Person,
  path: { communityId: string; membershipId: string },
  hidden: boolean,
) {
  const community = mySide(world, me, path.communityId);
  const member = community.members.find(({ id }) => id === path.membershipId);
  // Hiding yourself gets the same 404 as an unknown membership.
  if (!member || member.personId === me.id)
    return refuse(404, 'membership.not_found', 'This person is not a member');
  const { personId } = member;
  const hiders = new Set(hidingFrom(community, personId));
  if (hidden) hiders.add(me.id);
  else hiders.delete(me.id);
  hidersOf(community).set(personId, hiders);
  for (const { messages } of community.groups)
    for (const message of messages)
      if (message.authorId === personId) {
        // My id is taken out before it is put back, so hiding twice lists it once: ['a', 'me']
        // becomes ['a'], then ['a', 'me'] again.
        const others = message.hiddenFor.filter((id) => id !== me.id);
        message.hiddenFor = hidden ? [...others, me.id] : others;
      }
  return { ok: true as const };
}

on('POST /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path }) =>
  hide(world, me, path, true),
);
on('DELETE /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path }) =>
  hide(world, me, path, false),
);
