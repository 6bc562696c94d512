/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { bookingsOf } from '../calls/storedCalls';
import { reviewsOf } from '../creators/reviews';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { formFor } from '../intake/storedForms';
import { ledgerOf } from '../money/ledger';
import { closeOrder } from '../money/closeOrder';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { type RunningService, startService } from '../startService';
import { notificationsOf } from '../people/notifications';
import { mayOpen, uploadsOf } from '../uploads/storedAssets';
import { deletionOf } from '../signIn/enter';
import { communityBy, personBy } from '../world/access';
import { personId as personOf } from '../world/people';
import { paidMinutes } from './billing';
import { inDays, later } from '../frame/indiaDays';
import { consultOfferOf, consultSessionsOf, reportOrdersOf } from './storedConsults';

/**
 * The handles are turned into ids here, and L and R are the path prefixes of the two communities.
 * Consults are tested under L and reports under R. The later ! on these ids is for the type
 * checker, which sees an element taken from an array as possibly undefined.
 */
const [ledgerId, riversideId] = ['ledger', 'riverside'].map((handle) => demoId(`community ${handle}`));
const [L, R] = [ledgerId, riversideId].map((id) => `/v1/communities/${id}`);

let platform: RunningService;
const calls = {} as Record<PersonName, Awaited<ReturnType<typeof callerAs>>>;
/**
 * A function and not a value, because platform is replaced before each test. A world that was kept
 * in a constant would belong to a service that has been stopped.
 */
const world = () => platform.service.world;

// Each test gets a service of its own, so the tests may edit stored objects freely and settle
// orders without touching the next one. Port 0 lets the system choose a free port. The callers are
// made anew too, as the address changes with the service.
beforeEach(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'creator2', 'member'] as const)
    calls[who] = await callerAs(platform.url, who);
});
afterEach(() => {
  jest.restoreAllMocks();
  return platform.stop();
});

// After the free minute, 45 seconds leave nothing to pay. 70 seconds leave 10, which is one begun
// minute, raised to the least length of two. 330 seconds leave 270, or four and a half minutes,
// which round up to five.
test.each([
  [45, 0],
  [70, 2],
  [330, 5],
])('a chat of %s seconds, one of them free and two the least, costs %s minutes', (seconds, minutes) => {
  expect(paidMinutes({ freeSeconds: 60, minMinutes: 2 }, seconds)).toBe(minutes);
});

/**
 * Fills every field of the consult form with the same text, whatever its key. A chat cannot be
 * asked for without standing answers: the service refuses with 'intake.required'.
 */
async function answer() {
  const form = (await calls.member(`GET ${L}/intake-owners/consult/${ledgerId}`)).form;
  const answers = Object.fromEntries(form.fields.map(({ key }: { key: string }) => [key, 'Gold or a fund?']));
  await calls.member(`POST ${L}/intake-forms/${form.id}/answers`, { answers, uploadIds: [] });
}

/**
 * Returns the path of the new session together with the stored object itself, not a copy. Tests
 * can therefore move its times back by hand, and can read what billing did to it without a further
 * call, which would count as a look into the chat.
 */
async function chat() {
  await answer();
  const { id } = await calls.member(`POST ${L}/consult/sessions`, { minutes: 5 });
  const one = `${L}/consult/sessions/${id}`;
  const session = consultSessionsOf(communityBy(world(), ledgerId!)).find((each) => each.id === id)!;
  return { one, session };
}

/** It is picked up while its member waits for it. */
async function begin(one: string) {
  // The order matters. A look by the member starts the time only once the chat has been picked up,
  // and only while the adviser was there a moment ago. That is why the two calls follow each other
  // directly.
  await calls.creator2(`POST ${one}/accept`);
  await calls.member(`GET ${one}`);
}

/** As if the chat had begun so long ago, and both were still in it. */
async function runFor(session: { id: string; startedAt: string | null }, seconds: number) {
  // Moves the start back instead of moving the clock forward. The seconds count from the start to
  // now, so a second call replaces the first: runFor(70) and then runFor(1000) make a chat of 1000
  // seconds, not of 1070.
  session.startedAt = new Date(Date.now() - seconds * 1000).toISOString();
  // Both have to look in before the tasks run. Otherwise one of them could count as gone, and the
  // minutes would be judged by that instead of by the length of the chat.
  for (const who of [calls.member, calls.creator2]) await who(`GET ${L}/consult/sessions/${session.id}`);
  runTasks(world());
}

/**
 * Adds what is available and what is held, so the result does not depend on whether the money has
 * been released yet. Lines that take earnings back count as well, which is how a chat that was
 * fully refunded comes to 0.
 */
const earnedIn = (id: string) =>
  ledgerOf(world())
    .filter(({ consultSessionId }) => consultSessionId === id)
    .reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);

// The member starts with 140 credits and a minute costs 25. After 70 seconds the least length of
// two minutes is due, so 140 - 50 = 90 remain. Of the 5000 paise that those 50 credits are worth,
// 4500 are earned. At 1000 seconds the credits have paid for five minutes, 125 in all, and the
// last 15 are too few for a sixth.
test('minutes are billed one by one, until the credits are used up', async () => {
  const { one, session } = await chat();
  expect(await calls.member(`POST ${L}/consult/sessions`, {})).toMatchObject({
    code: 'consult.already_live',
  });
  // The buyer is not on the team, so they cannot pick up their own request.
  expect(await calls.member(`POST ${one}/accept`)).toMatchObject({ code: 'staff.not_allowed' });
  await begin(one);
  await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
  await runFor(session, 70);
  expect((await calls.member('GET /v1/me/credits')).balance).toBe(90);
  expect(earnedIn(session.id)).toBe(4500);
  await runFor(session, 1000);
  const { session: ended, messages, receipt } = await calls.member(`GET ${one}`);
  expect(ended).toMatchObject({ status: 'ended', endReason: 'credits', billedMinutes: 5 });
  expect(messages).toMatchObject([{ fromMe: false }]);
  // One of them was free.
  expect(receipt).toMatchObject({ minutes: 6, credits: 125, balanceCredits: 15 });
});

test('credits that are too few for the least length buy the minutes that they pay for', async () => {
  const offer = consultOfferOf(communityBy(world(), ledgerId!));
  // Set before chat() asks, because a session carries terms of its own from then on. Ten minutes
  // would cost 250 credits, and the member has 140.
  Object.assign(offer, { freeSeconds: 300, minMinutes: 10 });
  const { one, session } = await chat();
  await begin(one);
  await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
  // Ten seconds past the free five minutes the least length falls due. The credits cover five of
  // its ten minutes, so five are billed at once and the chat goes on.
  await runFor(session, 310);
  expect(session).toMatchObject({ status: 'active', billedMinutes: 5 });
  // The five free and the five paid minutes end at 600 seconds. At 610 nothing is left to pay
  // with, so the chat ends and bills no further minute.
  await runFor(session, 610);
  expect(session).toMatchObject({ status: 'ended', endReason: 'credits', billedMinutes: 5 });
});

test('whoever is in a chat ends it before they pick up another one', async () => {
  const { one } = await chat();
  await begin(one);
  // Looked up after begin(), when the chat from above is active. The request that is found is
  // therefore the one that the demo world brings along, from another member.
  const waiting = consultSessionsOf(communityBy(world(), ledgerId!)).find(
    ({ status }) => status === 'requested',
  )!;
  const next = `${L}/consult/sessions/${waiting.id}`;
  // The refusal leads there.
  expect(await calls.creator2(`POST ${next}/accept`)).toMatchObject({
    code: 'consult.in_chat',
    link: one.replace('/v1/communities/', '/community/').replace('/sessions', ''),
  });
  await calls.creator2(`POST ${one}/end`);
  expect(await calls.creator2(`POST ${next}/accept`)).toMatchObject({ status: 'active' });
});

/** The clock of the platform, from now on. */
const setClock = (now: number) =>
  jest.useFakeTimers({ now, doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'] });

// The credits last for one free and five paid minutes, so for 360 seconds, and the member goes to
// buy more at 350. While that order is open the chat is held, neither ended nor billed. The 50 new
// credits pay for two minutes, and these run from the payment on, not from the moment at which the
// old credits ran out.
test('who buys credits while their time runs out has all of them to talk, also when the adviser has written', async () => {
  const { one, session } = await chat();
  await begin(one);
  await runFor(session, 350);
  const productId = demoId('product credits 50');
  const { orderId } = await calls.member('POST /v1/orders', { productId });
  const leftAt = Date.now();
  const at = async (seconds: number, ...looks: PersonName[]) => {
    // Only the date is faked. The timers that the server and its callers need stay real, or
    // awaited calls could hang. The faked date stands still until it is set again, so each step
    // happens at exactly the given second.
    setClock(leftAt + seconds * 1000);
    for (const who of looks) await calls[who](`GET ${one}`);
    runTasks(world());
  };
  await at(150);
  await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
  // By now 550 seconds have passed since the start, well beyond the 360 that were paid for. The
  // open order is what keeps the chat active, and no sixth minute is billed for the wait.
  await at(200);
  expect(session).toMatchObject({ status: 'active', billedMinutes: 5 });
  settleOrder(world(), orderId);
  await calls.creator2(`POST ${one}/messages`, { body: 'Are you there?' });
  // From the payment at 200 the sixth minute runs to 260 and the seventh to 320. So 250 still
  // shows six, and 325 finds both used up.
  await at(210, 'member', 'creator2');
  await at(250, 'member', 'creator2');
  expect(session).toMatchObject({ status: 'active', billedMinutes: 6 });
  await at(325, 'member', 'creator2');
  jest.useRealTimers();
  expect(session).toMatchObject({ status: 'ended', endReason: 'credits', billedMinutes: 7 });
});

// The adviser is last seen at 350 seconds, when five minutes have been billed. The payment arrives
// 200 seconds later, and by then only the member looks in. The new credits buy nothing, as nobody
// is there to answer, but the five minutes before stay paid and nothing of them is refunded.
test('an adviser who has left while credits were bought is paid for the minutes before', async () => {
  const { one, session } = await chat();
  await begin(one);
  await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
  await runFor(session, 350);
  const { orderId } = await calls.member('POST /v1/orders', { productId: demoId('product credits 50') });
  const leftAt = Date.now();
  setClock(leftAt + 200_000);
  settleOrder(world(), orderId);
  await calls.member(`GET ${one}`);
  setClock(leftAt + 270_000);
  await calls.member(`POST ${one}/end`);
  jest.useRealTimers();
  expect(session).toMatchObject({ status: 'ended', billedMinutes: 5, refundedCredits: 0 });
});

// Picking up makes the status active, but startedAt stays null until both sides have been seen
// close together. Billing counts from startedAt, so whatever passes before it is free.
test('a chat begins once both are there, and costs nothing before', async () => {
  const { one, session } = await chat();
  await calls.creator2(`POST ${one}/accept`);
  const pickedUpAt = Date.now();
  setClock(pickedUpAt + 60_000);
  // The adviser was last seen 60 seconds ago, when they accepted. That is too long for the two to
  // count as there together, so this look does not start the time.
  await calls.member(`GET ${one}`);
  runTasks(world());
  expect(session).toMatchObject({ status: 'active', startedAt: null });
  setClock(pickedUpAt + 130_000);
  // Now it is the other way round: the member's look is 70 seconds old. The message is refused, so
  // no words are spent on a member who is not there.
  expect(await calls.creator2(`POST ${one}/messages`, { body: 'Hello!' })).toMatchObject({
    code: 'consult.not_come',
  });
  // The adviser has just tried to write, so this look finds both of them there, and the time
  // starts at 130 seconds.
  await calls.member(`GET ${one}`);
  // 180 seconds after the start, which is one free minute and two paid ones.
  setClock(pickedUpAt + 310_000);
  for (const who of [calls.creator2, calls.member]) await who(`GET ${one}`);
  runTasks(world());
  // The member has 140 - 50 = 90 credits left. The team is shown 75, the part that still buys
  // whole minutes (3 × 25), so the exact balance stays with the member. The receipt is kept from
  // the team too.
  const { session: seen, receipt, balanceCredits } = await calls.creator2(`GET ${one}`);
  jest.useRealTimers();
  expect(seen).toMatchObject({ status: 'active', startedAt: expect.any(String), billedMinutes: 2 });
  // The team learns when the credits run out, not how many there are.
  expect([receipt, balanceCredits]).toEqual([null, 75]);
});

test('in the moment in which it is picked up a request is taken back, with its words, but not turned away', async () => {
  const { one, session } = await chat();
  const said = { id: 'first', byId: session.personId, body: 'My PAN', photoIds: [], createdAt: '' };
  // Put straight into the stored session, so that there are words in it before anyone has picked
  // it up.
  session.messages.push(said);
  // begin() is not used here, as it would let the member look in and start the time. The test
  // needs the short state between pickup and start.
  await calls.creator2(`POST ${one}/accept`);
  // Once it is picked up the team can no longer turn the request away, while its member still can
  // take it back. After that the team reads no messages of it, and the member still reads their
  // own.
  expect(await calls.creator2(`POST ${one}/cancel`)).toMatchObject({ code: 'consult.running' });
  const taken = await calls.member(`POST ${one}/cancel`);
  expect(taken).toMatchObject({ status: 'cancelled', endReason: 'member' });
  const readBy = async (who: 'creator2' | 'member') => (await calls[who](`GET ${one}`)).messages.length;
  expect([await readBy('creator2'), await readBy('member')]).toEqual([0, 1]);
});

// The third column is the reason that is stored, the second is the side that keeps looking in. The
// same silence gets a different name depending on who is missing: 'not_come' for the member,
// 'unanswered' for the adviser.
test.each([
  ['its member never comes', 'creator2', 'not_come', 'This chat did not take place'],
  ['the adviser has turned away', 'member', 'unanswered', 'Nobody could answer right now'],
] as const)('a chat did not take place where %s', async (_, waits, endReason, body) => {
  const { one, session } = await chat();
  await calls.creator2(`POST ${one}/accept`);
  const pickedUpAt = Date.now();
  // The side that waits looks in at each step, so the other one is the only one to be missing. As
  // the two are never there together, startedAt stays null. The session is therefore cancelled and
  // not ended, and no minute is billed.
  for (const seconds of [100, 290, 310]) {
    setClock(pickedUpAt + seconds * 1000);
    await calls[waits](`GET ${one}`);
    runTasks(world());
  }
  jest.useRealTimers();
  expect(session).toMatchObject({ status: 'cancelled', startedAt: null, endReason, billedMinutes: 0 });
  const { notifications } = await calls.member('GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'consult.cancelled', body });
});

// The columns are who left, the least length, who stays, the minutes billed and the credits given
// back. If the team leaves, the member gets back 25 for the part of the least length in which no
// adviser was there. If the member leaves, nothing is given back, and a least length of five stays
// billed in full.
test.each([
  ['the team', 2, 'member', 2, 25],
  ['its member', 2, 'creator2', 3, 0],
  ['its member, before its least length,', 5, 'creator2', 5, 0],
] as const)(
  'a chat that %s has left costs nothing more, and ends',
  async (_, minMinutes, stays, minutes, refundedCredits) => {
    const { one, session } = await chat();
    // The least length is set on the session and not on the offer, since the session was made with
    // terms of its own. It has to happen before any minute is billed.
    Object.assign(session, { minMinutes });
    await begin(one);
    await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
    // Both looks fall between these two moments, however slow the machine is.
    const leftAt = Date.now();
    // 110 seconds are the free minute and 50 seconds more. One minute has begun, and the least
    // length makes it two, or five in the last case.
    await runFor(session, 110);
    const at = async (seconds: number, say?: string) => {
      const now = leftAt + seconds * 1000;
      jest.useFakeTimers({ now, doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'] });
      await calls[stays](`GET ${one}`);
      if (say) await calls[stays](`POST ${one}/messages`, { body: say });
      runTasks(world());
    };
    await at(100, 'Are you there?');
    // The platform's own clock may tick before a call arrives, and would take who stays for gone, too.
    await at(200);
    // The chat outlives the absence for a while, so whoever left can come back. It is still active
    // 295 seconds after the last look and over at 330, with the same number of minutes: the wait
    // itself is not billed.
    await at(295);
    expect(session).toMatchObject({ status: 'active', billedMinutes: minutes });
    await at(330);
    jest.useRealTimers();
    expect(session).toMatchObject({ status: 'ended', billedMinutes: minutes, refundedCredits });
    for (const who of ['member', 'creator2'] as const)
      expect((await calls[who]('GET /v1/me/notifications')).notifications[0].type).toBe('consult.ended');
  },
);

/** A second adviser. */
function joinTeam() {
  // The entry is copied from the other community's team, with the permission for consults in place
  // of its own. The copy leaves the original entry untouched. The first entry there has to be the
  // person whom 'moderator' signs in, or the caller that is returned could not pick up a chat.
  const [colleague] = communityBy(world(), riversideId!).team;
  communityBy(world(), ledgerId!).team.push({
    ...colleague!,
    permissions: ['consult.manage'],
    groupIds: [],
  });
  return callerAs(platform.url, 'moderator');
}

test('a colleague who looks in does not keep a chat running that its adviser has left', async () => {
  const helper = await joinTeam();
  const { one, session } = await chat();
  await helper(`POST ${one}/accept`);
  await calls.member(`GET ${one}`);
  await helper(`POST ${one}/messages`, { body: 'One moment.' });
  const leftAt = Date.now();
  // The second adviser looks in each time but never writes, and so does not stand in for the one
  // who has left. The chat had begun, which is why it is ended with 'team_left' and not cancelled.
  // No minute is billed, as its adviser was there only within the free one.
  for (const seconds of [100, 200, 310]) {
    setClock(leftAt + seconds * 1000);
    for (const who of [calls.member, calls.creator2]) await who(`GET ${one}`);
    runTasks(world());
  }
  jest.useRealTimers();
  expect(session).toMatchObject({ status: 'ended', endReason: 'team_left', billedMinutes: 0 });
});

test('a colleague takes over from whoever picked a chat up, who stays in it after a word of theirs', async () => {
  const helper = await joinTeam();
  const { one, session } = await chat();
  await helper(`POST ${one}/accept`);
  const start = Date.now();
  setClock(start + 60_000);
  // The one who picked it up has not been seen for 60 seconds. The look of a colleague counts as
  // the team being there, so the member's look right after it starts the time.
  await calls.creator2(`GET ${one}`);
  await calls.member(`GET ${one}`);
  expect(session.startedAt).not.toBeNull();
  await calls.creator2(`POST ${one}/messages`, { body: 'My colleague helps you.' });
  // The colleague who wrote does not come back, yet the chat lives on, because the looks of the
  // one who picked it up still count. At 400 seconds it is 340 seconds old, just inside the 360
  // that the credits pay for, so it cannot have run out of them.
  for (const seconds of [200, 300, 400]) {
    setClock(start + seconds * 1000);
    for (const who of [calls.member, helper]) await who(`GET ${one}`);
    runTasks(world());
  }
  jest.useRealTimers();
  expect(session.status).toBe('active');
});

// At 70 seconds two minutes are billed, ten seconds of use raised to the least length. The adviser
// is not seen after that. When the member ends the chat 80 seconds later, they pay for the one
// minute that they had, and the 25 credits of the other one come back. The number of billed
// minutes is not lowered by a refund.
test('who gives up on an adviser who has left pays for the minutes that they had', async () => {
  const { one, session } = await chat();
  await begin(one);
  await calls.creator2(`POST ${one}/messages`, { body: 'One moment.' });
  await runFor(session, 70);
  jest.useFakeTimers({
    now: Date.now() + 80_000,
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'],
  });
  const ended = await calls.member(`POST ${one}/end`);
  jest.useRealTimers();
  expect(ended).toMatchObject({ endReason: 'member', billedMinutes: 2, refundedCredits: 25 });
});

test('a wrong photo or number is taken out of a paid chat by the side that sent it, also from the alert', async () => {
  const { one, session } = await chat();
  await begin(one);
  const id = 'id-card';
  const photo = { id, ownerId: personOf('arjun'), communityId: null, purpose: 'private_photo' };
  const file = { filename: 'id.jpg', mimeType: 'image/jpeg', sizeBytes: 1, createdAt: session.createdAt };
  // The file goes straight into the store, with the member as its owner and no community. The
  // adviser can open it because it hangs on a message in their chat, and loses that once the
  // message is deleted.
  uploadsOf(world()).set(id, { ...photo, ...file, bytes: () => new Uint8Array(1) });
  const sent = [await calls.member(`POST ${one}/messages`, { photoIds: [id] })];
  // The member has not looked in for 30 seconds, so the next message also raises an alert. That is
  // the second place from which the number has to vanish.
  setClock(Date.now() + 30_000);
  sent.push(await calls.creator2(`POST ${one}/messages`, { body: 'Asha: 98200 12345' }));
  const alerts = async () => JSON.stringify(await calls.member('GET /v1/me/notifications'));
  expect(await alerts()).toContain('98200');
  expect(await calls.creator2(`GET /v1/uploads/assets/${id}`)).toMatchObject({ id });
  sent.push(await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' }));
  const [photos, words, advice] = sent.map((message) => `${one}/messages/${message.id}`);
  expect(await calls.creator2(`DELETE ${photos}`)).toMatchObject({ code: 'message.not_yours' });
  await calls.creator2(`POST ${one}/end`);
  // The chat is over, but only just, so its writer can still take the wrong number out.
  await calls.creator2(`DELETE ${words}`);
  // What its member has paid for is not taken away later.
  session.endedAt = new Date(Date.now() - 3_700_000).toISOString();
  // More than an hour has passed since the end (3,700 seconds). From then on the team can no
  // longer withdraw its advice, while the member can still delete their own photo, as the next
  // call shows.
  expect(await calls.creator2(`DELETE ${advice}`)).toMatchObject({ code: 'consult.over' });
  await calls.member(`DELETE ${photos}`);
  // A deleted message keeps its place in the list without words or photos, so the other messages
  // keep their order.
  const gone = { body: null, photoIds: [], deleted: true };
  expect((await calls.member(`GET ${one}`)).messages).toMatchObject([
    gone,
    gone,
    { body: 'Both, a little.' },
  ]);
  expect(await alerts()).not.toContain('98200');
  expect(await calls.creator2(`GET /v1/uploads/assets/${id}`)).toMatchObject({ code: 'asset.not_found' });
  jest.useRealTimers();
});

test('who has left a running chat hears once that they were written to', async () => {
  const { one, session } = await chat();
  await begin(one);
  // Half a minute without a look is enough for the member to count as away, so the first of the
  // two messages alerts them. The second adds no further alert.
  setClock(Date.now() + 30_000);
  const told = async () => {
    for (const body of ['Are you there?', 'Hello?']) await calls.creator2(`POST ${one}/messages`, { body });
    const { notifications } = await calls.member('GET /v1/me/notifications');
    return notifications.filter(({ type }: { type: string }) => type === 'consult.message').length;
  };
  expect(await told()).toBe(1);
  // This look makes the member present again. The date stands still, so they count as there for
  // the next two messages, and the number of alerts stays at one.
  await calls.member(`GET ${one}`);
  expect(await told()).toBe(1);
  // Their writer's account is gone.
  session.messages = [];
  // With the messages removed, the alert no longer shows their words. It must therefore not keep a
  // copy of the text that would outlast the message.
  expect(JSON.stringify(await calls.member('GET /v1/me/notifications'))).not.toContain('Are you there?');
  jest.useRealTimers();
});

test.each([
  ['its member is out', () => calls.member(`POST ${L}/leave`)],
  [
    'its creator is going',
    () => {
      deletionOf(personBy(world(), communityBy(world(), ledgerId!).creatorId)).purgeAfter = 'soon';
    },
  ],
])('a chat ends, and costs nothing more, once %s', async (_, close) => {
  // The second entry of the table is a function because the table is built before any service
  // runs: calls and world() have nothing to give until beforeEach is done. It is called once the
  // balance after two billed minutes has been noted.
  const { one, session } = await chat();
  await begin(one);
  await calls.creator2(`POST ${one}/messages`, { body: 'Both, a little.' });
  await runFor(session, 70);
  const { balance } = await calls.member('GET /v1/me/credits');
  await close();
  // This time would otherwise use up the credits and end the chat with the reason 'credits'. The
  // reason 'closed' and the unchanged balance show that the closing is looked at before any new
  // minute is billed.
  await runFor(session, 1000);
  expect(session).toMatchObject({ status: 'ended', endReason: 'closed' });
  expect((await calls.member('GET /v1/me/credits')).balance).toBe(balance);
});

// No message is sent by the adviser, and that alone makes the chat free. 200 seconds are three
// paid minutes, so 75 credits come back, the balance is 140 again and the earnings add up to 0.
// The refund is written as three entries of 25, newest first, ahead of the last charge.
test('whoever was never answered pays nothing, and a request that nobody takes lapses', async () => {
  const { one, session } = await chat();
  await begin(one);
  await runFor(session, 200);
  expect(await calls.member(`POST ${one}/end`)).toMatchObject({ refundedCredits: 75 });
  expect([(await calls.member('GET /v1/me/credits')).balance, earnedIn(session.id)]).toEqual([140, 0]);
  const { entries } = await calls.member('GET /v1/me/credits/history');
  // Minute by minute, as they were paid.
  expect(entries.slice(0, 4).map(({ credits }: { credits: number }) => credits)).toEqual([25, 25, 25, -25]);

  const next = await chat();
  // One second more than the three minutes for which a request waits.
  next.session.createdAt = new Date(Date.now() - 181_000).toISOString();
  runTasks(world());
  expect(next.session).toMatchObject({ status: 'cancelled', endReason: 'unanswered' });
  // The question waits for the chat that is held.
  const answers = async () => {
    const { forms } = await calls.creator2(`GET ${L}/intake-forms`);
    const form = forms.find(({ ownerType }: { ownerType: string }) => ownerType === 'consult');
    return (await calls.creator2(`GET ${L}/intake-forms/${form.id}/answers`)).answers;
  };
  expect(await answers()).toMatchObject([
    { id: next.session.intakeAnswerId, forItem: null },
    { id: session.intakeAnswerId, forItem: { kind: 'consult' } },
  ]);
});

// Answers belong to a chat once it has been held. A request that was cancelled before pickup hands
// its answers on, so the next one carries the same id. After a chat that took place the member has
// none standing, and has to answer again.
test('each paid chat has answers of its own: the next one may be about their mother', async () => {
  const start = () => calls.member(`POST ${L}/consult/sessions`, {});
  const standing = async () =>
    (await calls.member(`GET ${L}/intake-owners/consult/${ledgerId}`)).form.myAnswerId;
  const { one, session } = await chat();
  const first = session.intakeAnswerId;
  // One that was not held leaves them to the next.
  await calls.member(`POST ${one}/cancel`);
  const { id, intakeAnswerId } = await start();
  expect([intakeAnswerId, await standing()]).toEqual([first, first]);
  const held = `${L}/consult/sessions/${id}`;
  await begin(held);
  await calls.member(`POST ${held}/end`);

  expect([await standing(), (await start()).code]).toEqual([null, 'intake.required']);
  await answer();
  expect((await start()).intakeAnswerId).not.toBe(first);
});

test('who lets somebody wait in vain is offline and hears of it; while they are in another chat, nobody loses their place', async () => {
  // The stored offer of the adviser's community. Its onlineSince is the moment from which idle
  // time is counted, so the test moves it back to let hours pass at once.
  const offer = consultOfferOf(communityBy(world(), ledgerId!));
  const goOnline = () => calls.creator2(`PUT ${L}/consult/settings`, { onlineNow: true });
  await goOnline();
  const [first, other] = consultSessionsOf(communityBy(world(), ledgerId!)).filter(
    ({ status }) => status === 'requested',
  );
  // The steps below rely on exactly one request waiting in the demo world, so this is checked
  // before anything is built on it.
  expect(other).toBeUndefined();
  const busy = await chat();
  await calls.creator2(`POST ${busy.one}/accept`);
  // Its time begins when a chat is over, however long that was.
  offer.onlineSince = Date.now() - 8_000_000;
  // More than two hours seem to have passed, but the adviser is in a chat. The tasks move
  // onlineSince up to now instead of taking them offline for being idle.
  runTasks(world());
  expect(Date.now() - offer.onlineSince).toBeLessThan(60_000);
  const lapse = (session: { createdAt: string }) => {
    session.createdAt = new Date(Date.now() - 181_000).toISOString();
    runTasks(world());
  };
  // The request is older than three minutes, yet its only adviser is busy, so neither does it
  // lapse nor does the adviser go offline.
  lapse(first!);
  expect([first!.status, offer.onlineNow]).toEqual(['requested', true]);
  await calls.creator2(`POST ${busy.one}/end`);
  // Their three minutes begin only now.
  lapse(first!);
  expect([first!.status, offer.onlineNow]).toEqual(['requested', true]);
  // freeSince marks when an adviser became free for this request, and the three minutes count from
  // there and not from createdAt. Moving it back 181 seconds is what finally lets the request
  // lapse, and takes the adviser offline with it.
  first!.freeSince = new Date(Date.now() - 181_000).toISOString();
  runTasks(world());
  expect([first!.status, offer.onlineNow]).toEqual(['cancelled', false]);
  const { notifications } = await calls.creator2('GET /v1/me/notifications');
  expect(notifications[0].body).toBe('Waited in vain. You are offline now');
  // Whoever waits for the next chat in the evening reads nothing of that on a locked phone.
  await goOnline();
  offer.onlineSince = Date.now() - 8_000_000;
  runTasks(world());
  // Run a second time to show that an adviser who is already offline is not told again: the next
  // notification in the list is still the earlier one.
  runTasks(world());
  const bodies = (await calls.creator2('GET /v1/me/notifications')).notifications.map(
    ({ body }: { body: string }) => body,
  );
  expect(bodies.slice(0, 2)).toEqual(['No chat for a while. You are offline now', notifications[0].body]);
  // Once they are back it is over, also when they leave by themselves.
  await goOnline();
  await calls.creator2(`PUT ${L}/consult/settings`, { onlineNow: false });
  const [old] = (await calls.creator2('GET /v1/me/notifications')).notifications;
  expect(old.readAt).not.toBeNull();
  expect(await calls.member(`POST ${L}/consult/checkout`, { minutes: 20 })).toMatchObject({
    code: 'consult.offline',
  });
});

test('a member’s newest rating counts, and none of a chat in which the team was silent', async () => {
  const stats = async () => (await calls.member(`GET ${L}/consult/settings`)).stats;
  const before = await stats();
  const community = communityBy(world(), ledgerId!);
  // Holds a chat, ends it and rates it. It ends within the free minute, so several can follow each
  // other on the same credits. Without words the team stays silent in it. The stars are read back
  // from the stored session, to tell a rating that was saved from one that counts.
  const rate = async (stars: number, words?: string) => {
    const { one, session } = await chat();
    await begin(one);
    if (words) await calls.creator2(`POST ${one}/messages`, { body: words });
    await calls.member(`POST ${one}/end`);
    await calls.member(`POST ${one}/rate`, { stars });
    return session.rating?.stars;
  };
  expect(await rate(5)).toBe(5);
  // The five stars are saved, but a chat in which the team said nothing changes neither the rating
  // nor the number of consults. The two with an answer below raise that number by two.
  expect(await stats()).toEqual(before);
  await rate(5, 'Both.');
  await rate(1, 'A fund.');
  expect(await stats()).toMatchObject({ rating: 3, consults: before.consults + 2 });
  expect(reviewsOf(world(), [community]).filter(({ item }) => item.kind === 'consult')).toHaveLength(2);
});

// Twenty minutes with one free cost 19 × 25 = 475 credits. The member has 140, so 335 are missing,
// for 33,500 paise. Once they are paid the balance is exactly 475, and there is nothing left to
// buy. Missing answers are reported ahead of an offline team, since both apply at the first
// refusal of that kind or could.
test('the credits that a longer chat needs can be bought to the rupee, once it can start', async () => {
  const offer = consultOfferOf(communityBy(world(), ledgerId!));
  const buy = () => calls.member(`POST ${L}/consult/checkout`, { minutes: 20 });
  expect((await buy()).code).toBe('intake.required');
  await answer();
  offer.onlineNow = false;
  expect((await buy()).code).toBe('consult.offline');
  offer.onlineNow = true;
  const { checkout } = await buy();
  expect(checkout.amountPaise).toBe(33_500);
  settleOrder(world(), checkout.orderId);
  expect((await calls.member('GET /v1/me/credits')).balance).toBe(475);
  expect(await buy()).toEqual({ checkout: null });
});

test('a price that rises while somebody buys credits for a chat holds for the next one', async () => {
  const offer = consultOfferOf(communityBy(world(), ledgerId!));
  await answer();
  const { checkout } = await calls.member(`POST ${L}/consult/checkout`, { minutes: 20 });
  // The price is set in paise and charged in credits, 4000 paise being 40 a minute. Twenty minutes
  // would now cost 19 × 40 = 760, more than the 475 that the member has after paying.
  await calls.creator2(`PUT ${L}/consult/settings`, { chatRatePaise: 4000 });
  const ask = () => calls.member(`POST ${L}/consult/sessions`, { minutes: 20, orderId: checkout.orderId });
  expect(await ask()).toMatchObject({ code: 'consult.low_balance' });
  settleOrder(world(), checkout.orderId);
  // With the order named, the request gets the old 25 credits a minute, for which 475 are just
  // enough. Before the order was settled, naming it did not help.
  const asked = await ask();
  expect(asked).toMatchObject({ status: 'requested', creditsPerMinute: 25 });
  await calls.member(`POST ${L}/consult/sessions/${asked.id}/cancel`);
  // The old price holds for one request. The same order named again gives the new price, and the
  // credits fall short.
  expect((await ask()).code).toBe('consult.low_balance');
  // A price that has fallen since the purchase is passed on, even though the order that is named
  // was made at a higher one.
  offer.chatRateCredits = 10;
  expect(await ask()).toMatchObject({ creditsPerMinute: 10 });
});

test('nobody buys credits for a chat while all advisers are in another one', async () => {
  const community = communityBy(world(), ledgerId!);
  const waiting = consultSessionsOf(community).find(({ status }) => status === 'requested')!;
  await answer();
  await calls.creator2(`POST ${L}/consult/sessions/${waiting.id}/accept`);
  // Buying is refused while nobody is free, so no money is spent on a chat that cannot start soon.
  // Asking with the credits one already has is still allowed, and the request waits for its turn.
  expect(await calls.member(`POST ${L}/consult/checkout`, { minutes: 20 })).toMatchObject({
    code: 'consult.offline',
    message: expect.stringContaining('with somebody else'),
  });
  expect(await calls.member(`POST ${L}/consult/sessions`, { minutes: 5 })).toMatchObject({
    status: 'requested',
  });
});

test('nobody buys credits for a chat while its adviser is in a booked call, and who waits keeps their place', async () => {
  const community = communityBy(world(), ledgerId!);
  const call = bookingsOf(community).find(({ status }) => status === 'confirmed')!;
  const { session } = await chat();
  const buy = () => calls.member(`POST ${L}/consult/checkout`, { minutes: 20 });
  // The call began ten minutes ago, and the adviser went online ten minutes before that. Being
  // online since before the call does not make them free during it. So the request that is past
  // its three minutes stays, and its freeSince remains null.
  Object.assign(call, { startsAt: later(new Date().toISOString(), -600_000) });
  consultOfferOf(community).onlineSince = Date.now() - 1_200_000;
  session.createdAt = later(session.createdAt, -181_000);
  runTasks(world());
  expect(session).toMatchObject({ status: 'requested', freeSince: null });
  await calls.member(`POST ${L}/consult/sessions/${session.id}/cancel`);
  expect((await buy()).code).toBe('consult.offline');
  // Their last chat went on into the call.
  session.status = 'active';
  runTasks(world());
  session.status = 'ended';
  expect((await buy()).code).toBe('consult.offline');
  // It was shorter than planned.
  await calls.creator2(`PUT ${L}/consult/settings`, { onlineNow: true });
  expect((await buy()).checkout).toBeTruthy();
});

test('nor once one of them is in a chat and the others have let somebody wait in vain', async () => {
  const helper = await joinTeam();
  const community = communityBy(world(), ledgerId!);
  const waiting = consultSessionsOf(community).find(({ status }) => status === 'requested')!;
  await calls.creator2(`POST ${L}/consult/sessions/${waiting.id}/accept`);
  const { session } = await chat();
  const buy = () => calls.member(`POST ${L}/consult/checkout`, { minutes: 20 });
  // The status is written directly, so that the member has no live request while the second
  // adviser is still free and able to take a new one.
  session.status = 'ended';
  expect((await buy()).checkout).toBeTruthy();
  session.status = 'requested';
  session.createdAt = new Date(Date.now() - 181_000).toISOString();
  // The second adviser was free and let this request lapse, so they no longer count as there. The
  // first one is in a chat, which leaves nobody, until that chat ends two lines on.
  runTasks(world());
  expect((await buy()).message).toContain('with somebody else');
  await calls.creator2(`POST ${L}/consult/sessions/${waiting.id}/end`);
  expect((await buy()).checkout).toBeTruthy();
  // A new request is built from two stored ones. The later spread wins, so it takes createdAt from
  // the session that lapsed and is itself older than three minutes. The person, the status and the
  // end are set again, as that session was another member's and is cancelled.
  const last = {
    ...waiting,
    ...session,
    id: 'last',
    personId: waiting.personId,
    status: 'requested' as const,
    endedAt: null,
    endReason: null,
  };
  consultSessionsOf(community).push(last);
  // Whoever was in a chat then has let nobody wait: they are there while the other one is in the next.
  await helper(`POST ${L}/consult/sessions/last/accept`);
  expect((await buy()).checkout).toBeTruthy();
  Object.assign(last, { status: 'requested', pickedUpAt: undefined, pickedUpBy: undefined });
  // Whoever waits while the same adviser is in the next one keeps their place.
  await calls.creator2(`POST ${(await chat()).one}/accept`);
  // By its age the request should have lapsed. It stays because the adviser for whom it waits has
  // gone from one chat into the next.
  runTasks(world());
  expect(last.status).toBe('requested');
});

// Follows one report from payment to a late refund and a second delivery. Asking twice before
// paying leads to the same order, so a double tap does not charge twice. The report cannot be
// opened until its order is settled, and after that its buyer can read it even when they have left
// the community.
test('a report is ordered once, waits for its answers, and pays back when it is late', async () => {
  const typeId = demoId('report riverside race-plan');
  const order = () => calls.member(`POST ${R}/report-types/${typeId}/orders`, {});
  const [first, again] = [await order(), await order()];
  expect(again.checkout.orderId).toBe(first.checkout.orderId);
  closeOrder(world(), orderBy(world(), first.checkout.orderId), 'failed');
  await calls.member(`POST /v1/orders/${first.checkout.orderId}/pay`);
  const one = `${R}/report-orders/${first.order.id}`;
  expect(await calls.member(`GET ${one}`)).toMatchObject({ code: 'report.not_found' });

  settleOrder(world(), first.checkout.orderId);
  await calls.member(`POST ${R}/leave`);
  expect(await calls.member(`GET ${one}`)).toMatchObject({ status: 'awaiting_details' });
  expect((await calls.member(`GET /v1/orders/${first.checkout.orderId}`)).reportId).toBe(first.order.id);
  const stored = reportOrdersOf(communityBy(world(), riversideId!)).find(({ id }) => id === first.order.id)!;
  // Without answers nobody writes: the buyer is reminded after a day, and after a week.
  const reminders = async () =>
    (await calls.member('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'report.details',
    ).length;
  const reminded = [];
  // Each step pretends that the payment was so many days ago. Day 1 and day 7 each bring a
  // reminder. Day 2 and day 30 add none, so the total stops at two.
  for (const days of [0, 1, 2, 7, 30]) {
    stored.paidAt = new Date(Date.now() - days * 86_400_000).toISOString();
    runTasks(world());
    reminded.push(await reminders());
  }
  expect(reminded).toEqual([0, 1, 1, 2, 2]);
  stored.paidAt = new Date().toISOString();
  // Who writes it is reminded once.
  Object.assign(stored, { status: 'in_progress', dueAt: new Date(Date.now() + 3_600_000).toISOString() });
  runTasks(world());
  runTasks(world());
  const { creatorId } = communityBy(world(), riversideId!);
  const dueAlerts = () =>
    notificationsOf(world())
      .get(creatorId)!
      .filter(({ type, link }) => type === 'report.due' && link?.endsWith(stored.id));
  expect(dueAlerts()).toHaveLength(1);
  // What is due in the morning is told of before the night, and what is due in the evening after it.
  const evening = `${inDays(1)}T21:00:00+05:30`;
  for (const [hours, dueIn, told] of [
    [-0.1, 13, 1],
    [0, 13, 2],
    [8.9, 21, 2],
    [9, 21, 3],
  ] as const) {
    stored.dueAt = later(evening, dueIn * 3_600_000);
    jest.useFakeTimers({
      now: Date.parse(later(evening, hours * 3_600_000)),
      doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'],
    });
    runTasks(world());
    expect(dueAlerts()).toHaveLength(told);
  }
  jest.useRealTimers();
  // Its file may be on its way.
  stored.dueAt = new Date(Date.now() - 60_000).toISOString();
  runTasks(world());
  expect(stored.status).toBe('in_progress');
  // Six minutes late is not. The tasks run twice to show that the money goes back once: the
  // refunded sum stays at 59,900 paise.
  stored.dueAt = later(stored.dueAt, -300_000);
  runTasks(world());
  runTasks(world());
  expect(await calls.member(`GET ${one}`)).toMatchObject({ status: 'late_refunded' });
  expect(await calls.member(`GET /v1/orders/${first.checkout.orderId}`)).toMatchObject({
    refundedPaise: 59900,
  });

  const sent = { feedback: 'Start slowly.', tags: ['Pace'] };
  // A late report can still be delivered after the refund.
  expect(await calls.creator(`POST ${one}/deliver`, sent)).toMatchObject({ status: 'delivered' });

  // What was sold stays as it was, whatever the type becomes.
  await calls.creator(`PATCH ${R}/report-types/${typeId}`, { freeChanges: 0, dueHours: 720 });
  const asked = await calls.member(`POST ${one}/changes`, { note: 'Slower' });
  expect(asked).toMatchObject({ status: 'in_progress', changesLeft: 0 });
  expect(Date.parse(asked.dueAt) - Date.now()).toBeLessThan(73 * 3_600_000);
  // Sent without tags, the second delivery keeps those of the first.
  expect(await calls.creator(`POST ${one}/deliver`, { feedback: 'Slower.' })).toMatchObject({
    tags: ['Pace'],
  });
});

test('whoever gave up a report at its payment is asked anew for the next one, also where they say the same', async () => {
  const owner = `${R}/intake-owners/report_type/${demoId('report riverside race-plan')}`;
  const { form } = await calls.member(`GET ${owner}`);
  const answers = { race_day: '2027-03-01', question: 'How fast?' };
  const send = () => calls.member(`POST ${R}/intake-forms/${form.id}/answers`, { answers, uploadIds: [] });
  const standing = async () => (await calls.member(`GET ${owner}`)).form.myAnswerId;
  const { id } = await send();
  // Sending the same answers again while they stand gives back the same id and makes no second
  // record.
  expect([await standing(), (await send()).id]).toEqual([id, id]);
  const stored = formFor(communityBy(world(), riversideId!), form)!.answers.at(-1)!;
  // Answers that no order has taken up stand for about a day. At 25 hours they no longer do, so
  // equal answers become a new record with an id of its own.
  stored.updatedAt = later(stored.updatedAt, -25 * 3_600_000);
  expect(await standing()).toBeNull();
  const next = await send();
  expect([next.id === id, await standing()]).toEqual([false, next.id]);
});

// Answers that belong to an order can be corrected under their old id while the report is
// unwritten. A correction with plenty of time left does not move the deadline. One that comes a
// minute before it moves it to 24 hours from now, and the writer is told. After delivery the
// service refuses with 'order.moved_on'.
test('a wrong hour of birth is put right until the report is written, for which its writer has a day left', async () => {
  const typeId = demoId('report riverside race-plan');
  const owner = `${R}/intake-owners/report_type/${typeId}`;
  const { form } = await calls.member(`GET ${owner}`);
  const tell = (question: string, orderId?: string) =>
    calls.member(`POST ${R}/intake-forms/${form.id}/answers`, {
      answers: { race_day: '2027-03-01', question },
      uploadIds: [],
      orderId,
    });
  const { id: intakeAnswerId } = await tell('Born at 4 am');
  const { order, checkout } = await calls.member(`POST ${R}/report-types/${typeId}/orders`, {
    intakeAnswerId,
  });
  settleOrder(world(), checkout.orderId);
  const one = `${R}/report-orders/${order.id}`;
  const stored = reportOrdersOf(communityBy(world(), riversideId!)).find(({ id }) => id === order.id)!;
  const promised = stored.dueAt;

  expect((await calls.member(`GET ${owner}?orderId=${order.id}`)).form.myAnswerId).toBe(intakeAnswerId);
  await tell('Born at 4 in the morning', order.id);
  expect(stored.dueAt).toBe(promised);
  stored.dueAt = later(new Date().toISOString(), 60_000);
  expect(await tell('Born at 4 pm', order.id)).toEqual({ id: intakeAnswerId });
  const { items } = await calls.creator(`GET ${R}/intake-answers/${intakeAnswerId}`);
  expect(items.map(({ value }: { value: string }) => value)).toContain('Born at 4 pm');
  const left = Date.parse((await calls.creator(`GET ${one}`)).dueAt) - Date.now();
  expect(Math.round(left / 3_600_000)).toBe(24);
  expect((await calls.creator('GET /v1/me/notifications')).notifications[0]).toMatchObject({
    type: 'report.asked',
    body: 'Changed what they told you',
  });

  await calls.creator(`POST ${one}/deliver`, { feedback: 'Start slowly.' });
  expect((await calls.member(`GET ${owner}?orderId=${order.id}`)).form.myAnswerId).toBeNull();
  expect(await tell('Born at 5 pm', order.id)).toMatchObject({ code: 'order.moved_on' });
});

test('photos that came with a report are deleted by whoever sent them, and then open for no writer', async () => {
  // A copy of a demo upload under a new id, owned by the member, so that the demo file itself is
  // left alone.
  const photo = { ...uploadsOf(world()).get('squats-clip')!, id: 'scalp', ownerId: personOf('arjun') };
  uploadsOf(world()).set(photo.id, photo);
  const typeId = demoId('report riverside race-plan');
  const { form } = await calls.member(`GET ${R}/intake-owners/report_type/${typeId}`);
  const fields = [
    { key: 'question', type: 'text', label: 'Question', required: true },
    { key: 'photo', type: 'upload', label: 'Your photo', required: true },
    { key: 'more', type: 'photos', label: 'More photos', required: false },
  ];
  await calls.creator(`PATCH ${R}/intake-forms/${form.id}`, { fields });
  // The same photo is given in two fields, one that holds a single file and one that holds a list.
  // Deleting has to clear both, or the writer could still open it through the other.
  const { id: intakeAnswerId } = await calls.member(`POST ${R}/intake-forms/${form.id}/answers`, {
    answers: { question: 'Why does it itch?', photo: photo.id, more: [photo.id] },
    uploadIds: [],
  });
  const { order, checkout } = await calls.member(`POST ${R}/report-types/${typeId}/orders`, {
    intakeAnswerId,
  });
  settleOrder(world(), checkout.orderId);
  await calls.creator(`POST ${R}/report-orders/${order.id}/deliver`, { feedback: 'See a doctor.' });

  const files = `DELETE ${R}/intake-answers/${intakeAnswerId}/files`;
  const opens = () => mayOpen(world(), personOf('meera'), photo);
  // The writer cannot delete the files, and the answer does not even admit that there is something
  // to delete. The check after it makes sure that the refused call has changed nothing.
  expect(await calls.creator(files)).toMatchObject({ code: 'intake.not_found' });
  expect(opens()).toBe(true);
  const { items } = await calls.member(files);
  // The written answer stays, and both file fields become null, also the one that is required by
  // the form.
  expect(items.map(({ value }: { value: unknown }) => value)).toEqual(['Why does it itch?', null, null]);
  expect(opens()).toBe(false);
});

// Uses a chat that the demo world already holds as ended. Leaving takes away the right to ask for
// a new one, but not what was paid for: the old chat can still be opened, listed and rated.
test('a chat that was had can be read and rated after leaving, and no other begins', async () => {
  const had = consultSessionsOf(communityBy(world(), ledgerId!)).find(
    ({ personId, status }) => personId === personOf('arjun') && status === 'ended',
  )!;
  await calls.member(`POST ${L}/leave`);
  const one = `${L}/consult/sessions/${had.id}`;
  expect(await calls.member(`GET ${one}`)).toMatchObject({ isMine: true });
  expect(await calls.member(`POST ${one}/rate`, { stars: 2 })).toMatchObject({ rating: { stars: 2 } });
  expect((await calls.member(`GET ${L}/consult/sessions`)).sessions).not.toEqual([]);
  expect(await calls.member(`POST ${L}/consult/sessions`, {})).toMatchObject({ code: 'membership.required' });
});
