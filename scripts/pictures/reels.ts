/*
 * Pictures reels from both sides: watching, sharing and commenting for members, and planning,
 * recording, captioning and cutting for creators. Steps on the watching pages run gotIt first,
 * because a hint can lie over the buttons, while the picture of the first visit leaves it out so
 * that the hint stays in view.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/** The pictures of one person share a device: the hint may have been closed already. */
async function gotIt(page: Page) {
  // The hint's button, which is missing when the hint was closed in an earlier picture.
  const close = page.getByRole('button', { name: /^(Got it|समझ गए)$/ });
  const comments = page.getByRole('button', { name: /^(Comments|कमेंट), / }).first();
  // Waits for whichever comes up, the hint or the reel's own buttons. isVisible on the next line
  // does not wait, so asking it on an empty page would answer no and leave the hint in the way.
  await close.or(comments).waitFor();
  if (await close.isVisible()) await close.click();
}
const riverside = demoId('community riverside');

export const pictures: Pictures = {
  'reels, first visit': { route: '/reels', as: 'member' },
  reels: { route: '/reels', as: 'member', act: gotIt },
  'reels, comments': {
    route: `/reels?reelId=${demoId('reel riverside warm-up')}`,
    as: 'member',
    act: async (page) => {
      await gotIt(page);
      // The label ends in the count, so this finds the reel with exactly 2 comments, and a change
      // in the data has to be matched here.
      await page.getByRole('button', { name: /^(Comments|कमेंट), 2$/ }).click();
    },
  },
  'reel that is gone': { route: `/reels?reelId=gone&communityId=${riverside}`, as: 'member' },
  'reels of one community': { route: `/community/${riverside}/reels`, as: 'member', act: gotIt },
  'reels of a community, its team': { route: `/community/${riverside}/reels`, as: 'creator' },
  'reels, a planned one': {
    route: `/community/${riverside}/reels`,
    as: 'creator',
    // Opens the planned reel first, as the button for editing belongs to that reel.
    async act(page) {
      await page.getByRole('button', { name: /^Hills: short steps/ }).click();
      await page.getByRole('button', { name: /^(Edit the text or time|टेक्स्ट या समय बदलें)$/ }).click();
    },
  },
  'reels, a new one': {
    route: `/community/${riverside}/reels`,
    as: 'creator',
    act: (page) => page.getByRole('button', { name: /^(New reel|नई रील)$/ }).click(),
  },
  'reels, record': { route: `/community/${riverside}/reels/record`, as: 'creator' },
  'reels, post': {
    route: `/community/${riverside}/reels/post?assetId=${demoId('film morning-run')}&autoCc=1`,
    as: 'creator',
  },
  'reels, captions': {
    route: `/community/${riverside}/reels/captions?reelId=${demoId('reel riverside warm-up')}`,
    as: 'creator',
    // No element marks the moment when the captions are ready, so a fixed second and a half is
    // given to the page.
    act: (page) => page.waitForTimeout(1500),
  },
  'reels, captions by AI': {
    route: `/community/${riverside}/reels/ai-captions?reelId=${demoId('reel riverside warm-up')}`,
    as: 'creator',
  },
  'reels, clips by AI': {
    route: `/community/${riverside}/reels/ai-clips`,
    as: 'creator',
    // Goes as far as choosing a moment: the link is filled in, the search is started, and the
    // click on the first checkbox waits by itself until results are listed.
    async act(page) {
      await page.getByRole('textbox').first().fill('https://film.example/river_run01');
      await page.getByRole('button', { name: /^(Find the moments|पल ढूँढें)$/ }).click();
      await page.getByRole('checkbox').first().click();
    },
  },
  'reels, sent on': {
    route: '/reels',
    as: 'member',
    // The hint has to go before Share can be clicked; first() is needed because more than one reel
    // can be on the page.
    async act(page) {
      await gotIt(page);
      await page
        .getByRole('button', { name: /^(Share|शेयर करें)$/ })
        .first()
        .click();
    },
  },
  'reels, watched by a creator': { route: '/reels', as: 'creator', act: gotIt },
};
