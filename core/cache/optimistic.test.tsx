import { notifyManager, QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { appendItem } from './listEdits';
import { useOptimisticMutation } from './useOptimisticMutation';

notifyManager.setScheduler(queueMicrotask);

const key = ['plans'];
const ids = (...all: string[]) => all.map((id) => ({ id }));

function withClient() {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  return { client, wrapper };
}

/** An answer that comes when the test says so. */
function later<T>() {
  let answer!: (value: T) => void;
  let refuse!: (error: Error) => void;
  const promise = new Promise<T>((resolve, reject) => {
    answer = resolve;
    refuse = reject;
  });
  return { promise, answer, refuse };
}

test('a refused write takes back its change and what was made since, then reads again', async () => {
  const { client, wrapper } = withClient();
  const read = jest.fn(async () => ids('old'));
  const sent = later<void>();
  const onError = jest.fn(() => expect(client.getQueryData(key)).toEqual(ids('old')));
  const { result } = await renderHook(
    () => ({
      list: useQuery({ queryKey: key, queryFn: read }),
      add: useOptimisticMutation<void, string>({
        keys: [key],
        apply: (cache, id) => appendItem(cache, key, { id }),
        mutationFn: () => sent.promise,
        onError,
      }),
    }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.list.data).toEqual(ids('old')));
  await act(async () => result.current.add.mutate('new'));
  expect(result.current.list.data).toEqual(ids('new', 'old'));
  client.setQueryData([...key, 'made since'], ids('x'));
  await act(async () => sent.refuse(new Error('no')));
  await waitFor(() => expect(read).toHaveBeenCalledTimes(2));
  expect(onError).toHaveBeenCalledTimes(1);
  expect(result.current.list.data).toEqual(ids('old'));
  expect(client.getQueryData([...key, 'made since'])).toBeUndefined();
});

test('sends with the function of the tap though the edit has drawn the screen anew', async () => {
  const { client, wrapper } = withClient();
  client.setQueryData(key, ids('old'));
  const sends: string[] = [];
  const { result } = await renderHook(
    () => {
      const { data } = useQuery<{ id: string }[]>({
        queryKey: key,
        queryFn: async () => ids(),
        staleTime: Infinity,
      });
      const drawnWith = String(data?.length);
      return useOptimisticMutation<void, { id: string }>({
        keys: () => [key],
        apply: (cache, row) => appendItem(cache, key, row),
        mutationFn: async () => void sends.push(drawnWith),
      });
    },
    { wrapper },
  );
  await act(() => result.current.mutateAsync({ id: 'new' }));
  await act(() => result.current.mutateAsync({ id: 'newer' }));
  expect(sends).toEqual(['1', '2']);
});

test('a first read that the write had to stop is made after it', async () => {
  const { wrapper } = withClient();
  const answers = [later<{ id: string }[]>(), later<{ id: string }[]>()];
  const left = answers.values();
  const read = () => left.next().value!.promise;
  const sent = later<void>();
  const { result } = await renderHook(
    () => ({
      list: useQuery({ queryKey: key, queryFn: read }),
      add: useOptimisticMutation({ keys: [key], apply: () => undefined, mutationFn: () => sent.promise }),
    }),
    { wrapper },
  );
  await act(async () => result.current.add.mutate());
  await act(async () => answers[0]!.answer(ids('too old')));
  expect(result.current.list.data).toBeUndefined();
  await act(async () => sent.answer());
  await act(async () => answers[1]!.answer(ids('new')));
  await waitFor(() => expect(result.current.list.data).toEqual(ids('new')));
});

test('what was read while a write was on its way is read once more, after the last that touches it', async () => {
  const { client, wrapper } = withClient();
  client.setQueryData(key, ids('old'));
  const sent = { a: later<void>(), b: later<void>() };
  let stored = ids('old');
  const read = jest.fn(async () => stored);
  const readFilm = jest.fn(async () => 'film');
  const { result } = await renderHook(
    () => ({
      list: useQuery({ queryKey: key, queryFn: read, staleTime: Infinity }),
      film: useQuery({ queryKey: [...key, 'film'], queryFn: readFilm, staleTime: Infinity }),
      add: useOptimisticMutation<void, keyof typeof sent>({
        keys: [key],
        apply: (cache, id) => appendItem(cache, key, { id }),
        mutationFn: (id) => sent[id].promise,
      }),
    }),
    { wrapper },
  );
  await act(async () => result.current.add.mutate('a'));
  // Another page opens with the same list.
  await act(async () => void result.current.list.refetch());
  await act(async () => void result.current.film.refetch());
  await act(async () => result.current.add.mutate('b'));
  await act(async () => sent.a.answer());
  expect(read).toHaveBeenCalledTimes(1);
  stored = ids('b', 'a', 'old');
  await act(async () => sent.b.answer());
  await waitFor(() => expect(result.current.list.data).toEqual(stored));
  expect(read).toHaveBeenCalledTimes(2);
  // No press changes it.
  expect(readFilm).toHaveBeenCalledTimes(2);
});

test('of several changes without a network none stays, and one that is still on its way does', async () => {
  const { client, wrapper } = withClient();
  client.setQueryData(key, ids('old'));
  const sent = { a: later<void>(), b: later<void>(), c: later<void>() };
  const { result } = await renderHook(
    () =>
      useOptimisticMutation<void, keyof typeof sent>({
        keys: [key],
        apply: (cache, id) => appendItem(cache, key, { id }),
        mutationFn: (id) => sent[id].promise,
      }),
    { wrapper },
  );
  for (const id of ['a', 'b', 'c'] as const) await act(async () => result.current.mutate(id));
  expect(client.getQueryData(key)).toEqual(ids('c', 'b', 'a', 'old'));
  await act(async () => sent.b.refuse(new Error('no network')));
  expect(client.getQueryData(key)).toEqual(ids('c', 'a', 'old'));
  await act(async () => sent.c.answer());
  await act(async () => sent.a.refuse(new Error('no network')));
  expect(client.getQueryData(key)).toEqual(ids('c', 'old'));
});

test('what a later change had touched and was read since is read again when an earlier one fails', async () => {
  const { client, wrapper } = withClient();
  const page = ['page'];
  client.setQueryData(key, ids('old'));
  client.setQueryData(page, 'as it was');
  const sent = later<void>();
  const { result } = await renderHook(
    () =>
      useOptimisticMutation<void, string>({
        keys: (id) => (id === 'second' ? [key, page] : [key]),
        apply: (cache, id) => appendItem(cache, key, { id }),
        mutationFn: (id) => (id === 'second' ? Promise.resolve() : sent.promise),
      }),
    { wrapper },
  );
  await act(async () => result.current.mutate('first'));
  await act(async () => result.current.mutate('second'));
  client.setQueryData(page, 'as it is now');
  await act(async () => sent.refuse(new Error('no network')));
  expect(client.getQueryData(key)).toEqual(ids('second', 'old'));
  expect(client.getQueryState(page)?.isInvalidated).toBe(true);
});
