/*
 * Sets up pictures of the message list for different accounts, with a chat opened through the
 * query string, a chat menu held open, or chats archived beforehand. Where the data must change
 * first, the route is a function that calls the API with the viewer's own token and then returns
 * the path.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { callApi } from '../lib/callApi';
import type { AskAs, Pictures } from '../lib/picture';

const row = (page: Page, name: RegExp) => page.getByRole('button', { name }).first();

/**
 * The menu opens on a right click; nothing in it is waited for, so the fixed pause gives it time
 * to draw.
 */
async function hold(page: Page) {
  await row(page, /Riverside Runners/).click({ button: 'right' });
  await page.waitForTimeout(400);
}

/**
 * Archives two groups before the page is opened, one request after the other, so the list has rows
 * by the time its path is returned.
 */
async function archiveSome({ api, token }: AskAs) {
  for (const key of ['crew', 'updates']) {
    const body = { kind: 'group', subjectId: demoId(`group riverside ${key}`) } as const;
    await callApi(api, 'post', '/v1/me/archived-chats', { token, body });
  }
  return '/archived';
}

export const pictures: Pictures = {
  'messages of a member': { route: '/messages', as: 'member' },
  'messages of a creator': { route: '/messages', as: 'creator' },
  'messages of a newcomer': { route: '/messages', as: 'newcomer' },
  'messages, groups': { route: '/messages?tab=groups', as: 'member' },
  'messages, groups of one community': {
    route: `/messages?open=g:${demoId('group riverside crew')}`,
    as: 'member',
  },
  'messages, a direct chat beside the list': {
    route: `/messages?open=d:${demoId('chat riverside arjun')}`,
    as: 'member',
  },
  'messages, a thread beside the list': {
    route: `/messages?open=m:${demoId('chat riverside arjun')}`,
    as: 'creator',
  },
  'messages, paid questions': { route: '/paid-questions', as: 'creator' },
  'messages, a held chat': { route: '/messages', as: 'member', act: hold },
  'messages, archived': {
    route: archiveSome,
    as: 'moderator',
  },
};
