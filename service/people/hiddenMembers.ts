import { keptFor } from '../frame/keptFor';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface Hiding {
  hiderId: string;
  personId: string;
  blockedAt: string;
  /** As the hider read it: another one would tell who writes under an alias. */
  name: string;
  /** Posts that were hidden one by one before: they stay hidden when their writer comes back. */
  singly: string[];
}

/** Who has hidden whom, the newest first. */
const hidingsOf = keptFor((_community: StoredCommunity): Hiding[] => []);

/** The people who no longer see anything of a member. */
export const hidingFrom = (community: StoredCommunity, authorId: string) =>
  hidingsOf(community).flatMap(({ hiderId, personId }) => (personId === authorId ? [hiderId] : []));

function hidingAt(world: World, me: Person, path: { communityId: string; membershipId: string }) {
  const community = mySide(world, me, path.communityId);
  const { personId, alias } = community.members.find(({ id }) => id === path.membershipId) ?? {};
  if (!personId || !alias || personId === me.id)
    return refuse(404, 'membership.not_found', 'This person is not a member');
  const hidings = hidingsOf(community);
  return {
    personId,
    alias,
    hidings,
    hiding: hidings.find((each) => each.hiderId === me.id && each.personId === personId),
    posts: community.groups.flatMap(({ messages }) =>
      messages.filter(({ authorId }) => authorId === personId),
    ),
  };
}

on('GET /v1/communities/{communityId}/members/hidden', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return hidingsOf(community).flatMap(({ hiderId, personId, blockedAt, name }) => {
    const member = community.members.find((each) => each.personId === personId);
    return member && hiderId === me.id ? [{ membershipId: member.id, alias: name, blockedAt }] : [];
  });
});

on('POST /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path, body }) => {
  const { personId, alias, hidings, hiding, posts } = hidingAt(world, me, path);
  if (hiding) return { ok: true };
  const name = body?.name ? checkText(body, 'name', { max: 200 }) : alias;
  const singly: string[] = [];
  for (const { id, hiddenFor } of posts)
    if (hiddenFor.includes(me.id)) singly.push(id);
    else hiddenFor.push(me.id);
  hidings.unshift({ hiderId: me.id, personId, blockedAt: new Date().toISOString(), name, singly });
  return { ok: true };
});

on('DELETE /v1/communities/{communityId}/members/{membershipId}/hide', ({ world, me, path }) => {
  const { hidings, hiding, posts } = hidingAt(world, me, path);
  if (!hiding) return { ok: true };
  hidings.splice(hidings.indexOf(hiding), 1);
  for (const post of posts)
    if (!hiding.singly.includes(post.id)) post.hiddenFor = post.hiddenFor.filter((id) => id !== me.id);
  return { ok: true };
});
