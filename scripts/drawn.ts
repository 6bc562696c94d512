import { parseArgs } from 'node:util';

import { startService } from '@/service/startService';

import { buildWeb } from './lib/buildWeb';
import { installBrowser } from './lib/installBrowser';
import { type Drawing, noteDrawings } from './lib/noteDrawings';
import { openBrowser } from './lib/openBrowser';
import { openProfile } from './lib/openProfile';
import type { PersonName } from './lib/people';
import { runMain } from './lib/runMain';
import { serveBuild } from './lib/serveBuild';
import { signInBrowser } from './lib/signInBrowser';

const HELP = `npm run drawn /address [-- options]
  --as creator       another person than the member
  --type words       writes them into the page's last field
  --lines 40         how many components to name for each step`;

const REST_MS = 5000;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: 'member' },
    type: { type: 'string' },
    lines: { type: 'string', default: '12' },
  },
});

function print({ atMs, drawn }: Drawing) {
  const lines = Object.entries(drawn).toSorted(([, a], [, b]) => b - a);
  const sum = lines.reduce((all, [, count]) => all + count, 0);
  console.log(`\n${atMs.toFixed(0)} ms: ${sum} drawn`);
  for (const [line, count] of lines.slice(0, Number(values.lines)))
    console.log(`${String(count).padStart(6)}  ${line}`);
}

/** Which components a page draws, step by step and why: while it opens from what is saved, and for each letter. */
async function main() {
  const [address] = positionals;
  if (!address) return console.log(HELP);
  await installBrowser();
  const { folder } = await buildWeb({ allowMissing: true, readable: true });
  const [app, platform] = await Promise.all([serveBuild(folder), startService({ port: 0 })]);
  const browser = await openBrowser(platform.url);
  const profile = await openProfile(browser, { viewport: { width: 390, height: 844 } });
  await signInBrowser(profile, { api: platform.url, web: app.url, person: values.as as PersonName });
  const page = await profile.newPage();
  await page.addInitScript(noteDrawings);
  const printAll = async (title: string) => {
    await page.waitForTimeout(REST_MS);
    console.log(`\n== ${title}`);
    (
      await page.evaluate(() => (globalThis as unknown as { drawings: Drawing[] }).drawings.splice(0))
    ).forEach(print);
  };
  await page.goto(app.url + address);
  await page.waitForTimeout(REST_MS);
  await page.reload();
  await printAll(address);
  if (values.type) await page.getByRole('textbox').last().click();
  for (const letter of values.type ?? '') {
    await page.keyboard.type(letter);
    await printAll(letter);
  }
  return process.exit(0);
}

runMain(main);
