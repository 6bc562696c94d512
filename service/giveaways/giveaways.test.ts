/** @jest-environment node */
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { invitesOf } from '../communities/invites';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy } from '../world/access';
import { personId } from '../world/people';
import { drawWinners } from './draws';
import { giveawaysOf } from './storedGiveaways';

/**
 * The ids are worked out from the same keys as the sample data, so they name the community and
 * group that the service starts with.
 */
const communityId = demoId('community riverside');
const groupId = demoId('group riverside crew');
const HOUR = 3_600_000;
let platform: RunningService;
const tokens = new Map<PersonName, string>();

/**
 * Sends one signed-in request. The person must have a token from beforeEach, and the service must
 * answer with a JSON object, also for DELETE, because the body is parsed whatever the status.
 */
async function call(who: PersonName, method: string, path: string, body?: object) {
  const headers = { 'content-type': 'application/json', authorization: `Bearer ${tokens.get(who)}` };
  const response = await fetch(`${platform.url}${path}`, {
    method,
    headers,
    body: body && JSON.stringify(body),
  });
  // The status sits beside the fields of the answer, so a test can match both with one
  // toMatchObject.
  return { http: response.status, ...(await response.json()) };
}
const giveaways = (who: PersonName, method: string, path = '', body?: object) =>
  call(who, method, `/v1/communities/${communityId}/giveaways${path}`, body);
/**
 * A valid form to start from. What is passed in replaces whole top-level fields, so a test that
 * changes one way of entering gives all of entryMethods. The end is worked out at each call and is
 * an hour ahead.
 */
const shoes = (more = {}) => ({
  id: 'shoes',
  groupId,
  title: 'Rain shoes',
  details: null,
  winnersCount: 2,
  endsAt: new Date(Date.now() + HOUR).toISOString(),
  sponsored: false,
  entryMethods: { join: true, share: true, referral: false, answer: null },
  ...more,
});
/**
 * Looks the group up at each call in the running service and gives the live record: tests change
 * its members, settings and messages directly, and the service sees that at once.
 */
const group = () => communityBy(platform.service.world, communityId).groups.find(({ id }) => id === groupId)!;

beforeEach(async () => {
  // Port 0 lets the system pick a free port, so the address has to be read from platform.url.
  platform = await startService({ port: 0 });
  // The member signs in as arjun and the moderator as sunita; the tests use those names when they
  // change records directly.
  for (const who of ['creator', 'member', 'moderator'] as const) {
    const login = await fetch(`${platform.url}/v1/auth/login`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(signInOf(who)),
    });
    tokens.set(who, (await login.json()).accessToken);
  }
});
afterEach(() => platform.stop());

test('the giveaway of a group that is off the profile is listed for those alone who are in it, or took part', async () => {
  await giveaways('creator', 'POST', '', shoes());
  const isListed = async () =>
    (await giveaways('member', 'GET')).giveaways.some(({ id }: { id: string }) => id === 'shoes');
  // Off the profile, the group is still known to the member, who is in it.
  group().access.listedOnProfile = false;
  expect(await isListed()).toBe(true);
  // Without membership and without an entry, neither half of the list's condition holds.
  group().members = group().members.filter((each) => each.personId !== personId('arjun'));
  expect(await isListed()).toBe(false);
  addToGroup(group(), personId('arjun'));
  await giveaways('member', 'POST', '/shoes/enter', { shared: false });
  // They leave again, but this time their entry stays in the stored map. The list looks there and
  // not at the entries that count, so the giveaway is still shown.
  group().members = group().members.filter((each) => each.personId !== personId('arjun'));
  expect(await isListed()).toBe(true);
});

test('the list of giveaways counts who entered, and only the page of one names them', async () => {
  await giveaways('creator', 'POST', '', shoes());
  await giveaways('member', 'POST', '/shoes/enter', { shared: false });
  const isIt = ({ id }: { id: string }) => id === 'shoes';
  const [row, page] = [
    (await giveaways('creator', 'GET')).giveaways.find(isIt),
    await giveaways('creator', 'GET', '/shoes'),
  ];
  // The creator is on the team and would see names, yet the row has an empty list beside a count
  // of 1. The giveaway's own page names the one entrant.
  expect([row.entrantCount, row.entrants, page.entrants.length]).toEqual([1, [], 1]);
});

test('a giveaway is posted once, drawn a minute after its end, and tells who won', async () => {
  const before = group().messages.length;
  await giveaways('creator', 'POST', '', shoes());
  // The same id in the same group finds the first record, so the answer is 200 and the group gets
  // no second post.
  expect(await giveaways('creator', 'POST', '', shoes())).toMatchObject({ http: 200, id: 'shoes' });
  expect(group().messages).toHaveLength(before + 1);
  // Joining is one entry and sharing another: 1 + 1 = 2.
  expect((await giveaways('member', 'POST', '/shoes/enter', { shared: true })).myEntry.entries).toBe(2);

  const stored = giveawaysOf(communityBy(platform.service.world, communityId)).find(
    ({ id }) => id === 'shoes',
  )!;
  // Thirty seconds past the end is still within the 60 that drawnAfter adds: entering works and
  // the task must not draw yet.
  stored.endsAt = new Date(Date.now() - 30_000).toISOString();
  // Sent in time, on a weak network.
  expect((await giveaways('member', 'POST', '/shoes/enter', { shared: false })).http).toBe(200);
  runTasks(platform.service.world);
  expect(stored.drawnAt).toBeNull();
  // At 61 seconds the minute is over. The first run draws and the second must change nothing, so
  // the group has two more messages than before: the giveaway's post and its result.
  stored.endsAt = new Date(Date.now() - 61_000).toISOString();
  runTasks(platform.service.world);
  runTasks(platform.service.world);
  expect(group().messages).toHaveLength(before + 2);
  expect(group().messages.at(-1)!.body).toMatch(/^Rain shoes — winners: .+\. Drawn fairly by the app\.$/);
  // Two winners were asked for, but one person entered, so there is one place. isMe depends on who
  // asks: true for the member, false for the creator.
  expect((await giveaways('member', 'GET', '/shoes')).winners).toMatchObject([{ position: 1, isMe: true }]);
  expect((await giveaways('creator', 'GET', '/shoes')).winners).toMatchObject([{ isMe: false }]);
  expect(await giveaways('creator', 'PATCH', '/shoes', { title: 'More' })).toMatchObject({ http: 409 });
});

test('only who reads names in the group reads who won, and no post keeps a name', async () => {
  await giveaways('creator', 'POST', '', shoes());
  const { world } = platform.service;
  const stored = giveawaysOf(communityBy(world, communityId)).find(({ id }) => id === 'shoes')!;
  const { settings, members } = group();
  const winner = async () => (await giveaways('member', 'GET', '/shoes')).winners[0].alias;
  // With names open in the group, the next checks show what a reader in it sees and what the post
  // says.
  settings.hiddenIdentities = false;
  // Nobody signs in as neha here, so her entry goes straight into the record. She is the only
  // entrant and therefore wins for certain.
  stored.entries.set(personId('neha'), { entries: 1, shared: false });
  stored.endsAt = new Date(0).toISOString();
  runTasks(world);
  expect(await winner()).toBe('Neha Kulkarni');
  // A message is text that stays as it was written, while the page works out the name for each
  // reader. So the post says only that it was one of them.
  expect(group().messages.at(-1)!.body).toContain('winners: one of you.');
  // The reader is now outside the group and gets the short name. The original array is kept in
  // members so that it can be put back.
  group().members = members.filter(({ personId: who }) => who !== personId('arjun'));
  expect(await winner()).toBe('Neha K');
  group().members = members;
  // Names are hidden directly and then opened through the service, so that its own handling of
  // that change runs. The winner must keep the short name although the reader is in the group
  // again.
  settings.hiddenIdentities = true;
  await call('creator', 'PATCH', `/v1/communities/${communityId}/groups/${groupId}`, {
    settings: { hiddenIdentities: false },
  });
  expect(await winner()).toBe('Neha K');
});

test('whoever has left the group has no entries, neither before the draw nor in its result', async () => {
  await giveaways('creator', 'POST', '', shoes());
  await giveaways('member', 'POST', '/shoes/enter', { shared: true });
  const { members } = group();
  // Leaving only stops the entry from counting; it isn't deleted. Once the members are put back,
  // both entries are there again.
  group().members = members.filter(({ personId: who }) => who !== personId('arjun'));
  expect(await giveaways('member', 'GET', '/shoes')).toMatchObject({ myEntry: null, entrantCount: 0 });
  group().members = members;
  expect((await giveaways('member', 'GET', '/shoes')).myEntry.entries).toBe(2);

  const stored = giveawaysOf(communityBy(platform.service.world, communityId)).find(
    ({ id }) => id === 'shoes',
  )!;
  // This id belongs to no member. After a draw entriesOf no longer asks who is in the group, so
  // the count of 1 below shows that the draw itself dropped this entry.
  stored.entries.set('somebody who has left', { entries: 1, shared: false });
  stored.endsAt = new Date(0).toISOString();
  runTasks(platform.service.world);
  // The result stays as it was drawn.
  group().members = [];
  expect(await giveaways('creator', 'GET', '/shoes')).toMatchObject({
    entrantCount: 1,
    winners: [{ entries: 2 }],
  });
});

test('a giveaway is on while its post is there; after the draw the post may go', async () => {
  // The texts of a person's giveaway notifications, newest first, as the comparisons below need
  // them.
  const told = async (who: PersonName) =>
    (await call(who, 'GET', '/v1/me/notifications')).notifications
      .filter(({ type }: { type: string }) => type === 'giveaway.drawn')
      .map(({ body }: { body: string }) => body);
  const { world } = platform.service;
  const all = giveawaysOf(communityBy(world, communityId));
  const before = all.map(({ status }) => status);
  // One open sample giveaway has no post at all (its messageId is null). A run must not take that
  // for a post that was removed, so the statuses stay as they were.
  runTasks(world);
  expect(all.map(({ status }) => status)).toEqual(before);

  // Taken before anything happens, so that the sample notifications don't disturb the comparison.
  const earlier = await told('member');
  const { messageId } = await giveaways('creator', 'POST', '', shoes({ prize: 'A cap' }));
  await giveaways('member', 'POST', '/shoes/enter', { shared: false });
  await giveaways('creator', 'PATCH', '/shoes', { prize: 'A sticker', winnersCount: 1 });
  // Sends the same prize again with a new title. Only a prize that differs is told, so the member
  // has heard once, not twice.
  await giveaways('creator', 'PATCH', '/shoes', { prize: 'A sticker', title: 'Dry shoes' });
  expect(await told('member')).toEqual(['The prize has changed: A sticker', ...earlier]);
  const stored = all.find(({ id }) => id === 'shoes')!;
  const post = group().messages.find(({ id }) => id === messageId)!;
  const groups = `/v1/communities/${communityId}/groups`;
  const otherId = demoId('group riverside injuries');
  // Moving the post takes it out of its first group. The run has to find it in the other one and
  // let the giveaway follow instead of calling it off.
  await call('creator', 'POST', `${groups}/${groupId}/messages/${messageId}/move`, { toGroupId: otherId });
  runTasks(world);
  expect(stored.status).toBe('open');
  // People enter where it stands now, and who is in stays in.
  const other = groupBy(communityBy(world, communityId), otherId);
  // The member is not in the new group, yet the entry counts, because they are still in the group
  // where the post stood before.
  other.members = other.members.filter((each) => each.personId !== personId('arjun'));
  const seen = await giveaways('member', 'GET', '/shoes');
  expect([seen.groupId, seen.myEntry]).toEqual([otherId, { entries: 1, shared: false }]);
  // To enter again they must be in the group where the giveaway is now; an earlier group is not
  // enough for that.
  addToGroup(other, personId('arjun'));
  await call('creator', 'DELETE', `${groups}/${otherId}/messages/${messageId}`);
  // With the post gone from every group, this run calls the giveaway off, and entering is refused
  // with 409.
  runTasks(world);
  expect((await giveaways('member', 'POST', '/shoes/enter', { shared: true })).http).toBe(409);
  // The post comes back, this time in the first group, and the giveaway opens again. The second
  // run must not tell people once more.
  group().messages.push(post);
  for (let i = 0; i < 2; i += 1) runTasks(world);
  expect(await giveaways('member', 'POST', '/shoes/enter', { shared: true })).toMatchObject({
    status: 'open',
    myEntry: { entries: 2 },
  });
  // Newest first: it was called off, then it went on. The creator, who never entered, hears both
  // as well.
  const both = ['This giveaway goes on', 'This giveaway was called off'];
  expect((await told('member')).slice(0, 2)).toEqual(both);
  expect((await told('creator')).slice(0, 2)).toEqual(both);

  // The same again, but the end passes while the post is away. A post that returns after that
  // doesn't open the giveaway again.
  group().messages.pop();
  runTasks(world);
  stored.endsAt = new Date(0).toISOString();
  group().messages.push(post);
  runTasks(world);
  expect(stored.status).toBe('cancelled');
  // Once winners are drawn, a missing post no longer matters and the status stays drawn.
  stored.status = 'drawn';
  group().messages.pop();
  runTasks(world);
  expect(stored.status).toBe('drawn');
});

test('whoever is off the team cannot call off the giveaway that they posted', async () => {
  const { messageId } = await giveaways('moderator', 'POST', '', shoes());
  const team = `/v1/communities/${communityId}/team/${personId('sunita')}`;
  // Sunita is the moderator who posted it. Off the team, she can't delete even her own post, which
  // would end the giveaway.
  expect((await call('creator', 'DELETE', team)).http).toBe(200);
  runTasks(platform.service.world);
  const post = `/v1/communities/${communityId}/groups/${groupId}/messages/${messageId}`;
  expect((await call('moderator', 'DELETE', post)).code).toBe('message.not_yours');
  expect(await giveaways('member', 'GET', '/shoes')).toMatchObject({ status: 'open' });
});

test('what its form sends again is the same giveaway, in the group and with the ways that were sent last', async () => {
  const { groups } = communityBy(platform.service.world, communityId);
  // Gives the group's id once for each post that names the giveaway, so one check shows both how
  // many posts there are and where.
  const posts = () =>
    groups.flatMap(({ id, messages }) =>
      messages.flatMap(({ payload }) => (payload?.giveawayId === 'shoes' ? id : [])),
    );
  await giveaways('creator', 'POST', '', shoes());
  const entryMethods = { join: true, share: false, referral: false, answer: null };
  // In the same group the ways to enter are replaced on the record that exists, and the post stays
  // as it is.
  expect(await giveaways('creator', 'POST', '', shoes({ entryMethods }))).toMatchObject({ entryMethods });
  expect(posts()).toEqual([groupId]);

  const elsewhere = demoId('group riverside stall');
  // An unknown group is refused before anything changes, so the first post must still be there.
  expect((await giveaways('creator', 'POST', '', shoes({ groupId: 'nowhere' }))).http).toBe(404);
  expect(posts()).toEqual([groupId]);
  // Another group means a new post there, after which the old one is removed.
  await giveaways('creator', 'POST', '', shoes({ groupId: elsewhere }));
  expect(posts()).toEqual([elsewhere]);
  // Removing the old post must not call off the new record in the next run, and only one record
  // may have this id.
  runTasks(platform.service.world);
  const { giveaways: all } = await giveaways('member', 'GET');
  expect(all.filter(({ id }: { id: string }) => id === 'shoes')).toMatchObject([
    { groupId: elsewhere, status: 'open' },
  ]);
});

test('each friend who comes in through a member’s link meanwhile is one more entry', async () => {
  const entryMethods = { join: true, share: false, referral: true, answer: null };
  await giveaways('creator', 'POST', '', shoes({ entryMethods }));
  expect((await giveaways('member', 'POST', '/shoes/enter', { shared: false })).myEntry.entries).toBe(1);
  const { link } = await call('member', 'GET', `/v1/communities/${communityId}/referrals/me`);
  // Taken after the giveaway was posted, so it is not earlier than createdAt and counts as
  // meanwhile.
  const now = new Date().toISOString();
  const longAgo = new Date(Date.now() - 1000 * HOUR).toISOString();
  // Of three people only neha counts. Lakshmi came 1000 hours ago, before the giveaway began, and
  // the third is not a member. So the total is 1 for joining + 1 for her = 2.
  invitesOf(platform.service.world).find(({ code }) => code === link.code)!.brought = new Map([
    [personId('neha'), { at: now, programs: [] }],
    [personId('lakshmi'), { at: longAgo, programs: [] }],
    ['only asked to join', { at: now, programs: [] }],
  ]);
  expect((await giveaways('member', 'GET', '/shoes')).myEntry.entries).toBe(2);
});

// Each row has who asks, what differs from a valid form, and the status: no right to post, an end
// in the past, more than 100 winners, an unknown group.
test.each([
  ['member', {}, 403],
  ['creator', { endsAt: new Date(Date.now() - HOUR).toISOString() }, 422],
  ['creator', { winnersCount: 101 }, 422],
  ['creator', { groupId: 'elsewhere' }, 404],
] as const)('%s cannot start one with %j', async (who, more, http) => {
  expect((await giveaways(who, 'POST', '', shoes(more))).http).toBe(http);
  // A refused form must not leave a record behind either.
  expect(giveawaysOf(communityBy(platform.service.world, communityId)).map(({ id }) => id)).not.toContain(
    'shoes',
  );
});

test('every entry is a ticket, nobody wins twice, and a seed always draws the same', () => {
  const entries = new Map([
    ['a', { entries: 3 }],
    ['b', { entries: 1 }],
  ]);
  // Five winners are asked for but only two people entered, so both come out once. They are sorted
  // because the order of the draw is not the point here.
  expect(drawWinners(entries, 5, 'seed').toSorted()).toEqual(['a', 'b']);
  // The seeds are the fixed texts "0" to "399", so the share is the same at each run. Person a
  // holds 3 of 4 tickets, so about 0.75 is expected, and the limits leave 0.1 on both sides.
  const firsts = Array.from({ length: 400 }, (_, seed) => drawWinners(entries, 1, String(seed))[0]);
  const share = firsts.filter((id) => id === 'a').length / firsts.length;
  expect(share).toBeGreaterThan(0.65);
  expect(share).toBeLessThan(0.85);
  expect(drawWinners(entries, 2, 'x')).toEqual(drawWinners(entries, 2, 'x'));
});
