import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { readAgainAfresh } from './readAgainAfresh';

test.each([
  ['a read', 'nothing'],
  ['a first read', undefined],
])('a record as it stands now is not taken from %s that began earlier', async (_, known) => {
  const client = new QueryClient();
  readAgainAfresh(client);
  let stored = 'nothing';
  const wait: (() => void)[] = [];
  const queryFn = async () => {
    const seen = stored;
    await new Promise<void>((resolve) => void wait.push(resolve));
    return seen;
  };
  const queryKey = ['offer'];
  if (known) client.setQueryData(queryKey, known);
  const screen = new QueryObserver(client, { queryKey, queryFn });
  const leave = screen.subscribe(() => undefined);
  const earlier = client.fetchQuery({ queryKey, queryFn, staleTime: 1 }).catch(() => 'cancelled');
  void client.invalidateQueries({ queryKey });

  stored = 'a chat';
  const now = client.fetchQuery({ queryKey, queryFn, staleTime: 0 });
  await Promise.resolve();
  wait.forEach((answer) => answer());
  expect(await now).toBe('a chat');
  await earlier;
  expect(screen.getCurrentResult().data).toBe('a chat');
  leave();
  client.clear();
});

test('what happened during a first read is read once more, also where no screen waits yet', async () => {
  const client = new QueryClient();
  readAgainAfresh(client);
  let stored = 'outside';
  const wait: (() => void)[] = [];
  const queryFn = async () => {
    const seen = stored;
    await new Promise<void>((resolve) => void wait.push(resolve));
    return seen;
  };
  const answer = async () => {
    wait.splice(0).forEach((go) => go());
    await new Promise((resolve) => void setTimeout(resolve, 1));
  };
  const leave = new QueryObserver(client, { queryKey: ['mine'], queryFn }).subscribe(() => undefined);
  const ahead = client.prefetchQuery({ queryKey: ['ahead'], queryFn });

  stored = 'in';
  void client.invalidateQueries();
  void client.invalidateQueries();
  await answer();
  await ahead;
  expect(client.getQueryData(['mine'])).toBe('outside');
  expect(wait).toHaveLength(1);
  expect(client.getQueryState(['ahead'])).toMatchObject({ data: 'outside', isInvalidated: true });
  await answer();
  expect(client.getQueryData(['mine'])).toBe('in');
  expect(wait).toHaveLength(0);
  leave();
  client.clear();
});

test('an answer that something overtook is old also when others lay their change over it', async () => {
  const client = new QueryClient();
  readAgainAfresh(client);
  const queryKey = ['left'];
  client.getQueryCache().subscribe(({ type, query }) => {
    if (type === 'updated' && query.state.data === 'read') client.setQueryData(queryKey, 'shortened');
  });
  const read = client.prefetchQuery({ queryKey, queryFn: async () => 'read' });
  void client.invalidateQueries({ queryKey });
  await read;
  expect(client.getQueryState(queryKey)).toMatchObject({ data: 'shortened', isInvalidated: true });
  client.clear();
});

test.each([
  ['is content with the read under way', {}, { cancelRefetch: false }],
  ['knows that another one would be refused', { refetchType: 'none' as const }, {}],
])('whoever %s has no other begun', async (_, filters, options) => {
  const client = new QueryClient();
  readAgainAfresh(client);
  const queryFn = jest.fn(async () => 'read');
  const screen = new QueryObserver(client, { queryKey: ['page'], queryFn });
  const leave = screen.subscribe(() => undefined);
  void client.invalidateQueries({ queryKey: ['page'], ...filters }, options);
  await new Promise((resolve) => void setTimeout(resolve, 5));
  expect([screen.getCurrentResult().data, queryFn.mock.calls.length]).toEqual(['read', 1]);
  leave();
  client.clear();
});

test('what something overtook while it was read is old also when that read is stopped', async () => {
  const client = new QueryClient();
  readAgainAfresh(client);
  const queryKey = ['left'];
  client.setQueryData(queryKey, 'before');
  void client.prefetchQuery({ queryKey, queryFn: () => new Promise(() => undefined), staleTime: 0 });
  void client.invalidateQueries({ queryKey });
  await client.cancelQueries({ queryKey });
  expect(client.getQueryState(queryKey)).toMatchObject({ data: 'before', isInvalidated: true });
  client.clear();
});
