/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { mayOpen, type StoredAsset, uploadsOf } from '../uploads/storedAssets';
import { communityBy, membershipOf } from '../world/access';
import { type CastName, personId } from '../world/people';
import { challengesOf, streakOf } from './storedChallenges';

const riverside = demoId('community riverside');

let platform: RunningService;
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

function lookAt(time: number) {
  jest.useFakeTimers({ now: time, doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'] });
  runTasks(platform.service.world);
  jest.useRealTimers();
}

test('a challenge that repeats begins anew each week, and what was earned stays', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside early')}`;
  // Three days, nine days ago: Arjun was there on each.
  const over = await member(`GET ${path}`);
  expect(over).toMatchObject({ today: 10, me: { completedDays: [1, 2, 3], certificate: {} } });
  expect((await member(`POST ${path}/checkin`, {})).code).toBe('challenge.over');

  const all = challengesOf(communityBy(platform.service.world, riverside));
  const early = all.find(({ id }) => id === over.id)!;
  early.repeatWeekly = true;
  early.checkins[0]!.note = 'A poem';
  expect(await member(`POST ${path}/checkin`, { note: 'Again' })).toMatchObject({
    today: 3,
    checkedInToday: 1,
    me: { completedDays: [3], streak: 1, certificate: over.me.certificate },
  });
  // What was written in another week is still its writer's to read, and nobody else's.
  const notesOf = (sent: { note: string }[]) => sent.map(({ note }) => note);
  const { me, todayCheckins } = await member(`GET ${path}`);
  expect(notesOf(me.sent)).toEqual(['A poem', 'Again']);
  expect(notesOf(todayCheckins)).toEqual(['Again']);
  expect((await (await callerAs(platform.url, 'moderator'))(`GET ${path}`)).me.sent).toEqual([]);

  // Who is out of the group no longer reads what people write there.
  const { groups } = communityBy(platform.service.world, riverside);
  groups.find(({ id }) => id === over.groupId)!.members = [];
  expect(await member(`GET ${path}`)).toMatchObject({ checkedInToday: 1, todayCheckins: [] });
});

test('one that is ended early stays at its day; a draft whose first day has passed begins when it is published', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const one = (key: string) =>
    `/v1/communities/${riverside}/challenges/${demoId(`challenge riverside ${key}`)}`;
  const { world } = platform.service;
  membershipOf(communityBy(world, riverside), personId('neha'))!.status = 'left';
  expect(await creator(`PATCH ${one('steps')}`, { status: 'ended' })).toMatchObject({ today: 5 });
  const { notifications } = await (await callerAs(platform.url, 'member'))('GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'challenge.ended', body: 'Ten days by the river' });
  const ofNeha = notificationsOf(world).get(personId('neha')) ?? [];
  expect(ofNeha.map(({ type }) => type)).not.toContain('challenge.ended');
  const all = challengesOf(communityBy(platform.service.world, riverside));
  all.find(({ id }) => one('steps').endsWith(id))!.endedAt = new Date(
    Date.now() - 2 * 86_400_000,
  ).toISOString();
  expect((await creator(`GET ${one('steps')}`)).today).toBe(3);
  expect((await creator(`PATCH ${one('steps')}`, { status: 'published' })).code).toBe('challenge.over');

  const draft = all.find(({ status }) => status === 'draft')!;
  draft.startsAt = new Date(Date.now() - (draft.days + 1) * 86_400_000).toISOString();
  for (let press = 0; press < 2; press++)
    expect(await creator(`PATCH ${one('hills')}`, { status: 'published' })).toMatchObject({ today: 1 });
});

test('what is sent later on a day stands beside the first; the day and its people count once', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  const { checkedInToday, me } = await member(`GET ${path}`);
  for (const body of [
    { note: 'Morning', amount: 2 },
    { note: 'Evening' },
    { note: 'Evening' },
    { amount: 3 },
  ])
    await member(`POST ${path}/checkin`, body);
  const now = await member(`GET ${path}`);
  const mine = now.todayCheckins.filter(({ isMe }: { isMe: boolean }) => isMe);
  expect(mine.map(({ note }: { note: string }) => note)).toEqual(['Morning', 'Evening']);
  expect(now).toMatchObject({
    checkedInToday: checkedInToday + 1,
    me: { completedDays: [...me.completedDays, 5], total: me.total + 5 },
  });
  expect(now.leaderboard.find(({ isMe }: { isMe: boolean }) => isMe).days).toBe(me.completedDays.length + 1);

  // Who leaves the group is signed up no more, and may sign up again.
  await member(`POST /v1/communities/${riverside}/groups/${now.groupId}/leave`);
  expect(await member(`GET ${path}`)).toMatchObject({
    signedUp: now.signedUp - 1,
    me: { inGroup: false, signedUp: false },
  });
});

test('a check-in that was begun before midnight counts for that day, also the last one', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside early')}`;
  const early = challengesOf(communityBy(platform.service.world, riverside)).find(({ id }) =>
    path.endsWith(id),
  )!;
  early.checkins = early.checkins.filter(({ day }) => day < 3);
  const endedAgo = (minutes: number) =>
    void (early.startsAt = new Date(Date.now() - 3 * 86_400_000 - minutes * 60_000).toISOString());
  endedAgo(24 * 60 + 1);
  expect((await member(`POST ${path}/checkin`, { day: 3 })).code).toBe('challenge.over');
  // Whoever checks in each evening opens the app again only then.
  endedAgo(23 * 60);
  expect((await member(`POST ${path}/checkin`, {})).code).toBe('challenge.over');
  const { me } = await member(`POST ${path}/checkin`, { day: 3 });
  expect(me).toMatchObject({ completedDays: [1, 2, 3], certificate: {} });
});

test('a wrong photo or number is deleted by its sender or the team, and nobody else; then the day is open again', async () => {
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  const [member, helper, creator] = [
    await callerAs(platform.url, 'member'),
    await callerAs(platform.url, 'moderator'),
    await callerAs(platform.url, 'creator'),
  ];
  const send = async (who: typeof member, amount: number) =>
    (await who(`POST ${path}/checkin`, { amount, note: `${amount}` })).todayCheckins.find(
      ({ note }: { note: string }) => note === `${amount}`,
    ).id;
  const days = async () => (await member(`GET ${path}`)).me;
  const before = await days();
  const wrong = await send(member, 550);
  expect((await member(`DELETE ${path}/checkins/${wrong}`)).me.total).toBe(before.total);
  expect(await days()).toMatchObject({ total: before.total, completedDays: before.completedDays });
  const ofCreator = await send(creator, 7);
  expect((await member(`DELETE ${path}/checkins/${ofCreator}`)).code).toBe('message.not_yours');
  await helper(`DELETE ${path}/checkins/${await send(member, 420)}`);
  expect((await days()).total).toBe(before.total);
  expect((await member('GET /v1/me/notifications')).notifications[0].type).toBe('challenge.checkin_deleted');
});

test('photo and words of a day are the group’s to see until it ends, also when the challenge was ended on it', async () => {
  const { world } = platform.service;
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  const [member, helper, creator] = await Promise.all(
    (['member', 'moderator', 'creator'] as const).map((who) => callerAs(platform.url, who)),
  );
  const photo = {
    id: 'shoes',
    ownerId: personId('arjun'),
    communityId: null,
    purpose: 'message',
  } as StoredAsset;
  uploadsOf(world).set(photo.id, photo);
  await member!(`POST ${path}/checkin`, { assetId: photo.id, note: 'My knee hurts' });
  await creator!(`PATCH ${path}`, { status: 'ended' });
  const seen = async () => {
    const { todayCheckins } = await helper!(`GET ${path}`);
    const shown = todayCheckins.some(({ note }: { note: string }) => note === 'My knee hurts');
    return [shown, mayOpen(world, personId('neha'), photo)];
  };
  expect(await seen()).toEqual([true, true]);
  const steps = challengesOf(communityBy(world, riverside)).find(({ id }) => path.endsWith(id))!;
  const dayBefore = (date: string) => new Date(Date.parse(date) - 86_400_000).toISOString();
  Object.assign(steps, { startsAt: dayBefore(steps.startsAt), endedAt: dayBefore(steps.endedAt!) });
  expect(await seen()).toEqual([false, false]);
  expect((await member!(`GET ${path}`)).me.sent.at(-1)).toMatchObject({ photoAssetId: photo.id });
  expect(mayOpen(world, personId('arjun'), photo)).toBe(true);
});

test('one that was ended by mistake goes on; days on which nobody could check in cost neither streak nor certificate', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  const steps = challengesOf(communityBy(platform.service.world, riverside)).find(({ id }) =>
    path.endsWith(id),
  )!;
  const was = (day: number) => ({ ...steps.checkins[0]!, id: `${day}`, personId: personId('arjun'), day });
  steps.checkins = [1, 2, 3, 4].map(was);
  const pass = (days: number) => {
    const before = (date: string) => new Date(Date.parse(date) - days * 86_400_000).toISOString();
    Object.assign(steps, {
      startsAt: before(steps.startsAt),
      endedAt: steps.endedAt && before(steps.endedAt),
    });
  };
  const newest = async () => (await member('GET /v1/me/notifications')).notifications[0];
  await creator(`PATCH ${path}`, { status: 'ended' });
  pass(2);
  const { endedAt } = await creator(`GET ${path}`);
  for (const old of [{}, { endedAt: steps.startsAt }])
    expect((await creator(`PATCH ${path}`, { status: 'published', ...old })).code).toBe('challenge.over');
  const goOn = () => creator(`PATCH ${path}`, { status: 'published', endedAt });
  expect(await goOn()).toMatchObject({ status: 'published', today: 7, endedAt: null });
  expect(await newest()).toMatchObject({
    title: 'A challenge goes on. It was ended by mistake',
    body: steps.title,
  });
  expect((await member(`POST ${path}/checkin`, {})).me).toMatchObject({ streak: 7, doneToday: true });

  // The same press, which comes once more after it was ended for good.
  await creator(`PATCH ${path}`, { status: 'ended' });
  expect((await goOn()).code).toBe('challenge.over');
  steps.endedAt = undefined;
  steps.checkins.push(...[8, 9, 10].map(was));
  pass(4);
  expect((await member(`GET ${path}`)).me.certificate).not.toBeNull();
  steps.checkins = steps.checkins.filter(({ day }) => day !== 4);
  expect((await member(`GET ${path}`)).me.certificate).toBeNull();
});

test('whoever is taken out of the group is off the board', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  const { groupId, leaderboard } = await creator(`GET ${path}`);
  const { id } = membershipOf(communityBy(platform.service.world, riverside), personId('neha'))!;
  await creator(`DELETE /v1/communities/${riverside}/groups/${groupId}/members/${id}`);
  const now = await creator(`GET ${path}`);
  expect(leaderboard[0].alias).toBe('Neha Kulkarni');
  expect(now.leaderboard).toEqual(leaderboard.slice(1));
});

test('the challenge of a group that is off the profile is listed for those alone who are in it, or took part', async () => {
  const community = communityBy(platform.service.world, riverside);
  const steps = challengesOf(community).find(({ id }) => id === demoId('challenge riverside steps'))!;
  const group = community.groups.find(({ id }) => id === steps.groupId)!;
  const member = await callerAs(platform.url, 'member');
  const isListed = async () => {
    const { challenges } = await member(`GET /v1/communities/${riverside}/challenges`);
    return challenges.some(({ id }: { id: string }) => id === steps.id);
  };
  group.access.listedOnProfile = false;
  expect(await isListed()).toBe(true);
  group.members = group.members.filter((each) => each.personId !== personId('arjun'));
  expect(await isListed()).toBe(true);
  steps.checkins = steps.checkins.filter((each) => each.personId !== personId('arjun'));
  expect(await isListed()).toBe(false);
  group.access.listedOnProfile = true;
  expect(await isListed()).toBe(true);
});

test('in the end the board counts all days, not those in a row', async () => {
  const member = await callerAs(platform.url, 'member');
  const all = challengesOf(communityBy(platform.service.world, riverside));
  const steps = all.find(({ id }) => id === demoId('challenge riverside steps'))!;
  const [first] = steps.checkins;
  const was = (who: CastName, days: number[]) =>
    days.map((day) => ({ ...first!, id: `${who} ${day}`, personId: personId(who), day }));
  // Arjun missed the last day but one; Neha came for the last two.
  steps.checkins = [...was('arjun', [1, 2, 3, 4, 5, 6, 7, 8, 10]), ...was('neha', [9, 10])];
  steps.startsAt = new Date(Date.now() - 10.5 * 86_400_000).toISOString();
  const { leaderboard, me } = await member(`GET /v1/communities/${riverside}/challenges/${steps.id}`);
  expect(leaderboard).toMatchObject([{ isMe: true, days: 9, streak: 0 }, { days: 2 }]);
  expect(me.rank).toBe(1);
});

test('one that is published after its minute still has the post of its first day', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  const community = communityBy(world, riverside);
  const draft = challengesOf(community).find(({ status }) => status === 'draft')!;
  draft.startsAt = new Date(Date.now() - 60_000).toISOString();
  draft.postMinute = 0;
  const days = () =>
    community.groups
      .flatMap(({ messages }) => messages)
      .flatMap(({ payload }) =>
        payload?.type === 'challenge' && payload.challengeId === draft.id ? payload.day : [],
      );
  runTasks(world);
  for (let time = 0; time < 2; time++) {
    await creator(`PATCH /v1/communities/${riverside}/challenges/${draft.id}`, { status: 'published' });
    runTasks(world);
  }
  expect(days()).toEqual([1]);
  // The first day lasts over the next post's minute.
  lookAt(Date.parse(draft.startsAt) + 86_000_000);
  expect(days()).toEqual([1]);
});

test.each([
  ['up to today', [1, 3, 4, 5], 5, 3],
  ['up to yesterday, with today still to come', [2, 3, 4], 5, 3],
  ['broken by a missed day', [1, 2, 3], 5, 0],
  ['not begun', [], 1, 0],
])('days in a row, %s', (_, days, now, streak) => expect(streakOf(days, now)).toBe(streak));

test('what its form sends again is the same challenge, as it was sent last', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const path = `/v1/communities/${riverside}/challenges`;
  const count = async () => (await creator(`GET ${path}`)).challenges.length;
  const before = await count();
  const body = {
    id: 'stairs',
    groupId: demoId('group riverside crew'),
    title: 'Stars',
    startsAt: new Date().toISOString(),
    days: 7,
    checkin: 'note',
    postMinute: 390,
  };
  const send = (change: object) => creator(`POST ${path}`, { ...body, ...change });
  expect(await send({ publish: false })).toMatchObject({ status: 'draft' });
  expect(await send({ publish: true })).toMatchObject({ status: 'published' });
  await member(`PUT ${path}/stairs/signup`);
  expect(await send({ title: 'Stairs', publish: true })).toMatchObject({ title: 'Stairs', signedUp: 1 });
  expect(await count()).toBe(before + 1);
  await creator(`PATCH ${path}/stairs`, { status: 'ended' });
  expect(await send({ publish: true })).toMatchObject({ status: 'ended' });
});

test('the post of the day goes out once, at its minute', () => {
  const { world } = platform.service;
  const steps = challengesOf(communityBy(world, riverside)).find(({ title }) =>
    title.startsWith('Ten days'),
  )!;
  const posts = () =>
    communityBy(world, riverside)
      .groups.flatMap(({ messages }) => messages)
      .flatMap(({ kind, payload }) => (kind === 'challenge' ? payload : []));
  const first = Date.parse(steps.startsAt);
  const sixthDay = first + 5 * 86_400_000 + steps.postMinute * 60_000;
  for (const seconds of [-1, 1, 2]) lookAt(sixthDay + seconds * 1000);
  expect(posts()).toEqual([
    { type: 'challenge', challengeId: steps.id, title: steps.title, day: 6, days: 10 },
  ]);
});

test('whoever corrects the post of a day corrects its task on the page of the challenge', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const community = communityBy(platform.service.world, riverside);
  const crew = community.groups.find(({ id }) => id === demoId('group riverside crew'))!;
  const task = {
    day: 1,
    title: 'Run 50 km',
    body: null,
    checkin: 'note',
    prompt: 'Drink 5 l',
    aiLabel: false,
  };
  const path = `/v1/communities/${riverside}/challenges`;
  const start = new Date(Date.now() - 60_000).toISOString();
  runTasks(platform.service.world);
  const body = { id: 'far', groupId: crew.id, title: 'Far', days: 7, checkin: 'note', postMinute: 0 };
  await creator(`POST ${path}`, { ...body, startsAt: start, dayTemplates: [task], publish: true });
  runTasks(platform.service.world);
  const post = crew.messages.find(({ payload }) => payload?.challengeId === 'far')!;
  const message = `/v1/communities/${riverside}/groups/${crew.id}/messages/${post.id}`;
  await creator(`PATCH ${message}`, { body: 'Run 5 km\nDrink half a litre' });
  expect((await member(`GET ${path}/far`)).todayTemplate).toEqual({
    ...task,
    title: 'Run 5 km',
    prompt: 'Drink half a litre',
  });

  // Nobody had planned anything for this one's first day.
  await creator(`POST ${path}`, { ...body, id: 'open', startsAt: start, publish: true });
  runTasks(platform.service.world);
  const bare = crew.messages.find(({ payload }) => payload?.challengeId === 'open')!;
  await creator(`PATCH ${message.replace(post.id, bare.id)}`, { body: 'Walk 2 km' });
  expect((await member(`GET ${path}/open`)).todayTemplate).toMatchObject({ day: 1, title: 'Walk 2 km' });
});

test('whoever signed up ahead, and is still in the group, hears once that it has begun', async () => {
  const { world } = platform.service;
  const community = communityBy(world, riverside);
  const steps = challengesOf(community).find(({ title }) => title.startsWith('Ten days'))!;
  const heard = () =>
    [...notificationsOf(world)].flatMap(([who, alerts]) =>
      alerts.flatMap(({ type, link }) => (type === 'challenge.begins' ? { who, link } : [])),
    );
  const midnight = Date.parse(steps.startsAt) + 30 * 86_400_000;
  Object.assign(steps, { startsAt: new Date(midnight).toISOString(), checkins: [], repeatWeekly: true });
  steps.signedUp = new Set([personId('arjun'), personId('neha')]);
  membershipOf(community, personId('neha'))!.status = 'banned';
  const lookOn = (day: number) =>
    lookAt(midnight + (day - 1) * 86_400_000 + steps.postMinute * 60_000 + 1000);
  lookOn(0);
  expect(heard()).toEqual([]);
  for (const day of [1, 2, 15]) lookOn(day);
  const link = `/community/${riverside}/groups/${steps.groupId}/challenges/${steps.id}`;
  expect(heard()).toEqual([{ who: personId('arjun'), link }]);
});

test('a day that begins after the hour of its post has it as it begins, not as it ends', () => {
  const { world } = platform.service;
  const community = communityBy(world, riverside);
  const steps = challengesOf(community).find(({ title }) => title.startsWith('Ten days'))!;
  // Half past ten in India: midnight in New York.
  const tenThirty = Date.parse(steps.startsAt) + 10.5 * 3_600_000;
  steps.startsAt = new Date(tenThirty).toISOString();
  const posted = () =>
    community.groups
      .flatMap(({ messages }) => messages)
      .flatMap(({ kind, payload }) => (kind === 'challenge' ? payload?.day : []));
  const sixthDay = tenThirty + 5 * 86_400_000;
  for (const hours of [-4.1, -3.9, -0.1]) lookAt(sixthDay + hours * 3_600_000);
  expect(posted()).toEqual([]);
  lookAt(sixthDay + 1000);
  expect(posted()).toEqual([6]);
});

test('nobody misses a day while their community is suspended', () => {
  const community = communityBy(platform.service.world, riverside);
  const steps = challengesOf(community).find(({ title }) => title.startsWith('Ten days'))!;
  const begin = Date.parse(steps.startsAt);
  const noonOf = (day: number) => begin + (day - 0.5) * 86_400_000;
  const movedBy = () => (Date.parse(steps.startsAt) - begin) / 86_400_000;
  community.communityStatus = 'suspended';
  for (const day of [9, 10, 12]) lookAt(noonOf(day));
  expect(movedBy()).toBe(3);
  community.communityStatus = 'active';
  for (const day of [12, 13, 14]) lookAt(noonOf(day));
  expect(movedBy()).toBe(3);
  // It is over by now.
  community.communityStatus = 'suspended';
  for (const day of [15, 16]) lookAt(noonOf(day));
  expect(movedBy()).toBe(3);
});

test('who is banned leaves the board, and one without names hides them in the list of today, too', async () => {
  const [creator, member] = await Promise.all([
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'member'),
  ]);
  const community = communityBy(platform.service.world, riverside);
  const path = `/v1/communities/${riverside}/challenges/${demoId('challenge riverside steps')}`;
  challengesOf(community).find(({ id }) => path.endsWith(id))!.anonymousLeaderboard = true;
  const namesOf = async (ask: typeof member) =>
    (await ask(`GET ${path}`)).todayCheckins.map(({ alias }: { alias: string }) => alias);
  expect(new Set(await namesOf(member))).toEqual(new Set(['Member']));
  expect(await namesOf(creator)).toContain('Neha Kulkarni');

  const { participants, checkedInToday } = await member(`GET ${path}`);
  const neha = membershipOf(community, personId('neha'))!;
  neha.status = 'banned';
  expect(await member(`GET ${path}`)).toMatchObject({
    participants: participants - 1,
    checkedInToday: checkedInToday - 1,
  });
  neha.status = 'active';
  expect(await member(`GET ${path}`)).toMatchObject({ participants, checkedInToday });
});
