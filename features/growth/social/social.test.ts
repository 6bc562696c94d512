import { QueryClient } from '@tanstack/react-query';

import type { SocialAccount } from '@/contract/creator';
import type { SocialQueueItem } from '@/contract/social';
import { socialQueueKey } from '@/core/queries/social';
import { socialPosts } from '@/strings/en/socialPosts';

import { accountLine } from './networks';
import { applyDecision } from './useDecide';

const account: SocialAccount = {
  id: 'a',
  provider: 'instagram',
  handle: 'run',
  status: 'connected',
  followers: null,
  lastError: null,
};

test.each([
  [{ followers: 0 }, '@run · 0 followers'],
  [{}, '@run'],
  [{ status: 'pending' }, 'Not finished yet'],
  [{ status: 'failed', lastError: 'Wrong password' }, 'Wrong password'],
  [{ status: 'failed' }, 'Not connected'],
])('an account with %j reads "%s"', (own, line) =>
  expect(accountLine({ ...account, ...own }, socialPosts)).toBe(line),
);

test('a decided post moves on; one that the waiting list lacks only changes its counts', () => {
  const client = new QueryClient();
  const counts = { waiting: 1, posted: 4, skipped: 2 };
  const item = { id: 'i', ruleId: 'r', status: 'waiting' } as SocialQueueItem;
  client.setQueryData(socialQueueKey('c', 'waiting'), { items: [item], counts });
  client.setQueryData(socialQueueKey('c', 'skipped'), { items: [], counts });
  const list = (status: 'waiting' | 'skipped') => client.getQueryData(socialQueueKey('c', status))!;

  applyDecision(client, 'c', { itemId: 'i', status: 'skipped' });
  expect(list('waiting')).toEqual({ items: [], counts: { waiting: 0, posted: 4, skipped: 3 } });
  expect(list('skipped')).toMatchObject({
    items: [{ id: 'i', status: 'skipped', decidedAt: expect.any(String) }],
    counts: { waiting: 0, skipped: 3 },
  });

  applyDecision(client, 'c', { itemId: 'other', status: 'skipped' });
  expect(list('waiting').counts).toEqual({ waiting: 0, posted: 4, skipped: 4 });
  expect(list('skipped').counts.skipped).toBe(3);
});
