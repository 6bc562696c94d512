/*
 * Holds one offer per plan, by product id, and works out what a given subscriber may still be
 * offered. The two routes read and replace the stored offer, after checking that the caller may
 * manage the plan's group. `saveOfferTo` reads the same map for a buyer, and keeps a discount back
 * if any of their subscriptions to that product has had one.
 */
import type { SaveOffer } from '@/contract/subscriptions';
import { checkOneOf, checkWhole } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { communityBy, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { demoPlans } from './demoPlans';
import { type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** What each plan offers those who cancel, by its product. */
const saveOffersOf = keptFor(
  (world: World) =>
    new Map<string, SaveOffer | null>(
      demoPlans(world).map(({ productId }) => [productId, { kind: 'discount', percent: 20, cycles: 3 }]),
    ),
);

const saveOfferOf = (world: World, productId: string) => saveOffersOf(world).get(productId) ?? null;

/** Nobody gets a discount a second time by leaving and joining anew; a pause costs the creator nothing. */
export function saveOfferTo(world: World, { buyerId, productId }: StoredSubscription) {
  // A plan without an entry and a plan whose creator stored null both give null here.
  const offer = saveOfferOf(world, productId);
  // One that is used up stays as null.
  const hadDiscount = subscriptionsOf(world).some(
    (plan) => plan.buyerId === buyerId && plan.productId === productId && plan.discount !== undefined,
  );
  // After 25 percent for 2 cycles, the same buyer gets null for any later discount, but a pause of
  // 2 months is still passed on.
  return offer?.kind === 'discount' && hadDiscount ? null : offer;
}

/** What a plan offers belongs to its group. */
function mustManagePlan(world: World, me: Person, path: { communityId: string; productId: string }) {
  // The group is looked up before the right is checked, because a moderator's right may reach only
  // some groups.
  const group = communityBy(world, path.communityId).groups.find(
    ({ productId }) => productId === path.productId,
  );
  // This comes before the 404, so whoever lacks the right is refused before being told whether the
  // plan exists.
  mayManage(world, me, path.communityId, 'settings.manage', group?.id);
  if (!group) refuse(404, 'plan.not_found', 'This plan does not exist');
}

function checkOffer(offer: unknown): SaveOffer | null {
  if (offer === null) return null;
  // Spreading undefined gives an empty object, so a request without an offer reaches the check of
  // `kind` instead of failing on a property read. Only an explicit null clears the offer.
  const sent = { ...(offer as SaveOffer) };
  const kind = checkOneOf(sent, 'kind', ['pause', 'discount'] as const);
  // The result is built from checked fields alone, so anything else that was sent is dropped.
  return kind === 'pause'
    ? { kind, months: checkWhole(sent, 'months', { min: 1, max: 3 }) }
    : {
        kind,
        percent: checkWhole(sent, 'percent', { min: 1, max: 90 }),
        cycles: checkWhole(sent, 'cycles', { min: 1 }),
      };
}

on('GET /v1/communities/{communityId}/plans/{productId}/save-offer', ({ world, me, path }) => {
  mustManagePlan(world, me, path);
  return { saveOffer: saveOfferOf(world, path.productId) };
});

on('PUT /v1/communities/{communityId}/plans/{productId}/save-offer', ({ world, me, path, body }) => {
  mustManagePlan(world, me, path);
  // The check runs before the map is touched: a refused offer leaves the last one in place.
  const saveOffer = checkOffer(body?.offer);
  saveOffersOf(world).set(path.productId, saveOffer);
  return { saveOffer };
});
