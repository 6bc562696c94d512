import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import { withLock } from './withLock';

interface Kept<Result> {
  beganAt: number;
  result: Result;
}

/**
 * Work that several people ask for at the same time is done once: whoever had to wait takes the result of a run that
 * began after they asked, as it holds their changes, whatever others have changed since.
 */
export async function sharedRun<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const askedAt = Date.now();
  const note = `.cache/last-${name}.json`;
  return withLock(`.cache/${name}.lock`, async () => {
    const last = existsSync(note) && (JSON.parse(readFileSync(note, 'utf8')) as Kept<Result>);
    if (last && last.beganAt > askedAt) return last.result;
    const beganAt = Date.now();
    const result = await work();
    writeFileSync(note, JSON.stringify({ beganAt, result } satisfies Kept<Result>));
    return result;
  });
}
