/*
 * Pictures orders at each stage of payment, delivery and return, followed by shop pages around
 * them. `order` turns a key into a member's route, and `presses` adds a step where a sheet must be
 * closed or opened first.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;

const order = (key: string) =>
  ({ route: `${riverside}/market/orders/${demoId(`order riverside ${key}`)}`, as: 'member' }) as const;

/**
 * Returns a function that still needs the page, so it can stand as an `act` or be called within
 * one.
 */
const presses = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();

export const pictures: Pictures = {
  'tracking, asked to pay': order('unpaid'),
  'tracking, unpaid': { ...order('unpaid'), act: presses(/^(Later|बाद में)$/) },
  'tracking, shipped': order('shipped'),
  'tracking, a file beside a parcel': order('packed'),
  'tracking, delivered': order('delivered'),
  'tracking, the reason': { ...order('delivered'), act: presses(/^(Return|लौटाएँ)$/) },
  'tracking, files': order('files'),
  'tracking, closed': order('failed'),
  'tracking, return approved': order('return approved'),
  'tracking, return declined': order('return declined'),
  'market designs': { route: '/gallery?section=ShopDesigns' },
  'market picks': { route: `${riverside}/market/picks`, as: 'member' },
  'market place': { route: `${riverside}/shop-place`, as: 'member' },
  'market gift of a plan': { route: `${riverside}/market/gift`, as: 'member' },
  'market gift of a parcel': {
    route: `${riverside}/shop-place`,
    as: 'member',
    // The parcel has to be added before the gift page opens. The address is then rewritten in
    // place: `…/shop-place` becomes `…/market/gift?parcel=1`, which keeps the community, and the
    // first text box shows that the form is there.
    act: async (page) => {
      await presses(/^(Add|जोड़ें)$/)(page);
      await page.goto(page.url().replace('shop-place', 'market/gift?parcel=1'));
      await page.getByRole('textbox').first().waitFor();
    },
  },
};
