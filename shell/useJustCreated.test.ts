import { storage } from '@/device/storage/storage';

import { markJustCreated, useJustCreated } from './useJustCreated';

const { load, dismiss } = useJustCreated.getState();

async function afterRestart() {
  useJustCreated.setState({ card: null });
  await load();
  return useJustCreated.getState().card;
}

test('a card outlasts restarts until it is closed, and then never comes back', async () => {
  await storage.set('zelmora.justCreated.done', '{broken');
  await markJustCreated('c1', 'Night Walkers', 'night');
  expect(await afterRestart()).toEqual({ id: 'c1', name: 'Night Walkers', handle: 'night' });

  await dismiss('c1');
  await dismiss('c1');
  expect(await storage.get('zelmora.justCreated.done')).toBe('["c1"]');
  expect(await afterRestart()).toBeNull();

  await markJustCreated('c1', 'Night Walkers', 'night');
  expect(await afterRestart()).toBeNull();
});
