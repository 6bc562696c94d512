/*
 * Keeps the device keys of a world in one list and takes out those of a person, all of them or
 * just those on certain devices.
 */
import { keptFor } from '../frame/keptFor';
import type { World } from '../world/World';

export interface StoredKey {
  keyId: string;
  personId: string;
  publicKey: string;
  name: string | null;
  /** The installation that holds it. */
  fingerprint?: string;
  createdAt: string;
  usedAt: string | null;
}

export const keysOf = keptFor((_world: World): { list: StoredKey[] } => ({ list: [] }));

/** By default of all a person's devices. */
export function removeKeysOf(world: World, personId: string, isOn = (_fingerprint?: string) => true) {
  // The list is replaced, not changed in place, so read it anew through `keysOf` after a removal.
  const keys = keysOf(world);
  keys.list = keys.list.filter((key) => key.personId !== personId || !isOn(key.fingerprint));
}
