import { grantOf, groupMember, isStaff, mayRead } from './access';
import type { Person } from './Person';
import type { StoredCommunity } from './StoredCommunity';
import type { StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';
import type { World } from './World';

/** Stands where somebody's name stood. Its space does not break: nobody has the first name "Former". */
export const NO_LONGER_HERE = 'Former\u00A0member';

const TITLE =
  /^(dr|doctor|mr|mrs|ms|miss|sir|prof|professor|shri|sri|smt|kumari|pandit|pt|guru|acharya|coach|chef|ca|adv)\.?$/i;

/** What communities call a person: "Dr. Asha Rao" is Asha. Empty without a name. */
export function firstNameOf({ displayName }: Pick<Person, 'displayName'>): string {
  const words = displayName.split(' ').filter(Boolean);
  return words.find((word) => !TITLE.test(word)) ?? words[0] ?? '';
}

export const aliasOf = (community: StoredCommunity, personId: string): string =>
  community.members.find((member) => member.personId === personId)?.alias ?? NO_LONGER_HERE;

type Written = Pick<StoredMessage, 'authorId' | 'keepsAlias'> & Partial<Pick<StoredMessage, 'createdAt'>>;

/** Whether it was written for the team. What its people wrote before they joined it is their own, and keeps the alias. */
export const isByTeam = (community: StoredCommunity, { authorId, createdAt }: Written): boolean =>
  isStaff(community, authorId) && !(createdAt && createdAt < (grantOf(community, authorId)?.since ?? ''));

/** Everyone knows who writes for the team, and the team knows everyone. */
export const isKnownTo = (
  community: StoredCommunity,
  group: StoredGroup,
  written: Written,
  reader: Person | null,
): boolean =>
  !(group.settings.hiddenIdentities || written.keepsAlias) ||
  isByTeam(community, written) ||
  (reader !== null && isStaff(community, reader.id));

/** The writer's own name, for those who may see it. */
export const ownNameFor = (
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  written: Written,
  reader: Person | null,
): string | null =>
  (isKnownTo(community, group, written, reader) &&
    world.people.find(({ id }) => id === written.authorId)?.displayName) ||
  null;

export const shownName = (...where: Parameters<typeof ownNameFor>): string =>
  ownNameFor(...where) ?? aliasOf(where[1], where[3].authorId);

/** Who takes part in what a group does. Those outside of it read no members' names. */
export const playerName = (
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  who: Pick<StoredMessage, 'authorId' | 'keepsAlias'>,
  me: Person,
) => {
  const keepsAlias = who.keepsAlias || !mayRead(community, group, me.id);
  return shownName(world, community, group, { ...who, keepsAlias }, me);
};

/** Outside the groups members go by their alias, unless a group that both are in shows its members' names. */
export const isNamedTo = (world: World, community: StoredCommunity, who: string, me: Person): boolean =>
  isStaff(community, who) ||
  isStaff(community, me.id) ||
  community.groups.some(
    (group) =>
      mayRead(community, group, me.id) &&
      groupMember(group, who) &&
      ownNameFor(world, community, group, { authorId: who }, me),
  );

export const nameTo = (world: World, community: StoredCommunity, who: string, me: Person): string =>
  (isNamedTo(world, community, who, me) && world.people.find(({ id }) => id === who)?.displayName) ||
  aliasOf(community, who);
