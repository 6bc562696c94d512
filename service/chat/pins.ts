import type { StoredMessage } from '../world/StoredMessage';

/** `kind` says who or what has pinned it. */
export const pin = (message: StoredMessage, kind: string) =>
  void Object.assign(message, { pinnedAt: new Date().toISOString(), pinKind: kind });

export const unpin = (message: StoredMessage) =>
  void Object.assign(message, { pinnedAt: null, pinKind: null });
