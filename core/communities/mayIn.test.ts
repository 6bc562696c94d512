import { mayIn, type Right } from './mayIn';
import type { MyCommunity } from './MyCommunity';

const as = (
  role: MyCommunity['role'],
  staffPermissions: MyCommunity['staffPermissions'],
  groups?: string[],
) => ({
  role,
  staffPermissions,
  staffGroupIds: groups,
});

test.each<[string, Parameters<typeof mayIn>[0], Right, string | undefined, boolean]>([
  ['the creator may do everything', as('creator', []), 'orders.manage', 'g1', true],
  ['a moderator what was given', as('moderator', ['posts.manage']), 'posts.manage', undefined, true],
  ['and nothing else', as('moderator', ['posts.manage']), 'orders.manage', undefined, false],
  ['nor what is the creator’s', as('moderator', ['posts.manage']), 'creator', undefined, false],
  ['in their own groups', as('moderator', ['posts.manage'], ['g1']), 'posts.manage', 'g1', true],
  ['not in others', as('moderator', ['posts.manage'], ['g1']), 'posts.manage', 'g2', false],
  ['all of the team belong to it', as('moderator', [], ['g1']), 'team', 'g2', true],
  ['a member has no rights', as('member', ['posts.manage']), 'posts.manage', undefined, false],
  ['an outsider neither', undefined, 'team', undefined, false],
])('%s', (_, mine, right, groupId, answer) => expect(mayIn(mine, right, groupId)).toBe(answer));
