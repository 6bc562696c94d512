/** @jest-environment node */
import type { ReelComment } from '@/contract/reels';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy, membershipOf } from '../world/access';
import { personId } from '../world/people';
import { batchesOf, liveOf } from '../batches/storedBatches';
import { admit } from '../courses/students';
import { coursesOf } from '../courses/storedCourses';
import { productsOf } from '../market/storedProducts';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { uploadsOf } from '../uploads/storedAssets';
import { liveSessionsOf, startAfter } from './storedLive';
import { reelsOf } from './storedReels';

/**
 * One service runs for all tests here, and they reach it both over HTTP and straight through
 * `platform.service.world`. What a test leaves behind is there for the next one, which is why
 * several put back the fields they changed or compare with counts that they read first.
 */
let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

/**
 * Puts the status beside the fields of the JSON answer; `http` comes last, so a field of that name
 * in the answer can't hide it. Refusals don't throw: a test reads `http` or `code` instead. An
 * answer that isn't JSON would make this fail.
 */
async function call(method: string, path: string, body?: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
  return { ...(await answer.json()), http: answer.status };
}

/**
 * Signs in over the real route and keeps the token in the returned function. In the world that
 * tests change directly, 'member' is `arjun` and 'creator' is `meera`.
 */
async function as(who: PersonName) {
  const { accessToken } = await call('POST', '/v1/auth/login', signInOf(who));
  return (method: string, path: string, body?: object) => call(method, path, body, accessToken);
}

/**
 * Demo ids follow from their names, so paths can be put together without asking a list first; the
 * words must match those given to `demoId` in the stores.
 */
const riverside = `/v1/communities/${demoId('community riverside')}`;
const reel = (name: string) => `/v1/reels/${demoId(`reel ${name}`)}`;

test('a member’s feed holds, page after page, the reels of their own communities, then others on their topics', async () => {
  const ask = await as('member');
  const first = await ask('GET', '/v1/reels/feed?sort=watched&limit=3');
  const rest = await ask('GET', `/v1/reels/feed?sort=watched&limit=3&cursor=${first.nextCursor}`);
  // The first five come from the member's own communities, most watched first. The one with 48,000
  // views would lead by number, but stands last because it comes from another community.
  // Riverside's draft, planned and archived reels are missing, so the bridge with its 2,100 views
  // doesn't appear between 3,150 and 1,240.
  expect([...first.reels, ...rest.reels].map(({ views }) => views)).toEqual([
    12_400, 5300, 3150, 1240, 860, 48_000,
  ]);
  expect(rest.nextCursor).toBeNull();
  expect((await ask('GET', reel('riverside tea'))).http).toBe(404);
  expect((await ask('GET', `${riverside}/reels`)).http).toBe(403);
});

test('the button of a reel names what its product costs now, and goes with it', async () => {
  const ask = await as('member');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const cap = productsOf(community).find(({ name }) => name === 'Club cap')!;
  const laces = reelsOf(community).find(({ id }) => reel('riverside laces').endsWith(id))!;
  // The stored label names another price than the one set below, so a pass shows that the answer
  // is made from the product and not from this text.
  laces.cta = { kind: 'product', id: cap.id, label: 'Club cap · ₹1,299.50' };
  // Changes the product in the stored world and reads the reel again as a member. Each step adds
  // to the ones before it: the cap is still sold out when it gets archived.
  const told = async (now: Partial<typeof cap>) => {
    Object.assign(cap, now);
    return (await ask('GET', reel('riverside laces'))).cta?.label;
  };
  const was = { ...cap };
  expect(await told({ pricePaise: 149_900 })).toBe('Club cap · ₹1,499');
  expect(await told({ stock: 0 })).toBe('Club cap · Sold out');
  expect(await told({ status: 'archived' })).toBeUndefined();
  Object.assign(cap, was);
  laces.cta = null;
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

test('a comment below a reel is deleted by its author and by the team, not by others', async () => {
  const [member, creator, moderator] = [await as('member'), await as('creator'), await as('moderator')];
  const path = `${reel('riverside laces')}/comments`;
  const [mine, theirs] = [
    await member('POST', path, { body: 'Ira is at the ghat at six' }),
    await creator('POST', path, { body: 'Come along' }),
  ];
  // Looks at the two comments just written, which are the last two in the list, in the order
  // member, creator. The flag is worked out per viewer: the member may delete only their own, the
  // moderator both.
  const mayDelete = async (ask: typeof member) =>
    (await ask('GET', path)).comments.slice(-2).map((comment: ReelComment) => comment.mayDelete);
  expect([await mayDelete(member), await mayDelete(moderator)]).toEqual([
    [true, false],
    [true, true],
  ]);
  expect((await member('DELETE', `${path}/${theirs.id}`)).http).toBe(403);
  for (const [ask, { id }] of [
    [member, mine],
    [moderator, theirs],
  ])
    expect((await ask('DELETE', `${path}/${id}`)).http).toBe(200);
  const left: ReelComment[] = (await member('GET', path)).comments;
  expect(left.filter(({ id }) => id === mine.id || id === theirs.id)).toEqual([]);
});

test('below a reel people keep their alias after they left, the team is marked, and who is banned or hidden is silent', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const path = reel('riverside warm-up');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const { comments } = reelsOf(community).find(({ id }) => path.endsWith(id))!;
  // Puts a copy of the first comment under another author straight into the stored list, so
  // neither of the two has to sign in. The new ones go to the end, which fixes the order expected
  // below.
  const say = (by: 'harpreet' | 'meera') =>
    comments.push({ ...comments[0]!, id: by, authorId: personId(by), body: 'Pay here' });
  say('harpreet');
  say('meera');
  // Checks on each call that the number on the reel equals the number of comments this viewer is
  // shown; counting the hidden or banned there would fail here. Authors from the team are reduced
  // to 'team', so the creator's comment stands out from those by alias.
  const shown = async (ask = member) => {
    const all: ReelComment[] = (await ask('GET', `${path}/comments`)).comments;
    expect((await ask('GET', path)).comments).toBe(all.length);
    return all.map(({ author, isStaff }) => (isStaff ? 'team' : author));
  };
  const neha = membershipOf(community, personId('neha'))!;
  // Someone who left keeps their alias, someone banned loses their comments from view, and as the
  // record is changed in place, 'active' brings them back.
  neha.status = 'left';
  expect(await shown()).toEqual(['Neha K', 'Arjun', 'Harpreet', 'team']);
  neha.status = 'banned';
  expect(await shown()).not.toContain('Neha K');
  neha.status = 'active';
  // Hiding belongs to the member who asks for it: the creator still sees the comment, under the
  // full name instead of the alias.
  const hide = `${riverside}/members/${neha.id}/hide`;
  await member('POST', hide);
  expect(await shown()).not.toContain('Neha K');
  expect(await shown(creator)).toContain('Neha Kulkarni');
  await member('DELETE', hide);
  expect(await shown()).toContain('Neha K');
  // What she said before she joined the team keeps it, too.
  const since = new Date().toISOString();
  // `since` is this moment and the seeded comment is older, so it is not marked as the team's.
  community.team.push({ personId: neha.personId, role: 'moderator', permissions: [], groupIds: [], since });
  expect(await shown()).toContain('Neha K');
  community.team.pop();
});

test('only the team learns a stream key, and never from a list', async () => {
  const session = `/v1/live/${demoId('live riverside stretch')}`;
  const [host, member, stranger] = [await as('creator'), await as('member'), await as('newcomer')];
  // The key comes with the single session, for those who may hold it. The list is searched as
  // text, which finds the key's name at any depth.
  expect((await host('GET', session)).ingest.streamKey).toBeTruthy();
  expect(JSON.stringify(await host('GET', `${riverside}/live`))).not.toContain('streamKey');
  expect(await member('GET', session)).not.toHaveProperty('ingest');
  expect((await stranger('GET', session)).http).toBe(403);
});

test('whoever said a number in a live session takes it out for everybody, and nothing of others', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  // Without `scheduledAt` the session runs at once, so comments are taken with no call to start
  // it.
  const { id } = await creator('POST', `${riverside}/live`, { title: 'Ask me', groupId: null });
  const said = `/v1/live/${id}/comments`;
  const hers = await creator('POST', said, { body: 'Welcome' });
  const mine = await member('POST', said, { body: 'My number is 98200 00000' });
  const takeOut = (comment: string) => member('POST', `${riverside}/live/${id}/comments/${comment}/hide`);
  expect(await takeOut(hers.id)).toMatchObject({ http: 403 });
  // The first answer may be lost on the way.
  expect([await takeOut(mine.id), await takeOut(mine.id)]).toMatchObject([{ http: 200 }, { http: 200 }]);
  expect((await creator('GET', said)).comments).toMatchObject([{ body: 'Welcome' }]);
  await creator('POST', `${riverside}/live/${id}/end`);
});

test('whoever of the team starts a session holds it, and has learned where the picture goes', async () => {
  const creator = await as('creator');
  const planned = {
    title: 'Level 2',
    groupId: null,
    scheduledAt: new Date(Date.now() + 60_000).toISOString(),
  };
  // Planned by the creator, with no group, so `mayHold` lets anyone of the team take it over by
  // starting it.
  const { id } = await creator('POST', `${riverside}/live`, planned);
  const teacher = await as('moderator');
  const { ingest } = await teacher('GET', `/v1/live/${id}`);
  expect(ingest.streamKey).toBeTruthy();
  // `ingest` was read before the start. The same values must come back afterwards, or a streaming
  // app set up with them would have to be set up again.
  const isHost = { hostName: 'Sunita Rao', viewer: { host: true }, ingest };
  expect(await teacher('POST', `${riverside}/live/${id}/start`)).toMatchObject(isHost);
  await teacher('POST', `${riverside}/live/${id}/end`);
});

test('a class is held by those who run it, each with a key of their own, and by the creator once they are off the team', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const [mine, other] = chalk.groups;
  const batch = batchesOf(chalk)[0]!;
  // The batch is cloned deeply because `next` is one of its own classes and gets changed in place.
  // The team needs no clone: `chalk.team` is replaced below, so the old array stays as it was.
  const [before, team] = [structuredClone(batch), chalk.team];
  const next = batch.classes.find(({ startsAt }) => Date.parse(startsAt) > Date.now())!;
  next.delivery = 'live';
  const session = `/v1/live/${liveOf(chalk, next)!.id}`;
  const start = session.replace('/v1', `/v1/communities/${chalk.id}`) + '/start';
  const helper = { role: 'moderator' as const, permissions: ['courses.manage' as const], since: '' };
  // The member becomes a teacher whose rights reach only the first group. Moving the batch between
  // the two groups then decides whether they run this class.
  chalk.team = [{ ...helper, personId: personId('arjun'), groupIds: [mine!.id] }];
  const [creator, teacher] = [await as('creator'), await as('member')];

  batch.groupId = other!.id;
  expect(await teacher('GET', session)).toMatchObject({ viewer: { staff: false } });
  expect(await teacher('GET', session)).not.toHaveProperty('ingest');
  expect((await teacher('POST', start)).code).toBe('staff.not_allowed');

  batch.groupId = mine!.id;
  const { ingest } = await teacher('POST', start);
  // Who presses second takes nothing over.
  const second = await creator('POST', start);
  expect(second).toMatchObject({ status: 'live', viewer: { host: false, staff: true } });
  expect(second.ingest.streamKey).not.toBe(ingest.streamKey);

  // Any of the team may hide what is said, also without the right for classes.
  chalk.team[0]!.permissions = [];
  const said = await creator('POST', `${session}/comments`, { body: 'Call me on 98200 00000' });
  expect(await teacher('GET', session)).toMatchObject({ viewer: { staff: false } });
  const hide = start.replace(/start$/, `comments/${said.id}/hide`);
  expect((await teacher('POST', hide)).http).toBe(200);
  expect((await creator('GET', `${session}/comments`)).comments).toEqual([]);

  chalk.team = [];
  // With the host gone from the team, `liveSessionsOf` hands the running session to the creator.
  // The key is the one they got when they pressed second, so it goes by person and does not change
  // when they become host.
  expect(await creator('GET', session)).toMatchObject({ viewer: { host: true }, ingest: second.ingest });
  expect(await teacher('GET', session)).not.toHaveProperty('ingest');
  await creator('POST', start.replace(/start$/, 'end'));
  Object.assign(batch, before);
  chalk.team = team;
});

test('a match room opens to a registered squad, a quarter of an hour before the start', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  // A clone of another community's tournament, placed where the member belongs; the original keeps
  // its time, squads and room.
  const cup = structuredClone(
    tournamentsOf(communityBy(platform.service.world, demoId('community respawn')))[0]!,
  );
  tournamentsOf(community).push(Object.assign(cup, { room: { roomId: '1', password: '2' } }));
  const ask = await as('member');
  const roomIn = async (minutes: number) => {
    cup.startsAt = new Date(Date.now() + minutes * 60_000).toISOString();
    return (await ask('GET', `${riverside}/tournaments/${cup.id}/room`)).http;
  };
  // Ten minutes before is within the quarter of an hour, so the refusal comes from the missing
  // registration and not from the time.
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

test('a session that starts tells its viewers; a tip costs its giver and earns the creator, once it runs', async () => {
  const [creator, member, stranger] = [await as('creator'), await as('member'), await as('newcomer')];
  const [{ id: courseId }] = (await creator('GET', `${riverside}/courses`)).courses;
  const [{ id: moduleId }] = (await creator('GET', `/v1/courses/${courseId}`)).modules;
  const body = {
    title: 'Ask me',
    groupId: null,
    pinnedProductId: null,
    tipsEnabled: true,
    notifyMembers: true,
    saveToModuleId: moduleId,
  };
  expect((await member('POST', `${riverside}/live`, body)).http).toBe(403);
  expect((await creator('POST', `${riverside}/live`, { ...body, scheduledAt: '2020-01-01' })).http).toBe(422);
  const planned = { ...body, scheduledAt: new Date(Date.now() + 60_000).toISOString() };
  const { id, status } = await creator('POST', `${riverside}/live`, planned);
  expect(status).toBe('scheduled');
  const tip = () => member('POST', `/v1/live/${id}/tips`, { credits: 10 });
  expect((await tip()).http).toBe(409);
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const { communityStatus } = community;
  const start = () => creator('POST', `${riverside}/live/${id}/start`);
  // A suspended community can't start a session, and further down can't take tips in one that
  // already runs. The old status is put back at once, or the start below would fail as well.
  community.communityStatus = 'suspended';
  expect((await start()).code).toBe('community.suspended');
  community.communityStatus = communityStatus;
  await start();
  expect((await member('GET', '/v1/me/notifications')).notifications[0]).toMatchObject({
    type: 'session.started',
    readAt: null,
  });

  const { balance } = await member('GET', '/v1/me/credits');
  expect(await tip()).toMatchObject({ tip: 10, mine: true });
  expect((await member('GET', '/v1/me/credits')).balance).toBe(balance - 10);
  expect((await member('POST', `/v1/live/${id}/tips`, { credits: 10_000 })).code).toBe('credits.low');
  community.communityStatus = 'suspended';
  expect((await tip()).code).toBe('community.suspended');
  community.communityStatus = communityStatus;
  expect((await stranger('POST', `/v1/live/${id}/comments`, { body: 'Hi' })).http).toBe(403);
  // The tip itself stands among the comments: nothing else was said, and the newcomer's try was
  // refused.
  expect((await creator('GET', `/v1/live/${id}/comments`)).comments).toHaveLength(1);

  expect((await member('POST', `${riverside}/live/${id}/end`)).http).toBe(403);
  // Its students have waited for a first lesson.
  const course = coursesOf(community).find((each) => each.id === courseId)!;
  // All modules are emptied so that the recording becomes the first lesson of the whole course,
  // and `arjun` is admitted as the student who should hear of it.
  for (const each of course.modules) each.lessons = [];
  admit(course, personId('arjun'), 'purchase');
  await creator('POST', `${riverside}/live/${id}/end`);
  // Runs the waiting tasks by hand instead of waiting for their next turn.
  runTasks(platform.service.world);
  const [module] = (await creator('GET', `/v1/courses/${courseId}`)).modules;
  // The recording carries the session's title and goes to the end of the module named in
  // `saveToModuleId`.
  expect(module.lessons.at(-1).title).toBe('Ask me');
  // Newest first: the lesson came after the start. The older notice is still there but has been
  // marked as read.
  const [lesson, live] = (await member('GET', '/v1/me/notifications')).notifications;
  expect(lesson.type).toBe('course.lesson');
  // “Meera is live” is no news in the morning.
  expect(live).toMatchObject({ type: 'session.started', readAt: expect.any(String) });
  expect((await member('POST', `/v1/live/${id}/comments`, { body: 'Hi' })).http).toBe(409);
});

test('where members are not told of a session, those hear of its start who asked for that', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  // Planned for a day ahead and started at once. Without `notifyMembers` the newest notice of the
  // member belongs to this session only if they had asked for it.
  const startOne = async (asks: boolean) => {
    const scheduledAt = new Date(Date.now() + 86_400_000).toISOString();
    const { id } = await creator('POST', `${riverside}/live`, { title: 'Songs', groupId: null, scheduledAt });
    if (asks) await member('PUT', `/v1/me/reminders/live/${id}`);
    await creator('POST', `${riverside}/live/${id}/start`);
    const [{ link }] = (await member('GET', '/v1/me/notifications')).notifications;
    return link.endsWith(id);
  };
  expect([await startOne(false), await startOne(true)]).toEqual([false, true]);
});

test('a planned session is called off, which those hear who asked for a reminder', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const planOne = async (asks: boolean) => {
    const scheduledAt = new Date(Date.now() + 86_400_000).toISOString();
    const body = { title: 'Songs at seven', groupId: null, notifyMembers: true, scheduledAt };
    const { id } = await creator('POST', `${riverside}/live`, body);
    if (asks) await member('PUT', `/v1/me/reminders/live/${id}`);
    // To end a session that never started is to call it off: the answer says 'ended' with no
    // `startedAt`, and a member no longer finds it.
    const ended = await creator('POST', `${riverside}/live/${id}/end`);
    expect(ended).toMatchObject({ status: 'ended', startedAt: null });
    expect((await member('GET', `/v1/live/${id}`)).http).toBe(404);
    // Counts the notices of this type in total, not by session, so the round without a reminder
    // has to come first; the other way round both would count one.
    return (await member('GET', '/v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'session.called_off',
    ).length;
  };
  expect([await planOne(false), await planOne(true)]).toEqual([0, 1]);
});

test('a live event that is cancelled is called off for those, too, who asked for a reminder and need no ticket', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const seat = { description: null, seats: null, salesStartAt: null, salesEndAt: null, kit: false };
  const { id } = await creator('POST', `${riverside}/events`, {
    kind: 'online',
    delivery: 'live',
    title: 'Songs at dusk',
    startsAt: at(5),
    endsAt: at(60),
    tiers: [{ ...seat, name: 'Seat', pricePaise: 0, classOnlyPricePaise: null }],
  });
  const event = `${riverside}/events/${id}`;
  await creator('PATCH', event, { status: 'published' });
  // The session is looked up after publishing, because an event is held live only once it is
  // published.
  await member('PUT', `/v1/me/reminders/live/${(await creator('GET', event)).callSessionId}`);
  await creator('POST', `${event}/cancel`, { reason: 'No power' });
  const [{ type, title }] = (await member('GET', '/v1/me/notifications')).notifications;
  expect([type, title]).toEqual(['session.called_off', expect.stringContaining('Songs at dusk')]);
});

test.each([
  ['held by a link', { delivery: 'link', meetingUrl: 'https://meet.example.com/songs' }],
  ['cancelled', null],
])(
  'a live event that was tried out and is then %s has not ended for those who wait on its page',
  async (_, change) => {
    const [creator, member] = [await as('creator'), await as('member')];
    const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
    const seat = { description: null, seats: null, salesStartAt: null, salesEndAt: null, kit: false };
    const { id } = await creator('POST', `${riverside}/events`, {
      kind: 'online',
      delivery: 'live',
      title: 'Songs at noon',
      startsAt: at(20),
      endsAt: at(60),
      tiers: [{ ...seat, name: 'Seat', pricePaise: 0, classOnlyPricePaise: null }],
    });
    const event = `${riverside}/events/${id}`;
    await creator('PATCH', event, { status: 'published' });
    const { callSessionId } = await creator('GET', event);
    // Twenty minutes before its time this is a trial: starting and ending it leaves the event
    // still to come.
    for (const step of ['start', 'end']) await creator('POST', `${riverside}/live/${callSessionId}/${step}`);
    const community = communityBy(platform.service.world, demoId('community riverside'));
    // Taken hold of before the change, as `liveSessionsOf` drops a planned session from its list
    // once the event is no longer held live.
    const session = liveSessionsOf(community).find((each) => each.id === callSessionId)!;
    if (change) await creator('PATCH', event, change);
    else await creator('POST', `${event}/cancel`, { reason: 'No power' });
    expect((await member('GET', `/v1/live/${callSessionId}`)).http).toBe(404);
    // `&&` gives null when either time is null, so the record may keep the start of its trial but
    // must not have both a start and an end.
    expect(session.startedAt && session.endedAt).toBeNull();
  },
);

test('a session that nobody ended is over after six hours, and takes no more tips', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { id } = await creator('POST', `${riverside}/live`, {
    title: 'Songs at nine',
    groupId: null,
    tipsEnabled: true,
  });
  const { world } = platform.service;
  const session = liveSessionsOf(communityBy(world, demoId('community riverside'))).find(
    (each) => each.id === id,
  )!;
  // Sets the start back and lets the tasks look at it. Five hours are within the six that
  // `isForgotten` allows, seven are past them; seven has to come last, since it ends the session.
  const after = (hours: number) => {
    session.startedAt = new Date(Date.now() - hours * 3_600_000).toISOString();
    runTasks(world);
    return session.status;
  };
  expect([after(5), after(7)]).toEqual(['live', 'ended']);
  expect((await member('POST', `/v1/live/${id}/tips`, { credits: 10 })).code).toBe('live.not_running');
});

test('an event that is held live: a trial before it ends nothing, its end ends the sales, and put off it is held anew', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const seat = { name: 'Seat', description: null, seats: null, salesStartAt: null, salesEndAt: null };
  const { id, tiers } = await creator('POST', `${riverside}/events`, {
    kind: 'online',
    delivery: 'live',
    title: 'One evening',
    startsAt: at(60),
    endsAt: at(120),
    tiers: [{ ...seat, pricePaise: 19_900, kit: false, classOnlyPricePaise: null }],
  });
  const event = `${riverside}/events/${id}`;
  const change = (body: object) => creator('PATCH', event, body);
  const stored = eventsOf(communityBy(platform.service.world, demoId('community riverside'))).find(
    (each) => each.id === id,
  )!;
  // Asks for `callSessionId` on each run, because an event that was put off after its end is held
  // in a new session with a new id.
  const run = async (step: 'start' | 'end') => {
    const { callSessionId } = await creator('GET', event);
    return (await creator('POST', `${riverside}/live/${callSessionId}/${step}`)).status;
  };
  // Gives the error code, and undefined when the booking goes through.
  const book = async () => (await member('POST', `${event}/tickets?tierId=${tiers[0].id}`)).code;
  await change({ status: 'published' });
  // Guests who are early wait on its page, and the host's streaming app has its key.
  const { callSessionId: first } = await creator('GET', event);
  const key = async () => {
    const { callSessionId } = await creator('GET', event);
    return (await creator('GET', `/v1/live/${callSessionId}`)).ingest.streamKey;
  };
  const sent = await key();
  // An hour early, an end is only the end of a trial: the session goes back to 'scheduled' and
  // keeps its id, so guests on its page needn't move.
  expect([await run('start'), await run('end')]).toEqual(['live', 'scheduled']);
  expect((await creator('GET', event)).callSessionId).toBe(first);

  stored.startsAt = at(-10);
  expect(await run('start')).toBe('live');
  expect((await member('GET', event)).tiers[0].state).toBe('on_sale');
  await run('end');
  expect((await member('GET', event)).tiers[0].state).toBe('ended');
  expect(await book()).toBe('event.closed');

  // Its host had only lost the line, and goes on at once: the minute that they pick has begun before the end.
  await change({ startsAt: at(-1) });
  // The ended session was planned for ten minutes ago. One minute ago is later than that, so
  // `liveFor` adds a fresh session and seats are sold again.
  expect((await member('GET', event)).tiers[0].state).toBe('on_sale');
  await change({ startsAt: at(1440), endsAt: at(1500) });
  expect(await book()).toBeUndefined();
  expect(await run('start')).toBe('live');

  // On the second day it goes on. Once it has ended, nobody pays for the seat that they had begun to book.
  Object.assign(stored, { startsAt: at(-600), endsAt: at(1200) });
  await run('end');
  // From ten hours ago to twenty hours ahead is thirty hours, more than the twelve that
  // `startAfter` takes for one sitting. The same hour of the next day, 840 minutes ahead, still
  // lies before the end, so the event can go on and keeps selling.
  expect([await run('start'), (await member('GET', event)).tiers[0].state]).toEqual(['live', 'on_sale']);
  // The same key as before the first trial, though the event has been through a new session since:
  // the host's streaming app needs no new setup.
  expect(await key()).toBe(sent);
  // Now it lasts eleven hours in all, which `startAfter` takes for a single sitting, so the next
  // end is final.
  await change({ endsAt: at(60) });
  const ticket = async () => (await member('GET', event)).myTicket?.status;
  runTasks(platform.service.world);
  expect(await ticket()).toBe('pending');
  await run('end');
  runTasks(platform.service.world);
  // No session is left to go to, and the tasks have taken the unpaid ticket away.
  expect([(await creator('GET', event)).callSessionId, await ticket()]).toEqual([null, undefined]);
});

test('nobody is called when the host of an event tries out the picture hours before, only once the doors open', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const seat = { description: null, seats: null, salesStartAt: null, salesEndAt: null, kit: false };
  const { id } = await creator('POST', `${riverside}/events`, {
    kind: 'online',
    delivery: 'live',
    title: 'Songs for all',
    startsAt: at(300),
    endsAt: at(360),
    tiers: [{ ...seat, name: 'Seat', pricePaise: 0, classOnlyPricePaise: null }],
  });
  await creator('PATCH', `${riverside}/events/${id}`, { status: 'published' });
  const { callSessionId } = await creator('GET', `${riverside}/events/${id}`);
  await creator('POST', `${riverside}/live/${callSessionId}/start`);
  const calls = async () => {
    runTasks(platform.service.world);
    const { notifications } = await member('GET', '/v1/me/notifications');
    return notifications.filter(({ link }: { link: string }) => link?.endsWith(callSessionId)).length;
  };
  expect(await calls()).toBe(0);
  await creator('PATCH', `${riverside}/events/${id}`, { startsAt: at(9) });
  // Nine minutes before the start the call goes out, and a second run of the tasks doesn't repeat
  // it.
  expect([await calls(), await calls()]).toEqual([1, 1]);

  // It may also have been held before its hour, by word of mouth.
  const live = async () => {
    const { status, playbackUrl } = await member('GET', `/v1/live/${callSessionId}`);
    return [status, playbackUrl !== null];
  };
  await creator('POST', `${riverside}/live/${callSessionId}/end`);
  expect(await live()).toEqual(['scheduled', false]);
  const stored = eventsOf(communityBy(platform.service.world, demoId('community riverside')));
  Object.assign(
    stored.find((each) => each.id === id)!,
    { startsAt: at(-60), endsAt: at(-1) },
  );
  // The hour has passed with no further start. As the record still has its `startedAt` and the
  // event still exists, `liveSessionsOf` marks it as ended instead of dropping it, and the member
  // gets something to play.
  expect(await live()).toEqual(['ended', true]);
});

test('guests of a workshop of two days hear that it goes on after the break', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const seat = { description: null, seats: null, salesStartAt: null, salesEndAt: null, kit: false };
  const { id } = await creator('POST', `${riverside}/events`, {
    kind: 'online',
    delivery: 'live',
    title: 'Two days of songs',
    startsAt: at(5),
    endsAt: at(1600),
    tiers: [{ ...seat, name: 'Seat', pricePaise: 0, classOnlyPricePaise: null }],
  });
  await creator('PATCH', `${riverside}/events/${id}`, { status: 'published' });
  const stored = eventsOf(communityBy(platform.service.world, demoId('community riverside')));
  // From two hours ago to 1,600 minutes ahead is over twelve hours, so `startAfter` finds a second
  // day: 1,320 minutes ahead, at the hour of the first start.
  stored.find((each) => each.id === id)!.startsAt = at(-120);
  const hearsOf = async () => {
    const { callSessionId } = await creator('GET', `${riverside}/events/${id}`);
    await creator('POST', `${riverside}/live/${callSessionId}/start`);
    const [{ link }] = (await member('GET', '/v1/me/notifications')).notifications;
    await creator('POST', `${riverside}/live/${callSessionId}/end`);
    return link.endsWith(callSessionId);
  };
  // The second start comes nearly a day before its planned hour, yet the member is told of it,
  // unlike the early trial in the test above.
  expect([await hearsOf(), await hearsOf()]).toEqual([true, true]);
});

test('a guest who has left the community hears what is said in the session that they paid for', async () => {
  const { world } = platform.service;
  const ledger = communityBy(world, demoId('community ledger'));
  // The seeded session that is running; its `ref` is null, so `liveFor` never touches the
  // `opensTo` set on it below.
  const session = liveSessionsOf(ledger).find(({ status }) => status === 'live')!;
  const member = await as('member');
  const listens = async () =>
    (await member('POST', '/v1/realtime/subscribe', { channel: `live:${session.id}` })).http;
  const membership = membershipOf(ledger, personId('arjun'))!;
  membership.status = 'left';
  expect(await listens()).toBe(403);
  // Plays the part of a place that was paid for: whoever left gets in by it, but whoever is banned
  // doesn't.
  session.opensTo = (who) => who === personId('arjun');
  expect(await listens()).toBe(200);
  membership.status = 'banned';
  expect(await listens()).toBe(403);
  membership.status = 'active';
  delete session.opensTo;
});

// Times are in UTC, 5:30 behind India. In the fifth row the same hour next day, 08:30, is past the
// end at 07:30, so the last morning counts: 9:00 in India, 03:30 here. In the fourth row neither
// the next evening nor that morning lies between `endedAt` and `endsAt`, so the start comes back
// unchanged.
test.each([
  ['an evening that has ended is over', '03T12:30', '03T14:30', '03T13:00', '03T12:30'],
  ['three evenings: the next one', '03T12:30', '05T14:30', '03T14:20', '04T12:30'],
  ['three evenings: after a trial on the second day', '03T12:30', '05T14:30', '04T11:00', '04T12:30'],
  ['three evenings: after the last one', '03T12:30', '05T14:30', '05T14:20', '03T12:30'],
  ['an afternoon and a morning: the morning', '03T08:30', '04T07:30', '03T12:30', '04T03:30'],
  ['an afternoon and a morning: after both', '03T08:30', '04T07:30', '04T07:20', '03T08:30'],
])('what is held live goes on: %s', (_, startsAt, endsAt, endedAt, next) => {
  // `startAfter` compares times as text, which works only while they share this ISO form with
  // milliseconds and Z.
  const at = (time: string) => `2026-03-${time}:00.000Z`;
  expect(startAfter({ startsAt: at(startsAt), endsAt: at(endsAt) }, at(endedAt))).toBe(at(next));
});

test('where children watch, nobody is asked for a tip', () => {
  const { world } = platform.service;
  // Each call goes through `liveSessionsOf`, which copies the present `tipsEnabled` of the event
  // or class into its session. A title that isn't found gives undefined, which passes none of the
  // checks below.
  const takesTips = (handle: string, title: string) =>
    liveSessionsOf(communityBy(world, demoId(`community ${handle}`))).find((live) => live.title === title)
      ?.tipsEnabled;
  const event = eventsOf(communityBy(world, demoId('community ledger'))).find(
    ({ delivery }) => delivery === 'live',
  )!;
  expect(takesTips('ledger', event.title)).toBe(true);
  event.parentMustStay = true;
  expect(takesTips('ledger', event.title)).toBe(false);

  const batch = batchesOf(communityBy(world, demoId('community chalk'))).find(({ forMinors }) => forMinors)!;
  const next = batch.classes.find(({ endsAt }) => endsAt > new Date().toISOString())!;
  Object.assign(next, { delivery: 'live', draft: false, cancelledAt: null, topic: 'Knots' });
  expect(takesTips('chalk', 'Knots')).toBe(false);
});

test('a reel goes out once its time has come, to those it is for; clips become drafts', async () => {
  const [creator, member, stranger] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const assetId = 'film of meera';
  const facts = {
    communityId: null,
    purpose: 'reel',
    filename: 'a.mp4',
    mimeType: 'video/mp4',
    sizeBytes: 1,
  };
  const createdAt = new Date().toISOString();
  const bytes = () => new Uint8Array(1);
  // Put straight into the store as an upload of the creator, so no file has to be sent.
  uploadsOf(world).set(assetId, { id: assetId, ownerId: personId('meera'), createdAt, bytes, ...facts });
  const body = {
    assetId,
    caption: 'Lace up',
    coverAssetId: null,
    groupIds: [],
    audience: 'everyone',
    cta: null,
  };
  expect((await member('POST', `${riverside}/reels`, body)).http).toBe(403);
  expect((await creator('POST', `${riverside}/reels`, { ...body, assetId: 'of somebody else' })).http).toBe(
    404,
  );
  const { id } = await creator('POST', `${riverside}/reels`, {
    ...body,
    notifyMembers: true,
    scheduledAt: new Date(Date.now() + 60_000).toISOString(),
  });
  const first = async () => (await member('GET', '/v1/reels/feed')).reels[0].id;
  expect(await first()).not.toBe(id);
  const stored = reelsOf(communityBy(world, demoId('community riverside'))).find((each) => each.id === id)!;
  // A time already past makes the reel due without a wait of a minute.
  stored.scheduledAt = createdAt;
  // Nobody has to look for it to go out.
  runTasks(world);
  expect((await member('GET', '/v1/me/notifications')).notifications[0].type).toBe('community.reel');
  expect(await first()).toBe(id);
  expect((await stranger('GET', `/v1/reels/${id}`)).http).toBe(404);

  // Whoever is off the team by then puts out nothing in the creator's name.
  const community = communityBy(world, demoId('community riverside'));
  const { team } = community;
  await (
    await as('moderator')
  )('PATCH', `${riverside}/reels/${id}`, { scheduledAt: new Date(Date.now() + 60_000).toISOString() });
  // The moderator has set the time now; made due while the team is empty, the reel falls back to a
  // draft and loses its time.
  stored.scheduledAt = createdAt;
  community.team = [];
  runTasks(world);
  community.team = team;
  expect(stored).toMatchObject({ status: 'draft', scheduledAt: undefined });

  expect((await creator('POST', `${riverside}/reels/clips`, { url: 'https://example.com' })).http).toBe(400);
  const found = await creator('POST', `${riverside}/reels/clips`, { url: 'https://example.com/river_run01' });
  // Saves the first clip alone, and is called twice below: the second time no draft comes back, so
  // a repeated request makes no doubles.
  const save = () =>
    creator('PUT', `${riverside}/reels/clips/${found.id}`, { clips: found.clips.slice(0, 1) });
  expect((await save()).reels).toMatchObject([{ status: 'draft', caption: found.clips[0].title }]);
  expect((await save()).reels).toEqual([]);
});
