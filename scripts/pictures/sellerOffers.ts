/*
 * Lists the screens where the creator of one community sets up discounts, bundles, picks and
 * polls. An entry gives a route and the account that opens it, and two of them press a button once
 * the page is there.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';

import type { Pictures } from '../lib/picture';

const community = `/community/${demoId('community riverside')}`;
const manage = `${community}/market/manage`;
/**
 * Takes the last match because Playwright refuses to click a locator that matches several
 * elements.
 */
const press = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).last().click();

export const pictures: Pictures = {
  'seller offers, a discount': { route: `${manage}/new-discount`, as: 'creator' },
  'seller offers, a bundle': {
    route: `${manage}/new-bundle?productId=${demoProductId('riverside', 'starter')}`,
    as: 'creator',
  },
  'seller offers, picks': { route: `${manage}/picks`, as: 'creator' },
  'seller offers, a pick': { route: `${manage}/picks`, as: 'creator', act: press(/^(Edit|बदलें)$/) },
  'seller offers, polls': {
    route: `${community}/comparisons`,
    as: 'creator',
    act: press(/New poll|नया पोल/),
  },
};
