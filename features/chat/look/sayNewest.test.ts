import { act, renderHook } from '@testing-library/react-native';

import { announce } from '@/device/announce';

import { useSayNewest } from './useSayNewest';

jest.mock('@/device/announce', () => ({ announce: jest.fn() }));

const written = (places: string) =>
  [...places].map((place) => ({ id: place, createdAt: `2026-03-09T10:0${place}:00Z` }));

test.each([
  ['one', '123', '1234', 'Neha: 4'],
  ['several, oldest first, without my own', '123', '123456', 'Neha: 4. Neha: 6'],
  ['the newest alone after a long absence', '12', '123456789', 'Neha: 9'],
  ['nothing of the older pages that load', '789', '123456789', undefined],
  ['nothing of my own', '1234', '12345', undefined],
])('of what comes to an open chat is said: %s', async (_, before, after, said) => {
  const { rerender, unmount } = await renderHook(
    ({ places }: { places: string }) =>
      useSayNewest(written(places), ({ id }) => ({ mine: id === '5', who: 'Neha', words: id })),
    { initialProps: { places: before } },
  );
  await act(() => rerender({ places: after }));
  expect(jest.mocked(announce).mock.calls.flat()).toEqual(said ? [said] : []);
  await unmount();
  jest.mocked(announce).mockClear();
});

test.each(['Hi', null])(
  'a phone whose clock is ahead says what comes after my own message and %s',
  async (first) => {
    const of = (id: string, minute: number) => ({ id, createdAt: `2026-03-09T10:0${minute}:00Z` });
    const before = first ? [of(first, 1)] : [];
    const { rerender, unmount } = await renderHook(
      ({ messages }: { messages: ReturnType<typeof of>[] }) =>
        useSayNewest(messages, ({ id }) => ({ mine: id.startsWith('my'), who: 'Neha', words: id })),
      { initialProps: { messages: before } },
    );
    await act(() => rerender({ messages: [...before, of('my sending', 9)] }));
    await act(() => rerender({ messages: [...before, of('my', 2), of('Coming?', 3)] }));
    expect(jest.mocked(announce).mock.calls.flat()).toEqual(['Neha: Coming?']);
    await unmount();
    jest.mocked(announce).mockClear();
  },
);

test('in a chat that began empty, the first words and an answer that crosses my own are said', async () => {
  const of = (id: string, minute: number) => ({ id, createdAt: `2026-03-09T10:0${minute}:00Z` });
  const { rerender, unmount } = await renderHook(
    ({ messages }: { messages: ReturnType<typeof of>[] }) =>
      useSayNewest(messages, ({ id }) => ({ mine: id === 'mine', who: 'Vikram', words: id }), true),
    { initialProps: { messages: [] as ReturnType<typeof of>[] } },
  );
  const first = [of('Hello', 1), of('Which fund?', 2)];
  await act(() => rerender({ messages: first }));
  await act(() => rerender({ messages: [...first, of('mine', 4)] }));
  await act(() => rerender({ messages: [...first, of('Buy', 3), of('mine', 4)] }));
  expect(jest.mocked(announce).mock.calls.flat()).toEqual([
    'Vikram: Hello. Vikram: Which fund?',
    'Vikram: Buy',
  ]);
  await unmount();
  jest.mocked(announce).mockClear();
});
