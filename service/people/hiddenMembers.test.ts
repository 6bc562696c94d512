/** @jest-environment node */
import type { MemberBlock } from '@/contract/members';
import type { MineSearchPerson } from '@/contract/mineSearch';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

test('whoever is hidden under an alias stays in sight under their name, and the other way round', async () => {
  const communityId = demoId('community riverside');
  const community = communityBy(platform.service.world, communityId);
  const neha = community.members.find((each) => each.personId === personId('neha'))!;
  const C = `/v1/communities/${communityId}`;
  const member = await callerAs(platform.url, 'member');
  const moderator = await callerAs(platform.url, 'moderator');
  const [open, secret] = ['crew', 'updates'].map((key) =>
    groupBy(community, demoId(`group riverside ${key}`)),
  );
  open!.settings.hiddenIdentities = false;
  secret!.settings.hiddenIdentities = true;
  for (const group of [open!, secret!]) {
    for (const who of ['neha', 'arjun'] as const) addToGroup(group, personId(who));
    const post = group.messages.find(({ parentId, publishedAt }) => !parentId && publishedAt)!;
    const publishedAt = new Date().toISOString();
    group.messages.push({
      ...post,
      id: `old ${group.id}`,
      authorId: neha.personId,
      publishedAt,
      hiddenFor: [],
    });
  }
  const seen = async (ask = member) => {
    const read = async ({ id }: { id: string }) =>
      JSON.stringify(await ask(`GET ${C}/groups/${id}/messages`)).includes(`old ${id}`);
    return [await read(open!), await read(secret!)];
  };
  const finds = async (): Promise<MineSearchPerson[]> =>
    (await member(`GET /v1/me/search?q=Neha&kind=people&communityId=${communityId}`)).people;
  const hidden = (): Promise<MemberBlock[]> => member(`GET ${C}/members/hidden`);
  const hide = `${C}/members/${neha.id}/hide`;
  expect(await seen()).toEqual([true, true]);

  await member(`POST ${hide}`, { name: neha.alias });
  expect(await seen()).toEqual([true, false]);
  expect(await finds()).toHaveLength(1);
  await member(`POST ${hide}`, { name: 'Neha Kulkarni' });
  expect(await seen()).toEqual([false, false]);
  expect(await finds()).toEqual([]);

  const [byName, byAlias] = await hidden();
  expect([byName!.alias, byAlias!.alias]).toEqual(['Neha Kulkarni', neha.alias]);
  await member(`DELETE ${C}/members/${byAlias!.membershipId}/hide`);
  expect(await seen()).toEqual([false, true]);
  expect(await hidden()).toEqual([byName]);
  await member(`DELETE ${hide}`);
  expect(await seen()).toEqual([true, true]);

  // The team knows who writes under an alias.
  await moderator(`POST ${hide}`, { name: 'Neha Kulkarni' });
  expect(await seen(moderator)).toEqual([false, false]);
});

test('whom somebody has hidden is read while they speak for the team', async () => {
  const communityId = demoId('community riverside');
  const C = `/v1/communities/${communityId}`;
  const crew = `${C}/groups/${demoId('group riverside crew')}/messages`;
  const [member, farhan, creator] = await Promise.all(
    (['member', 'manager', 'creator'] as const).map((who) => callerAs(platform.url, who)),
  );
  await member!(`POST ${C}/members/${demoId('membership riverside farhan')}/hide`, { name: 'Farhan Sheikh' });
  const isRead = async (body: string) => {
    await farhan!(`POST ${crew}`, { kind: 'text', body, attachments: [], commentsEnabled: true });
    return JSON.stringify(await member!(`GET ${crew}`)).includes(body);
  };
  expect(await isRead('The bus leaves at five, not at six')).toBe(true);
  await creator!(`DELETE ${C}/team/${personId('farhan')}`);
  expect(await isRead('Who wants my old shoes?')).toBe(false);
});
