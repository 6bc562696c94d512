import { act, renderHook } from '@testing-library/react-native';

import type { BuySections } from './BuySection';
import { useHandOver } from './useHandOver';

const result = (known = true): BuySections => ({ sections: [], known, refreshing: false });

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

async function probe(first: BuySections) {
  const handed: [at: number, buy: BuySections][] = [];
  const onBuy = (buy: BuySections) => void handed.push([Date.now(), buy]);
  const hook = await renderHook((buy: BuySections) => useHandOver(buy, onBuy), { initialProps: first });
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  return { ...hook, handed, pass };
}

test('results that change every 50 ms arrive every 250 ms, and end on the last', async () => {
  const { rerender, handed, pass } = await probe(result());
  const results = Array.from({ length: 11 }, () => result());
  for (const each of results) {
    await pass(50);
    await rerender(each);
  }
  await pass(2000);
  expect(handed.map(([at]) => at)).toEqual([0, 250, 500, 750]);
  expect(handed.at(-1)?.[1]).toBe(results.at(-1));
});

test('that the sections are known arrives at once; nothing arrives after the probe has gone', async () => {
  const { rerender, unmount, handed, pass } = await probe(result(false));
  await pass(10);
  await rerender(result());
  await rerender(result());
  await unmount();
  await pass(2000);
  expect(handed.map(([at]) => at)).toEqual([0, 10]);
});
