/*
 * Lists pictures of posts shown as cards in group chats, and of a poll whose question is pressed
 * before the picture.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The handle goes into both ids: `group('chalk', 'daily')` uses `community chalk` and `group chalk
 * daily`.
 */
const group = (handle: string, key: string) =>
  `/community/${demoId(`community ${handle}`)}/groups/${demoId(`group ${handle} ${key}`)}`;

const stall = group('riverside', 'stall');

const openVoters = (page: Page) => page.getByText('Tea or coffee?').click();

/** `--height 5000` shows most of their cards. */
export const pictures: Pictures = {
  'card posts: market notes': { route: group('ledger', 'morning'), as: 'member' },
  'card posts: tests': { route: group('chalk', 'daily'), as: 'member' },
  'card posts: voters': { route: `${stall}/post/${demoId('post poll tea')}`, as: 'creator', act: openVoters },
};
