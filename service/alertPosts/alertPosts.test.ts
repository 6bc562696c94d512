/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AffiliatePick } from '@/contract/picks';
import { callerAs } from '@/scripts/lib/callerAs';

import { putBack, takenDownOf } from '../chat/takenDown';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { personId } from '../world/people';

/**
 * Callers take the method and path as one string, with the body as second argument. BOARD has its
 * POST built in, while C and LEDGER are bare paths that each test completes.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const BOARD = `POST ${C}/groups/${demoId('group riverside board')}/alerts`;
const LEDGER = `/v1/communities/${demoId('community ledger')}`;
/**
 * The base of the posts below. Tests for other kinds spread it, set their own kind and put
 * undefined over jobAlert, so that the job's details don't travel along.
 */
const job = {
  kind: 'job_alert',
  body: null,
  silent: false,
  pinUntilClose: true,
  scheduledAt: null,
  expiresAt: null,
  jobAlert: {
    role: 'Pacer',
    company: 'City Half',
    location: 'Pune',
    experience: 'Freshers',
    deadline: null,
    applyUrl: 'https://jobs.example/pacer',
  },
};

/**
 * One service runs for the whole file, so whatever a test leaves in its world is there for the
 * next one. That is why several tests take back their marks, members or notifications at the end.
 */
let platform: RunningService;
// void drops the assigned value, so the hook resolves to nothing.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('the team posts a job, members mark it, and closing takes it from the top', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  // Posting is for the team: the same body that passes for the creator below is refused for a
  // member.
  expect(await member(BOARD, job)).toMatchObject({ code: 'staff.not_allowed' });
  // The link is handed to members by the go route, so one that would run a script has to fail when
  // the job is posted.
  const script = { ...job, jobAlert: { ...job.jobAlert, applyUrl: 'javascript:alert(1)' } };
  expect(await team(BOARD, script)).toMatchObject({ code: 'validation.failed' });

  const { messageId } = await team(BOARD, job);
  const one = `${C}/alerts/${messageId}`;
  // The newest notification stands first. Its text is built from role and location, whereas the
  // saved item further down shows role and company.
  expect((await member('GET /v1/me/notifications')).notifications[0].body).toBe('Pacer, Pune');
  expect(await member(`PUT ${one}/applied`)).toMatchObject({ applied: true, appliedCount: 1 });
  // Marking twice is no second application: the count stays at 1.
  expect(await member(`PUT ${one}/applied`)).toMatchObject({ appliedCount: 1 });
  await member('POST /v1/me/saves', { kind: 'message', id: messageId });
  expect((await member('GET /v1/me/saves')).items[0].title).toBe('Pacer · City Half');
  expect(await member(`GET ${one}`)).toMatchObject({ saved: true, applied: true });
  // Saved and applied belong to whoever asks, so the team sees false for both, but the count of 1
  // is the same for everybody.
  expect(await team(`GET ${one}`)).toMatchObject({ saved: false, applied: false, appliedCount: 1 });
  expect(await member(`POST ${one}/go`)).toEqual({ url: 'https://jobs.example/pacer' });
  expect(await member(`POST ${one}/close`, {})).toMatchObject({ code: 'staff.not_allowed' });
  expect(await team(`POST ${one}/close`, {})).toMatchObject({ pinnedAt: null, payload: { state: 'closed' } });
  // A function, since the list is read twice: once with the closed job still in it and once after
  // the mark is gone.
  const marked = async () => (await member(`GET ${C}/alerts?applied=true`)).alerts;
  expect(await marked()).toMatchObject([{ messageId, state: 'closed' }]);
  // A mark can be taken back after closing, and doing so doesn't open the job again.
  expect(await member(`DELETE ${one}/applied`)).toMatchObject({ state: 'closed', appliedCount: 0 });
  expect(await marked()).toEqual([]);
});

test('whoever has applied for a job keeps it when its group has closed for them, and sees no other there', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const { messageId, groupId } = await team(BOARD, job);
  // A second job in the same group without a mark. It shows later that the mark opens the one job
  // and not the group.
  const other = await team(BOARD, job);
  await member(`PUT ${C}/alerts/${messageId}/applied`);
  // The world of the running service is changed directly, so the member loses the group without
  // passing through any route that might do more than that.
  const { groups } = platform.service.world.communities.find(({ id }) => C.endsWith(id))!;
  const group = groups.find(({ id }) => id === groupId)!;
  const { members } = group;
  // This id is the person behind the member caller. The list is replaced and not emptied, so
  // members still holds everybody for the way back.
  group.members = members.filter(({ personId: id }) => id !== personId('arjun'));
  expect((await member(`GET ${C}/alerts?applied=true`)).alerts).toMatchObject([{ messageId }]);
  expect(await member(`GET ${C}/alerts/${messageId}`)).toMatchObject({
    applied: true,
    jobAlert: job.jobAlert,
  });
  // Without a mark the job is answered as if it did not exist.
  expect(await member(`GET ${C}/alerts/${other.messageId}`)).toMatchObject({ code: 'alert.not_found' });
  // Later tests post to this group and expect the member to read it.
  group.members = members;
  await member(`DELETE ${C}/alerts/${messageId}/applied`);
});

test('a job stays when the moderator who posted it has left the team, and others can close it', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  // The moderator posts this one, so that its author can leave the team while the creator stays to
  // close it.
  const { messageId } = await (await callerAs(platform.url, 'moderator'))(BOARD, job);
  const one = `${C}/alerts/${messageId}`;
  await member(`PUT ${one}/applied`);
  const community = platform.service.world.communities.find(({ id }) => C.endsWith(id))!;
  const { team: grants } = community;
  // Takes the moderator's grant away in the stored community; the old list is kept in grants and
  // put back below.
  community.team = grants.filter(({ personId: id }) => id !== personId('sunita'));
  // The member's list of marked jobs doesn't depend on whether the author is still in the team.
  expect((await member(`GET ${C}/alerts?applied=true`)).alerts).toMatchObject([{ messageId }]);
  expect(await team(`POST ${one}/close`, {})).toMatchObject({ pinnedAt: null, payload: { state: 'closed' } });
  community.team = grants;
  await member(`DELETE ${one}/applied`);
});

// Three ways for a job to go: archived first and then deleted, deleted by its own author, or
// deleted by the creator when a moderator had posted it.
test.each(['archives', 'deletes', 'removes'])('who has applied hears that the team %s a job', async (how) => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const poster = how === 'removes' ? await callerAs(platform.url, 'moderator') : team;
  const { messageId, groupId } = await poster(BOARD, job);
  // The mark is what makes the member somebody to be told.
  await member(`PUT ${C}/alerts/${messageId}/applied`);
  const post = `${C}/groups/${groupId}/messages/${messageId}`;
  if (how === 'archives') await team(`PATCH ${post}`, { archiveAt: new Date().toISOString() });
  // Once it is archived, they have heard of it.
  await team(`DELETE ${post}`);
  const { notifications } = await member('GET /v1/me/notifications');
  const told = notifications.filter(({ type }: { type: string }) => type === 'post.removed');
  // Exactly one notice in each of the three cases. In the first, the job is archived and deleted,
  // and a second notice would make this list too long.
  expect(told).toMatchObject([{ title: 'Riverside Runners · Pacer, City Half' }]);
  // Setting the length empties the very array the service holds, so the next test counts from
  // zero.
  notificationsOf(platform.service.world).get(personId('arjun'))!.length = 0;
});

test('who went on to the employer and marked nothing hears, too, that a job was taken down', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const { messageId, groupId } = await team(BOARD, job);
  // Both follow the link and neither marks the job as applied, so following it has to be enough to
  // be told.
  for (const one of [member, team]) await one(`POST ${C}/alerts/${messageId}/go`);
  await team(`DELETE ${C}/groups/${groupId}/messages/${messageId}`);
  // Somebody who was never notified may have no list yet, which counts as 0.
  const told = (who: 'arjun' | 'meera') =>
    (notificationsOf(platform.service.world).get(personId(who)) ?? []).filter(
      ({ type }) => type === 'post.removed',
    ).length;
  // The creator followed the link too, but took the job down and so gets no notice about it.
  expect([told('arjun'), told('meera')]).toEqual([1, 0]);
  notificationsOf(platform.service.world).get(personId('arjun'))!.length = 0;
});

test('who has applied hears that a job is back, and nothing of one that is over', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  const { messageId, groupId } = await (await callerAs(platform.url, 'moderator'))(BOARD, job);
  await member(`PUT ${C}/alerts/${messageId}/applied`);
  const post = `${C}/groups/${groupId}/messages/${messageId}`;
  // A time archives the post and null brings it back.
  const archive = (archiveAt: string | null) => team(`PATCH ${post}`, { archiveAt });
  // This is the live array of the service, not a copy, so it fills up as the requests below run.
  const news = notificationsOf(world).get(personId('arjun'))!;
  // splice(0) returns what has come and empties the array, so each call reports just what is new
  // since the one before.
  const told = () => news.splice(0).map(({ type }) => type);
  // Throws away what earlier steps brought, such as the notice of the new job.
  told();
  // The clock of the phone is ahead.
  await archive(new Date(Date.now() + 60_000).toISOString());
  await archive(null);
  // The newest comes first, so this reads backwards: removed when it was archived, then restored.
  expect(told()).toEqual(['post.restored', 'post.removed']);
  await team(`DELETE ${post}`);
  const community = world.communities.find(({ id }) => C.endsWith(id))!;
  // No route is used here: the deletion just made is the last entry among those taken down, and
  // its decision is what gets reversed.
  putBack(world, community, takenDownOf(community).at(-1)!.decisionId);
  expect(told()).toEqual(['post.restored', 'post.removed']);
  await archive(new Date().toISOString());
  // The stored message itself is needed, because the dates below are written straight into it.
  const stored = community.groups.flatMap(({ messages }) => messages).find(({ id }) => id === messageId)!;
  // Its last day passes while it is away.
  Object.assign(stored, { archiveAt: '2026-01-01T00:00:00.000Z', expiresAt: '2026-01-02T00:00:00.000Z' });
  await archive(null);
  // The job was still open when it went, and that was told, so its return is told as well,
  // although its last day has passed meanwhile.
  expect(told()).toEqual(['post.restored', 'post.removed']);
  await archive(new Date().toISOString());
  await archive(null);
  // From now on the job is over before it is archived, so neither its going nor its coming back is
  // worth a notice.
  expect(told()).toEqual([]);
  await member(`DELETE ${C}/alerts/${messageId}/applied`);
});

test('a corrected job is checked like a new one, and keeps who applied and how it stands', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  // With a deadline in 2020 the job is over from the start, which lets the correction below show
  // that a new deadline opens it again.
  const ended = { ...job.jobAlert, deadline: '2020-01-01' };
  const { messageId, groupId } = await team(BOARD, { ...job, jobAlert: ended });
  const one = `${C}/alerts/${messageId}`;
  await member(`PUT ${one}/applied`);
  // more puts further keys beside jobAlert in the payload, to try changing things a correction
  // must not touch.
  const correct = (jobAlert: object, more = {}) =>
    team(`PATCH ${C}/groups/${groupId}/messages/${messageId}`, { payload: { ...more, jobAlert } });
  const script = { ...ended, applyUrl: 'javascript:alert(1)' };
  // A correction passes the same check of the link as a new job, otherwise it would be a way round
  // it.
  expect(await correct(script)).toMatchObject({ code: 'validation.failed' });

  const later = { ...ended, role: 'Head pacer', deadline: '2099-01-01' };
  expect(await correct(later)).toMatchObject({ payload: { title: 'Head pacer', jobAlert: later } });
  // The deadline is a day without a time, and the job runs to the last second of that day in
  // India.
  const open = { applied: true, state: 'open', expiresAt: '2099-01-01T23:59:59+05:30' };
  expect(await member(`GET ${one}`)).toMatchObject(open);
  await team(`POST ${one}/close`, {});
  // Sends a state of open along with the new salary after the job was closed.
  await correct({ ...later, salary: '₹28,000' }, { state: 'open' });
  // The salary is taken over and the state is not: closed stays closed.
  expect(await member(`GET ${one}`)).toMatchObject({ state: 'closed', jobAlert: { salary: '₹28,000' } });
});

test('a mistyped code, link or last day of a deal is corrected, and its price stays as members were told', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const deal = {
    product: 'Kajal',
    pricePaise: 29_900,
    store: 'Trailmart',
    url: 'https://shop.example/a',
    endsAt: null,
  };
  // Goes out with the mistyped coupon ONAM02; each correction below sends ONAM20.
  const { messageId, groupId } = await team(BOARD, {
    ...job,
    kind: 'deal',
    deal: { ...deal, coupon: 'ONAM02' },
  });
  const correct = (change: object) =>
    team(`PATCH ${C}/groups/${groupId}/messages/${messageId}`, {
      payload: { deal: { ...deal, coupon: 'ONAM20', ...change } },
    });
  // The whole correction fails with a bad link, including the coupon that came with it.
  expect(await correct({ url: 'javascript:alert(1)' })).toMatchObject({ code: 'validation.failed' });
  const right = { url: 'https://shop.example/b', endsAt: '2099-01-01T18:29:00.000Z' };
  // The price of 100 is sent along on purpose. The answer below still has 29,900 from the first
  // post, while link, coupon and end are the new ones.
  await correct({ ...right, pricePaise: 100 });
  expect(await member(`GET ${C}/alerts/${messageId}`)).toMatchObject({
    deal: { ...deal, ...right, coupon: 'ONAM20' },
    expiresAt: right.endsAt,
  });
  // The way to the store follows the corrected link as well.
  expect(await member(`POST ${C}/alerts/${messageId}/go`)).toEqual({ url: right.url });
  // Its bell goes with the link: nobody waits for the price of another thing.
  const { picks } = await team(`GET ${C}/market/manage/picks`);
  const bells = [];
  // First the link of a known pick, which ties the deal to that pick, then one that belongs to
  // none, which has to untie it again.
  for (const url of [picks[0].url, right.url]) {
    await correct({ url });
    bells.push((await member(`GET ${C}/alerts/${messageId}`)).deal.pickId);
  }
  expect(bells).toEqual([picks[0].id, undefined]);
  await team(`POST ${C}/alerts/${messageId}/close`, {});
});

test('a lower price is told to those who wait for it, a higher one is not', async () => {
  const member = await callerAs(platform.url, 'member');
  const team = await callerAs(platform.url, 'creator');
  const { alerts } = await member(`GET ${C}/alerts?kind=deal`);
  // Looks for a deal that is tied to a pick, since the bell is set on the pick and not on the
  // post.
  const { messageId, deal } = alerts.find((each: { deal: { pickId?: string } }) => each.deal.pickId);
  await member(`POST ${C}/market/picks/${deal.pickId}/alert`);
  const one = `${C}/alerts/${messageId}`;
  expect(await member(`GET ${one}`)).toMatchObject({ priceAlert: true });
  // Counts all price notices so far, so the numbers below are running totals and each step is read
  // as the difference to the one before.
  const drops = async () =>
    (await member('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'market.price_drop',
    ).length;
  // Both changes start from the price first read: 100 paise more tells nobody, 100 less than that
  // price tells once.
  await team(`PATCH ${one}/price`, { pricePaise: deal.pricePaise + 100 });
  expect(await drops()).toBe(0);
  await team(`PATCH ${one}/price`, { pricePaise: deal.pricePaise - 100 });
  expect(await drops()).toBe(1);
  const managed = `${C}/market/manage/picks`;
  const { picks } = await team(`GET ${managed}`);
  const pick = picks.find(({ id }: { id: string }) => id === deal.pickId);
  // The next deal for it is a post of its own. One that is over sets no price any more.
  const over = { pricePaise: 100, endsAt: new Date().toISOString() };
  // Three posts take the total from 1 to 3: the one that ends at once adds nothing despite its
  // price of 100, and the other two add one each.
  for (const next of [over, { pricePaise: deal.pricePaise }, { pricePaise: deal.pricePaise - 200 }])
    await team(BOARD, {
      ...job,
      kind: 'deal',
      jobAlert: undefined,
      deal: { ...deal, url: pick.url, ...next },
    });
  expect(await drops()).toBe(3);
  // In a group that they are not in, its page is closed to them.
  const { groups } = await member(`GET ${C}/groups`);
  // The group that has to be paid for stands for one the member is not in.
  const closed = groups.find(({ joinMode }: { joinMode: string }) => joinMode === 'payment');
  const cheapest = { ...deal, url: pick.url, pricePaise: deal.pricePaise - 300 };
  await team(`POST ${C}/groups/${closed.id}/alerts`, {
    ...job,
    kind: 'deal',
    jobAlert: undefined,
    deal: cheapest,
  });
  // The member still hears of the lower price, but the link leads to the list of picks instead of
  // the post.
  expect((await member('GET /v1/me/notifications')).notifications[0]).toMatchObject({
    type: 'market.price_drop',
    link: expect.stringContaining('/market/picks'),
  });
  for (const change of [100, -100])
    await team(`PATCH ${managed}/${pick.id}`, { ...pick, pricePaise: pick.pricePaise + change });
  // Three from before, one for the post in the paid group, and one for the two changes to the pick
  // itself, of which the rise adds nothing.
  expect(await drops()).toBe(5);

  // Once its pick was taken out, the deal has no bell, and whoever had it on is rid of it.
  await team(`PATCH ${C}/market/manage/picks/${deal.pickId}`, { archived: true });
  const bare = await member(`GET ${one}`);
  // The deal can still be read, but it has lost its tie to the pick and with it the bell.
  expect([bare.priceAlert, bare.deal.pickId]).toEqual([false, undefined]);
  await team(`PATCH ${one}/price`, { pricePaise: deal.pricePaise - 200 });
  // The price was cut once more and the total stays at 5, because nobody is waiting any longer.
  expect(await drops()).toBe(5);
  // Switching off a bell that is gone already is answered with ok, not with an error.
  expect(await member(`DELETE ${C}/market/picks/${deal.pickId}/alert`)).toEqual({ ok: true });
});

test('a deal and a piece of a look lead on to their store once the dead link of their pick was mended', async () => {
  const [team, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const managed = `${C}/market/manage/picks`;
  // The demo data has a pick whose link is marked as broken; the deal and the look below are made
  // with that same link.
  const pick = (await team(`GET ${managed}`)).picks.find(({ linkBrokenAt }: AffiliatePick) => linkBrokenAt);
  const deal = { product: 'Bottle', store: pick.merchant, pricePaise: 39_900, url: pick.url, endsAt: null };
  const { messageId } = await team(BOARD, { ...job, kind: 'deal', jobAlert: undefined, deal });
  const one = `${C}/alerts/${messageId}`;
  const messages = `${C}/groups/${demoId('group riverside board')}/messages`;
  const scarf = { x: 0.2, y: 0.2, product: 'Scarf', url: 'https://example.org/scarf' };
  // The first piece belongs to the pick, the second has no pick. The scarf is there to show that
  // other links are left alone.
  const tags = [{ ...scarf, product: 'Bottle', url: pick.url, pickId: pick.id }, scarf];
  const look = { type: 'look', title: 'For a long run', imageAssetId: 'photo', tags };
  const { id: lookId } = await team(`POST ${messages}`, { kind: 'look', body: look.title, payload: look });
  const planned = { kind: 'look', body: look.title, payload: look, scheduledAt: '2099-01-01T12:00:00.000Z' };
  // The same look, planned for 2099. It must not reach anybody when the link is mended.
  const { id: plannedId } = await team(`POST ${messages}`, planned);
  // The spy records the calls and still passes them on, so the service goes on working as before.
  const publish = jest.spyOn(platform.service.world, 'publish');
  // Changes the pick, then collects four links: the one shown in the deal, the one its go route
  // gives, and those of the two pieces.
  const leadsTo = async (change: object) => {
    await team(`PATCH ${managed}/${pick.id}`, { ...pick, ...change });
    const { payload } = await member(`GET ${messages}/${lookId}`);
    const pieces = payload.tags.map((tag: typeof scarf) => tag.url);
    return [(await member(`GET ${one}`)).deal.url, (await member(`POST ${one}/go`)).url, ...pieces];
  };
  const url = 'https://example.org/bottle-2';
  const there = [url, url, url, scarf.url];
  // The new link shows up in the first three places, and the scarf keeps its own.
  expect(await leadsTo({ url })).toEqual(there);
  // A further change, now to another store, moves none of them: the four links are the same as
  // after the mending.
  expect(await leadsTo({ url: 'https://example.com/bottle', merchant: 'example.com' })).toEqual(there);
  // Nobody hears of what goes out later.
  expect(JSON.stringify(publish.mock.calls)).not.toContain(plannedId);
  // The world is shared by the tests that follow, so the spy has to go.
  publish.mockRestore();
});

test('a deal that is shown in a paid group is read by those alone who are in it', async () => {
  const [team, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const { groups } = await member(`GET ${C}/groups`);
  const paid = groups.find(({ joinMode }: { joinMode: string }) => joinMode === 'payment');
  const managed = `${C}/market/manage/picks`;
  const [pick] = (await team(`GET ${managed}`)).picks;
  // Turns an ordinary pick into a deal and ties it to the paid group.
  await team(`PATCH ${managed}/${pick.id}`, { ...pick, kind: 'deal', groupId: paid.id });
  // Tells whether the deal is in the list that the caller gets, with or without asking for one
  // group.
  const readBy = async (who: typeof team, query = '') =>
    (await who(`GET ${C}/market/picks${query}`)).deals.some(({ id }: { id: string }) => id === pick.id);
  expect(await readBy(team)).toBe(true);
  // Asking for the paid group by its id doesn't get the member in either.
  expect([await readBy(member), await readBy(member, `?groupId=${paid.id}`)]).toEqual([false, false]);
});

test('a pick that is a deal without an end is one until tonight in India', async () => {
  const team = await callerAs(platform.url, 'creator');
  const managed = `${C}/market/manage/picks`;
  const [pick] = (await team(`GET ${managed}`)).picks;
  // Reads the end from the answer to the change itself, so each call shows what the service made
  // of it.
  const endOf = async (change: object) =>
    (await team(`PATCH ${managed}/${pick.id}`, { ...pick, ...change })).dealEndsAt;
  // The end of the day in India, whatever the time zone of the machine. It is compared as a
  // number, because the same moment can be written in several ways.
  const tonight = Date.parse(`${indiaDate()}T23:59:59+05:30`);
  expect(Date.parse(await endOf({ kind: 'deal', dealEndsAt: null }))).toBe(tonight);
  const over = '2026-01-01T10:00:00.000Z';
  // An end that was given stays, even one in the past; just a missing one is filled in.
  expect(await endOf({ kind: 'deal', dealEndsAt: over })).toBe(over);
  // Back to an ordinary pick, and the end goes with the deal.
  expect(await endOf({ kind: 'pick' })).toBeNull();
});

test('price levels are for registered analysts alone', async () => {
  // An entry level together with educationOnly set to false is what makes this note need a
  // registration.
  const note = {
    ...job,
    kind: 'market_note',
    jobAlert: undefined,
    marketNote: {
      instrument: 'Nifty 50',
      view: 'bullish',
      levels: { entry: 24000 },
      educationOnly: false,
      dataAsOf: '2026-03-01',
      horizon: 'days',
      rationale: 'A quiet week.',
    },
  };
  const creator = await callerAs(platform.url, 'creator');
  // The creator may post on this board, so the refusal is about the missing registration and not
  // about the team's rights.
  expect(await creator(BOARD, note)).toMatchObject({ code: 'alert.not_registered' });
  const analyst = await callerAs(platform.url, 'creator2');
  const { groups } = await analyst(`GET ${LEDGER}/groups`);
  // The same note passes for the analyst, keeps its levels and gets a label that names SEBI.
  expect(await analyst(`POST ${LEDGER}/groups/${groups[0].id}/alerts`, note)).toMatchObject({
    marketNote: { educationOnly: false, label: expect.stringContaining('SEBI'), levels: { entry: 24000 } },
  });
});

test('a deal finds the pick behind its link; once over it counts as closed, and nobody changes it from another group', async () => {
  const team = await callerAs(platform.url, 'creator');
  const moderator = await callerAs(platform.url, 'moderator');
  const { picks } = await team(`GET ${C}/market/manage/picks`);
  // The slash at the end differs from the stored link, and the pick has to be found all the same.
  const deal = { product: 'Vest', store: 'Trailmart', url: `${picks[0].url}/`, pricePaise: 40_000 };
  // Ends 300 ms from now. The wait of 400 ms below lets it run out without anybody closing it.
  const endsAt = new Date(Date.now() + 300).toISOString();
  const post = { ...job, kind: 'deal', jobAlert: undefined, deal: { ...deal, endsAt } };
  // Taken before the deal is posted, so that the later counts can be compared with it.
  const { counts } = await team(`GET ${C}/alerts`);
  const made = await moderator(BOARD, post);
  expect(made.deal.pickId).toBe(picks[0].id);
  await new Promise((over) => setTimeout(over, 400));
  // One more under closed and no change in the other counts, since by now the deal is no longer
  // open.
  expect((await team(`GET ${C}/alerts`)).counts).toEqual({ ...counts, closed: counts.closed + 1 });

  const { team: grants } = platform.service.world.communities.find(({ id }) => C.endsWith(id))!;
  // Narrows the moderator's grant to another group of the same community, directly in the stored
  // world.
  grants.find(({ role }) => role === 'moderator')!.groupIds = [demoId('group riverside crew')];
  expect(await moderator(BOARD, post)).toMatchObject({ code: 'staff.not_allowed' });
  // Having posted the deal doesn't help: what counts is whether the grant covers the group it
  // stands in.
  expect(await moderator(`POST ${C}/alerts/${made.messageId}/close`, {})).toMatchObject({
    code: 'staff.not_allowed',
  });
});
