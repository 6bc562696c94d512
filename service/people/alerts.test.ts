/** @jest-environment node */
import type { Notification } from '@/contract/notification';
import { callerAs } from '@/scripts/lib/callerAs';

import { threadsOf } from '../direct/dmThreads';
import { demoId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { dayAndClock } from '../frame/timeWords';
import { asWritten } from '../frame/words';
import { type RunningService, startService } from '../startService';
import { tasksOf } from '../tasks/storedTasks';
import { tellReviewers } from '../tasks/tellReviewers';
import { personId } from '../world/people';
import { communityBy, personBy } from '../world/access';
import { notify, whileWaiting } from './notifications';
import { chosenBy } from './preferences';
import { quietFor, quietHoursOf } from './quietHours';

/**
 * One service runs for the whole file, so alerts and choices of one test are still there in the
 * next. Tests therefore compare with a count taken before, look only at the newest alerts, or
 * reset the service first.
 */
let platform: RunningService;
// The void drops the service from the result of the hook, which then resolves to nothing.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

const as = (who: Parameters<typeof callerAs>[1]) => callerAs(platform.url, who);

test('all that is older than the newest alert on screen is read with it; what came since is not', async () => {
  const member = await as('member');
  const { world } = platform.service;
  const tell = (text: string) =>
    notify(world, personId('arjun'), {
      type: 'account.news',
      title: { en: text, hi: text },
      body: { en: '', hi: '' },
    });
  // Ten more than the list returns, so that some alerts are unread without ever being on screen.
  for (let at = 0; at < 110; at++) tell(`news ${at}`);
  const { notifications } = await member('GET /v1/me/notifications');
  expect(notifications).toHaveLength(100);
  // Comes after the list was read but before it is marked, as when news arrives while somebody is
  // looking.
  tell('later');
  // The newest id on the list covers the ten that were cut off too. Only the later one is left,
  // hence 1 and not 11.
  expect(await member('POST /v1/me/notifications/read', { upTo: notifications[0].id })).toEqual({
    unreadCount: 1,
  });
});

test('alerts are read in the language that was chosen since', async () => {
  const member = await as('member');
  const title = { en: 'You have a place', hi: 'आपको सीट मिल गई' };
  // The title brings both languages and the body only English: the body must come out in Hindi as
  // well, from the service's own words.
  notify(platform.service.world, personId('arjun'), {
    type: 'account.news',
    title,
    body: 'You have a place',
  });
  const read = async (locale: 'en' | 'hi') => {
    await member('PATCH /v1/me', { locale });
    const [{ title: first, body }] = (await member('GET /v1/me/notifications')).notifications;
    return [first, body];
  };
  // The reads run one after the other, so the member is left with English for the tests that
  // follow.
  expect([await read('hi'), await read('en')]).toEqual([
    [title.hi, title.hi],
    [title.en, title.en],
  ]);
});

test('alerts name India’s hours as such in a browser abroad, though the number is Indian', async () => {
  const member = await as('member');
  // 08:30 in UTC is 14:00 in India, five and a half hours ahead.
  const body = dayAndClock('2027-03-12T08:30:00.000Z');
  notify(platform.service.world, personId('arjun'), { type: 'account.news', title: body, body });
  const read = async (tz: string) =>
    (await member(`GET /v1/me/notifications?limit=1&tz=${tz}`)).notifications[0].body;
  expect([await read('America/New_York'), await read('Asia/Kolkata')]).toEqual([
    'Fri, 12 Mar, 2:00 pm (India time)',
    'Fri, 12 Mar, 2:00 pm',
  ]);
});

test('everybody has switches for what they are told, and keeps what was chosen under an old name', async () => {
  const typesOf = async (who: Parameters<typeof callerAs>[1]) =>
    (await (await as(who))('GET /v1/me/notification-preferences')).preferences as {
      type: string;
      channels: string[];
    }[];
  // The two lists differ by rights: a moderator gets the rows whose right they hold, but not
  // sales, which have no right and stay with the creator.
  const [member, moderator] = [await typesOf('member'), await typesOf('moderator')];
  const has = (list: typeof member, type: string) => list.some((each) => each.type === type);
  expect(['group.request', 'moderation.appeal', 'order.sold'].map((type) => has(moderator, type))).toEqual([
    true,
    true,
    false,
  ]);
  expect(['group.request', 'moderation.appeal', 'community.reel'].map((type) => has(member, type))).toEqual([
    false,
    false,
    true,
  ]);
  // Sets the choice straight in the store, because the old type has no row of its own any more.
  // The row of post.new names it in before and so takes its channels.
  chosenBy(personBy(platform.service.world, personId('arjun'))).set('message.new', ['email']);
  expect((await typesOf('member')).find(({ type }) => type === 'post.new')?.channels).toEqual(['email']);
});

test('who asked, and for what, leaves the list of a helper who may no longer answer it', async () => {
  const helper = await as('moderator');
  const { id: who } = await helper('GET /v1/me');
  const { world } = platform.service;
  const community = world.communities.find(({ team }) => team.some(({ personId: each }) => each === who))!;
  const grant = community.team.find(({ personId: each }) => each === who)!;
  // The alert below is of type report.asked, whose right is consult.manage. The grant is changed
  // in place, so the service sees it at once.
  grant.permissions = ['consult.manage'];
  const before = await helper('GET /v1/me/notifications');
  const title = { en: 'Neha · My divorce', hi: 'नेहा · My divorce' };
  notify(world, who, { type: 'report.asked', title, body: title, communityId: community.id });
  const { notifications, unreadCount } = await helper('GET /v1/me/notifications');
  expect([notifications[0].title, unreadCount]).toEqual([title.en, before.unreadCount + 1]);
  // Without the right the alert has to leave both the list and the unread count, since its title
  // tells who asked and about what.
  grant.permissions = ['posts.manage'];
  const after = await helper('GET /v1/me/notifications');
  expect([after.notifications, after.unreadCount]).toEqual([before.notifications, before.unreadCount]);
});

test.each(['order.paid', 'subscription.gifted'])(
  'what members pay stays in writing when they switch off %s',
  async (type) => {
    const member = await as('member');
    const path = `/v1/me/notification-preferences/${type}`;
    // An empty choice is kept as it is. The email stays through alwaysOn, which the choice does
    // not touch.
    expect(await member(`PUT ${path}`, { channels: [] })).toMatchObject({
      channels: [],
      alwaysOn: ['email'],
    });
    // Takes the choice back, so that later tests find the member without it.
    await member(`DELETE ${path}`);
  },
);

test('whoever has no quiet hours, or none for a community, waits for none but its own', () => {
  const { world } = platform.service;
  const [riverside] = world.communities;
  const mine = quietHoursOf(personBy(world, personId('arjun')));
  const hours = { start: '21:00', end: '06:00', tz: 'Asia/Kolkata' };
  // A copy of the community gets the hours, so the stored one is not changed. The member's own
  // hours are read afresh at each call.
  const waits = () => quietFor(world, { ...riverside!, quietHours: hours }, personId('arjun'));
  const { quietHours } = mine;
  // The member's own hours and those of the community both apply. This needs a member who starts
  // with quiet hours that are not off for this community.
  expect(waits()).toHaveLength(2);
  mine.quietHours = { ...hours, off: [riverside!.id] };
  expect(waits()).toEqual([hours]);
  mine.quietHours = null;
  expect(waits()).toEqual([hours]);
  // Puts back what the member had, since the object belongs to the running service.
  mine.quietHours = quietHours;
});

test('what has passed counts as read, in the list and in the number on the bell', async () => {
  const member = await as('member');
  const before = (await member('GET /v1/me/notifications')).unreadCount;
  const tell = (until: string) =>
    notify(platform.service.world, personId('arjun'), {
      type: 'batch.reminder',
      title: 'You have a place',
      body: 'You have a place',
      until,
    });
  // One alert ran out a millisecond ago and the other lasts an hour more. The list is newest
  // first, so the lasting one comes first and is unread, and only that one adds to the count.
  tell(new Date(Date.now() - 1).toISOString());
  tell(new Date(Date.now() + 3_600_000).toISOString());
  const { notifications, unreadCount } = await member('GET /v1/me/notifications');
  expect(notifications.slice(0, 2).map(({ readAt }: Notification) => readAt !== null)).toEqual([false, true]);
  expect(unreadCount).toBe(before + 1);
});

test('what a class hands in leaves the other news in the bell, and leads to all of it', async () => {
  platform.service.reset();
  const creator = await as('creator');
  const { world } = platform.service;
  const chalk = communityBy(world, demoId('community chalk'));
  const [task] = tasksOf(chalk);
  notify(world, chalk.creatorId, {
    type: 'brand.enquiry',
    title: 'You have a place',
    body: 'You have a place',
  });
  // Each call keeps a copy of the first submission under a new id, so that reviewers are told of
  // work that is really stored.
  const send = (id: string) =>
    tellReviewers(
      world,
      chalk,
      task!,
      keep(task!.submissions, { ...task!.submissions[0]!, id, status: 'submitted' }),
    );
  // Drops all before the third slash of a link, to compare only the part that says where in the
  // community it leads.
  const links = async () =>
    (await creator('GET /v1/me/notifications')).notifications
      .slice(0, 2)
      .map(({ type, link }: Notification) => [type, link?.split('/').slice(3).join('/')]);
  send('first');
  expect((await links())[0]).toEqual(['task.sent', 'submissions/first']);
  // With many waiting, they still take one place in the list, so the enquiry from before stays
  // second. The link now leads to all submissions and no longer to a single one.
  for (let at = 0; at < 150; at++) send(`${at}`);
  expect(await links()).toEqual([
    ['task.sent', 'submissions'],
    ['brand.enquiry', undefined],
  ]);
});

test('what a colleague has answered is no longer new, for anybody of the team', async () => {
  platform.service.reset();
  const [creator, moderator, member] = await Promise.all([as('creator'), as('moderator'), as('member')]);
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const C = `/v1/communities/${riverside.id}`;
  const newest = async () => (await creator('GET /v1/me/notifications?limit=1')).notifications[0];

  await member(`POST ${C}/dm/messages`, { kind: 'free', body: 'Which shoes?' });
  expect(await newest()).toMatchObject({ body: 'Which shoes?', readAt: null });
  const { id } = threadsOf(riverside).find(({ memberId }) => memberId === personId('arjun'))!;
  // The moderator answers, yet it is the creator's alert that turns read.
  await moderator(`POST ${C}/inbox/threads/${id}/messages`, { body: 'The light ones' });
  expect((await newest()).readAt).not.toBeNull();

  // Each paid question has an answer of its own.
  const asked = () =>
    member(`POST ${C}/dm/messages`, { kind: 'priority', body: 'And socks?', shownCredits: 99 });
  const answered = async () => {
    await moderator(`POST ${C}/inbox/threads/${id}/messages`, { body: 'Wool' });
    const { notifications } = await creator('GET /v1/me/notifications?limit=2');
    return notifications.map(({ readAt }: Notification) => readAt !== null);
  };
  await asked();
  await asked();
  // Newest first: one answer settles the older of the two questions, and the second answer settles
  // the other.
  expect([await answered(), await answered()]).toEqual([
    [false, true],
    [true, true],
  ]);
});

test('whoever asked first is news until they have an answer, however many came after them', async () => {
  const creator = await as('creator');
  // The alerts ask this set whether somebody still waits, so taking a name out stands for giving
  // an answer.
  const waiting = new Set(Array.from({ length: 8 }, (_, at) => `Member ${at}`));
  for (const by of waiting)
    notify(platform.service.world, personId('meera'), {
      type: 'group.request',
      title: asWritten(by),
      body: 'Wants to join',
      by,
      about: 'asks',
      until: whileWaiting(() => waiting.has(by)),
    });
  const newest = async () => (await creator('GET /v1/me/notifications?limit=1')).notifications[0];
  // Eight people wait, but the body of their shared alert is held to five lines.
  expect((await newest()).body.split('\n')).toHaveLength(5);
  // Everybody but the first is answered. The one who is left must show by name, though seven newer
  // requests had come on top.
  for (const by of [...waiting].slice(1)) waiting.delete(by);
  expect(await newest()).toMatchObject({ title: 'Member 0', body: 'Wants to join', readAt: null });
  waiting.clear();
  expect((await newest()).readAt).not.toBeNull();
});
