/*
 * Pins how a niche's own places and the common ones are merged, and which of them start switched
 * on.
 */
import { hubTileOf } from './HubPlaceKey';
import { defaultOn, offerRows } from './offerRows';

test('a new community is offered three places of its niche, switched on, then the common ones', () => {
  // The second "shop" is a duplicate, "unknown" gives no row, and "programs" comes after three are
  // taken; "shop" is then left out of the common tiles.
  const rows = offerRows(['shop', 'shop', 'unknown', 'batches', 'tests', 'programs'], hubTileOf);
  expect(
    Object.entries(defaultOn(rows))
      .map(([tile, on]) => `${on ? '+' : '-'}${tile}`)
      .join(' '),
  ).toBe('+shop +batches +tests +one -ask -learn -live -made_to_order');
});
