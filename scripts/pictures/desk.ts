/*
 * Lists pictures of one community's moderation queue by tab, plus a design gallery and a
 * moderator's own page. Most entries come from one helper that puts the tab in the query and signs
 * in a moderator; the orders entry spells out its route because it needs the creator.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The order matters: the press on More has to come first, as the second button is looked for after
 * it. Both patterns accept English or Hindi labels.
 */
async function openMember(page: Page) {
  await page
    .getByRole('button', { name: /^(More|और)$/ })
    .first()
    .click();
  await page.getByRole('button', { name: /^Act on |पर भी/ }).click();
}

const queue = `/community/${demoId('community riverside')}/moderation-queue`;
/**
 * The const assertion keeps 'moderator' a literal type, so the result still fits Pictures when
 * spread.
 */
const desk = (tab: string) => ({ route: `${queue}?tab=${tab}`, as: 'moderator' }) as const;

export const pictures: Pictures = {
  'desk, held posts': desk('queue'),
  'desk, a member': { ...desk('queue'), act: openMember },
  'desk, appeals': desk('appeals'),
  'desk, reports': desk('reports'),
  'desk, requests': desk('requests'),
  'desk, orders': { route: `${queue}?tab=help`, as: 'creator' },
  'desk, rules': desk('rules'),
  'desk, phrases': desk('phrases'),
  'desk designs': { route: '/gallery?section=DeskDesigns' },
  'desk of a moderator': { route: '/moderation', as: 'moderator' },
};
