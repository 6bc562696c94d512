import { keptFor } from '../frame/keptFor';
import type { StoredGroup } from '../world/StoredGroup';

const lastOf = keptFor((_group: StoredGroup) => ({ ms: 0 }));

/** The time of a post that appears now. No two of a group have the same: chats are ordered and read by it. */
export function timeIn(group: StoredGroup): string {
  const last = lastOf(group);
  last.ms = Math.max(Date.now(), last.ms + 1);
  return new Date(last.ms).toISOString();
}
