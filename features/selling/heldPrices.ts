import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';

// Until a creator is verified the platform takes no prices. They wait here, also over a sign-out: no copy exists.

export type HeldKind = 'course' | 'product' | 'event';

const keyOf = (kind: HeldKind, id: string) =>
  `zelmora.held-price.${useAuth.getState().session?.account.id}.${kind}.${id}`;

export const holdJson = (kind: HeldKind, id: string, value: unknown) =>
  storage.set(keyOf(kind, id), JSON.stringify(value));

/** Fails when the phone cannot be read: taken for "no price", that would give the thing away. */
export async function heldJson<Held>(kind: HeldKind, id: string): Promise<Held | null> {
  const text = await storage.get(keyOf(kind, id));
  return text === null ? null : JSON.parse(text);
}

export const dropHeldJson = (kind: HeldKind, id: string) => storage.remove(keyOf(kind, id));

export const holdPrice = (kind: HeldKind, id: string, pricePaise: number) =>
  holdJson(kind, id, { pricePaise });

export const heldPricePaise = async (kind: HeldKind, id: string) =>
  (await heldJson<{ pricePaise?: number }>(kind, id))?.pricePaise || null;

export const dropHeldPrice = dropHeldJson;

interface Priced {
  price?: { pricePaise: number } | null;
  status?: string;
}

/** Takes the price out of what is sent, where it has to wait; the thing is then a draft. */
export function draftBodyFor<Body extends Priced>(body: Body, holdsPrice: boolean) {
  const heldPrice = holdsPrice && body.price?.pricePaise ? body.price : null;
  const sent: Body = heldPrice
    ? { ...body, price: undefined, ...(body.status && { status: 'draft' }) }
    : body;
  return { body: sent, heldPrice };
}

/**
 * What publishes a draft. A price that waited goes along even before the creator is verified: the platform then
 * refuses, where without it the thing would be out for free. Drop the held price once it is out.
 */
export async function publishBody(kind: HeldKind, id: string, hasPrice: boolean) {
  const pricePaise = hasPrice ? null : await heldPricePaise(kind, id);
  return { status: 'published', ...(pricePaise && { price: { pricePaise, billingRoute: 'psp' } }) } as const;
}
