/*
 * Runs lookupAsset against a faked API and fake timers, to pin how it batches, keeps and forgets
 * answers. Each request's ids land in a shared list, and each test can swap the function that
 * answers them. The module's own maps outlive a test, so the setup signs in a new account every
 * time.
 */
import type { Asset } from '@/contract/asset';
import { spyOnApi } from '@/scripts/lib/spyOnApi';
import { thumbhashForId } from '@/core/images/thumbhashes';
import { useAuth } from '@/core/session/useAuth';

import { keptCount, lookupAsset } from './lookupAsset';

const asked: string[][] = [];
let answerWith: (ids: string[]) => object;
const record = (id: string) => ({ id, kind: 'image', status: 'ready', thumbhash: `hash ${id}` }) as Asset;

beforeEach(() => {
  jest.useFakeTimers();
  // A new account id makes the first lookup of the next test clear what earlier tests left in the
  // kept answers.
  useAuth.setState({ session: { account: { id: `someone ${Math.random()}` } } as never });
  asked.splice(0);
  // Answers come back in reverse order, so a lookup that matched them by position instead of by id
  // would fail.
  answerWith = (ids) => ({ data: { assets: ids.toReversed().map(record) }, response: { status: 200 } });
  spyOnApi('POST').mockImplementation((async (_: string, { body }: { body: { ids: string[] } }) => {
    asked.push(body.ids);
    return answerWith(body.ids);
  }) as never);
});
afterEach(() => jest.useRealTimers());

/**
 * 30 ms is just past the 25 ms during which callers are gathered, so a waiting batch has gone out
 * by then.
 */
const settle = () => jest.advanceTimersByTimeAsync(30);

test('callers of one moment share one request and keep its answer for four minutes', async () => {
  const [first, other, again] = [lookupAsset('A'), lookupAsset('B'), lookupAsset('A')];
  await settle();
  expect(asked).toEqual([['A', 'B']]);
  expect([await first, await other, await again]).toEqual([record('A'), record('B'), record('A')]);
  expect(thumbhashForId('A')).toBe('hash A');

  // An answer ages from the moment it was asked for: 30 + 239,000 ms is still under the 240,000
  // limit, and the next 1,000 ms take it over.
  await jest.advanceTimersByTimeAsync(239_000);
  await lookupAsset('A');
  expect(asked).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1000);
  void lookupAsset('A');
  await settle();
  expect(asked).toHaveLength(2);
});

test('many ids go out a hundred at a time, one request after another', async () => {
  let running = 0;
  answerWith = async (ids) => {
    running += 1;
    // Fails as soon as a second request starts before the first has been answered.
    expect(running).toBe(1);
    await new Promise((done) => setTimeout(done, 5));
    running -= 1;
    return { data: { assets: ids.map(record) }, response: { status: 200 } };
  };
  // The three requests take 5 ms each after the 25 ms window, 40 ms in all, which is why one
  // settle of 30 ms isn't enough.
  const answers = Promise.all(Array.from({ length: 250 }, (_, at) => lookupAsset(`many ${at}`)));
  await settle();
  await settle();
  expect(asked.map(({ length }) => length)).toEqual([100, 100, 50]);
  expect((await answers)[249]!.id).toBe('many 249');
});

test('what was not found fails alone and is asked for again', async () => {
  answerWith = (ids) => ({ data: { assets: ids.filter((id) => id !== 'gone').map(record) }, response: {} });
  const [gone, there] = [lookupAsset('gone').catch((error) => error), lookupAsset('there')];
  await settle();
  expect(await gone).toMatchObject({ code: 'asset.not_found', status: 404, message: 'File not found' });
  expect((await there).id).toBe('there');
  // The rejection is swallowed here because this second lookup matters just for the request it
  // causes.
  void lookupAsset('gone').catch(() => undefined);
  await settle();
  expect(asked.at(-1)).toEqual(['gone']);
});

test('a failed request keeps nothing', async () => {
  answerWith = () => ({ error: { code: 'busy', message: 'Later' }, response: { status: 503 } });
  const answer = lookupAsset('A').catch((error) => error);
  await settle();
  expect(await answer).toMatchObject({ code: 'busy', status: 503 });
  // The failed lookup must have removed its own entry, or the error would be handed out again for
  // minutes.
  expect(keptCount()).toBe(0);
});

test('nobody gets what was found for another account, and nobody who waits is forgotten', async () => {
  await Promise.all([lookupAsset('A'), settle()]);
  // B is still waiting to be sent when the account changes. Its entry survives the clearing of
  // kept answers, so the later lookup of B joins it, while A, already answered for the first
  // account, is requested anew.
  const waiting = lookupAsset('B');
  useAuth.setState({ session: { account: { id: 'another' } } as never });
  const answers = [waiting, lookupAsset('A'), lookupAsset('B')];
  await settle();
  expect(asked.at(-1)).toEqual(['B', 'A']);
  expect((await Promise.all(answers)).map(({ id }) => id)).toEqual(['B', 'A', 'B']);
});
