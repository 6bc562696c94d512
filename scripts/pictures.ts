import { mkdirSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';

import type { LocaleCode } from '@/contract/account';
import { startService } from '@/service/startService';

import { buildWeb } from './lib/buildWeb';
import { inParallel } from './lib/inParallel';
import { installBrowser } from './lib/installBrowser';
import { openBrowser } from './lib/openBrowser';
import type { PersonName } from './lib/people';
import { choosePictures, pictureLists } from './lib/pictureLists';
import { drawSheets } from './lib/pictureSheets';
import { runMain } from './lib/runMain';
import { serveBuild } from './lib/serveBuild';
import { takePlace } from './lib/withLock';
import { photographer, type Size, type Theme } from './lib/takePictures';

const HELP = `npm run pictures [name or address …] [-- options]
  --only phone,wide,light,dark,en,hi   only some of them
  --as member                          another person than the list says
  --height 2400                        a taller window, to see a long page whole
  --to folder                          where the pictures go (else pictures/<what was asked for>)`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    only: { type: 'string', default: '' },
    as: { type: 'string' },
    height: { type: 'string' },
    to: { type: 'string' },
    help: { type: 'boolean' },
  },
});

const wanted = values.only.split(',').filter(Boolean);
const pick = <T extends string>(all: T[]) => {
  const some = all.filter((one) => wanted.includes(one));
  return some.length ? some : all;
};

async function main() {
  if (values.help) return console.log(HELP);
  await installBrowser();
  const began = Date.now();
  const chosen = choosePictures(await pictureLists(), positionals, values.as as PersonName | undefined);
  const folder =
    values.to ?? `pictures/${positionals.join('-').replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'all'}`;
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });

  const build = await buildWeb({ allowMissing: true });
  build.missing.forEach((line) => console.log(line));
  await takePlace('browsers', 3);
  const web = await serveBuild(build.folder);
  const built = Date.now();

  const themes = pick<Theme>(['light', 'dark']);
  const sizes = pick<Size>(['phone', 'wide']);
  const results = await Promise.all(
    pick<LocaleCode>(['en', 'hi']).map(async (locale) => {
      const platform = await startService();
      platform.service.appUrl = web.url;
      const browser = await openBrowser(platform.url);
      const height = values.height ? Number(values.height) : undefined;
      const take = photographer({ browser, api: platform.url, web: web.url, folder, height });
      const pages = Object.entries(chosen).flatMap(([name, one]) =>
        sizes.map((size) => ({ name, one, size })),
      );
      const taken = await inParallel(pages, 3, ({ name, one, size }) =>
        take(name, one, locale, size, themes),
      );
      await browser.close();
      await platform.stop();
      return taken;
    }),
  );
  web.stop();

  const taken = results.flat();
  const sheets = await drawSheets(
    folder,
    taken.flatMap(({ shots }) => shots),
  );
  const problems = taken.flatMap((one) => one.problems);
  const seconds = (from: number, to: number) => ((to - from) / 1000).toFixed(1);
  console.log(
    `${taken.flatMap(({ shots }) => shots).length} pictures in ${folder}/ (build ${seconds(began, built)} s, pictures ${seconds(built, Date.now())} s)`,
  );
  sheets.forEach((sheet) => console.log(sheet));
  if (problems.length) console.log(`\nTo look into:\n${problems.join('\n')}`);
}

runMain(main);
