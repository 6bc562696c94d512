/*
 * Takes DeferBody through one push on fake time, with a hand-made navigation that keeps its
 * listeners in a set: the page is empty at first, then drawn while sliding, then settled.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { useAfterPush } from '@/kit/motion/pushPhase';

import { DeferBody, type PushNavigation } from './DeferBody';

const Page = () => <Text>{useAfterPush() ? 'settled' : 'sliding'}</Text>;

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const later = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

test('a pushed page arrives empty, and its content hears when it has settled', async () => {
  const listeners = new Set<Parameters<PushNavigation['addListener']>[1]>();
  const navigation: PushNavigation = {
    addListener: (_, listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  await render(
    <DeferBody defer navigation={navigation}>
      <Page />
    </DeferBody>,
  );
  expect(screen.queryByText(/./)).toBeNull();
  await later(20);
  // An end that carries closing: true must not settle the phase, so the text still reads 'sliding'
  // afterwards.
  for (const listener of listeners) await act(async () => listener({ data: { closing: true } }));
  expect(screen.getByText('sliding')).toBeTruthy();
  // No opening transitionEnd is sent here: 20 + 500 ms runs past the 500 ms cap, and that timer
  // alone settles the page.
  await later(500);
  expect(screen.getByText('settled')).toBeTruthy();
});
