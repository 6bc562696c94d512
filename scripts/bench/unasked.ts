import type { BenchRows } from '../lib/BenchRow';
import { openProfile } from '../lib/openProfile';
import { signInBrowser } from '../lib/signInBrowser';

const WATCHED_MS = 3000;
/** What home itself goes on with: its pictures, and the live connection. */
const ASKED = /\/v1\/(public\/assets|realtime)\/|^data:|\.(png|jpg|webp|svg|woff2|ttf)(\?|$)/;

/** What the app loads by itself right after home is there, while the person reads. It should be nothing. */
export const rows: BenchRows = async ({ browser, api, web }) => {
  const member = await openProfile(browser);
  await signInBrowser(member, { api, web, person: 'member' });
  const page = await member.newPage();
  const home = page.getByText('Riverside Runners').first();
  await page.goto(web);
  await home.waitFor();
  // The second visit finds the data and the code of the first.
  await page.waitForTimeout(WATCHED_MS * 3);
  await page.reload();
  await home.waitFor();
  const unasked = await page.evaluate(async (ms) => {
    const paintedAt = performance.now();
    await new Promise((resolve) => setTimeout(resolve, ms));
    return performance
      .getEntriesByType('resource')
      .filter(({ startTime }) => startTime > paintedAt)
      .map(({ name }) => name);
  }, WATCHED_MS);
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
