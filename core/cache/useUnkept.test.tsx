/*
 * Follows one shared number through its life on a page: asked for while there is none, left alone
 * while the page is covered, and gone from the cache once the page closes. The wrapper supplies
 * the focus that the hook reads, and time moves only by fake timers.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';

import { shouldPersistQuery } from './shouldPersistQuery';
import { useUnkept } from './useUnkept';

test('a number that is shared late comes to whoever waits for it, and is never stored', async () => {
  jest.useFakeTimers();
  const client = new QueryClient();
  let shared: string | null = null;
  const read = jest.fn(async () => shared);
  // The page puts its own setter here when it draws, so the test can cover and uncover it.
  let cover = (_isInFront: boolean) => {};
  const { result, unmount } = await renderHook(() => useUnkept('call 1', read), {
    wrapper: function Page({ children }) {
      const [isInFront, setInFront] = useState(true);
      cover = setInFront;
      return (
        <QueryClientProvider client={client}>
          <IsFocusedContext value={isInFront}>{children}</IsFocusedContext>
        </QueryClientProvider>
      );
    },
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(result.current.data).toBeNull();

  // Nobody waits for it beneath another page.
  await act(async () => cover(false));
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  // Four intervals of 30 seconds have passed, but a covered page is not subscribed and so asks for
  // nothing.
  expect(read).toHaveBeenCalledTimes(1);
  await act(async () => cover(true));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // One second is too short for the interval: this read comes from subscribing again to an answer
  // that is stale at once.
  expect(read).toHaveBeenCalledTimes(2);

  shared = '+919810000005';
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.data).toBe(shared);
  expect(client.getQueryCache().getAll().filter(shouldPersistQuery)).toEqual([]);
  await unmount();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // With a `gcTime` of 0 the answer leaves as soon as its last observer has gone.
  expect(client.getQueryCache().getAll()).toEqual([]);
});
