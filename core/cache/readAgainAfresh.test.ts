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
