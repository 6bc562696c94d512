/*
 * Pictures horoscopes, clinic posts and shoppable outfits across several demo communities. The
 * routes are built from `home` and `group`, and the acts pick a sign, open a sheet or fill in a
 * form before the picture. Labels are matched in English and Hindi, so most steps work in both
 * languages.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const home = (handle: string) => `/community/${demoId(`community ${handle}`)}`;
const group = (handle: string, key: string) => `${home(handle)}/groups/${demoId(`group ${handle} ${key}`)}`;
const press = (page: Page, name: RegExp) => page.getByRole('button', { name }).first().click();
/**
 * Picks the last radio of that name, as a page may hold more than one set of signs.
 */
const pickLeo = (page: Page) =>
  page
    .getByRole('radio', { name: /^(Leo|सिंह)$/ })
    .last()
    .click();
const openShop = (page: Page) => press(page, /^(Shop the look|यह लुक ख़रीदें)$/);

export const pictures: Pictures = {
  'sign asked': { route: group('taara', 'daily'), as: 'manager' },
  'sign page': { route: `${home('taara')}/horoscope`, as: 'moderator', act: pickLeo },
  'sign card': { route: group('taara', 'daily'), as: 'moderator', act: pickLeo },
  'sign post': {
    route: `${group('taara', 'daily')}/post/${demoId('post taara today')}`,
    as: 'moderator',
    act: pickLeo,
  },
  'sign form': {
    route: `${home('taara')}/growth/compose/horoscope`,
    as: 'manager',
    act: (page) => press(page, /^(Details|ब्योरा)$/),
  },
  'sign notes': {
    route: `${home('riverside')}/growth/compose/horoscope-notes`,
    as: 'creator',
    // Order matters for the result: the text is written first, then a button with 12 in its name
    // is pressed, and the sign is chosen last.
    act: async (page) => {
      await page.getByRole('textbox').fill('A calm day. Good for letters.');
      await press(page, /12/);
      await pickLeo(page);
    },
  },
  'clinic fix': { route: group('promptly', 'clinic'), as: 'manager' },
  'clinic review': { route: group('promptly', 'updates'), as: 'moderator' },
  'clinic review page': {
    route: `${group('promptly', 'updates')}/post/${demoId('post promptly review')}`,
    as: 'moderator',
  },
  'outfit card': { route: group('dhaaga', 'looks'), as: 'moderator' },
  'outfit sheet': { route: group('dhaaga', 'looks'), as: 'moderator', act: openShop },
  'outfit sizes': {
    route: group('dhaaga', 'looks'),
    as: 'moderator',
    // The sizes button is pressed after the sheet's own button, since the second press builds on
    // the first.
    act: async (page) => {
      await openShop(page);
      await press(page, /^(Pick your sizes|अपना साइज़ चुनें)$/);
    },
  },
  'outfit tiles': { route: `${home('dhaaga')}/market`, as: 'moderator' },
  'outfit form': {
    route: `${home('dhaaga')}/growth/compose/look`,
    as: 'manager',
    act: async (page) => {
      // Starts listening before the press. A chooser that opened before anyone waited for it would
      // be missed.
      const chooser = page.waitForEvent('filechooser');
      await press(page, /^(Add a photo|फ़ोटो जोड़ें)$/);
      // The path is relative, so it resolves against the working directory, which must be the
      // project root.
      await (await chooser).setFiles('service/assets/scenes/indigo-look.webp');
      const photo = page.getByRole('button', { name: /^(Tag a piece|चीज़ टैग करें)$/ });
      // Clicks two spots on the photo one after the other, measured in pixels from its top left
      // corner.
      for (const position of [
        { x: 10, y: 10 },
        { x: 140, y: 150 },
      ])
        await photo.click({ position });
    },
  },
};
