/*
 * Checks the rules of the bag and of the gift that goes with it, mostly against the real stores.
 * Each test fills the bag through its actions and reads the outcome back with `inBag`; the price,
 * stock and bundle rules are called as plain functions on made-up lines. The stores are shared by
 * all tests, so the bag is emptied before each one.
 */
import { waitFor } from '@testing-library/react-native';

import { dropSteps } from '@/core/cache/dropAccount';
import { storedList } from '@/core/cache/storedList';
import { storage } from '@/device/storage/storage';

import { type BagLine, onlyLines, priceChanges, stockChanges, withBundles } from './bagLines';
import { useBag } from './useBag';
import { parcelGiftReady, useParcelGift } from './useParcelGift';

/**
 * Goods by default, without a variant, at 500 paise each; a test names only what matters to it.
 */
const line = (own: Partial<BagLine> = {}): BagLine => ({
  communityId: 'a',
  productId: 'shirt',
  variantId: null,
  name: 'Club shirt',
  variantLabel: null,
  unitPricePaise: 500,
  mrpPaise: null,
  photo: null,
  quantity: 1,
  physical: true,
  ...own,
});
const bag = () => useBag.getState();
const inBag = () => bag().lines.map(({ productId, variantId, quantity }) => [productId, variantId, quantity]);

const gift = {
  name: 'Asha',
  phone: '+12345678',
  line1: '1 Road',
  city: 'Pune',
  state: 'MH',
  pincode: '411001',
  note: '',
  hidePrice: true,
  wrap: true,
};

// Emptying a bag that held something also drops the gift, because the gift store listens to the
// bag.
beforeEach(() => bag().clear());

test('goods add up, files stay one, and another community starts anew', () => {
  bag().add(line({ quantity: 2 }));
  bag().add(line({ quantity: 3, unitPricePaise: 900 }));
  bag().add(line({ variantId: 'm' }));
  // The file is added as 3 and then as 1, and still counts once.
  for (const quantity of [3, 1]) bag().add(line({ productId: 'pdf', physical: false, quantity }));
  // Two and three shirts make 5, while size M stays a line of its own.
  expect(inBag()).toEqual([
    ['shirt', null, 5],
    ['shirt', 'm', 1],
    ['pdf', null, 1],
  ]);
  // The price is still 500, though the second shirt came at 900: the line that was there first
  // keeps its price.
  expect(onlyLines(bag().lines, 'shirt')).toEqual([line({ quantity: 5 })]);
  bag().add(line({ communityId: 'b', productId: 'mug' }));
  expect(inBag()).toEqual([['mug', null, 1]]);
});

test('a file that comes with a bundle in the bag is not paid twice; goods may be wanted twice', () => {
  const part = (productId: string, kind: 'physical' | 'digital') => ({
    productId,
    kind,
    name: productId,
    months: null,
  });
  // The bundle brings both, but only the file is marked, since goods may be bought on their own as
  // well.
  const bundled = [part('pdf', 'digital'), part('shirt', 'physical')];
  const lines = [
    line({ productId: 'pdf', physical: false }),
    line(),
    { ...line({ productId: 'set', name: 'All of it', physical: false }), bundled },
  ];
  expect(withBundles(lines).map(({ comesWith }) => comesWith)).toEqual(['All of it', undefined, undefined]);
});

test('what was added during a payment stays in the bag', () => {
  bag().add(line({ quantity: 3 }));
  bag().add(line({ variantId: 'm' }));
  bag().add(line({ productId: 'mug' }));
  // Three less two leaves one shirt. Size M comes to zero and goes, and the mug was not ordered,
  // so it is untouched. The first item has no `variantId`, which matches a line whose variant is
  // null.
  bag().takeOut([
    { productId: 'shirt', quantity: 2 },
    { productId: 'shirt', variantId: 'm', quantity: 1 },
  ]);
  expect(inBag()).toEqual([
    ['shirt', null, 1],
    ['mug', null, 1],
  ]);
});

test.each([
  ['["old"]', ['old', 'new']],
  ['[null, "old"]', ['old', 'new']],
  ['null', ['new']],
  ['{}', ['new']],
  ['no JSON', ['new']],
])('a change made before the stored %s is read loses nothing', async (stored, expected) => {
  // Null entries are dropped even though the check passed in below accepts everything; a stored
  // value that is no list, or no JSON, counts as empty.
  await storage.set('list', stored);
  const show = jest.fn();
  const { change, hydrate } = storedList<string>('list', () => true, show);
  // This change comes before `hydrate`, so it has to be applied on top of what is read: the stored
  // entries come first, then the new one.
  change((list) => [...list, 'new']);
  await hydrate();
  expect(show).toHaveBeenLastCalledWith(expected, true);
});

test.each([
  [{ inStock: false, stockLeft: 2, unitPricePaise: 900 }, [], [['Shirt · M', 3, 2]]],
  [{ inStock: false, stockLeft: 0, unitPricePaise: 500 }, [], []],
  [{ inStock: true, stockLeft: null, unitPricePaise: 400 }, [['Club shirt', 500, 400]], []],
  [{ inStock: true, stockLeft: null, unitPricePaise: 500 }, [], []],
])('three in the bag against %o', (now, prices, stocks) => {
  // The variant label matters for the stock change, which shortens "Club shirt" in M to "Shirt ·
  // M"; the price change keeps the full name.
  const lines = [line({ variantId: 'm', variantLabel: 'M', quantity: 3 })];
  const quoted = [{ productId: 'shirt', variantId: 'm', kind: 'physical' as const, owned: false, ...now }];
  // A line yields at most one of the two: a price change needs it in stock, a stock change needs
  // it out of stock with some left. That is why 900 against 500 tells no price in the first case.
  const told = [priceChanges, stockChanges].map((changes) =>
    changes(lines, quoted).map(({ name, from, to }) => [name, from, to]),
  );
  expect(told).toEqual([prices, stocks]);
});

test.each([
  ['another community’s bag', () => bag().add(line({ communityId: 'b' }))],
  ['a sign-out', () => dropSteps.parcelGift()],
])('a gift does not outlive %s', (_, happen) => {
  // The bag needs a line before the gift is set, as the community is read from the first line. The
  // mug is from the same one, so the gift stays.
  bag().add(line());
  useParcelGift.getState().set(gift);
  bag().add(line({ productId: 'mug' }));
  expect(useParcelGift.getState().gift).toBe(gift);
  happen();
  expect(useParcelGift.getState().gift).toBeNull();
});

test('a friend’s address leaves the phone with the account, also where no shop was opened since the start', async () => {
  bag().add(line());
  useParcelGift.getState().set(gift);
  const kept = async () => (await storage.keys()).filter((key) => key.includes('gift'));
  // The gift store writes without anyone waiting for it, so the test polls until the key is there.
  await waitFor(async () => expect(await kept()).toHaveLength(1));
  await dropSteps.marks();
  expect(await kept()).toEqual([]);
});

// The phone needs at least eight characters, and a space counts as one; the pincode needs exactly
// six digits.
test.each([
  [{}, true],
  [{ phone: '1234 5678' }, true],
  [{ phone: '1234567' }, false],
  [{ pincode: '41100' }, false],
])('a gift with %o is ready: %s', (own, ready) => expect(parcelGiftReady({ ...gift, ...own })).toBe(ready));
