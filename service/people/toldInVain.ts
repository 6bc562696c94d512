import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';

/** Who heard that something can be had again, and when. */
const toldOf = keptFor((_thing: object) => new Map<string, string>());

export const noteTold = (thing: object, personId: string) =>
  void toldOf(thing).set(personId, new Date().toISOString());

/**
 * A single piece or place may come back for twenty people: where it is gone again within a day, whoever did not get it
 * waits on.
 */
export function toldInVain(thing: object, hasIt: (personId: string, since: string) => boolean) {
  const told = [...toldOf(thing)];
  toldOf(thing).clear();
  return told.flatMap(([who, at]) => (hasCome(later(at, DAY_MS)) || hasIt(who, at) ? [] : who));
}
