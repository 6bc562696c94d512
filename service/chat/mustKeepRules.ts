import type { Said } from '../frame/inHindi';
import { refuse } from '../frame/Refusal';
import { isStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { mustNotBeMuted } from './mustNotBeMuted';
import { findPhrases } from './phrases';

const NOT_HERE: Partial<Record<string, Said>> = {
  phone_number: 'Phone numbers cannot be sent here. Take it out and send again',
  link: 'Links cannot be sent here. Take it out and send again',
};

/**
 * What would be held in a group cannot wait for the team anywhere else: its writer hears why, and can change it.
 * Without a group only what the whole community watches for counts.
 */
export function mustKeepRules(
  community: StoredCommunity,
  text: string | null | undefined,
  groupId?: string | null,
) {
  const held = findPhrases(community, groupId ?? '', text).find(({ action }) => action !== 'warn');
  if (!held) return;
  const why = NOT_HERE[held.kind] ?? 'Change the word that is not allowed here, then send again';
  refuse(422, 'dm.against_rules', why, { blockedWord: held.phrase });
}

/** For words that others read at once. The team writes what it likes. */
export function mustMaySay(
  community: StoredCommunity,
  me: Person,
  text: string | null,
  groupId?: string | null,
) {
  mustNotBeMuted(community, me);
  if (!isStaff(community, me.id)) mustKeepRules(community, text, groupId);
}
