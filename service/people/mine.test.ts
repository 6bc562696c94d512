/** @jest-environment node */
import type { MineSearchKind } from '@/contract/mineSearch';
import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';

import { planOf } from '../creators/plans';
import { eventsOf } from '../events/storedEvents';
import { demoId } from '../frame/ids';
import { later } from '../frame/indiaDays';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';

type Who = 'creator' | 'member' | 'newcomer';

const riverside = demoId('community riverside');

let platform: RunningService;
const tokens = new Map<Who, string>();

beforeAll(async () => {
  platform = await startService();
  for (const who of ['creator', 'member', 'newcomer'] as const)
    tokens.set(
      who,
      (await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(who) })).accessToken,
    );
});
afterAll(() => platform.stop());

const search = (who: Who, q: string, kind: MineSearchKind = 'all') =>
  callApi(platform.url, 'get', '/v1/me/search', {
    token: tokens.get(who),
    query: { q, kind },
  });

test('a search stays within what the person may read', async () => {
  expect((await search('member', 'KNEE')).posts.map(({ snippet }) => snippet)).toContainEqual(
    expect.stringMatching(/^…my knees/),
  );
  const nothing = { posts: [], groups: [], people: [] };
  expect([await search('newcomer', 'knee'), await search('member', '(.*')]).toEqual([nothing, nothing]);
  expect((await search('member', '10k', 'groups')).groups).toMatchObject([
    { name: '10K squad', myStatus: 'none' },
  ]);
});

test('a job is found by its company and town, and its row shows why', async () => {
  const { posts } = await search('member', 'coach stride pune', 'posts');
  expect(posts).toMatchObject([{ title: 'Running coach · Stride Sports Club', snippet: '' }]);
});

test('only the team finds a member by a name that the groups hide', async () => {
  const names = async (who: Who) =>
    (await search(who, 'neha kulkarni', 'people')).people.map(({ name }) => name);
  expect(await names('creator')).toContain('Neha Kulkarni');
  expect(await names('member')).toEqual([]);
});

test('a member is found by the name or by the alias, and so are the posts under it', async () => {
  const { groups, members } = communityBy(platform.service.world, riverside);
  const neha = members.find(({ personId }) => personId === demoId('person neha'))!;
  const tea = groups.find(({ id }) => id === demoId('group riverside tea'))!;
  const write = { ...tea.messages[0]!, authorId: neha.personId, body: 'My operation' };
  for (const group of groups)
    group.messages.push({ ...write, id: `by neha in ${group.id}`, groupId: group.id });
  const find = async () => {
    const found = (await search('member', 'neha', 'people')).people.filter(
      ({ communityId }) => communityId === riverside,
    );
    const { posts } = await callApi(platform.url, 'get', '/v1/me/search', {
      token: tokens.get('member'),
      query: { kind: 'posts', authorId: neha.id },
    });
    const ofTea = posts.filter(({ groupId }) => groupId === tea.id).length;
    return [found.map(({ name, alias }) => [name, alias]), ofTea > 0, posts.length > ofTea];
  };
  expect(await find()).toEqual([[['Neha K', 'Neha K']], true, true]);
  tea.settings.hiddenIdentities = false;
  expect(await find()).toEqual([[['Neha Kulkarni', null]], true, false]);
  tea.members = tea.members.filter(({ personId }) => personId !== neha.personId);
  expect(await find()).toEqual([[['Neha K', 'Neha K']], false, true]);
});

test('my calendar tells the week of the communities that I run', async () => {
  const query = { from: new Date().toISOString(), to: new Date(Date.now() + 7 * 86_400_000).toISOString() };
  const week = async (who: Who) =>
    (await callApi(platform.url, 'get', '/v1/me/calendar', { token: tokens.get(who), query })).items;
  const items = await week('creator');
  expect(items.map(({ kind }) => kind)).toEqual(
    expect.arrayContaining(['event', 'booking', 'live', 'class', 'task', 'tournament', 'payout']),
  );
  expect(items.filter(({ at, endsAt }) => at >= query.to || (endsAt ?? at) < query.from)).toEqual([]);
  expect(await week('member')).toEqual([]);
  // Its students have it in their day.
  expect(items.filter(({ target }) => target === 'course')).toMatchObject([
    { kind: 'class', title: 'Couch to 5K in five weeks' },
  ]);
  // Whoever plans a reel from there finds it on its day.
  expect(items.filter(({ target }) => target === 'reel')).toMatchObject([
    { kind: 'post', title: 'Hills: short steps, eyes up' },
  ]);

  const plan = planOf(personBy(platform.service.world, demoId('person meera')));
  plan.planRenewsAt = later(query.from, 86_400_000);
  const payments = async () => (await week('creator')).filter(({ target }) => target === 'plan').length;
  expect(await payments()).toBe(1);
  plan.status = 'trial';
  expect(await payments()).toBe(0);

  const workshop = platform.service.world.communities
    .flatMap(eventsOf)
    .find(({ id }) => items.some(({ target, targetId }) => target === 'event' && targetId === id))!;
  const [yesterday, today, tomorrow, end] = [-22, 2, 26, 27].map((hours) =>
    later(query.from, hours * 3_600_000),
  );
  Object.assign(workshop, { kind: 'online', startsAt: yesterday, endsAt: end });
  const evenings = (await week('creator')).filter(({ targetId }) => targetId === workshop.id);
  expect(evenings.map(({ at }) => at)).toEqual([today, tomorrow]);
});
