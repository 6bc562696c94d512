/*
 * Checks applyProtection against a real QueryClient, without a server. It writes to two cached
 * answers, the protection page and the list of groups, so both are filled first and read back
 * after.
 */
import { QueryClient } from '@tanstack/react-query';

import { groupsKey } from '@/core/queries/keys';
import { protectionKey } from '@/core/queries/protection';

import { applyProtection } from './useProtect';

/**
 * The groups differ in `screenshotBlock`, so a change that overwrote more than it names would
 * show. The cast lets these partial groups stand in for full ones.
 */
const groups = () =>
  [
    { id: 'a', settings: { screenshotBlock: false, copyForwardEnabled: true } },
    { id: 'b', settings: { screenshotBlock: true, copyForwardEnabled: true } },
  ] as never;

test('a change is for every group, takes nothing else from them, and an empty one touches nothing', () => {
  const client = new QueryClient();
  client.setQueryData(groupsKey('c'), groups());
  client.setQueryData(protectionKey('c'), {
    settings: { screenshotBlock: false, copyForward: true },
    groups: [{ id: 'b', name: 'B', screenshotBlock: true, copyForwardEnabled: true }],
  });
  // `toBe` compares identity: an empty change must leave the very same list in the cache, not an
  // equal copy.
  const before = client.getQueryData(groupsKey('c'));
  applyProtection(client, 'c', {});
  expect(client.getQueryData(groupsKey('c'))).toBe(before);

  applyProtection(client, 'c', { copyForward: false });
  expect(client.getQueryData(protectionKey('c'))).toEqual({
    settings: { screenshotBlock: false, copyForward: false },
    groups: [{ id: 'b', name: 'B', screenshotBlock: true, copyForwardEnabled: false }],
  });
  // Copying is now off in both groups, while each keeps its own screenshot setting.
  expect(client.getQueryData(groupsKey('c'))?.map(({ settings }) => settings)).toEqual([
    { screenshotBlock: false, copyForwardEnabled: false },
    { screenshotBlock: true, copyForwardEnabled: false },
  ]);
});
