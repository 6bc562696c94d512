import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { BenchRow, BenchRows } from '../lib/BenchRow';
import { callApi } from '../lib/callApi';
import { scrollThrough } from '../lib/frames';
import { median } from '../lib/median';
import { openProfile } from '../lib/openProfile';
import { signInOf } from '../lib/people';
import { signInBrowser } from '../lib/signInBrowser';
import { visit } from '../lib/visit';

const communityId = demoId('community riverside');
const groupId = demoId('group riverside tea');
const CHAT = `/community/${communityId}/groups/${groupId}`;
const NEWEST = 'Idlis are in the steel box';
const PAGE = 30;
const ROUNDS = 5;
const KEYS = 40;
/** The browser moves lists by itself only on displays as fine as a phone's. */
const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };

/** Counts the older messages that arrive, also between two looks. */
function countOlder(page: Page) {
  const older = { count: 0 };
  page.on('response', (response) => {
    if (response.url().includes('before=')) older.count += PAGE;
  });
  return older;
}

/** Scrolls up until so many older messages are there. */
async function readBack(page: Page, older: { count: number }, messages: number) {
  await page.getByText(NEWEST).last().waitFor();
  await page.evaluate(() => {
    const up = () => {
      for (const each of document.querySelectorAll('div'))
        if (each.scrollTop > 0) {
          // A list that is to open at its end stays there until a hand turns it.
          each.dispatchEvent(new WheelEvent('wheel', { deltaY: -60 }));
          each.scrollTop = 0;
        }
    };
    Object.assign(globalThis, { pull: setInterval(up, 16) });
  });
  while (older.count < messages) await page.waitForTimeout(50);
  await page.evaluate(() => clearInterval((globalThis as unknown as { pull: number }).pull));
  await page.waitForTimeout(1000);
}

/** Milliseconds from a key press until its letter is drawn, one for each key. */
async function typing(page: Page): Promise<number[]> {
  const field = page.getByRole('textbox', { name: 'Message' });
  await field.click();
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(globalThis, { times });
    document.addEventListener(
      'keydown',
      ({ timeStamp }) =>
        requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp))),
      true,
    );
  });
  await field.pressSequentially('a river '.repeat(KEYS / 8), { delay: 80 });
  return page.evaluate(() => (globalThis as unknown as { times: number[] }).times);
}

/** Megabytes that a page holds, after the rest has been swept away. */
async function memoryOf(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1_000_000;
}

/** Somebody else writes in the group, 20 times a second. */
async function chatter(api: string) {
  const { accessToken: token } = await callApi(api, 'post', '/v1/auth/login', { body: signInOf('creator') });
  let count = 0;
  const timer = setInterval(() => {
    const body = { kind: 'text' as const, body: `Cup ${++count} is ready`, attachments: [] };
    void callApi(api, 'post', '/v1/communities/{communityId}/groups/{groupId}/messages', {
      token,
      at: { communityId, groupId },
      body,
    }).catch(() => undefined);
  }, 50);
  return () => clearInterval(timer);
}

/** A chat beside the barest list of the same library. */
export const rows: BenchRows = async ({ browser, api, web, emptyWeb }) => {
  const member = await openProfile(browser, phone);
  await signInBrowser(member, { api, web, person: 'member' });
  const stranger = await openProfile(browser, phone);
  const row = (name: string, ours: number, base: number, unit: BenchRow['unit'] = 'ms'): BenchRow => ({
    name,
    ours,
    base,
    unit,
    limit: { ratio: 2 },
  });
  const bareList = (count: number, more = '') => `${emptyWeb}/list?rows=${count}${more}`;

  const opening = { ours: [] as number[], base: [] as number[] };
  for (let round = 0; round <= ROUNDS; round++) {
    const [ours, base] = [
      await visit(member, web + CHAT, NEWEST),
      await visit(stranger, bareList(PAGE), `${PAGE} Tea`),
    ];
    // The first visit saves what the later ones begin with.
    if (!round) continue;
    opening.ours.push(ours.ms);
    opening.base.push(base.ms);
  }

  const page = await member.newPage();
  const older = countOlder(page);
  const bare = await stranger.newPage();
  await page.goto(web + CHAT);
  await bare.goto(bareList(2000));
  await readBack(page, older, 2000);
  await scrollThrough(bare, false, 2000);
  const scrolled = { ours: await scrollThrough(page, true), base: await scrollThrough(bare, true) };

  await readBack(page, older, 5000 - PAGE);
  await bare.goto(bareList(5000));
  await bare.waitForTimeout(1000);
  const memory = { ours: await memoryOf(page), base: await memoryOf(bare) };

  await page.goto(web + CHAT);
  await bare.goto(bareList(PAGE, '&everyMs=50'));
  await page.getByText(NEWEST).last().waitFor();
  const stop = await chatter(api);
  const keys = { ours: await typing(page), base: await typing(bare) };
  stop();

  await member.close();
  await stranger.close();
  return [
    row('Chat with saved messages, until the newest is drawn', median(opening.ours), median(opening.base)),
    row(
      'Scrolled through 2,000 messages, late frames',
      scrolled.ours.latePercent,
      scrolled.base.latePercent,
      '%',
    ),
    {
      ...row(
        'Scrolled through 2,000 messages, longest frame',
        scrolled.ours.longestMs,
        scrolled.base.longestMs,
      ),
      limit: { ours: 50 },
    },
    row('Scrolled through 2,000 messages, work for a frame', scrolled.ours.workMs, scrolled.base.workMs),
    row('Key to letter while 20 messages a second arrive', median(keys.ours), median(keys.base)),
    {
      ...row('Memory after 5,000 messages', memory.ours, memory.base, 'MB'),
      // The bare list holds numbers, not messages.
      limit: { ours: 40 },
    },
  ];
};
