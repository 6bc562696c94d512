/*
 * Times the way from saved text back to a filled query client, against a plain `JSON.parse` of the
 * same text. The text is made once, by filling a client until its serialized form reaches
 * `MAX_PERSIST_CHARS`, and both measurements then read it in each round.
 */
import { hydrate, QueryClient } from '@tanstack/react-query';

import { MAX_PERSIST_CHARS } from '@/core/cache/keepNewest';
import { openSaved, PERSIST_BUSTER, savedStateOf, serializeFor } from '@/core/cache/persistedCache';

import type { BenchRows } from '../lib/BenchRow';
import { median } from '../lib/median';

const ROUNDS = 15;
const OWNER = 'asha';

/** A saved cache as large as it may get: many short lists, a few long ones. */
function largestCache() {
  const client = new QueryClient();
  const row = (id: string) => ({
    id,
    name: `Group ${id}`,
    unreadCount: 3,
    lastMessagePreview: 'See you at six',
  });
  let text = '';
  // The text is made anew only at lists 0, 20, 40 and so on, so the length tested here may lag
  // behind the client.
  for (let list = 0; text.length < MAX_PERSIST_CHARS; list++) {
    // Every tenth list has 200 rows and the others 20, so ten lists hold 380.
    const rows = Array.from({ length: list % 10 ? 20 : 200 }, (_, at) => row(`${list}-${at}`));
    client.setQueryData(['communities', `c${list}`, 'groups'], rows);
    if (list % 20 === 0)
      text = serializeFor(OWNER)({
        buster: PERSIST_BUSTER,
        timestamp: Date.now(),
        clientState: savedStateOf(client),
      });
  }
  return text;
}

function msOf(work: () => unknown) {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** Opening with saved data should cost little more than reading its text. */
export const rows: BenchRows = async () => {
  const text = largestCache();
  const restore: number[] = [];
  const parse: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    restore.push(
      msOf(() => {
        const saved = openSaved(text, OWNER, Date.now());
        // A string in place of a state means nothing was restored, and timing that would look
        // fast.
        if (typeof saved === 'string') throw new Error(`Not restored: ${saved}`);
        hydrate(new QueryClient(), saved.state);
      }),
    );
    parse.push(msOf(() => JSON.parse(text)));
  }
  const name = 'Restoring 1,000,000 characters, against parsing them';
  return [{ name, ours: median(restore), base: median(parse), unit: 'ms' }];
};
