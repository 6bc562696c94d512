/*
 * Compares scrolling through a long feed with scrolling through a bare list in the same kind of
 * phone window. It first posts the messages through the API, then opens the feed as a member and
 * loads it to its oldest post, so that the measured scrolling does not wait for further pages.
 * Both lists are then scrolled one after the other.
 */
import type { Page } from 'playwright-core';

import type { BenchRow, BenchRows } from '../lib/BenchRow';
import { callApi } from '../lib/callApi';
import { scrollThrough } from '../lib/frames';
import { openProfile } from '../lib/openProfile';
import { signInOf } from '../lib/people';
import { signInBrowser } from '../lib/signInBrowser';

const POSTS = 300;
/**
 * The colon keeps this from matching "Week 10:" or "Week 100:".
 */
const OLDEST = 'Week 1:';
const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };

/** The creator fills a channel. The posts stay: that is why this file comes last. */
async function fillChannel(api: string) {
  const { accessToken: token } = await callApi(api, 'post', '/v1/auth/login', { body: signInOf('creator') });
  const { posts } = await callApi(api, 'get', '/v1/me/groups/channel-posts', { token });
  // Needs a channel post by the creator to be there already; its community and group receive the
  // new posts.
  const { communityId, groupId } = posts.find(({ post }) => post.author.isMe)!;
  for (let week = 1; week <= POSTS; week++) {
    // The length varies: weeks 1, 2, 3 and 4 repeat the sentence 4, 3, 2 and 1 times, and then it
    // starts over.
    const body = `Week ${week}: ${'Easy run by the river, then stretching. '.repeat(1 + ((week * 7) % 4))}`;
    await callApi(api, 'post', '/v1/communities/{communityId}/groups/{groupId}/messages', {
      token,
      at: { communityId, groupId },
      body: { kind: 'text', body, attachments: [] },
    });
  }
}

/** Scrolls down until all pages are there. */
async function readOn(page: Page) {
  // Listening starts before the scrolling, so the response with the oldest post cannot slip by. A
  // body that cannot be read counts as empty.
  const last = page.waitForResponse(
    async (response) =>
      response.url().includes('/v1/') && (await response.text().catch(() => '')).includes(OLDEST),
    { timeout: 120_000 },
  );
  const pull = await page.evaluate(() =>
    window.setInterval(() => {
      // Sets every `div`, so it need not know which one scrolls; the others ignore it.
      for (const each of document.querySelectorAll('div')) each.scrollTop = each.scrollHeight;
    }, 50),
  );
  await last;
  await page.evaluate((timer) => clearInterval(timer), pull);
  await page.waitForTimeout(1000);
}

/** The feed, as one of the lists that are read from the top, beside the barest list of the same library. */
export const rows: BenchRows = async ({ browser, api, web, emptyWeb }) => {
  await fillChannel(api);
  const member = await openProfile(browser, phone);
  await signInBrowser(member, { api, web, person: 'member' });
  const stranger = await openProfile(browser, phone);
  const [page, bare] = [await member.newPage(), await stranger.newPage()];
  await page.goto(`${web}/feed`);
  await readOn(page);
  // Twice as many rows as posts, 600 for 300, and the wait is for the text of number 600.
  await bare.goto(`${emptyWeb}/list?rows=${POSTS * 2}`);
  await bare.getByText(`${POSTS * 2} Tea`).waitFor();
  const [ours, base] = [await scrollThrough(page, false), await scrollThrough(bare, false)];
  await member.close();
  await stranger.close();

  const row = (what: string, field: keyof typeof ours, limit: BenchRow['limit']): BenchRow => ({
    name: `Scrolled through a feed of ${POSTS}, ${what}`,
    ours: ours[field],
    base: base[field],
    unit: 'ms',
    limit,
  });
  return [
    row('longest frame', 'longestMs', { ours: 100 }),
    row('work for a frame', 'workMs', { ratio: 1.4 }),
  ];
};
