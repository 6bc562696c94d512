import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { readAgainAfresh } from './readAgainAfresh';

test('a record as it stands now is not taken from a read that began earlier', async () => {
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
  client.setQueryData(queryKey, 'nothing');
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
