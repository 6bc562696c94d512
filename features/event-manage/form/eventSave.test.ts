/** @jest-environment node */
import 'fake-indexeddb/auto';
import { runInThisContext } from 'node:vm';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { localField } from '@/kit/dates/localField';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { eventView } from '@/service/events/eventView';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { DAY_MS, later } from '@/service/frame/indiaDays';
import { type RunningService, startService } from '@/service/startService';
import { notificationsOf } from '@/service/people/notifications';
import { communityBy, personBy } from '@/service/world/access';
import { stringsFor } from '@/strings/stringsFor';

import { asEvent } from '../kit-class/asEvent';
import { blankTier } from '../tiers/tierDrafts';
import type { EventSave } from './createEventSaver';
import { eventBody } from './eventBody';
import { eventProblems } from './eventProblems';
import {
  daysMovedTo,
  type EventValues,
  type HeldPrices,
  madeInto,
  movedTo,
  newValues,
  salesMovedTo,
  valuesOf,
} from './eventValues';
import { openedValues } from './openedValues';

const communityId = demoId('community riverside');
const strings = stringsFor('en');
const HOUR_MS = 3_600_000;

let platform: RunningService;
/**
 * Looked up on each call: platform is set in beforeAll alone, and the world is reset before every
 * test.
 */
const riverside = () => communityBy(platform.service.world, communityId);
/**
 * Gives a demo event as its creator sees it, in the shape that a form is opened with, not the
 * stored record. Tests that play a colleague change the record from eventsOf instead.
 */
const demo = (key: string) => {
  const event = eventsOf(riverside()).find(({ id }) => id === demoId(`event riverside ${key}`))!;
  return eventView(riverside(), event, personBy(platform.service.world, riverside().creatorId));
};

/**
 * Logs in through the real route and keeps the session as the app does. The modules are imported
 * inside, so that they load after beforeAll has set the address of the service.
 */
async function signIn(who: PersonName) {
  const [{ api }, { useAuth }] = await Promise.all([
    import('@/core/api/api'),
    import('@/core/session/useAuth'),
  ]);
  // The person before is signed out first, so the login doesn't go out under their session.
  useAuth.setState({ session: null, status: 'signedOut' });
  const { phone, password } = signInOf(who);
  const { data } = await api.POST('/v1/auth/login', { body: { phone: phone!, password } });
  await useAuth.getState().setSession(data!);
}

/**
 * Each call stands for one open form with one saver. Calling the returned function again is a
 * second save from that form, which remembers what it stored; calling openForm again is another
 * person's form or a later visit.
 */
async function openForm(opened: Event | null = null) {
  const { createEventSaver } = await import('./createEventSaver');
  const save = createEventSaver(communityId, opened, { onStored() {}, onAttached() {} });
  return (values: EventValues, wish: Partial<EventSave> = {}) =>
    save({ mode: 'publish', values, picks: [], holdsPrice: false, ...wish });
}

/**
 * A free meetup that passes every check: 20 seats, and an end two hours after its start at 18:00.
 * What a test gives comes last and wins.
 */
const typed = (change: Partial<EventValues> = {}): EventValues => ({
  ...newValues({ kind: 'meetup', title: 'Track night', at: '2099-03-09 18:00', freeName: 'Free' }),
  seats: '20',
  ...change,
});
/**
 * 100 of the 300 that paid asks, with one instalment due eight days before the start, so both
 * checks on parts pass.
 */
const inParts = { deposit: true, depositAmount: '100', instalments: ['2099-03-01 23:59'] };
/**
 * The change is spread after the parts, so a test can switch the deposit off again or bring its
 * own tickets.
 */
const paid = (change: Partial<EventValues> = {}) =>
  typed({ free: false, tiers: [blankTier('Entry', '300')], ...inParts, ...change });

beforeAll(async () => {
  // The service has to run before its address is known, and the address has to be set before the
  // first import of the api.
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());
beforeEach(() => {
  // The reset comes before the login, as the session must belong to the fresh world.
  platform.service.reset();
  return signIn('creator');
});

// Each pair is what the form holds and what the platform keeps. Empty seats become 1, refund days
// of -2 become 0 and 2.5 seats become 3. A free event loses its parts, an online one its place and
// plan, and one by phone its link. A space in a link is dropped and https is put in front.
test.each<[Partial<EventValues>, Partial<Event>]>([
  [
    { seats: '', refundDays: '-2' },
    { seats: 1, cancellationDays: 0 },
  ],
  [{ seats: '2.5' }, { seats: 3 }],
  [inParts, { depositPaise: null, instalmentDueAts: [] }],
  [
    { kind: 'online', meeting: 'zoom.us/j/ 12', location: 'Park', plan: 'Day one' },
    { meetingUrl: 'https://zoom.us/j/12', location: null, itinerary: [] },
  ],
  [
    { kind: 'online', delivery: 'phone', meeting: 'zoom.us', recordingBy: '2030-01-05' },
    { meetingUrl: null, recordingBy: '2030-01-05' },
  ],
  [
    { kind: 'trip', included: ' Bus \n\nMeals', notIncluded: 'Lunch', pickup: 'Gate' },
    { included: ['Bus', 'Meals'], notIncluded: ['Lunch'], details: 'Pickup: Gate' },
  ],
])('a draft of %j is stored as %j', async (change, stored) => {
  const { event } = await (await openForm())(typed(change), { mode: 'draft' });
  expect(event).toMatchObject({ ...stored, status: 'draft' });
});

test('a draft is published from the same form, and gets its chat then', async () => {
  // Both saves go through one saver, so the second changes the draft and publishes it. The same id
  // shows that no other event was made, and the group appears with the publishing, not with the
  // draft.
  const save = await openForm();
  const { event: draft } = await save(paid({ attendeeGroup: true }), { mode: 'draft' });
  const { event } = await save(paid());
  expect(draft.groupId).toBeNull();
  expect(event).toMatchObject({ id: draft.id, status: 'published', depositPaise: 10_000 });
  expect(riverside().groups.find(({ id }) => id === event.groupId)?.name).toBe('Track night');
});

test('an event whose creation got no answer is not made twice, nor taken for an older draft', async () => {
  // This draft has the same words as the event that is tried next, so a search by title and time
  // alone would take it for the lost one.
  const { event: older } = await (await openForm())(typed(), { mode: 'draft' });
  const { length } = eventsOf(riverside());
  const save = await openForm();
  // Both faults reach the app as status 0, so it can't tell whether the platform has made the
  // event.
  for (const fault of [{ drop: true }, { lose: true }]) {
    platform.service.rules.push({ method: 'POST', path: '*/events', times: 1, ...fault });
    await expect(save(typed())).rejects.toMatchObject({ status: 0 });
  }
  // The title has changed since the failed tries, so whatever was stored then has to be found by
  // its earlier words and changed. One event more than before is the proof.
  const { event } = await save(typed({ title: 'Track evening' }));
  expect(event).toMatchObject({ title: 'Track evening', status: 'published' });
  expect(event.id).not.toBe(older.id);
  expect(eventsOf(riverside())).toHaveLength(length + 1);
});

test('nobody guesses when a trip ends: it would be over two hours after it has set out', () => {
  const opened = newValues({ kind: 'trip', title: 'Spiti', at: '', freeName: 'Free' });
  // The trip had no start yet, so there is no length to keep and the end stays empty.
  expect(movedTo('2099-03-09 18:00', opened).ends).toBe('');
  const planned = { ...opened, starts: '2099-03-09 18:00', ends: '2099-03-19 18:00' };
  // Once both are set, the ten days between them are kept: a start one day later gives an end one
  // day later.
  expect(movedTo('2099-03-10 18:00', planned).ends).toBe('2099-03-20 18:00');
  const evening = typed();
  expect(evening.ends).toBe('2099-03-09 20:00');
  // The end that followed by itself, two hours on, is dropped for a trip and comes back for a
  // meetup. An end some days later can only have been chosen, so it stays.
  expect(madeInto('trip', evening).ends).toBe('');
  expect(madeInto('meetup', { ...evening, ...madeInto('trip', evening) }).ends).toBe(evening.ends);
  expect(madeInto('trip', { ...evening, ends: '2099-03-12 09:00' }).ends).toBe('2099-03-12 09:00');
});

test('a trip and a camp are not free to cancel the day before, unless their host wants it so', () => {
  const meetup = typed();
  expect(newValues({ kind: 'trip', title: 'Spiti', at: '', freeName: 'Free' }).refundDays).toBe('7');
  // The 1 is what a meetup begins with, so it gives way to the 7 of a camp. The 2 below was typed
  // and is kept.
  expect([meetup.refundDays, madeInto('camp', meetup).refundDays]).toEqual(['1', '7']);
  expect(madeInto('trip', { ...meetup, refundDays: '2' }).refundDays).toBe('2');
});

test('from abroad, too, an event begins at the hour that its guests read', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  // In July London is an hour ahead of UTC, so reading the field in the phone's own zone would
  // give 05:00 UTC. In India 06:00 is 00:30 UTC, five and a half hours earlier, and the way back
  // must show 06:00 again.
  inZone('Europe/London');
  const body = eventBody(typed({ starts: '2099-07-05 06:00' }), null);
  const { starts } = valuesOf({ ...demo('long-run'), startsAt: body.startsAt }, null);
  // The zone is set back before the check, so a failure here doesn't leave London to the tests
  // that follow.
  inZone('Asia/Kolkata');
  expect([body.startsAt, starts]).toEqual(['2099-07-05T00:30:00.000Z', '2099-07-05 06:00']);
});

test('with the start moves the end of the last sale, unless a ticket has none', () => {
  const tiersWith = (...ends: string[]) => ends.map((end) => ({ ...blankTier('Entry', '300'), end }));
  // Each case moves the start to 27 January, which is 20 days after the 7th. The last sale goes
  // from the 6th to the 26th and the early one stays. When one ticket has no end, that one is the
  // last and nothing moves; nor does it without an old start.
  const moved = (starts: string, ...ends: string[]) =>
    salesMovedTo('2099-01-27 18:00', { starts, tiers: tiersWith(...ends) }).map(({ end }) => end);
  const [early, late] = ['2099-01-02 23:59', '2099-01-06 18:00'];
  expect(moved('2099-01-07 18:00', early, late)).toEqual([early, '2099-01-26 18:00']);
  expect(moved('2099-01-07 18:00', early, '')).toEqual([early, '']);
  expect(moved('', late)).toEqual([late]);
  // The sale ended 21 days before the old start. Kept at that distance from a start tomorrow, it
  // would have ended some 20 days ago, so the tickets come back untouched, as the very same array.
  const soon = localField(later(new Date().toISOString(), DAY_MS));
  const tiers = tiersWith(late);
  expect(salesMovedTo(soon, { starts: '2099-01-27 18:00', tiers })).toBe(tiers);
});

// The first row moves the start by 20 days and every day with it: the recording from the 10th to
// the 30th, the kits from the 1st to the 21st, and the instalments likewise at their own hour. The
// second row clears the start, which gives no distance, so all stay.
test.each([
  ['2099-01-27 18:00', '2099-01-30', '2099-01-21', ['2098-12-25 23:59', '2099-01-22 23:59']],
  ['', '2099-01-10', '2099-01-01', ['2098-12-05 23:59', '2099-01-02 23:59']],
])(
  'when the start moves to "%s", the recording, the kits and the parts of the price do, too',
  (starts, recordingBy, shipBy, parts) => {
    const instalments = ['2098-12-05 23:59', '2099-01-02 23:59'];
    const before = {
      starts: '2099-01-07 18:00',
      recordingBy: '2099-01-10',
      shipBy: '2099-01-01',
      instalments,
    };
    expect(daysMovedTo(starts, before)).toEqual({ recordingBy, shipBy, instalments: parts });
  },
);

test('kits that can still be booked are not gone because their class is held sooner', () => {
  // The start moves ten days forward in the calendar, which would put a shipping day of today ten
  // days into the past; it stays today. An empty day stays empty, also when the start moves later.
  const [today, before] = [indiaDate(), { recordingBy: '', instalments: [] }];
  const moved = (starts: string, shipBy: string) =>
    daysMovedTo(starts, { ...before, starts: '2099-01-17 18:00', shipBy }).shipBy;
  expect([moved('2099-01-07 18:00', today), moved('2099-01-18 18:00', '')]).toEqual([today, '']);
});

test('held prices come back with keys of their own, and go once they are sent', async () => {
  const { heldJson } = await import('@/features/selling/heldPrices');
  const values = paid();
  // With holdsPrice the platform gets a draft at 0 and the amounts stay on the phone. The refusal
  // below shows that this 0 doesn't pass for free.
  const { event } = await (await openForm())(values, { holdsPrice: true });
  expect(event).toMatchObject({ status: 'draft', pricePaise: 0, depositPaise: null });
  const { publishEvent } = await import('../eventCalls');
  await expect(publishEvent(communityId, event.id)).rejects.toMatchObject({ code: 'event.price_waits' });
  const back = valuesOf(event, await heldJson<HeldPrices>('event', event.id));
  // The key belongs to the ticket in one form and isn't among what is matched after coming back,
  // so tests must not rely on it.
  expect(back.tiers[0]?.key).not.toBe(values.tiers[0]?.key);
  // The mode is 'publish', yet the event is still a draft: a saver that was opened on a stored
  // event ends after its change, and publishing is a call of its own. The held copy is gone once
  // the prices have been sent.
  const saved = await (await openForm(event))(back);
  expect(saved.event).toMatchObject({ status: 'draft', pricePaise: 30_000, depositPaise: 10_000 });
  expect(await heldJson('event', event.id)).toBeNull();
  expect(await publishEvent(communityId, event.id)).toMatchObject({
    status: 'published',
    pricePaise: 30_000,
  });
});

test('a paid draft without its price cannot go out as free', async () => {
  const { publishEvent } = await import('../eventCalls');
  // One of the two tickets has no price, and that is enough to make the whole draft wait. On
  // opening, the missing price must come back empty, not as 0, or the host would not be asked for
  // it.
  const values = paid({ deposit: false, tiers: [blankTier('Entry', '300'), blankTier('With dinner')] });
  const { event } = await (await openForm())(values, { mode: 'draft' });
  await expect(publishEvent(communityId, event.id)).rejects.toMatchObject({ code: 'event.price_waits' });
  expect(openedValues(event, null, 'Free')).toMatchObject({
    free: false,
    tiers: [{ price: '300' }, { price: '' }],
  });
});

test('parts that a draft had before its price are gone when they are switched off', async () => {
  // The price is missing but the parts are filled in, and a draft keeps them like that.
  const { event } = await (await openForm())(paid({ tiers: [blankTier('Entry')] }), { mode: 'draft' });
  const values = openedValues(event, null, 'Free');
  expect(values.deposit).toBe(true);
  const tiers = values.tiers.map((tier) => ({ ...tier, price: '300' }));
  // The form would take a draft without a price for free, and a free event has no parts. The saver
  // therefore compares with the stored deposit and dates themselves; otherwise switching them off
  // would look like no change and they would stay.
  const saved = await (await openForm(event))({ ...values, deposit: false, tiers });
  expect(saved.event).toMatchObject({ pricePaise: 30_000, depositPaise: null, instalmentDueAts: [] });
});

test('a draft whose seats were never asked cannot go out with one, and asks for them', async () => {
  const { publishEvent } = await import('../eventCalls');
  // The empty seats are stored as 1, which nobody chose, so priceWaits goes with them and the
  // draft can't be published.
  const { event } = await (await openForm())(typed({ seats: '' }), { mode: 'draft' });
  await expect(publishEvent(communityId, event.id)).rejects.toMatchObject({ code: 'event.price_waits' });
  // The stored 1 comes back as an empty field, so that the host is asked.
  const values = openedValues(event, null, 'Free');
  expect(values).toMatchObject({ seats: '', free: true, tiers: [{ price: '0' }] });
  // The typed 1 equals the stored 1 and is no change in itself. What this save has to bring across
  // is that priceWaits is now false, and the publishing below depends on it.
  await (
    await openForm(event)
  )({ ...values, seats: '1' });
  expect(await publishEvent(communityId, event.id)).toMatchObject({ status: 'published', seats: 1 });
});

test('what the team publishes for a creator who is not verified stays a draft with its price', async () => {
  // Set on the stored person directly, before the manager signs in. The form isn't told:
  // holdsPrice stays false, so the prices are sent, and held comes from the platform's refusal to
  // publish.
  personBy(platform.service.world, riverside().creatorId).verified = false;
  await signIn('manager');
  expect(await (await openForm())(paid())).toMatchObject({
    held: true,
    event: { status: 'draft', pricePaise: 30_000 },
  });
});

test.each(['long-run', 'river-10k', 'monsoon-trek', 'foot-care', 'knees'])(
  'saving %s untouched changes nothing',
  async (key) => {
    // The demo events differ in kind, tickets and times, so this catches a field that valuesOf and
    // eventBody don't carry there and back unchanged.
    const before = demo(key);
    const values = valuesOf(before, null);
    // A field without a problem is null, which join writes as nothing; the text is empty just when
    // no field fails.
    expect(Object.values(eventProblems(values, { opened: before, uploading: false }, strings)).join('')).toBe(
      '',
    );
    const { event } = await (await openForm(before))(values);
    expect(event).toMatchObject(before);
  },
);

test('a form keeps the day, the place and the prices that a colleague set meanwhile', async () => {
  const opened = demo('monsoon-trek');
  const save = await openForm(opened);
  // The form's values are taken before the colleague's change, so day, place and prices in them
  // are out of date when it saves.
  const values = valuesOf(opened, null);
  const event = eventsOf(riverside()).find(({ id }) => id === opened.id)!;
  const moved = {
    startsAt: later(event.startsAt, DAY_MS),
    endsAt: later(event.endsAt, DAY_MS),
    location: 'Gate 4',
  };
  // Written straight into the stored event, past the api, so the open form can't know of it.
  Object.assign(event, moved, { tiers: event.tiers.map((tier) => ({ ...tier, pricePaise: 999_900 })) });

  const [first, ...others] = values.tiers;
  // Just the title and the name of the first ticket differ from what was opened. Those two are
  // sent; the older day, place and prices must not go back.
  const mended = { ...values, title: 'Trek', tiers: [{ ...first!, name: 'Seat' }, ...others] };
  const { event: saved } = await save(mended);
  expect(saved).toMatchObject({ ...moved, title: 'Trek' });
  expect(saved.tiers.map(({ pricePaise }) => pricePaise)).toEqual(event.tiers.map(() => 999_900));
  expect(saved.tiers[0]!.name).toBe('Seat');

  // The form still has the old day and adds an hour to the end. The platform's event is a day
  // later by now, so the hour is laid on top of that: the start stays where the colleague put it,
  // and the end is an hour after the moved one.
  const { event: longer } = await save({ ...mended, ends: localField(later(opened.endsAt!, HOUR_MS)) });
  expect(longer).toMatchObject({ startsAt: moved.startsAt, endsAt: later(moved.endsAt, HOUR_MS) });
});

test('of two who save at the same moment, each keeps what they changed', async () => {
  const opened = demo('monsoon-trek');
  const values = valuesOf(opened, null);
  const [hers, his] = [await openForm(opened), await openForm(opened)];
  // His whole save happens while her PATCH is under way, that is, after she has read the event.
  // The rule counts for one PATCH, so his own isn't caught by it.
  const until = () => his({ ...values, location: 'Gate 4' });
  platform.service.rules.push({ method: 'PATCH', path: '*/events/*', until, times: 1 });
  // She sends the title and not the place, so his place survives although her form still has the
  // old one.
  const { event } = await hers({ ...values, title: 'Trek' });
  expect(event).toMatchObject({ title: 'Trek', location: 'Gate 4' });
});

test('of two who save its tickets at the same moment, one sets a price and one adds a ticket; what is gone stays gone', async () => {
  const opened = demo('river-10k');
  const values = valuesOf(opened, null);
  const [first, ...others] = values.tiers;
  // Plays two forms opened on the same event, with his save falling inside hers. It returns what
  // her save got back, which must hold the work of both.
  const atOnce = async (hers: EventValues, his: EventValues, event = opened) => {
    const [save, saveHis] = [await openForm(event), await openForm(event)];
    const until = () => saveHis(his);
    platform.service.rules.push({ method: 'PATCH', path: '*/events/*', until, times: 1 });
    return (await save(hers)).event;
  };
  // She changes the text of the first ticket and adds one, and he changes the price of that same
  // first ticket. Both changes to one ticket have to survive, so tickets are merged field by
  // field: 977 is stored as 97,700 paise.
  const added = {
    ...values,
    tiers: [{ ...first!, description: 'With tea' }, ...others, blankTier('Duo', '800')],
  };
  const event = await atOnce(added, { ...values, tiers: [{ ...first!, price: '977' }, ...others] });
  expect(event.tiers[0]).toMatchObject({ description: 'With tea', pricePaise: 97_700 });
  expect(event.tiers.map(({ name }) => name)).toEqual([...opened.tiers.map(({ name }) => name), 'Duo']);

  const now = valuesOf(event, null);
  // Now she makes the added ticket dearer while he removes it. The removal wins, so the list is as
  // long as it was at the start.
  const dearer = now.tiers.map((tier) => (tier.name === 'Duo' ? { ...tier, price: '900' } : tier));
  const without = now.tiers.filter(({ name }) => name !== 'Duo');
  const after = await atOnce({ ...now, tiers: dearer }, { ...now, tiers: without }, event);
  expect(after.tiers).toHaveLength(opened.tiers.length);
});

test('a ticket that is added to an event on sale stands there once, though the first answer was lost', async () => {
  const opened = demo('river-10k');
  const values = valuesOf(opened, null);
  const save = await openForm(opened);
  // Each call makes the new ticket afresh, so the second try doesn't send the same object again.
  const withNew = (price: string) => ({ ...values, tiers: [...values.tiers, blankTier('Couple ', price)] });
  // The platform carries out this PATCH and only its answer is lost, so the ticket may stand there
  // already when the form saves again.
  platform.service.rules.push({ method: 'PATCH', path: '*/events/*', lose: true, times: 1 });
  await expect(save(withNew('800'))).rejects.toMatchObject({ status: 0 });
  // The second try asks 900 for the ticket that the first put in at 800. One more price than
  // before, 90,000 paise, shows that it was changed and not added twice.
  const { event } = await save(withNew('900'));
  const prices = event.tiers.map(({ pricePaise }) => pricePaise);
  expect(prices).toEqual([...opened.tiers.map(({ pricePaise }) => pricePaise), 90_000]);
});

test('a form that goes on after its first save keeps the price that a colleague gave to its ticket', async () => {
  const save = await openForm();
  const values = paid({ seats: '30' });
  const { event } = await save(values, { mode: 'draft' });
  const [tier] = eventsOf(riverside()).find(({ id }) => id === event.id)!.tiers;
  // A colleague's price of 450, while the open form still says 300.
  tier!.pricePaise = 45_000;
  // The price is the same as in this form's last save, so it counts as untouched and the 45,000
  // stays; the description is new and goes through.
  const tiers = values.tiers.map((each) => ({ ...each, description: 'With tea' }));
  const { event: saved } = await save({ ...values, tiers }, { mode: 'draft' });
  expect(saved.tiers).toMatchObject([{ id: tier!.id, pricePaise: 45_000, description: 'With tea' }]);
});

test('guests who see the link already hear when the form changes it', async () => {
  const event = eventsOf(riverside()).find(({ id }) => id === demoId('event riverside form-clinic'))!;
  // Counts the messages of everybody in the world about a changed link, from the whole test so
  // far.
  const told = () =>
    [...notificationsOf(platform.service.world).values()]
      .flat()
      .filter(({ type }) => type === 'event.link_changed').length;
  // Puts the start some minutes from now, with the old link in the stored event, and then saves a
  // new link through the form.
  const moveLink = async (minutes: number) => {
    const startsAt = later(new Date().toISOString(), minutes * 60_000);
    const endsAt = later(startsAt, HOUR_MS);
    const online = { kind: 'online', delivery: 'link', meetingUrl: 'https://meet.example.com/old' } as const;
    Object.assign(event, { ...online, startsAt, endsAt });
    const opened = demo('form-clinic');
    await (
      await openForm(opened)
    )({ ...valuesOf(opened, null), meeting: 'meet.example.com/new' });
    return told();
  };
  // An hour ahead guests don't see the link yet, and five minutes ahead they do. The quiet case
  // has to come first, because the count is never set back between the two.
  expect(await moveLink(60)).toBe(0);
  expect(await moveLink(5)).toBeGreaterThan(0);
});

test('sold tickets keep their tier, and only those who sell may write', async () => {
  const clinic = demo('form-clinic');
  const save = await openForm(clinic);
  // The values of paid bring a new ticket and leave out the stored ones, which would remove a
  // ticket that has been sold.
  await expect(save(paid())).rejects.toMatchObject({ code: 'event.tier_sold' });
  await signIn('moderator');
  // The values are the event's own, so the refusal is about who saves and not about what. The same
  // saver is used on: the session is looked up at the request.
  await expect(save(valuesOf(clinic, null))).rejects.toMatchObject({ code: 'staff.not_allowed' });
});

test('a kit class at a place is a workshop with two tickets; once the kits are sent, both cost the class', async () => {
  // The place makes it a workshop. The shipping day is long past, so the ticket with a kit keeps
  // its price of 1,499 but costs 999 now, like the class alone. The 9 seats are shared, and
  // neither ticket has a limit of its own.
  const values = typed({
    location: 'College Road studio',
    seats: '9',
    withKitPrice: '1499',
    classOnlyPrice: '999',
    withKit: false,
    shipBy: '2020-01-01',
  });
  const { event } = await (await openForm())(asEvent(values, strings));
  expect(event).toMatchObject({
    kind: 'workshop',
    tiers: [
      { kit: false, pricePaise: 99_900, seats: null },
      { kit: true, pricePaise: 149_900, pricePaiseNow: 99_900, seats: null },
    ],
  });
});

test('who takes a kit class at home joins by a link, which others don’t see', async () => {
  // No place is given, which makes asEvent turn the class into an online event with a link; that
  // is why an empty meeting is then a problem.
  const fromHome = (meeting: string) =>
    asEvent(typed({ seats: '9', withKitPrice: '899', classOnlyPrice: '299', meeting }), strings);
  const checks = { opened: null, uploading: false };
  expect(eventProblems(fromHome(''), checks, strings).meeting).toBe(strings.forms.meetingNeeded);
  const { event } = await (await openForm())(fromHome('meet.example/pickle'));
  expect(event).toMatchObject({ kind: 'online', meetingUrl: 'https://meet.example/pickle', location: null });
});

test('a kit class that is kept as a draft without a place can still get one, until it is out', async () => {
  const save = await openForm();
  const at = (location: string) =>
    asEvent(typed({ seats: '9', withKitPrice: '899', classOnlyPrice: '299', location }), strings);
  // One form saves three times in turn. Without a place the first is online; the place makes the
  // second a workshop, which a draft still allows; the third puts that same event on sale.
  const saved = [
    await save(at(''), { mode: 'draft' }),
    await save(at('College Road studio'), { mode: 'draft' }),
    await save(at('College Road studio')),
  ];
  expect(saved.map(({ event: { kind, location, status } }) => [kind, location, status])).toEqual([
    ['online', null, 'draft'],
    ['workshop', 'College Road studio', 'draft'],
    ['workshop', 'College Road studio', 'published'],
  ]);
  // This copy is from the first save and still says draft, but its id is that of the event that is
  // published by now. From then on a change of kind is refused.
  const { event } = saved[0]!;
  const { changeEvent } = await import('../eventCalls');
  await expect(changeEvent(communityId, event.id, { kind: 'online' })).rejects.toMatchObject({ status: 422 });
});

// The first row shows that paid has no problem of its own, so what fails in the others comes from
// their change. A student ticket at 0 doesn't lower the limit for the deposit, and an end equal to
// the start counts as wrong.
test.each<[Partial<EventValues>, string[]]>([
  [{}, []],
  [{ depositAmount: '300' }, ['deposit']],
  [{ depositAmount: '0.99', instalments: [] }, ['deposit', 'instalments']],
  [{ tiers: [blankTier('Entry', '300'), blankTier('Student', '0')] }, []],
  [{ ends: '2099-03-09 18:00', kind: 'online', meeting: 'http://zoom.us' }, ['ends', 'meeting']],
])('a paid event with %j fails at %j', (change, fields) => {
  const problems = eventProblems(paid(change), { opened: null, uploading: false }, strings);
  // Entries come in the order in which eventProblems lists its fields, so the expected names must
  // follow that order too.
  expect(Object.entries(problems).flatMap(([field, text]) => (text ? [field] : []))).toEqual(fields);
});
