import { storage } from '@/device/storage/storage';

import { useInterests } from './useInterests';

test.each([
  ['["fitness","skydiving","cooking"]', ['fitness', 'cooking']],
  ['{"fitness":true}', []],
  ['not json', []],
])('%s is read as %j', async (text, picked) => {
  useInterests.setState({ picked: [], loaded: false });
  await storage.set('zelmora.interests', text);
  await useInterests.getState().load();
  expect(useInterests.getState()).toMatchObject({ picked, loaded: true });
});
