import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { createWriteLock } from './createWriteLock';
import { onTopOf } from './onTopOf';
import { useMutation } from './useMutation';

notifyManager.setScheduler(queueMicrotask);

test('two taps before the next drawing send one thing, and go on once', async () => {
  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const sent: string[] = [];
  let fails = false;
  const onSuccess = jest.fn();
  const { result } = await renderHook(
    () =>
      useMutation({
        mutationFn: async ({ name }: { name: string }) => {
          sent.push(name);
          if (fails) throw new Error('refused');
        },
      }),
    { wrapper },
  );
  const { mutate, mutateAsync } = result.current;
  await act(async () => {
    mutate({ name: 'Diwali box' }, { onSuccess });
    mutate({ name: 'Diwali box' }, { onSuccess });
  });
  // The answer has come, but the thumb's second tap only now.
  await act(async () => mutate({ name: 'Diwali box' }, { onSuccess }));
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await act(async () => mutate({ name: 'Holi box' }));
  expect(sent).toEqual(['Diwali box', 'Holi box']);
  expect(result.current.mutate).toBe(mutate);

  fails = true;
  await act(() => mutateAsync({ name: 'Eid box' }).catch(() => undefined));
  fails = false;
  await act(() => mutateAsync({ name: 'Eid box' }));
  expect(sent).toEqual(['Diwali box', 'Holi box', 'Eid box', 'Eid box']);
});

test('each press that fails is told of, also when its page is gone', async () => {
  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const fail: (() => void)[] = [];
  const mutationFn = () => new Promise((_, refuse) => void fail.push(() => refuse(new Error('no network'))));
  const { result, unmount } = await renderHook(() => useMutation<unknown, Error, string>({ mutationFn }), {
    wrapper,
  });
  const told: string[] = [];
  const onError = (_: Error, name: string) => void told.push(name);
  await act(async () => ['Asha', 'Dev'].forEach((name) => result.current.mutate(name, { onError })));
  await unmount();
  await act(async () => fail.forEach((refuse) => refuse()));
  expect(told).toEqual(['Asha', 'Dev']);
});

test('a switch that is pressed on, off and on again while the first is on its way ends on', async () => {
  const once = createWriteLock();
  const sent: boolean[] = [];
  const turn = (on: boolean, id = 'bell') =>
    void once({ id, changes: { on } }, async () => {
      sent.push(on);
      await new Promise((resolve) => void setTimeout(resolve, 10));
    });
  for (const on of [true, true, false, false, true]) turn(on);
  expect(sent).toEqual([true, false, true]);
  turn(true, 'other');
  turn(true);
  expect(sent).toHaveLength(4);
});

test('whoever turns a page, turns back and on again at once gets there', async () => {
  const once = createWriteLock();
  const sent: number[] = [];
  for (const day of [2, 2, 1, 2]) await once(day, async () => sent.push(day));
  expect(sent).toEqual([2, 1, 2]);
});

test('a form keeps what a colleague has changed meanwhile, also within a list', () => {
  const [early, usual, child] = [
    { id: 'early', name: 'Early', price: '349' },
    { id: 'usual', name: 'Usual', price: '499' },
    { id: 'child', name: 'Child', price: '99' },
  ];
  const opened = { title: 'Yoga', place: 'Park', tags: ['calm'], tiers: [early, usual, child] };
  const couple = { id: 'couple', name: 'Couple', price: '899' };
  const now = {
    ...opened,
    place: 'Beach',
    tags: ['calm', 'early'],
    tiers: [early, { ...usual, price: '999' }, couple],
  };
  const edit = (typed: Partial<typeof opened>) =>
    onTopOf(now, { opened, typed: { ...opened, tags: ['calm'], ...typed } });
  expect(edit({ title: 'Yoga at dawn' })).toEqual({ ...now, title: 'Yoga at dawn' });
  const fresh = { id: undefined as never, name: 'Door', price: '599' };
  expect(edit({ tags: ['slow'], tiers: [{ ...usual, name: 'Standard' }, child, fresh] })).toEqual({
    ...now,
    tags: ['slow', 'early'],
    tiers: [{ id: 'usual', name: 'Standard', price: '999' }, fresh, couple],
  });
});
