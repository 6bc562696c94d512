import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { groupsKey, myGroupsKey } from './keys';
import { myGroupsQuery } from './myGroups';

test('a group that was joined while all lists were read stays joined when their old answer comes', async () => {
  const answers: ((membership: string | null) => void)[] = [];
  spyOnApi('GET').mockImplementation(async () => {
    const membership = await new Promise<string | null>((resolve) => void answers.push(resolve));
    const communities = [{ communityId: 'c', groups: [{ id: 'g', membership }] }];
    return { data: { communities }, response: { ok: true, status: 200 } };
  });
  const client = new QueryClient();
  client.setQueryData(myGroupsKey, 1, { updatedAt: 1 });
  client.setQueryData(groupsKey('c'), [{ id: 'g', membership: 'active' }] as never);
  const leave = new QueryObserver(client, myGroupsQuery(client)).subscribe(() => undefined);
  const readAgain = client.invalidateQueries({ queryKey: myGroupsKey });
  answers[0]!(null);
  await new Promise((resolve) => void setTimeout(resolve, 5));
  expect(client.getQueryData(groupsKey('c'))).toEqual([{ id: 'g', membership: 'active' }]);
  answers[1]!('paused');
  await readAgain;
  expect(client.getQueryData(groupsKey('c'))).toEqual([{ id: 'g', membership: 'paused' }]);
  leave();
  client.clear();
});
