/*
 * Lists the shop's product pages and the steps of its checkout. Product entries need only a route,
 * while checkout entries first put a bag into the browser's storage through `withBag` and load the
 * page again. The bags below differ in products, prices and quantities, and the step shown comes
 * from the query or from pressing on.
 */
import type { Page } from 'playwright-core';

import { writeStored } from '@/journeys/frame/browserStore';
import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';

import type { Pictures } from '../lib/picture';

const shop = (handle = 'riverside') => `/community/${demoId(`community ${handle}`)}/market`;
const product = (key: string, handle = 'riverside') =>
  `${shop(handle)}/products/${demoProductId(handle, key)}`;

/**
 * Hidden buttons are dropped before the last match is taken, so the click does not wait on one
 * that cannot be seen.
 */
const press = (page: Page, name: RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().click();

/**
 * Builds one stored bag line. Prices are kept in paise, so 449 rupees become 44900.
 */
const line = (key: string, name: string, rupees: number, quantity: number, physical = true) => ({
  communityId: demoId('community riverside'),
  productId: demoProductId('riverside', key),
  variantId: null,
  name,
  variantLabel: null,
  unitPricePaise: rupees * 100,
  mrpPaise: null,
  photo: null,
  quantity,
  physical,
});

/**
 * Returns the function that an entry uses as its `act`; `then` runs only after the bag is on
 * screen.
 */
const withBag = (lines: object[], then?: (page: Page) => Promise<void>) => async (page: Page) => {
  await writeStored(page, 'zelmora.bag', JSON.stringify(lines));
  // The page was open before the bag was written, so it has to start again to read it.
  await page.reload();
  // A price or the PIN code label, in either language, shows that the bag or address step has
  // rendered.
  await page
    .getByText(/₹|PIN code|पिन कोड/)
    .first()
    .waitFor();
  await then?.(page);
};

const mixed = [line('bottle', 'Steel bottle', 449, 2), line('starter', 'Starter bundle', 649, 1, false)];
/**
 * Asks for the bottle at 399 where `mixed` has it at 449, so the same product appears at two
 * prices.
 */
const outdated = [line('cap', 'Club cap', 349, 5), line('bottle', 'Steel bottle', 399, 1)];
const soldOut = [line('belt', 'Race belt', 399, 1), line('plan', '10K plan', 299, 1, false)];
const toReview = (page: Page) => press(page, /^(Continue|आगे बढ़ें)$/);

export const pictures: Pictures = {
  'shop of a community': { route: shop(), as: 'member' },
  'shop in its tab': { route: '/market', as: 'member' },
  'shop product': { route: product('t-shirt'), as: 'member' },
  'shop product, its sizes': {
    route: product('t-shirt'),
    as: 'member',
    act: (page) => press(page, /Add to bag|बैग में डालें/),
  },
  'shop product, sold out': { route: product('belt'), as: 'member' },
  'shop product, a bundle': { route: product('starter'), as: 'member' },
  'shop product for paid members': { route: product('singlet'), as: 'member' },
  'shop product, no longer sold': { route: product('medal'), as: 'member' },
  'shop bag': { route: `${shop()}/checkout`, as: 'member', act: withBag(mixed) },
  'shop bag, out of date': { route: `${shop()}/checkout`, as: 'moderator', act: withBag(outdated) },
  'shop bag, with what has gone': { route: `${shop()}/checkout`, as: 'member', act: withBag(soldOut) },
  'shop address': { route: `${shop()}/checkout?step=address`, as: 'member', act: withBag(mixed) },
  'shop review': {
    route: `${shop()}/checkout?step=address&coupon=RUN10`,
    as: 'member',
    act: withBag(mixed, toReview),
  },
};
