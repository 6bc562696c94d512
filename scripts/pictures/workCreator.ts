/*
 * Pictures the creator's side of made-to-order work: the inbox, requests in each state, and the
 * forms to quote, deliver or decline. `request` builds on `at`, and its second argument opens a
 * page below the request.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (path: string) =>
  ({ route: `/community/${demoId('community riverside')}${path}`, as: 'creator' }) as const;
/**
 * `request('neha', '/quote')` ends in the id of 'work request riverside neha' followed by
 * `/quote`; without a page it is the request itself.
 */
const request = (key: string, page = '') => at(`/work/${demoId(`work request riverside ${key}`)}${page}`);

const press = (page: Page, name: RegExp) => page.getByRole('button', { name }).first().click();

export const pictures: Pictures = {
  'made by me, inbox': at('/work'),
  'made by me, new': request('neha'),
  'made by me, quoted': request('arjun quoted'),
  'made by me, changes': request('shabnam changes_requested'),
  'made by me, paid': request('dev paid'),
  'made by me, rest': request('ananya proof_sent'),
  'made by me, problem': request('imran disputed'),
  'made by me, shipped': request('sunita delivered'),
  'made by me, rated': request('sunita accepted'),
  'made by me, unpaid': request('lakshmi accepted'),
  'made by me, price': request('neha', '/quote'),
  'made by me, deliver': {
    ...request('rohit in_progress', '/deliver'),
    async act(page) {
      // Listening starts before the press, as the chooser may open at once.
      const choosing = page.waitForEvent('filechooser');
      await press(page, /^(Add a file|फ़ाइल जोड़ें)$/);
      // The file exists only in memory and needs no copy on disk. It has just the first marker of
      // a PDF, not a readable document.
      const buffer = Buffer.from('%PDF-1.4 plan');
      await (await choosing).setFiles({ name: 'Back to running.pdf', mimeType: 'application/pdf', buffer });
      // The switch appearing is the sign that the form has taken the file.
      await page.getByRole('switch').waitFor();
    },
  },
  'made by me, decline': {
    ...request('neha'),
    act: (page) => press(page, /^(I cannot make this|यह मुझसे नहीं बनेगा)$/),
  },
  'made by me, notes': {
    ...request('dev paid'),
    async act(page) {
      // The notes are reached through the menu, so it has to open first.
      await press(page, /^(More|और)$/);
      await page.getByText(/^(My notes|मेरे नोट)$/).click();
    },
  },
  'made by me, settings': at('/work/settings'),
  'made by me, money': at('/commissions'),
};
