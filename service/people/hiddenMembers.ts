import { keptFor } from '../frame/keptFor';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mySide, personBy } from '../world/access';
import { isNamedTo, ownNameFor } from '../world/names';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

interface Hiding {
  id: string;
  hiderId: string;
  personId: string;
  /**
   * Whether the hider read their own name, and not the alias. Only what stands under that name goes: if the rest went as
   * well, it would tell who writes under the alias. Null where both are the same.
   */
  named: boolean | null;
  blockedAt: string;
  /** As the hider read it: another one would tell who writes under an alias. */
  name: string;
  /** Posts that were hidden one by one before: they stay hidden when their writer comes back. */
  singly: string[];
}

/** Who has hidden whom, the newest first. */
const hidingsOf = keptFor((_community: StoredCommunity): Hiding[] => []);

/** The people who have hidden a member under any name: in films and gifts it is one. */
export const hidingFrom = (community: StoredCommunity, authorId: string) =>
  hidingsOf(community).flatMap(({ hiderId, personId }) => (personId === authorId ? [hiderId] : []));

/** Whether somebody has hidden a member whom they read by name here, or by the alias. */
export const hasHidden = (community: StoredCommunity, me: Person, who: string, named: boolean) =>
  hidingsOf(community).some(
    (each) => each.hiderId === me.id && each.personId === who && (each.named ?? named) === named,
  );

type Place = { world: World; community: StoredCommunity; group: StoredGroup };
type Written = Parameters<typeof ownNameFor>[3];

const isNamedIn = ({ world, community, group }: Place, written: Written, reader: Person) =>
  ownNameFor(world, community, group, written, reader) !== null;

/** The people who do not see what a member writes in this group. */
export const hidingIn = (place: Place, written: Written) =>
  hidingFrom(place.community, written.authorId).filter((hiderId) => {
    const hider = personBy(place.world, hiderId);
    return hasHidden(place.community, hider, written.authorId, isNamedIn(place, written, hider));
  });

/** What stands in the groups under the name that was hidden. */
const postsUnder = (world: World, community: StoredCommunity, me: Person, { personId, named }: Who) =>
  community.groups.flatMap((group) =>
    group.messages.filter(
      (post) =>
        post.authorId === personId &&
        (named === null || isNamedIn({ world, community, group }, post, me) === named),
    ),
  );

type Who = Pick<Hiding, 'personId' | 'named'>;

const noMember = () => refuse(404, 'membership.not_found', 'This person is not a member');

on('GET /v1/communities/{communityId}/members/hidden', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return hidingsOf(community).flatMap(({ id, hiderId, personId, blockedAt, name }) =>
    hiderId === me.id && community.members.some((each) => each.personId === personId)
      ? [{ membershipId: id, alias: name, blockedAt }]
      : [],
  );
});

on('POST /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const { personId, alias } = community.members.find(({ id }) => id === path.membershipId) ?? noMember();
  if (personId === me.id) noMember();
  const name = body?.name ? checkText(body, 'name', { max: 200 }) : null;
  const isOne = personBy(world, personId).displayName === alias;
  const named = isOne ? null : name ? name !== alias : isNamedTo(world, community, personId, me);
  if (hasHidden(community, me, personId, named ?? true)) return { ok: true };
  const singly: string[] = [];
  for (const { id, hiddenFor } of postsUnder(world, community, me, { personId, named }))
    if (hiddenFor.includes(me.id)) singly.push(id);
    else hiddenFor.push(me.id);
  const blockedAt = new Date().toISOString();
  hidingsOf(community).unshift({
    id: nextId(),
    hiderId: me.id,
    personId,
    named,
    blockedAt,
    name: name ?? alias,
    singly,
  });
  return { ok: true };
});

/** By its row in the list; or by the member, which takes back what was done last. */
on('DELETE /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const hidings = hidingsOf(community);
  const member = community.members.find(({ id }) => id === path.membershipId);
  const hiding = hidings.find(
    ({ id, hiderId, personId }) =>
      hiderId === me.id && (id === path.membershipId || personId === member?.personId),
  );
  if (!hiding) return { ok: true };
  hidings.splice(hidings.indexOf(hiding), 1);
  for (const post of postsUnder(world, community, me, hiding))
    if (!hiding.singly.includes(post.id)) post.hiddenFor = post.hiddenFor.filter((id) => id !== me.id);
  return { ok: true };
});
