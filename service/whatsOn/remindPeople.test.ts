/** @jest-environment node */
import type { AlertPayload } from '@/contract/alertPosts';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { inDays, later } from '../frame/indiaDays';
import { notificationsOf } from '../people/notifications';
import { forgetReminder, keepReminder, remind } from '../people/reminders';
import '../areas';
import { keptSessions } from '../video/storedLive';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { communityBy, personBy } from '../world/access';
import { demoWorld } from '../world/demoWorld';
import { personId } from '../world/people';

/**
 * These tests drive the reminder tasks against a demo world and read the notifications that come
 * out. A test takes a world of its own, moves the times of stored events, cups, sessions or jobs
 * in place, and calls runTasks by hand instead of waiting for the second to pass. The alerts pile
 * up in one list per person, so a test that looks several times compares running totals. Where the
 * hour of the day matters, the clock is pinned for the run and released right after it.
 */
const MINUTE_MS = 60_000;

test('whoever asked hears of a thing once, an hour before it or when its tickets open', () => {
  const world = demoWorld(() => undefined);
  const riverside = communityBy(world, demoId('community riverside'));
  const arjun = personBy(world, personId('arjun'));
  const inMinutes = (count: number) => later(new Date().toISOString(), count * MINUTE_MS);
  // The tasks run twice in a row, so an alert that is not remembered would stand in the list
  // twice. Alerts for live sessions also carry the type event.reminder, so the one filter catches
  // both.
  const alerts = () => {
    runTasks(world);
    runTasks(world);
    return (notificationsOf(world).get(arjun.id) ?? []).filter(({ type }) => type.endsWith('.reminder'));
  };

  const session = keptSessions(riverside).find(({ status }) => status === 'scheduled')!;
  remind(world, arjun, 'live', session.id);
  // An event on which he holds no ticket: a confirmed guest is told by remindGuests, and his own
  // reminder is then passed over.
  const event = eventsOf(riverside).find(
    ({ status, tickets }) =>
      status === 'published' && !tickets.some((ticket) => ticket.personId === arjun.id),
  )!;
  event.startsAt = inMinutes(50);
  event.endsAt = inMinutes(90);
  // No tier is on sale yet, so the reminder is set aside to wait for the tickets. That is why
  // nothing is told, although the start is only 50 minutes off.
  for (const tier of event.tiers) tier.salesStartAt = inMinutes(10);
  remind(world, arjun, 'event', event.id);
  expect(alerts()).toEqual([]);

  session.scheduledAt = inMinutes(4);
  // Without a start of sales the tickets count as on sale. The waiting reminder now yields the
  // ticket alert, not one for the start in 50 minutes.
  for (const tier of event.tiers) tier.salesStartAt = null;
  expect(alerts().map(({ title }) => title)).toEqual([event.title, session.title]);

  // Off and on again, and the hour before the start: both were told already.
  forgetReminder(arjun, 'live', session.id);
  // What was told is kept with the person under the thing and its time, not with the reminder, so
  // asking anew does not bring the same alert back.
  remind(world, arjun, 'live', session.id);
  expect(alerts()).toHaveLength(2);
});

test('who thinks of entering a cup hears of it before its registration closes', () => {
  const world = demoWorld(() => undefined);
  const arjun = personBy(world, personId('arjun'));
  const cup = tournamentsOf(communityBy(world, demoId('community chalk'))).find(
    ({ id }) => id === demoId('tournament chalk sunday'),
  )!;
  const now = new Date().toISOString();
  cup.startsAt = later(now, 3 * 24 * 60 * MINUTE_MS);
  // Registration ends in 4 minutes while the cup starts in 3 days, so only the closing can be due.
  // He asks less than a day before it, so the lead of a full day does not apply.
  cup.registrationClosesAt = later(now, 4 * MINUTE_MS);
  keepReminder(arjun, 'tournament', cup.id, demoId('community chalk'));
  runTasks(world);
  expect(notificationsOf(world).get(arjun.id)).toContainEqual(
    expect.objectContaining({ title: cup.title, body: expect.stringMatching(/^Closes/) }),
  );
});

// The second column changes the tier, the third the event itself. In the kit row the sales have no
// end of their own, so the last moment to book has to come from the day the kits are sent.
test.each([
  ['its tickets close', (day: string) => ({ salesEndAt: new Date(`${day}T20:00+05:30`).toISOString() }), {}],
  ['its kits are sent', () => ({ kit: true, pricePaise: 90_000 }), { kitShipBy: inDays(5) }],
])('who thinks of coming to an event hears of it a day before %s', (_, tierFor, own) => {
  const world = demoWorld(() => undefined);
  const arjun = personBy(world, personId('arjun'));
  const event = eventsOf(communityBy(world, demoId('community riverside'))).find(
    ({ id }) => id === demoId('event riverside long-run'),
  )!;
  const startsAt = later(new Date().toISOString(), 9 * 24 * 60 * MINUTE_MS);
  const tier = { ...event.tiers[0]!, salesStartAt: null, salesEndAt: null, ...tierFor(inDays(5)) };
  // With no tickets there are no guests to tell, so whatever arrives comes from his own reminder.
  Object.assign(event, { startsAt, endsAt: later(startsAt, MINUTE_MS), tickets: [], tiers: [tier], ...own });
  remind(world, arjun, 'event', event.id);
  // The first moment is the evening before booking ends, the second half an hour before the start.
  // By the second nobody can book any more, so someone without a ticket hears nothing of the
  // start.
  for (const now of [`${inDays(4)}T21:30:00+05:30`, later(startsAt, -30 * MINUTE_MS)]) {
    jest.useFakeTimers({ now: Date.parse(now) });
    for (let look = 0; look < 2; look++) runTasks(world);
    jest.useRealTimers();
  }
  const told = notificationsOf(world)
    .get(arjun.id)!
    .filter(({ title }) => title === event.title);
  // The list must match in length too, so this also proves that neither the repeated look nor the
  // later moment added an alert.
  expect(told).toMatchObject([{ body: expect.stringMatching(/^Booking closes/) }]);
});

test('who wants to apply for a job hears of it a day before it closes, and again if that is put off', () => {
  const world = demoWorld(() => undefined);
  const arjun = personBy(world, personId('arjun'));
  const riverside = communityBy(world, demoId('community riverside'));
  const job = riverside.groups
    .flatMap(({ messages }) => messages)
    .find(({ id }) => id === demoId('post job coach'))!;
  const { jobAlert } = job.payload as AlertPayload;
  jobAlert!.deadline = inDays(5);
  keepReminder(arjun, 'job', job.id, riverside.id);
  // Returns how many alerts there are up to that moment, not how many are new, so the calls must
  // go forward in time.
  const heardAt = (days: number, time: string) => {
    jest.useFakeTimers({ now: Date.parse(`${inDays(days)}T${time}+05:30`) });
    runTasks(world);
    jest.useRealTimers();
    return notificationsOf(world)
      .get(arjun.id)!
      .filter(({ title }) => title === jobAlert!.role).length;
  };
  // For a deadline on day 5 nothing is told at 20:00 on day 4, one alert is there by 21:30, and
  // the day after adds none.
  expect([heardAt(4, '20:00'), heardAt(4, '21:30'), heardAt(5, '21:30')]).toEqual([0, 1, 1]);
  // The time is part of what is remembered, so a new deadline counts as news: still 1 on day 5,
  // then 2 on the evening of day 8.
  jobAlert!.deadline = inDays(9);
  expect([heardAt(5, '22:00'), heardAt(8, '21:30')]).toEqual([1, 2]);
});

test('whoever plays in a cup hears once that it begins soon', () => {
  const world = demoWorld(() => undefined);
  const chalk = communityBy(world, demoId('community chalk'));
  const cup = tournamentsOf(chalk).find(({ id }) => id === demoId('tournament chalk sunday'))!;
  const heard = () => {
    for (let look = 0; look < 2; look++) runTasks(world);
    const told = [...notificationsOf(world).values()].flat();
    return told.filter(({ type, link }) => type === 'event.reminder' && link?.includes(cup.id)).length;
  };
  expect(heard()).toBe(0);
  const [late, ...others] = cup.squads;
  // A disqualified squad must drop out before the start is moved near, or its player would be told
  // as well. The expected number is one alert for each remaining squad.
  late!.status = 'disqualified';
  cup.startsAt = later(new Date().toISOString(), 4 * MINUTE_MS);
  expect(heard()).toBe(others.length);
  // Half a minute is enough to make it another start, so the same players are told a second time
  // and the total doubles.
  cup.startsAt = later(cup.startsAt, MINUTE_MS / 2);
  expect(heard()).toBe(2 * others.length);
});

test('guests hear of an event once it is near, unless its creator wants none of that', () => {
  const world = demoWorld(() => undefined);
  const guestsTold = (remindMembers: boolean) => {
    // communityEvents is defined further down, which works because guestsTold is first called
    // after that. The second call finds the same event again, since it then ends in 90 minutes and
    // is still published.
    const event = communityEvents().find(({ tickets }) =>
      tickets.some(({ status }) => status === 'confirmed'),
    )!;
    Object.assign(event, { remindMembers, startsAt: later(new Date().toISOString(), 30 * MINUTE_MS) });
    event.endsAt = later(event.startsAt, 60 * MINUTE_MS);
    runTasks(world);
    const told = [...notificationsOf(world).values()].flat();
    return told.filter(({ type, link }) => type === 'event.reminder' && link?.includes(event.id)).length;
  };
  const communityEvents = () =>
    world.communities
      .flatMap(eventsOf)
      .filter(({ status, endsAt }) => status === 'published' && endsAt > new Date().toISOString());
  // The refusal has to be tried first: alerts are counted over the whole world, and those of the
  // other case would still be there.
  expect(guestsTold(false)).toBe(0);
  expect(guestsTold(true)).toBeGreaterThan(0);
});

test('guests of an online event of several days hear before each of them', () => {
  const world = demoWorld(() => undefined);
  const event = world.communities
    .flatMap(eventsOf)
    .find(
      ({ status, tickets }) => status === 'published' && tickets.some((each) => each.status === 'confirmed'),
    )!;
  const ago = (minutes: number) => later(new Date().toISOString(), -minutes * MINUTE_MS);
  const day = 24 * 60;
  // Yesterday, today and tomorrow.
  Object.assign(event, { kind: 'online', delivery: 'live', location: null, remindMembers: true });
  // The start was 23 hours 56 minutes ago and the end is 25 hours 4 minutes ahead. Taken day by
  // day, today's part begins in 4 minutes and lasts an hour, and that is the one start to be told
  // of.
  Object.assign(event, { startsAt: ago(day - 4), endsAt: ago(-day - 64) });
  runTasks(world);
  runTasks(world);
  const guest = event.tickets.find(({ status }) => status === 'confirmed')!.personId;
  const told = notificationsOf(world).get(guest)!;
  expect(told.filter(({ type, link }) => type === 'event.reminder' && link?.includes(event.id))).toHaveLength(
    1,
  );
});

test('what a banned guest hears of their event leads to the ticket, which is all that is open to them', () => {
  const world = demoWorld(() => undefined);
  const riverside = communityBy(world, demoId('community riverside'));
  const arjun = personId('arjun');
  const isMine = ({ personId: who, status }: { personId: string; status: string }) =>
    who === arjun && status === 'confirmed';
  const event = eventsOf(riverside).find(
    ({ startsAt, tickets }) => startsAt > new Date().toISOString() && tickets.some(isMine),
  )!;
  event.startsAt = later(new Date().toISOString(), 30 * MINUTE_MS);
  // The ban does not stop the alert, because guests are found by their tickets and not by their
  // membership. Only the link has to differ.
  riverside.members.find((member) => member.personId === arjun)!.status = 'banned';
  runTasks(world);
  const told = notificationsOf(world)
    .get(arjun)!
    .find(({ type }) => type === 'event.reminder');
  expect(told?.link).toMatch(new RegExp(`/events/tickets/${event.tickets.find(isMine)!.id}$`));
});
