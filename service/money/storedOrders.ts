import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import type { StoredOrder } from './StoredOrder';

type Tell = (world: World) => StoredOrder[];

const tellers: Tell[] = [];

/** Orders that the demo world begins with: build them with `orderRecord`. */
export const withDemoOrders = (tell: Tell) => void tellers.push(tell);

/** Oldest first. */
export const ordersOf = keptFor((world: World) =>
  structuredClone(tellers.flatMap((tell) => tell(world))).toSorted((a, b) =>
    a.createdAt.localeCompare(b.createdAt),
  ),
);

/** With `me`, only an order of that person's. */
export const orderBy = (world: World, orderId: string, me?: Person) =>
  ordersOf(world).find(({ id, buyerId }) => id === orderId && (!me || buyerId === me.id)) ??
  refuse(404, 'order.not_found', 'This order does not exist');
