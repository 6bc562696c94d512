import { buildWeb } from './lib/buildWeb';
import { installBrowser } from './lib/installBrowser';
import { laterMs, putForward } from './lib/otherClock';
import { runMain } from './lib/runMain';
import { takePlace } from './lib/withLock';

/** `npm run journeys [word …]`: plays the journeys with one of the words in their name. */
async function main() {
  await installBrowser();
  const { folder } = await buildWeb({ allowMissing: true });
  await takePlace('browsers', 3);
  if (laterMs) putForward(laterMs);
  // The demo world knows its day as soon as it is loaded.
  const { runJourneys } = await import('@/journeys/frame/runJourneys');
  const results = await runJourneys(folder, process.argv.slice(2), ({ name, ms, fault }) =>
    console.log(`${fault ? '✗' : '✓'} ${name} (${(ms / 1000).toFixed(1)} s)${fault ? `\n${fault}\n` : ''}`),
  );
  const failed = results.filter(({ fault }) => fault).length;
  console.log(`\n${results.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

runMain(main);
