import { createDoubleTap } from './createDoubleTap';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test.each([
  [[0, 200], ['double 200']],
  [
    [0, 260],
    ['single 260', 'single 520'],
  ],
  [
    [0, 100, 200],
    ['double 100', 'single 460'],
  ],
])('taps at %j ms', (taps, expected) => {
  const heard: string[] = [];
  const { tap } = createDoubleTap({
    onSingle: () => heard.push(`single ${Date.now()}`),
    onDouble: () => heard.push(`double ${Date.now()}`),
  });
  for (const at of taps) {
    jest.advanceTimersByTime(at - Date.now());
    tap();
  }
  jest.runAllTimers();
  expect(heard).toEqual(expected);
});

test('a surface that is gone acts no more', () => {
  const onSingle = jest.fn();
  const { tap, dispose } = createDoubleTap({ onSingle, onDouble: jest.fn() });
  tap();
  dispose();
  jest.runAllTimers();
  expect(onSingle).not.toHaveBeenCalled();
});
