/** @jest-environment node */
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy, membershipOf } from '../world/access';
import { personId } from '../world/people';
import { tournamentsOf } from '../niche/tournaments';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

async function call(method: string, path: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  return { ...(await answer.json()), http: answer.status };
}

async function as(who: PersonName) {
  const { accessToken } = await call('POST', '/v1/auth/login', signInOf(who));
  return (method: string, path: string, body?: object) => call(method, path, body, accessToken);
}

const riverside = `/v1/communities/${demoId('community riverside')}`;
const reel = (name: string) => `/v1/reels/${demoId(`reel ${name}`)}`;

test('a member’s feed holds, page after page, the published reels of their own communities', async () => {
  const ask = await as('member');
  const first = await ask('GET', '/v1/reels/feed?sort=watched&limit=3');
  const rest = await ask('GET', `/v1/reels/feed?sort=watched&limit=3&cursor=${first.nextCursor}`);
  expect([...first.reels, ...rest.reels].map(({ views }) => views)).toEqual([12_400, 5300, 3150, 1240, 860]);
  expect(rest.nextCursor).toBeNull();
  expect((await ask('GET', reel('riverside tea'))).http).toBe(404);
  expect((await ask('GET', `${riverside}/reels`)).http).toBe(403);
});

test('a like counts once, and a saved reel says so', async () => {
  const ask = await as('member');
  const { id, likes } = await ask('GET', reel('riverside laces'));
  await ask('POST', `${reel('riverside laces')}/like`);
  await ask('POST', `${reel('riverside laces')}/like`);
  await ask('POST', '/v1/me/saves', { kind: 'reel', id });
  expect(await ask('GET', reel('riverside laces'))).toMatchObject({
    likes: likes + 1,
    viewer: { liked: true, saved: true },
  });
});

test('a comment and a share are kept, for those who may watch', async () => {
  const [member, creator, stranger] = [await as('member'), await as('creator'), await as('newcomer')];
  const path = reel('riverside sunrise');
  const { comments, shares } = await member('GET', path);
  expect((await member('POST', `${path}/comments`, { body: '  ' })).http).toBe(422);
  expect(await member('POST', `${path}/comments`, { body: ' See you there ' })).toMatchObject({ mine: true });
  expect((await creator('GET', `${path}/comments`)).comments.at(-1)).toMatchObject({
    body: 'See you there',
    mine: false,
  });
  await member('POST', `${path}/share`);
  expect(await creator('GET', path)).toMatchObject({ comments: comments + 1, shares: shares + 1 });
  expect((await stranger('POST', `${path}/comments`, { body: 'Hi' })).http).toBe(404);
  expect((await stranger('POST', `${path}/share`)).http).toBe(404);
});

test('only the host learns a stream key, and never from a list', async () => {
  const session = `/v1/live/${demoId('live riverside stretch')}`;
  const [host, member, stranger] = [await as('creator'), await as('member'), await as('newcomer')];
  expect((await host('GET', session)).ingest.streamKey).toBeTruthy();
  expect(JSON.stringify(await host('GET', `${riverside}/live`))).not.toContain('streamKey');
  expect(await member('GET', session)).not.toHaveProperty('ingest');
  expect((await stranger('GET', session)).http).toBe(403);
});

test('a match room opens to a registered squad, a quarter of an hour before the start', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const cup = structuredClone(
    tournamentsOf(communityBy(platform.service.world, demoId('community respawn')))[0]!,
  );
  tournamentsOf(community).push(Object.assign(cup, { room: { roomId: '1', password: '2' } }));
  const ask = await as('member');
  const roomIn = async (minutes: number) => {
    cup.startsAt = new Date(Date.now() + minutes * 60_000).toISOString();
    return (await ask('GET', `${riverside}/tournaments/${cup.id}/room`)).http;
  };
  expect(await roomIn(10)).toBe(403);
  const squad = cup.squads[0]!;
  squad.players.push({
    membershipId: membershipOf(community, personId('arjun'))!.id,
    alias: 'Arjun',
    ign: 'A',
  });
  expect([await roomIn(20), await roomIn(10)]).toEqual([403, 200]);
  squad.status = 'disqualified';
  expect(await roomIn(10)).toBe(403);
});
