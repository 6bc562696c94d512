import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';

import type { HeldKind } from './heldPrices';

const KINDS: readonly string[] = ['course', 'product', 'event'] satisfies HeldKind[];

export interface WaitingItem {
  kind: HeldKind;
  id: string;
  communityId: string;
}

const root = () => `zelmora.publish-later.${useAuth.getState().session?.account.id}.`;

/** "Publish" was pressed before the creator was verified: this phone, which may have the price, does it afterwards. */
export const publishLater = ({ kind, id, communityId }: WaitingItem) =>
  storage.set(`${root()}${kind}.${id}`, communityId);

/** It was saved as a draft, or has gone out. */
export const forgetToPublish = (kind: HeldKind, id: string) => storage.remove(`${root()}${kind}.${id}`);

export async function waitingItems(): Promise<WaitingItem[]> {
  const keys = (await storage.keys()).filter((key) => key.startsWith(root()));
  const items = keys.map(async (key) => {
    const [kind, id] = key.slice(root().length).split('.') as [HeldKind, string];
    return { kind, id, communityId: (await storage.get(key)) ?? '' };
  });
  // Phones may still remember classes and styles, which no longer go out by themselves.
  return (await Promise.all(items)).filter(({ kind }) => KINDS.includes(kind));
}
