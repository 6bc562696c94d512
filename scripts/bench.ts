import { readdirSync } from 'node:fs';

import { startService } from '@/service/startService';

import type { BenchRow, BenchRows } from './lib/BenchRow';
import { buildEmptyApp } from './lib/buildEmptyApp';
import { buildWeb } from './lib/buildWeb';
import { installBrowser } from './lib/installBrowser';
import { openBrowser } from './lib/openBrowser';
import { runMain } from './lib/runMain';
import { serveBuild } from './lib/serveBuild';

const isTooMuch = ({ ours, base, limit }: BenchRow) =>
  ours > (limit?.ours ?? Infinity) || (base > 0 && ours / base > (limit?.ratio ?? Infinity));

function print(row: BenchRow) {
  const amount = (value: number) => `${value.toFixed(0)} ${row.unit}`.trim().padStart(9);
  const ratio = row.base ? `${(row.ours / row.base).toFixed(2)}×` : '';
  const note = isTooMuch(row) ? '  ← too much' : '';
  console.log(`${row.name.padEnd(52)}${amount(row.ours)}${amount(row.base)}  ${ratio}${note}`);
}

/** `npm run bench [word …]`: the rows of the files in `scripts/bench` whose name has one of the words. */
async function main() {
  await installBrowser();
  const words = process.argv.slice(2);
  const files = readdirSync('scripts/bench').filter(
    (name) => name.endsWith('.ts') && (!words.length || words.some((word) => name.includes(word))),
  );
  const { folder } = await buildWeb({ allowMissing: true });
  const emptyFolder = await buildEmptyApp();
  const [app, empty, platform] = await Promise.all([
    serveBuild(folder),
    serveBuild(emptyFolder),
    startService({ port: 0 }),
  ]);
  const browser = await openBrowser(platform.url);
  const place = { browser, api: platform.url, web: app.url, emptyWeb: empty.url, folder };
  console.log(`${''.padEnd(52)}${'app'.padStart(9)}${'against'.padStart(9)}`);
  let failed = 0;
  for (const file of files) {
    try {
      const { rows } = (await import(`./bench/${file}`)) as { rows: BenchRows };
      const measured = await rows(place);
      const lost = measured.filter(({ ours, base }) => !Number.isFinite(ours) || !Number.isFinite(base));
      if (lost.length) throw new Error(`Not measured: ${lost.map(({ name }) => name).join(', ')}`);
      measured.forEach(print);
    } catch (error) {
      failed++;
      console.log(`✗ ${file}: ${error instanceof Error ? error.message : String(error)}`);
    }
  }
  await browser.close();
  await platform.stop();
  process.exit(failed ? 1 : 0);
}

runMain(main);
