import { QueryClient } from '@tanstack/react-query';

import { groupsKey } from '@/core/queries/keys';
import { protectionKey } from '@/core/queries/protection';

import { applyProtection } from './useProtect';

const groups = () =>
  [
    { id: 'a', settings: { screenshotBlock: false, copyForwardEnabled: true } },
    { id: 'b', settings: { screenshotBlock: true, copyForwardEnabled: true } },
  ] as never;

test('a change gives every group both values of the community, and an empty one touches nothing', () => {
  const client = new QueryClient();
  client.setQueryData(groupsKey('c'), groups());
  client.setQueryData(protectionKey('c'), {
    settings: { screenshotBlock: false, copyForward: true },
    groups: [{ id: 'b', name: 'B', screenshotBlock: true, copyForwardEnabled: true }],
  });
  const before = client.getQueryData(groupsKey('c'));
  applyProtection(client, 'c', {});
  expect(client.getQueryData(groupsKey('c'))).toBe(before);

  applyProtection(client, 'c', { copyForward: false });
  const both = { screenshotBlock: false, copyForwardEnabled: false };
  expect(client.getQueryData(protectionKey('c'))).toEqual({
    settings: { screenshotBlock: false, copyForward: false },
    groups: [{ id: 'b', name: 'B', ...both }],
  });
  expect(client.getQueryData(groupsKey('c'))?.map(({ settings }) => settings)).toEqual([both, both]);
});
