/*
 * Opens the app and a bare page beside it in a browser and reports how much script and time each
 * needs until a given text is there. Profiles opened anew for one visit give the first visits,
 * while `member` and `stranger` stay open and are each visited once before the loop, so the loop
 * meets them as returning visitors. The loop collects times in `times`, whose medians become the
 * rows.
 */
import type { BenchRow, BenchRows } from '../lib/BenchRow';
import { median } from '../lib/median';
import { openProfile } from '../lib/openProfile';
import { signInBrowser } from '../lib/signInBrowser';
import { visit } from '../lib/visit';

const VISITS = 5;
const LIMITS = { kB: 500, ratio: 1.6 };

/** Until the first screen is there: the script it takes, and the time, on a first visit and on a later one. */
export const rows: BenchRows = async ({ browser, api, web, emptyWeb }) => {
  const firstVisit = async (url: string, text: string) => {
    const context = await openProfile(browser);
    const result = await visit(context, url, text);
    await context.close();
    return result;
  };

  const member = await openProfile(browser);
  await signInBrowser(member, { api, web, person: 'member' });
  const home = await visit(member, web, 'Riverside Runners');
  const stranger = await openProfile(browser);
  // Its script size is the base of both size rows. The visit also makes the ones behind
  // `emptyAgain` later visits.
  const empty = await visit(stranger, emptyWeb, 'empty');

  const times = {
    signedOut: [] as number[],
    empty: [] as number[],
    home: [] as number[],
    ready: [] as number[],
    emptyAgain: [] as number[],
  };
  let signedOutBytes = 0;
  // Side by side, so that whatever else the machine does slows both.
  for (let count = 0; count < VISITS; count++) {
    const start = await firstVisit(web, 'Sign in');
    // Overwritten in each round, so the row shows the size from the last one.
    signedOutBytes = start.scriptBytes;
    times.signedOut.push(start.ms);
    times.empty.push((await firstVisit(emptyWeb, 'empty')).ms);
    const later = await visit(member, web, 'Riverside Runners');
    // One visit gives two times: `seenMs` for the paint, `ms` for being ready.
    times.home.push(later.seenMs);
    times.ready.push(later.ms);
    times.emptyAgain.push((await visit(stranger, emptyWeb, 'empty')).ms);
  }

  const size = (name: string, bytes: number): BenchRow => ({
    name,
    ours: bytes / 1000,
    base: empty.scriptBytes / 1000,
    unit: 'kB',
    limit: { ours: LIMITS.kB },
  });
  // Without a `ratio` the row carries no bound, as with 'Home ready to use'.
  const time = (name: string, ours: number[], base: number[], ratio?: number): BenchRow => ({
    name,
    ours: median(ours),
    base: median(base),
    unit: 'ms',
    limit: { ratio },
  });
  return [
    size('Script until the start page', signedOutBytes),
    size('Script until home', home.scriptBytes),
    time('First paint, signed out, first visit', times.signedOut, times.empty, LIMITS.ratio),
    time('First paint of home, later visit', times.home, times.emptyAgain, LIMITS.ratio),
    time('Home ready to use, later visit', times.ready, times.emptyAgain),
  ];
};
