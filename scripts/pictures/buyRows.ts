/*
 * Lists pictures of the rows that offer things to buy, on real community pages and in the gallery.
 * The gallery ones are generated, one for each entry of `NICHES`.
 */
import { demoId } from '@/service/frame/ids';

import type { PersonName } from '../lib/people';
import type { Picture, Pictures } from '../lib/picture';

const page = (handle: string, as: PersonName): Picture => ({
  route: `/community/${demoId(`community ${handle}`)}`,
  as,
  // Waits for the last group, so that the picture is not taken before any has appeared.
  act: (shown) => shown.getByRole('group').last().waitFor(),
});

const inNiche = (niche: string): Picture => ({
  route: '/gallery?section=BuyRows',
  as: 'member',
  act: async (shown) => {
    await shown.getByText(niche, { exact: true }).click();
    await shown.waitForLoadState('networkidle');
  },
});

/**
 * Each value is both the exact text to press in the gallery and the end of the picture's name, as
 * in `buy rows, wellness`.
 */
const NICHES = ['wellness', 'lifestyle_fashion', 'arts_crafts', 'health_nutrition'];

export const pictures: Pictures = {
  'buy rows': page('riverside', 'member'),
  'buy rows, creator': page('riverside', 'creator'),
  'buy rows, exams': page('chalk', 'member'),
  ...Object.fromEntries(NICHES.map((niche) => [`buy rows, ${niche}`, inNiche(niche)])),
};
