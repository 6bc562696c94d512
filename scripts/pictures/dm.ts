/*
 * Maps titles to direct chats in demo communities. The state shown depends on the pairing of
 * community and person, with a query for a lane, tab or order where needed; just two entries also
 * act on the page.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The query is appended as it stands, so it must bring its own question mark and be encoded
 * already, as in Order%201042.
 */
const chat = (handle: string, query = '') => `/community/${demoId(`community ${handle}`)}/dm${query}`;

/**
 * Sends a question and stops once a first radio button is visible, so the choice that follows the
 * send is on screen.
 */
async function askWithoutCredits(page: Page) {
  await page.getByRole('textbox').fill('Which size for me?');
  await page.getByRole('button', { name: /^(Send message|मैसेज भेजें)$/ }).click();
  await page.getByRole('radio').first().waitFor();
}

export const pictures: Pictures = {
  'direct chat': { route: chat('riverside'), as: 'member' },
  'direct chat, paid questions': { route: chat('chalk', '?lane=priority'), as: 'member' },
  'direct chat, empty': { route: chat('ledger', '?order=Order%201042'), as: 'member' },
  'direct chat, top-up': { route: chat('dhaaga', '?lane=priority'), as: 'manager', act: askWithoutCredits },
  'direct chat, used up': { route: chat('dhaaga'), as: 'moderator' },
  'direct chat, blocked': { route: chat('nanhe'), as: 'moderator' },
  'direct chat, muted': { route: chat('taara'), as: 'moderator' },
  'direct chat, for plans': { route: chat('promptly'), as: 'moderator' },
  'direct chat, closed': { route: chat('nanhe'), as: 'creator' },
  'direct chat, enquiry sent': { route: chat('riverside', '?tab=work&sent=1'), as: 'member' },
  'direct chat, designs': {
    route: '/gallery?section=ChatsDesigns',
    // A text from the sample chats stands for the whole section having been drawn.
    act: (page) => page.getByText('Neha Kulkarni').waitFor(),
  },
};
