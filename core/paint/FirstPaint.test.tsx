import { notifyManager, QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { hasFirstPainted } from '@/core/boot/firstPaint';

import { FirstPaint } from './FirstPaint';
import { createGateBook, realClientOf } from './gateBook';
import { NotAwaited } from './NotAwaited';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
notifyManager.setScheduler(queueMicrotask);
let close = async () => undefined as void;
beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await close();
  jest.useRealTimers();
});

const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
const text = () => document.body.textContent;
const waits = () => text().includes('skeleton');
const slow = (name: string, ms: number) => ({
  queryKey: [name],
  queryFn: () => new Promise<string>((answer) => setTimeout(() => answer(name), ms)),
  retry: false,
});

async function open(client: QueryClient, Body: () => React.ReactNode) {
  const root = createRoot(document.body);
  await act(async () =>
    root.render(
      <QueryClientProvider client={client}>
        <FirstPaint name="community" skeleton={<i>skeleton</i>}>
          <Body />
        </FirstPaint>
      </QueryClientProvider>,
    ),
  );
  close = () => act(async () => root.unmount());
}

/** Its second read begins when the first has answered. */
function Chained() {
  const first = useQuery(slow('first', 100));
  const second = useQuery({ ...slow('second', 100), enabled: first.isSuccess });
  useQuery({ ...slow('never', 1), enabled: false });
  return <p>{second.data ?? 'nothing yet'}</p>;
}

function Slow() {
  useQuery(slow('slow', 3000));
  return <p>{useQuery(slow('first', 3000)).data}</p>;
}

test('the skeleton stays until one read has led to the next', async () => {
  const client = new QueryClient();
  await open(client, Chained);
  await pass(150);
  expect([waits(), hasFirstPainted()]).toEqual([true, false]);
  await pass(150);
  expect([waits(), hasFirstPainted()]).toEqual([false, true]);
  expect(text()).toBe('second');
});

test('what fills up by itself holds nothing back', async () => {
  await open(new QueryClient(), () => (
    <>
      <Chained />
      <NotAwaited>
        <Slow />
      </NotAwaited>
    </>
  ));
  await pass(300);
  expect(waits()).toBe(false);
});

test('a screen whose data is there opens without a skeleton', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } });
  client.setQueryData(['first'], 'kept');
  client.setQueryData(['second'], 'kept');
  await open(client, Chained);
  expect(waits()).toBe(false);
});

test('data from the last run shows after half a second, though something new is still on its way', async () => {
  const client = new QueryClient();
  client.setQueryData(['first'], 'old', { updatedAt: 1 });
  await open(client, Slow);
  await pass(450);
  expect(waits()).toBe(true);
  await pass(100);
  expect(text()).toBe('old');
});

test('a read that was asked for but never used holds nothing back for long', () => {
  const client = new QueryClient();
  const book = createGateBook(client);
  expect(realClientOf(book.client)).toBe(client);
  client.getQueryCache().build(client, book.client.defaultQueryOptions(slow('loose', 10)));
  expect(book.waiting()).toHaveLength(1);
  jest.advanceTimersByTime(401);
  expect(book.waiting()).toHaveLength(0);
  expect([book.finish(), book.finish()]).toEqual([true, false]);
});
