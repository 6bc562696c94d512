import type { CreditPack } from '@/contract/checkout';
import { demoId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { moveCredits, walletOf } from '../people/wallet';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { type ForSale, sold } from './sold';
import type { StoredItem } from './StoredOrder';

type Pack = CreditPack & Pick<ForSale, 'play'>;

const pack = (credits: number, more: Partial<Pack> = {}): Pack => ({
  productId: demoId(`product credits ${credits}`),
  credits,
  freeCredits: 0,
  pricePaise: credits * 100,
  popular: false,
  ...more,
});

/**
 * The two largest show Google Play's ways on a phone. None has free credits: whoever earns them is paid ₹1 for each, so a
 * creator could buy them for less and tip themself. Who sells packs with a bonus may pay creators only what was paid for
 * them.
 */
const PACKS = [
  pack(50),
  pack(100),
  pack(250, { popular: true }),
  pack(500, { play: { ucb: true, androidSku: 'zm_credits_500', playPricePaise: 57500 } }),
  pack(1000, { play: { mode: 'play', route: 'store', androidSku: 'zm_credits_1000' } }),
];

const packBy = (productId: string) => PACKS.find((each) => each.productId === productId);

function creditsIn(productId: string) {
  const found = packBy(productId);
  return found ? found.credits + found.freeCredits : 0;
}

/** What a chat still needed is sold by its count, not as a pack. */
const creditsOf = ({ productId, ref }: StoredItem) => (ref ? Number(ref) : creditsIn(productId));

/** What is settled before somebody has the credits that they bought. */
export const beforeCredits: ((world: World, buyer: Person) => void)[] = [];

sold.credits = {
  find(_world, productId) {
    const found = packBy(productId);
    const credits = creditsIn(productId);
    return (
      found && {
        kind: 'credits',
        name: `${credits} credits`,
        credits,
        pricePaise: found.pricePaise,
        play: found.play,
        community: null,
        owned: false,
      }
    );
  },
  check({ item }) {
    if (!item.ref && !packBy(item.productId)) refuse(404, 'product.not_found', 'This is not for sale');
  },
  title: ({ item }) => ({ en: item.name, hi: `${creditsOf(item)} क्रेडिट` }),
  paid({ world, buyer, item }) {
    for (const settle of beforeCredits) settle(world, buyer);
    moveCredits(buyer, creditsOf(item), { kind: 'credit_purchase' });
  },
  undone({ order, buyer, item }) {
    const left = Math.min(walletOf(buyer).credits, creditsOf(item));
    if (order.paidAt) moveCredits(buyer, -left, { kind: 'credit_reversal' });
  },
};

on('GET /v1/me/credits', ({ me }) => ({ balance: walletOf(me).credits }));

on('GET /v1/credits/packs', () => ({ packs: PACKS.map(({ play: _play, ...shown }) => shown) }));
