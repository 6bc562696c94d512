import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';

import { inParallel } from '@/scripts/lib/inParallel';
import { serveBuild } from '@/scripts/lib/serveBuild';

import { LIMIT_MS } from './patience';
import { type Journeys, Stage } from './Stage';

/** A browser takes more than a core while its app starts: with six at once on eight cores they wait for each other. */
const AT_ONCE = 4;
const SLOWEST = 10;
/** More than so many are no accident. */
const MOST_AGAIN = 20;
const PICTURES = '.cache/journeys';

export interface JourneyResult {
  name: string;
  ms: number;
  /** What went wrong; missing when all went well. */
  fault?: string;
}

async function allJourneys(): Promise<Journeys> {
  const files = readdirSync('journeys').filter((name) => name.endsWith('.ts'));
  const lists = await Promise.all(
    files.map((name) => import(`../${name}`) as Promise<{ journeys: Journeys }>),
  );
  const all: Journeys = {};
  lists.forEach(({ journeys }, at) => {
    for (const [name, play] of Object.entries(journeys)) {
      if (all[name]) throw new Error(`journeys/${files[at]}: another journey is called “${name}”, too.`);
      all[name] = play;
    }
  });
  return all;
}

/** Says what happened and leaves a picture of each phone at that moment. */
async function describeFault(name: string, stage: Stage, error: unknown): Promise<string> {
  const files = stage.pages.map((_, index) => `${PICTURES}/${name.replace(/\W+/g, '-')}-${index + 1}.png`);
  await Promise.all(
    stage.pages.map((page, index) => page.screenshot({ path: files[index] }).catch(() => undefined)),
  );
  const reason = error instanceof Error ? (error.stack ?? error.message) : String(error);
  return [reason, ...stage.troubles.slice(0, 10), ...files].join('\n');
}

async function playJourney(name: string, play: Journeys[string], web: string): Promise<JourneyResult> {
  const began = Date.now();
  const stage = await Stage.set(web);
  const late = wait(LIMIT_MS, undefined, { ref: false }).then(() => {
    throw new Error(`Not through after ${LIMIT_MS / 1000} s`);
  });
  try {
    await Promise.race([play(stage), late]);
    return { name, ms: Date.now() - began };
  } catch (error) {
    return { name, ms: Date.now() - began, fault: await describeFault(name, stage, error) };
  } finally {
    await stage.clear();
  }
}

/**
 * Once a journey has failed at a step, nobody waits any more for what that step was to open.
 * Its end must not take the other journeys with it.
 */
function forgetWhatNobodyAwaits(error: unknown) {
  const ofBrowser = error instanceof Error && /^[a-z]\w+\.\w+: /.test(error.message);
  if (!ofBrowser) throw error;
}

/** Plays the journeys whose name has one of the words in it, or all of them, on a finished web build. */
export async function runJourneys(
  folder: string,
  words: string[] = [],
  tell: (result: JourneyResult) => void = () => undefined,
): Promise<JourneyResult[]> {
  rmSync(PICTURES, { recursive: true, force: true });
  mkdirSync(PICTURES, { recursive: true });
  const chosen = Object.entries(await allJourneys()).filter(
    ([name]) => !words.length || words.some((word) => name.includes(word)),
  );
  process.on('unhandledRejection', forgetWhatNobodyAwaits);
  const web = await serveBuild(folder);
  const results = await inParallel(chosen, AT_ONCE, async ([name, play]) => {
    const result = await playJourney(name, play, web.url);
    tell(result);
    return result;
  });
  // On a busy machine one may be too slow for its neighbours: what failed is played once more, alone.
  const failed = results.filter(({ fault }) => fault);
  for (const first of failed.length <= MOST_AGAIN ? failed : []) {
    const again = await playJourney(first.name, Object.fromEntries(chosen)[first.name]!, web.url);
    tell(again);
    if (!again.fault) console.log(`needed a second try: ${first.name}\n${first.fault}`);
    results[results.indexOf(first)] = again;
  }
  web.stop();
  process.off('unhandledRejection', forgetWhatNobodyAwaits);
  if (results.length > SLOWEST) {
    const slowest = results.toSorted((a, b) => b.ms - a.ms).slice(0, SLOWEST);
    console.log(
      `The slowest journeys:\n${slowest.map(({ ms, name }) => `${Math.round(ms / 1000)} s  ${name}`).join('\n')}`,
    );
  }
  return results;
}
