/*
 * Lists pictures of a creator's work with brands: deals, media kit, the public page, enquiries and
 * insights. Most are opened as the creator, and some press a button or choose a radio first. The
 * design pictures share one gallery route and differ in the label they scroll to.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const R = `/community/${demoId('community riverside')}`;
/**
 * The deal travels in the query, not in the path, and its id comes from an `enquiry` phrase, such
 * as `enquiry stride`.
 */
const deal = (key: string) => `/growth/brand-deal?id=${demoId(`enquiry ${key}`)}`;

/**
 * The label must be the whole text of one element. `block: 'start'` puts it at the top even if it
 * was already in view, so what follows it fills the picture.
 */
const design = (label: string) => ({
  route: '/gallery?section=BrandDesigns',
  act: (page: Page) =>
    page.getByText(label, { exact: true }).evaluate((shown) => shown.scrollIntoView({ block: 'start' })),
});

export const pictures: Pictures = {
  'brands, the pipeline of deals': { route: '/growth/brand-deals', as: 'creator' },
  'brands, a new deal': { route: deal('ghatgrip'), as: 'creator' },
  'brands, a deal in talks': { route: deal('stride'), as: 'creator' },
  'brands, its stage': {
    route: deal('stride'),
    as: 'creator',
    // The button has to come first, as it brings up the choice of stages. The steps end with the
    // choice itself, and no further button is pressed.
    act: async (page) => {
      await page.getByRole('button', { name: 'Change the stage' }).click();
      await page.getByRole('radio', { name: /^Declined/ }).click();
    },
  },
  'brands, the media kit': { route: '/growth/media-kit', as: 'creator' },
  'brands, a rate': {
    route: '/growth/media-kit',
    as: 'creator',
    // Only the start of the name is fixed, so whatever follows it in the label may change.
    act: (page) => page.getByRole('button', { name: /^A reel from the Sunday run/ }).click(),
  },
  'brands, the page to edit': { route: '/hub/work', as: 'creator' },
  'brands, the page as brands see it': {
    route: '/hub/work',
    as: 'creator',
    act: (page) => page.getByRole('radio', { name: 'What brands see' }).click(),
  },
  'brands, the page in the browser': { route: '/meera/work-with-me' },
  'brands, an enquiry in the app': { route: `${R}/enquiry`, as: 'member' },
  'brands, tax and rules': { route: '/growth/compliance', as: 'creator' },
  'brands, insights': { route: `${R}/insights`, as: 'creator' },
  'brands, design of deals': { route: '/gallery?section=BrandDesigns' },
  'brands, design of a media kit': design('A media kit'),
  'brands, design of insights': design('How a community grows'),
};
