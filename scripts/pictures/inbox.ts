/*
 * Lists pictures of a creator's inbox: threads, drafts and a thread within the messages page. A
 * thread's route joins the community's inbox with a chat id made from the handle and the member.
 * Several entries ask for an AI draft first and build on the state that leaves.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const inbox = (handle: string) => `/community/${demoId(`community ${handle}`)}/inbox`;
const thread = (handle: string, member: string) => `${inbox(handle)}/${demoId(`chat ${handle} ${member}`)}`;
/**
 * Takes no first or last match, so a pattern has to fit exactly one button or the click throws.
 */
const press = (page: Page, name: RegExp) => page.getByRole('button', { name }).click();

/**
 * Done once the Tone button is visible, which tells that the draft has arrived and lets a caller
 * press Tone next.
 */
async function draft(page: Page) {
  await press(page, /^(Draft with AI|AI से)/);
  await page.getByRole('button', { name: /^(Tone|अंदाज़)$/ }).waitFor();
}

export const pictures: Pictures = {
  'inbox thread, paid question': { route: thread('riverside', 'neha'), as: 'creator' },
  'inbox thread, past questions': { route: thread('chalk', 'arjun'), as: 'creator' },
  'inbox thread, lapsed': { route: thread('riverside', 'imran'), as: 'creator' },
  'inbox thread, sent unread': { route: thread('riverside', 'lakshmi'), as: 'creator' },
  'inbox thread, brand': { route: thread('riverside', 'rohit'), as: 'creator' },
  'inbox thread, draft': { route: thread('riverside', 'neha'), as: 'creator', act: draft },
  'inbox thread, tone': {
    route: thread('riverside', 'shabnam'),
    as: 'creator',
    // The press is chained to the draft, because Tone is not waited for until the draft was asked
    // for.
    act: (page) => draft(page).then(() => press(page, /^(Tone|अंदाज़)$/)),
  },
  'inbox thread, own reply to delete': {
    route: thread('chalk', 'arjun'),
    as: 'creator',
    // A right click on the last own message opens its menu, and the delete button is then looked
    // up in it. The anchored pattern leaves out articles whose names merely begin with You.
    act: async (page) => {
      await page
        .getByRole('article', { name: /^(You|आप)$/ })
        .last()
        .click({ button: 'right' });
      await page
        .getByRole('button', { name: /^(Delete for everyone|सबके लिए)/ })
        .last()
        .click();
      await page.waitForTimeout(700);
    },
  },
  'inbox thread, brand folded': {
    route: thread('riverside', 'rohit'),
    as: 'creator',
    act: (page) => draft(page),
  },
  'inbox thread, in a pane': {
    route: `/messages?open=m:${demoId('chat riverside neha')}`,
    as: 'creator',
  },
  'inbox drafts': { route: `${inbox('riverside')}/drafts`, as: 'creator' },
  'inbox drafts, without Pro': { route: `${inbox('ledger')}/drafts`, as: 'creator2' },
};
