/*
 * Sends a price notice, in English and Hindi, to those who watch a pick, as long as they are still
 * members and the pick is meant for them.
 */
import type { AffiliatePick } from '@/contract/picks';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { membershipOf } from '../world/access';
import { isFor, watchersOf } from './picks';

interface Cheaper {
  name: string;
  store: string;
  pricePaise: number;
  /** Its page below the community's, for one who waits. */
  pageFor: (personId: string) => string;
}

/** Whoever asked for it hears that a pick costs less now. */
export function tellOfPrice(
  world: World,
  community: StoredCommunity,
  pick: AffiliatePick,
  { name, store, pricePaise, pageFor }: Cheaper,
) {
  // Indian grouping: 12345600 paise become ₹1,23,456.
  const price = `₹${(pricePaise / 100).toLocaleString('en-IN')}`;
  // Asked at the time of sending, because somebody may have left the community since they began to
  // watch.
  const waits = (who: string) => membershipOf(community, who) && isFor(who, community, pick);
  for (const personId of [...watchersOf(pick)].filter(waits))
    notify(world, personId, {
      type: 'market.price_drop',
      title: { en: `${name} is cheaper now`, hi: `${name} का दाम घट गया` },
      body: { en: `Now ${price} at ${store}`, hi: `अब ${store} पर ${price}` },
      link: `/community/${community.id}/${pageFor(personId)}`,
      communityId: community.id,
    });
}
