/*
 * Lists pictures of a community's about page for members and visitors, with its ways to report and
 * to leave, and of the pages for a paused or banned community.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const about = (handle: string) => `/community/${demoId(`community ${handle}`)}/about`;
/**
 * Kept as a bare id because two different routes need it, the notice of the pause and the chat.
 */
const paused = demoId('community jhatpat');

/**
 * Opens the report and picks its first reason, but stops there, so nothing is sent.
 */
async function report(page: Page) {
  await page.getByText(/Report this|शिकायत करें/).click();
  await page.getByRole('radio').first().click();
}

export const pictures: Pictures = {
  'about, as a member': { route: about('promptly'), as: 'moderator' },
  'about, as a visitor': { route: about('tadka'), as: 'newcomer' },
  'about, report': { route: about('ledger'), as: 'member', act: report },
  'about, leave': {
    route: about('ledger'),
    as: 'member',
    act: (page) => page.getByText(/Leave this|कम्युनिटी छोड़ें/).click(),
  },
  'about, paused': { route: `/community-suspended/${paused}`, as: 'manager' },
  'about, paused chat': {
    route: `/community/${paused}/groups/${demoId('group jhatpat everyone')}`,
    as: 'manager',
  },
  'about, banned': { route: '/community-banned/tadka', as: 'member' },
};
