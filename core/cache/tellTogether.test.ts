/*
 * Checks when screens hear of changes: news at a limited pace, one's own changes at once. The
 * scheduler and its time of the last news are shared by both tests, so fake timers go in before it
 * is installed, and each test opens a screen of its own.
 */
import { notifyManager, QueryClient, QueryObserver } from '@tanstack/react-query';

import { asNews, installTellTogether } from './tellTogether';

beforeAll(() => {
  jest.useFakeTimers();
  installTellTogether();
});
afterAll(() => jest.useRealTimers());

/** A screen that notes each time it would draw. */
function openScreen() {
  const client = new QueryClient();
  const drawn: unknown[] = [];
  const observer = new QueryObserver(client, { queryKey: ['chat'], enabled: false });
  observer.subscribe(notifyManager.batchCalls(() => drawn.push(observer.getCurrentResult().data)));
  // A second is longer than the 200 ms between news, so the first message of each test is due at
  // once.
  jest.advanceTimersByTime(1000);
  drawn.splice(0);
  return { drawn, say: (words: unknown) => void client.setQueryData(['chat'], words) };
}

test('a busy chat is drawn a few times a second, its first message at once and the last one soon', () => {
  const { drawn, say } = openScreen();
  asNews(() => say(0));
  jest.advanceTimersByTime(1);
  expect(drawn.at(-1)).toBe(0);
  for (let count = 1; count <= 20; count++) {
    asNews(() => say(count));
    jest.advanceTimersByTime(50);
  }
  jest.advanceTimersByTime(200);
  expect(drawn.at(-1)).toBe(20);
  // Whatever came together is told together.
  expect(new Set(drawn).size).toBeLessThanOrEqual(7);
});

test('what I do shows at once, with the news that waited', () => {
  const { drawn, say } = openScreen();
  asNews(() => say('first'));
  jest.advanceTimersByTime(1);
  asNews(() => say('second'));
  jest.advanceTimersByTime(10);
  expect(drawn.at(-1)).toBe('first');
  // Said outside `asNews`, this is due now and replaces the later timer; the waiting calls go out
  // with it.
  say('mine');
  jest.advanceTimersByTime(1);
  expect(drawn.at(-1)).toBe('mine');
});
