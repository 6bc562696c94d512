/*
 * Checks the small launch helpers under fake timers: the gate, the limited runner, the timeout and
 * the shortening of paths. The gate is given a paint and an idle queue that the test works by
 * hand, so each of its stages can be seen apart.
 */
import { createLaunchGate } from './createLaunchGate';
import { runLimited } from './runLimited';
import { safePath } from './safePath';
import { withTimeout } from './withTimeout';

beforeEach(() => {
  jest.useFakeTimers();
});

function gate() {
  // Idle callbacks are only collected; a test runs them when it wants the idle moment to come.
  const idle: (() => void)[] = [];
  let paint = () => {};
  const painted = new Promise<void>((resolve) => {
    paint = resolve;
  });
  const made = createLaunchGate({ painted, setTimeout, whenIdle: (callback) => idle.push(callback) });
  return { ...made, idle, paint };
}

test('the gate opens at the first idle moment three seconds after the paint, for everyone in order', async () => {
  const { idle, paint, ...launch } = gate();
  const calls: string[] = [];
  launch.onOpen(() => calls.push('first'));
  launch.onOpen(() => {
    throw new Error('second');
  });
  void launch.whenOpen().then(() => calls.push('promise'));
  launch.onOpen(() => calls.push('third'));
  paint();
  await jest.advanceTimersByTimeAsync(2999);
  expect(idle).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(1);
  // The wait is over, but the gate still needs the idle callback.
  expect(launch.isOpen()).toBe(false);
  idle[0]!();
  await jest.advanceTimersByTimeAsync(0);
  // `promise` comes last though it was registered before `third`: its `then` runs only after the
  // plain callbacks are through. The one that threw stopped nobody.
  expect(calls).toEqual(['first', 'third', 'promise']);
  launch.onOpen(() => calls.push('at once'));
  expect(calls.at(-1)).toBe('at once');
});

test('a touch opens it without the wait, also before the paint, and only once', async () => {
  const { idle, paint, ...launch } = gate();
  launch.touched();
  launch.touched();
  paint();
  // Long enough for the timer of the paint to fire too; the gate is already settling and asks for
  // no second idle moment.
  await jest.advanceTimersByTimeAsync(5000);
  expect(idle).toHaveLength(1);
  idle[0]!();
  expect(launch.isOpen()).toBe(true);
});

test('tasks run in order, so many at once, and a failure stops nothing', async () => {
  const log: string[] = [];
  const task = (name: string, ms: number) => async () => {
    log.push(`${name} starts`);
    await new Promise((resolve) => setTimeout(resolve, ms));
    log.push(`${name} ends`);
    if (name === 'b') throw new Error(name);
  };
  // Two run at once here: `b` fails at 10 ms, `c` takes its place and ends at 20, and `a` ends at
  // 30.
  const done = runLimited([task('a', 30), task('b', 10), task('c', 10)]);
  await jest.advanceTimersByTimeAsync(30);
  await done;
  expect(log).toEqual(['a starts', 'b starts', 'b ends', 'c starts', 'c ends', 'a ends']);
  await runLimited([], 0);
});

test('waiting ends after the time, and leaves no timer behind when the work was faster', async () => {
  const late = withTimeout(new Promise(() => {}), 100);
  const fast = withTimeout(Promise.resolve('done'), 100);
  await expect(fast).resolves.toBe('done');
  // The rejection is awaited before the clock moves, so that it never goes unhandled.
  await Promise.all([expect(late).rejects.toThrow('timeout'), jest.advanceTimersByTimeAsync(100)]);
  expect(jest.getTimerCount()).toBe(0);
});

// Query and fragment are cut off. A part of 24 letters stays while one of 25 becomes `:id`, and so
// does `V1` in capitals, unlike `v12`.
test.each([
  ['https://api.zelmora.app/v1/communities/3f2a/groups?limit=30', '/v1/communities/:id/groups'],
  ['/v12/V1/me#part', '/v12/:id/me'],
  [`/${'a'.repeat(24)}/${'a'.repeat(25)}`, `/${'a'.repeat(24)}/:id`],
  ['', ''],
])('%s is told as %s', (url, path) => {
  expect(safePath(url)).toBe(path);
});
