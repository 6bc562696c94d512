/*
 * Lists pictures of the home page for different people, of search and discovery, and of gallery
 * samples. The same route serves several entries, so the person decides what is shown. Steps
 * either wait for a known text or press a button and pause.
 */
import type { Pictures } from '../lib/picture';

/**
 * The words must occur in the sample data of that section; otherwise the wait runs into its
 * timeout.
 */
const section = (name: string, words: RegExp): Pictures[string] => ({
  route: `/gallery?section=${name}`,
  as: 'member',
  act: (page) => page.getByText(words).first().waitFor(),
});

const day = (as: 'member' | 'creator'): Pictures[string] => ({
  route: '/',
  as,
  act: async (page) => {
    // The pattern ends in a dot and a space, so it matches a button whose name goes on after the
    // label.
    await page.getByRole('button', { name: /^(Your day|आपका दिन) · / }).click();
    await page.waitForTimeout(800);
  },
});

const bell: Pictures[string]['act'] = async (page) => {
  await page
    .getByRole('button', { name: /^(Alerts|अलर्ट), / })
    .last()
    .click();
  // A fixed pause of 800 milliseconds, as no element is named here that could be waited for.
  await page.waitForTimeout(800);
};

export const pictures: Pictures = {
  'homes: member': { route: '/', as: 'member' },
  'homes: newcomer': { route: '/', as: 'newcomer' },
  'homes: creator': { route: '/', as: 'creator' },
  'homes: moderator': { route: '/', as: 'moderator' },
  'homes: content manager': { route: '/', as: 'manager' },
  'homes: bell': { route: '/', as: 'creator', act: bell },
  'homes: discover': { route: '/discover', as: 'member' },
  'homes: search': { route: '/discover?q=ri', as: 'member' },
  'what is on, from samples': section('WhatsOnSamples', /Glaze day/),
  'my day as a member': day('member'),
  'my day as a creator': day('creator'),
  'my search': { route: '/discover?q=ne', as: 'member' },
  'my creators': { route: '/creator-posts', as: 'member' },
  'my rows': section('HomeRows', /Vikram/),
  'my saved lists': section('HomeDesigns', /Read only/),
};
