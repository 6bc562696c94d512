import { communityHrefOf, sectionOfLink } from './communityHref';

test.each([
  [{ communityId: 'C', groupId: 'G', messageId: 'M', tool: 'poll' }, '/groups/G/poll'],
  [{ communityId: 'C', groupId: 'G', tool: 'new-group' }, '/groups/new'],
  [{ communityId: 'C', groupId: 'G', messageId: 'M' }, '/groups/G/post/M'],
  [{ communityId: 'C', groupId: 'G', buy: '1' }, '/groups/G?buy=1'],
  [{ communityId: 'C', dm: '1', today: '1' }, '/dm'],
  [{ communityId: 'C', tool: 'settings' }, ''],
  [{ communityId: 'C', groupId: 'G/../x?y#z' }, '/groups/G%2F..%2Fx%3Fy%23z'],
])('%j leads to %s', (params, tail) => expect(communityHrefOf(params)).toBe(`/(app)/community/C${tail}`));

test('what names no community leads home', () =>
  expect(communityHrefOf({ groupId: 'G', dm: '1' })).toBeNull());

test('the part of a page that a link opens', () =>
  expect([
    sectionOfLink({ chip: 'all', tab: 'market' }),
    sectionOfLink({ show: 'x', chip: 'y' }),
    sectionOfLink({ tab: 'about' }),
  ]).toEqual(['chats', 'x', 'about']));
