import type { BenchRows } from '../lib/BenchRow';
import { openProfile } from '../lib/openProfile';
import { signInBrowser } from '../lib/signInBrowser';
import { drawnAt, noteDrawn } from '../lib/visit';

/** A wide window shows the day beside the communities; on a phone it stands below them, and comes later. */
const PHONE = { viewport: { width: 390, height: 844 } };
const WATCHED_MS = 3000;
/** The drawing is noted a moment after the app has noted it. */
const LATE_MS = 200;
/** What home goes on with by itself: its pictures, the sound of a press, and the live connection. */
const ASKED = /\/v1\/(public\/assets|realtime)\/|\/assets\/|^data:|\/fonts\//;
const LIVE = 'minReconnectDelay';

/** What the app loads by itself right after home is there, while the person reads. It should be nothing. */
export const rows: BenchRows = async ({ browser, api, web }) => {
  const member = await openProfile(browser, PHONE);
  await signInBrowser(member, { api, web, person: 'member' });
  const page = await member.newPage();
  await noteDrawn(page, 'Riverside Runners');
  await page.goto(web);
  await drawnAt(page);
  // The second visit finds the data and the code of the first.
  await page.waitForTimeout(WATCHED_MS * 3);
  await page.reload();
  const from = await drawnAt(page);
  await page.waitForTimeout(WATCHED_MS);
  const unasked = await page.evaluate(
    async ([start, end, live]) => {
      const urls = performance
        .getEntriesByType('resource')
        .filter(({ startTime }) => startTime > start && startTime < end)
        .map(({ name }) => name);
      const isLive = await Promise.all(
        urls.map(async (url) => url.endsWith('.js') && (await (await fetch(url)).text()).includes(live)),
      );
      return urls.filter((_, at) => !isLive[at]);
    },
    [from, from + WATCHED_MS - LATE_MS, LIVE] as const,
  );
  await member.close();
  const requests = unasked.filter((url) => !ASKED.test(url));
  for (const url of requests) console.log(`  unasked: ${url}`);
  return [
    {
      name: 'Unasked requests in the first 3 s of home',
      ours: requests.length,
      base: 0,
      unit: '',
      limit: { ours: 0 },
    },
  ];
};
