/*
 * Plays the life of a batch of classes, from planning and joining to fees, attendance and the run
 * that follows. The journeys share one way of working: they reach into the running service's
 * world, set the scene by writing to its records, act through the pages of creator and member, and
 * then check the same records. A scene is mostly set before the page that reads it opens; a change
 * made later stands for something a colleague or the clock did meanwhile. Times are reckoned from
 * the present, so that a class can be running, over or ahead at any hour of the run.
 */
import assert from 'node:assert/strict';

import { asInIndia } from '@/contract/agreed/indiaDates';
import { demoId } from '@/service/frame/ids';
import { later } from '@/service/frame/indiaDays';
import { batchesOf, liveOf } from '@/service/batches/storedBatches';
import { tasksOf } from '@/service/tasks/storedTasks';
import { soldProduct } from '@/service/money/bought';
import { ordersOf } from '@/service/money/storedOrders';
import { notificationsOf } from '@/service/people/notifications';
import { communityBy } from '@/service/world/access';
import { film, voiceNote } from '@/service/world/demoFiles';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, see } from './frame/acts';
import { comeBackLater } from './frame/comeBackLater';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

/**
 * `page` is what follows the batch's own address, with its slash: '/manage', or
 * '/problems?week=1'. Without it the address is that of the batch itself.
 */
const address = (handle: string, key: string, page = '') =>
  `/community/${demoId(`community ${handle}`)}/batches/${demoId(`batch ${handle} ${key}`)}${page}`;

/**
 * Hands out the record that the service itself works with, not a copy. What a journey writes to it
 * is what the pages read next, and what a page saves can be seen on it. A batch that doesn't exist
 * gives undefined in spite of the `!`, and fails at its first use.
 */
const stored = ({ platform }: Stage, handle: string, key: string) =>
  batchesOf(communityBy(platform.service.world, demoId(`community ${handle}`))).find(
    ({ id }) => id === demoId(`batch ${handle} ${key}`),
  )!;

const MINUTE_MS = 60_000;
/**
 * Minutes from now, negative for the past: -20 is twenty minutes ago, 24 * 60 the same time
 * tomorrow. The text is in UTC and of fixed length, so two such times can be compared with < and >
 * as they stand; a time with another offset would break that.
 */
const fromNow = (minutes: number) => new Date(Date.now() + minutes * MINUTE_MS).toISOString();

export const journeys: Journeys = {
  'batches: whoever missed a class that was held live watches its film': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    // The first class still ahead becomes a live one that began 20 minutes ago and has 5 left. Its
    // topic is the name by which the member finds it among the replays.
    const missed = batch.classes.find(({ startsAt }) => startsAt > fromNow(0))!;
    Object.assign(missed, { delivery: 'live', startsAt: fromNow(-20), endsAt: fromNow(5), topic: 'Clocks' });
    const teacher = await stage.openApp({ as: 'creator', path: address('chalk', 'bank') });
    const community = communityBy(stage.platform.service.world, demoId('community chalk'));
    await teacher.goto(
      new URL(`/community/${community.id}/live/${liveOf(community, missed)!.id}`, teacher.url()).href,
    );
    await press(teacher, 'Start now');
    await press(teacher, 'End the session');
    await teacher.getByRole('dialog').getByRole('button', { name: 'End the session' }).click();
    await see(teacher, 'This session has ended');
    // Ending the session early leaves the class with minutes to go by the timetable. Its end is
    // moved into the past as well, so that it is over by both.
    missed.endsAt = fromNow(-1);

    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank', '/replays') });
    await see(member, 'Clocks');
    await button(member, 'Watch').first().click();
    await see(member, 'This session has ended');
    // The page's clock is taken over before the reload, so that the timers of the new page run on
    // it. From then on 21 seconds or a minute can pass at once.
    await member.clock.install();
    await member.reload();
    // `readyState` is 0 until the video knows something of its film, so this waits for a film that
    // has begun to load, not just for the element.
    await member.waitForFunction(() => document.querySelector('video')?.readyState);
    const source = () => member.evaluate(() => document.querySelector('video')!.src);
    const first = await source();
    // Another address, as each read signs a new one: the film would begin again.
    liveOf(community, missed)!.assetId = voiceNote(3).assetId;
    // The wait for the answer is set up before the clock moves, since moving it is what sends the
    // request. The answer is then read to its end, and the page gets one more second to act on it
    // before the address is compared.
    const read = member.waitForResponse((answer) => answer.url().includes('/v1/live/'));
    await member.clock.runFor(21_000);
    await (await read).finished();
    await member.clock.runFor(1000);
    assert.equal(await source(), first);
    // By the time of the next visit, the address of this one has run out.
    const watch = async (before?: string) => {
      await member.goBack();
      await member.clock.runFor(60_000);
      await button(member, 'Watch').first().click();
      // Waits for a video whose address is neither missing nor the one in `before`. At the first
      // call `before` is undefined, so any address will do.
      await member.waitForFunction(
        (gone) => ![undefined, gone].includes(document.querySelector('video')?.src),
        before,
      );
      return source();
    };
    const earlier = await watch();
    // The film is changed once more between two visits. The second `watch` gets the address of the
    // first and ends only when another one is in the player, so keeping the old address would make
    // it time out.
    liveOf(community, missed)!.assetId = voiceNote(4).assetId;
    await watch(earlier);
    stage.troubles.length = 0;
  },

  'batches: who waits for a live class was there, and is led on when it ends': async (stage) => {
    const next = stored(stage, 'chalk', 'bank').classes.find(({ startsAt }) => startsAt > fromNow(0))!;
    // Five minutes ahead: the class can be entered already, but has not been started by anybody.
    Object.assign(next, { delivery: 'live', startsAt: fromNow(5), endsAt: fromNow(65) });
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank') });
    await press(member, 'Join live');
    await member.waitForURL('**/live/*');
    // Waiting alone leaves no mark. The member counts as present only after the teacher has
    // started the session.
    assert.equal(next.marks.size, 0);
    const teacher = await stage.openApp({ as: 'creator', path: new URL(member.url()).pathname });
    await press(teacher, 'Start now');
    await stage.until(() => [...next.marks.values()].some(({ mark }) => mark === 'present'));
    // It runs over, and both have lost the line: their page leads back into it, not to the class of next week.
    next.startsAt = fromNow(-61);
    // The session has to be live before its end is moved. After that the timetable says that the
    // class is over, from 61 minutes ago to one minute ago, while the session itself still runs,
    // and "Join live" must go by the session.
    assert.equal(
      liveOf(communityBy(stage.platform.service.world, demoId('community chalk')), next)?.status,
      'live',
    );
    next.endsAt = fromNow(-1);
    for (const page of [member, teacher]) {
      await page.goto(new URL(address('chalk', 'bank'), page.url()).href);
      await press(page, 'Join live');
      await page.waitForURL('**/live/*');
    }
    await press(teacher, 'End the session');
    await teacher.getByRole('dialog').getByRole('button', { name: 'End the session' }).click();
    await see(member, 'This session has ended');
    // Once the session has ended, the batch page turns to the class that comes next: it offers the
    // calendar, and the way into the live one goes.
    await member.goBack();
    await see(member, 'Add to calendar');
    await button(member, 'Join live').waitFor({ state: 'detached' });
  },

  'batches: a place whose answer was lost is taken once, and paid in two parts': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: address('riverside', 'track') });
    await press(member, 'Join now');
    const sheet = member.getByRole('dialog');
    await sheet.getByRole('switch', { name: /^Share my number/ }).click();
    // The first request to join loses its answer, and the button is tapped twice on top of that.
    // Neither may lead to a second place: the list below holds exactly one, with the choice about
    // the number kept.
    stage.rule({ method: 'POST', path: '*/join', lose: true, times: 1 });
    await tapTwice(button(sheet, 'Join now'));
    await see(member, 'Part 1 of 2, ₹1,200');
    const mine = stored(stage, 'riverside', 'track').places.filter(
      (place) => place.personId === personId('arjun'),
    );
    assert.deepEqual(
      mine.map(({ status, sharePhone }) => [status, sharePhone]),
      [['active', true]],
    );

    await leave(await openPayment(member, 'Pay now'), 'Pay');
    await see(member, 'Part 1 of 2, ₹1,200 · Paid');
    await button(member, 'Pay now').waitFor({ state: 'hidden' });
    await see(member, 'The coach calls you');
    // Orders know a fee by its id in `ref`. Only those with `paidAt` count, so one order here
    // means that the first of the two parts was paid, and paid once.
    const paid = ordersOf(stage.platform.service.world).filter(({ items, paidAt }) =>
      items.some(({ ref }) => paidAt && mine[0]!.fees.some(({ id }) => id === ref)),
    );
    assert.equal(paid.length, 1);

    const creator = await stage.openApp({ as: 'creator', path: address('riverside', 'track', '/manage') });
    await see(creator, 'Arjun Patel');
    await button(creator, '+919810000002').waitFor();
    stage.troubles.length = 0;
  },

  'batches: a newcomer pays for a first class alone, and comes to it': async (stage) => {
    // The demo member has a place in this batch already. He is taken out of the list, so that the
    // page meets him as a newcomer.
    const batch = stored(stage, 'chalk', 'bank');
    const me = personId('arjun');
    const places = batch.places.filter((place) => place.personId !== me);
    // In the evening one of them is running.
    const classes = batch.classes.filter(({ startsAt }) => Date.parse(startsAt) > Date.now());
    // 9900 paise are the ₹99 that the page names for the first class. With `joinMode` direct,
    // nobody has to let him in, and the payment follows the joining at once.
    Object.assign(batch, { trial: { kind: 'paid', pricePaise: 9900 }, joinMode: 'direct', places, classes });
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank') });
    await see(member, /^₹99 for your first class, and ₹1,200 after it. Pay each within 3 days/);
    await press(member, 'Join now');
    await press(member.getByRole('dialog'), 'Join now');
    await see(member, 'First class, ₹99');
    await see(member, 'Pay the fee to join');
    await leave(await openPayment(member, 'Pay now'), 'Pay');
    await see(member, / fee, ₹1,200$/);
    await see(member, /^You can join from /);
    // The new place is the last in the list. Paying for the first class settles that fee alone and
    // leaves the one for the batch due.
    assert.deepEqual(
      batch.places.at(-1)!.fees.map(({ status }) => status),
      ['paid', 'due'],
    );
  },

  'batches: a child who comes back to a paid month is not written anew, nor paid for': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    const mine = batch.places.find((place) => place.personId === personId('arjun'))!;
    // The batch is made one for children, the name is given a slip to be corrected, and each fee
    // is marked as paid. Coming back within that month should therefore cost nothing.
    Object.assign(batch, { forMinors: true, joinMode: 'direct' });
    Object.assign(mine, { participantName: 'Irra' });
    for (const fee of mine.fees) Object.assign(fee, { status: 'paid', paidAt: fromNow(0) });
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank') });
    await press(member, 'Correct the name · Irra');
    await field(member.getByRole('dialog'), 'Child’s name').fill('Ira');
    await press(member.getByRole('dialog'), 'Save');
    await press(member, 'Leave · Ira');
    await press(member.getByRole('dialog'), 'Leave');
    await see(member, /Nothing for Ira/);
    await press(member, 'Join now');
    const sheet = member.getByRole('dialog');
    // The child's name isn't typed again, only the year of birth. That "Leave · Ira" comes back
    // shows that the place has taken up the corrected name.
    await field(sheet, 'Year of birth').fill('2018');
    await sheet.getByRole('checkbox').click();
    await press(sheet, 'Join now');
    await button(member, 'Leave · Ira').waitFor();
    assert.equal(await button(member, 'Pay now').count(), 0);
  },

  'batches: a fee that was let off meanwhile is not paid from a saved page': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank') });
    // The page must have shown the open fee before the member goes away, since the copy kept of it
    // is what he comes back to.
    await button(member, 'Pay now').waitFor();
    const orders = ordersOf(stage.platform.service.world).length;
    // While the member is away the fee is let off. The slow answer for the community and the
    // missing screens keep the saved page, with its "Pay now", in view long enough to be pressed.
    await comeBackLater(stage, member, async () => {
      const mine = stored(stage, 'chalk', 'bank').places.find(
        (place) => place.personId === personId('arjun'),
      )!;
      mine.fees.at(-1)!.status = 'waived';
      stage.rule({ method: 'GET', path: '/v1/communities/*', delayMs: 8000 });
      stage.rule({ path: '/v1/me/screens/*', status: 404 });
    });
    await press(member, 'Pay now');
    await see(member, 'This fee is no longer open');
    await press(member, 'OK');
    await button(member, 'Pay now').waitFor({ state: 'hidden' });
    // The count is the same as before the visit: the fee was refused before any order was made for
    // it.
    assert.equal(ordersOf(stage.platform.service.world).length, orders);
    stage.troubles.length = 0;
  },

  'batches: a member comes to a class by its link, and the teacher corrects who was there': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    // The first class that isn't over may be running or still ahead. Setting both times makes it
    // one that began 5 minutes ago and has 55 to go, whatever the hour of the run.
    const now = batch.classes.find(({ endsAt }) => endsAt > fromNow(0))!;
    Object.assign(now, { startsAt: fromNow(-5), endsAt: fromNow(55) });
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank') });
    await member
      .context()
      .route('https://meet.example.com/**', (route) => route.fulfill({ body: 'The class' }));
    // The popup is waited for from before the press, as it may open before the press has returned.
    const [meeting] = await Promise.all([member.waitForEvent('popup'), press(member, 'Join class')]);
    await meeting.getByText('The class').waitFor();
    await meeting.close();
    // Opening the meeting is enough to mark the member: nobody has to take attendance first.
    await stage.until(() => now.marks.size > 0);

    const page = `/attendance?sessionId=${now.id}`;
    const creator = await stage.openApp({ as: 'creator', path: address('chalk', 'bank', page) });
    await see(creator, 'Present · marked by itself');
    // Pressing the mark turns it from present to absent, on the page only. Nothing is stored until
    // it is saved.
    await creator.getByText('Present · marked by itself').click();
    // Only the first save fails. "Absent" has to be still there after the message is closed, and
    // the second save sends it without another choice.
    stage.rule({ method: 'PUT', path: '*/attendance', status: 500, times: 1 });
    await press(creator, 'Save attendance');
    await press(creator, 'OK');
    await see(creator, 'Absent');
    await press(creator, 'Save attendance');
    await stage.until(() => [...now.marks.values()].some(({ mark }) => mark === 'absent'));
    await member.goto(stage.web + address('chalk', 'bank', '/my-attendance'));
    await member.getByRole('img', { name: 'Absent' }).first().waitFor();
    stage.troubles.length = 0;
  },

  'batches: whoever teaches reads before the class who can’t come, and marks nobody yet': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    // A class that was called off is passed over, though it may be the first one ahead: the member
    // couldn't miss it.
    const next = batch.classes.find(({ startsAt, cancelledAt }) => !cancelledAt && startsAt > fromNow(0))!;
    const member = await stage.openApp({
      as: 'member',
      path: address('chalk', 'bank', `/sessions/${next.id}`),
    });
    await press(member, 'I can’t come');
    await press(member, /^Tell the /);
    await stage.until(() => next.marks.size > 0);
    // The teacher gets there by the notification, which is how the member's word reaches whoever
    // teaches.
    const creator = await stage.openApp({ as: 'creator', path: '/notifications' });
    // `\s` matches a no-break space too, so it doesn't matter which kind the text uses to hold its
    // words together.
    await creator
      .getByText(/Can’t\scome\son/)
      .first()
      .click();
    await see(creator, 'said they will miss it');
    // The class hasn't begun: the page tells who will be missing, but offers no way to save
    // attendance.
    assert.equal(await button(creator, 'Save attendance').count(), 0);
  },

  'batches: where parents meet, a new class can be for each week or for one day': async (stage) => {
    const { id } = communityBy(stage.platform.service.world, demoId('community chalk'));
    // The words and choices of the form follow the community's niche, so it is set before the page
    // opens.
    communityBy(stage.platform.service.world, id).niche = 'parenting_kids';
    const teacher = await stage.openApp({ as: 'creator', path: `/community/${id}/batches` });
    await press(teacher, 'New batch');
    await field(teacher, 'Fee').fill('600');
    await see(teacher, 'Each month');
    await press(teacher, /^New class for children/);
    await see(teacher, 'One class on one day');
  },

  'batches: a weekly class follows a trial day': async (stage) => {
    const trial = stored(stage, 'chalk', 'bank');
    // Ending on the day it starts and paid once, the batch becomes a trial day. Its places are
    // emptied as well.
    Object.assign(trial, { endsOn: trial.startsOn, feeMode: 'one_time', places: [] });
    const creator = await stage.openApp({
      as: 'creator',
      path: `/community/${demoId('community chalk')}/batches/new?previousBatchId=${trial.id}`,
    });
    await button(creator, /^First day/).click();
    await press(creator, 'Done');
    await see(creator, 'Last day');
    // The new form comes with a last day. Only when that is removed does it ask how long the batch
    // runs, which a weekly class needs.
    await press(creator, 'Remove');
    await see(creator, 'Runs for');
    await press(creator, 'Publish');
    // Looks the batch up anew at each call: it doesn't exist until the service has published it,
    // and is known only by the one it follows.
    const made = () =>
      batchesOf(communityBy(stage.platform.service.world, demoId('community chalk'))).find(
        ({ previousBatchId }) => previousBatchId === trial.id,
      );
    await stage.until(() => made()?.classes.length === 4);
    // The trial day was paid once, but the class that follows it is paid by the month: the way of
    // paying isn't taken over.
    assert.equal(made()!.feeMode, 'monthly');
  },

  'batches: a teacher who types the next day over the last one learns that its members keep their places':
    async (stage) => {
      const last = stored(stage, 'chalk', 'bank');
      // Only classes that are over stay, so the batch has nothing ahead of it and its one day lies
      // three days back. The first ten characters of the time in India are the date there, which
      // can differ from the date in UTC.
      last.classes = last.classes.filter(({ endsAt }) => endsAt < fromNow(0));
      const day = asInIndia(fromNow(-3 * 24 * 60)).slice(0, 10);
      Object.assign(last, { startsOn: day, endsOn: day, feeMode: 'one_time' });
      const teacher = await stage.openApp({
        as: 'creator',
        path: `/community/${demoId('community chalk')}/batches/new?batchId=${last.id}`,
      });
      await button(teacher, /^First day/).click();
      await press(teacher, 'Next month');
      // The 15th of next month lies ahead on whatever day this is played. The \b on both sides
      // keep the match to the whole number.
      await teacher.getByRole('radio', { name: /\b15\b/ }).click();
      await press(teacher, 'Done');
      await press(teacher, 'Save');
      await see(teacher, 'These classes are over');
      await press(teacher, 'Plan the one that follows');
      await teacher.waitForURL(/previousBatchId/);
      // The refused save has left the old day alone, so whoever came on it keeps the place as it
      // was.
      assert.equal(last.startsOn, day);
    },

  'batches: the next run of a course comes with the projects and groups of the last one': async (stage) => {
    const { world } = stage.platform.service;
    const community = communityBy(world, demoId('community chalk'));
    const last = stored(stage, 'chalk', 'bank');
    // Both groups are open by invitation only and come with the course for 90 days. The second is
    // then archived, so the next run should take over the first one alone.
    const [open, archived] = community.groups.slice(0, 2).map((group) => {
      Object.assign(group, { joinMode: 'invite' });
      return { groupId: group.id, accessDays: 90 };
    });
    community.groups[1]!.archivedAt = fromNow(0);
    soldProduct(community, last.productId).included = [open!, archived!];
    Object.assign(last, { weeks: 8, endsOn: null });
    // A colleague has filmed the example.
    const project = tasksOf(community).find(
      ({ kind, batchId }) => kind === 'project' && batchId === last.id,
    )!;
    const demo = { uploadId: film('morning-run').assetId };
    // Each of these fields is set to something the project wouldn't have by chance, so a field
    // that gets lost on the way shows up in the comparison below.
    Object.assign(project, { demo, target: '2 pages', words: ['therefore'], accepts: ['file'] });
    const creator = await stage.openApp({
      as: 'creator',
      path: `/community/${community.id}/batches/new?previousBatchId=${last.id}`,
    });
    await button(creator, /^First day/).click();
    await press(creator, 'Done');
    await press(creator, 'Publish');
    const next = () => batchesOf(community).find(({ previousBatchId }) => previousBatchId === last.id);
    // Waits for the projects, not only for the batch, as the one can be there before the others.
    // `batchId &&` keeps a task without a batch from matching a batch that isn't there yet, where
    // both sides could be undefined.
    await stage.until(() => tasksOf(community).some(({ batchId }) => batchId && batchId === next()?.id));
    // Lists what a learner reads and is measured by, leaving out ids and dates, which have to
    // differ from run to run.
    const briefs = (batchId: string) =>
      tasksOf(community).flatMap((task) =>
        task.batchId === batchId && task.kind === 'project'
          ? [[task.title, task.instructions, task.accepts, task.rubric, task.demo, task.target, task.words]]
          : [],
      );
    assert.deepEqual(briefs(next()!.id), briefs(last.id));
    assert.deepEqual(soldProduct(community, next()!.productId).included, [open]);
  },

  'batches: a problem with a wrong link is taken out again': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    const problem = { week: 1, difficulty: 'easy' as const, solvedBy: new Set<string>() };
    batch.problems = [
      { ...problem, id: 'right', title: 'Shares' },
      { ...problem, id: 'wrong', title: 'Loss, wrong link', url: 'https://example.com/' },
    ];
    const creator = await stage.openApp({
      as: 'creator',
      path: address('chalk', 'bank', '/problems?week=1'),
    });
    await press(creator, 'Remove');
    await press(creator.getByRole('dialog'), 'Remove');
    await creator.getByText('Loss, wrong link').first().waitFor({ state: 'hidden' });
    assert.deepEqual(
      batch.problems.map(({ id }) => id),
      ['right'],
    );
    // The problem that was left reaches the member, but the means to take it out don't.
    const member = await stage.openApp({ as: 'member', path: address('chalk', 'bank', '/problems?week=1') });
    await see(member, 'Shares');
    assert.equal(await button(member, 'Remove').count(), 0);
  },

  'batches: a new class is told of once, as a new one': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    // The form offers the usual hour, at which there may be one today.
    batch.schedule = { days: ['MO'], time: '23:10' };
    // Remembers the class objects themselves. Whatever is in the list later and not in this set
    // was made by the journey, without a guess at its id or time.
    const before = new Set(batch.classes);
    const creator = await stage.openApp({
      as: 'creator',
      path: address('chalk', 'bank', '/sessions/new'),
    });
    await button(creator, /^When/).click();
    // The day, then the time.
    await press(creator, 'Done');
    await press(creator, 'Done');
    await field(creator, 'Topic').fill('Trains that meet');
    // Publishing ends with a PATCH whose answer is lost once. The creator sees no success and
    // publishes again, which must finish the class already made and not add another.
    stage.rule({ method: 'PATCH', path: '*/sessions/*', lose: true, times: 1 });
    await press(creator, 'Publish');
    await stage.until(() => stage.calls('PATCH', /sessions/).length === 1);
    await stage.quiet();
    await press(creator, 'Publish');
    await see(creator, 'Attendance');
    const made = batch.classes.filter((each) => !before.has(each));
    assert.deepEqual(
      made.map(({ topic, draft }) => [topic, draft]),
      [['Trains that meet', false]],
    );
    const told = notificationsOf(stage.platform.service.world).get(personId('arjun')) ?? [];
    // Takes the first notification of a class apart from the others. Publishing twice may tell the
    // member only once, so the rest has to be empty.
    const [news, ...more] = told.filter(({ type }) => type === 'batch.class');
    assert.equal(more.length, 0);
    // The day on which there was to be no class may have one after all.
    assert.match(JSON.stringify(news?.body), /A new class is planned: \w+, \d/);
    stage.troubles.length = 0;
  },

  'batches: a teacher abroad plans and moves classes by the clock of those who come': async (stage) => {
    const batch = stored(stage, 'chalk', 'bank');
    // More than a day ahead, so that ten past nine in the evening of its day still lies in the
    // future, whatever the hour of the run.
    const next = batch.classes.find(({ startsAt }) => startsAt > fromNow(24 * 60))!;
    const before = new Set(batch.classes);
    const teacher = await stage.openApp({
      as: 'creator',
      path: address('chalk', 'bank', `/sessions/${next.id}`),
      timezoneId: 'America/New_York',
    });
    // Sets the time to 9:10 pm and leaves the day as offered. It serves both the form that moves a
    // class and the one that plans a new one.
    const setToTenPast = async () => {
      await button(teacher, /^When · India time/).click();
      // The day, then the time.
      await press(teacher, 'Done');
      await field(teacher, /1–12$/).fill('9');
      await field(teacher, /0–59$/).fill('10');
      await teacher.getByRole('radio', { name: 'pm', exact: true }).click();
      await press(teacher, 'Done');
    };
    const day = asInIndia(next.startsAt).slice(0, 10);
    await setToTenPast();
    await press(teacher, 'Save');
    await see(teacher, 'Attendance');
    // The browser is in New York, but the time typed is that of India: 21:10 there is 15:40 in
    // UTC. The day has to stay the same as well, which a reckoning by the browser's own zone could
    // shift.
    assert.equal(asInIndia(next.startsAt), `${day}T21:10`);

    await teacher.goto(stage.web + address('chalk', 'bank', '/sessions/new'));
    await setToTenPast();
    await press(teacher, 'Publish');
    await see(teacher, 'Attendance');
    const made = batch.classes.filter((each) => !before.has(each));
    // From the eleventh character on, the text holds the time alone. The day of the new class is
    // left to the form.
    assert.deepEqual(
      made.map(({ startsAt }) => asInIndia(startsAt).slice(11)),
      ['21:10'],
    );
  },

  'batches: a class is saved and left only once its file is up': async (stage) => {
    const next = stored(stage, 'chalk', 'bank').classes.find(({ startsAt }) => startsAt > fromNow(0))!;
    const path = address('chalk', 'bank', `/sessions/${next.id}`);
    const creator = await stage.openApp({ as: 'creator', path });
    // The last step of the upload is held back until `goOn` is called, which gives the journey all
    // the time it needs to try saving and leaving.
    const goOn = stage.hold({ method: 'PATCH', path: '/v1/uploads/files/*' });
    // Letters of another script, a space and a # have to come through the upload unchanged: the
    // name is compared as it was given.
    const notes = {
      name: 'नोट्स #3.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4 trains'),
    };
    await pickFiles(button(creator, 'Add').last(), notes);
    await see(creator, /Uploading/);
    await press(creator, 'Save');
    await see(creator, 'Wait until the upload is done.');
    await press(creator, 'Back');
    await see(creator, 'Leave without saving?');
    await press(creator, 'Keep editing');
    goOn();
    await see(creator, notes.name);
    // Save isn't pressed a second time: once the upload is let go, the file is found on the class.
    assert.deepEqual(
      next.files.map(({ name }) => name),
      [notes.name],
    );
  },

  'batches: a class is called off from its page, and its people read so': async (stage) => {
    const next = stored(stage, 'chalk', 'bank').classes.find(({ startsAt }) => startsAt > fromNow(0))!;
    const page = `/sessions/${next.id}`;
    const creator = await stage.openApp({ as: 'creator', path: address('chalk', 'bank', page) });
    await button(creator, 'Call off this class').waitFor();
    // The page has to have read the old time before the class is moved, or there would be nothing
    // to warn of.
    await stage.quiet();
    // A colleague has moved it meanwhile.
    for (const time of ['startsAt', 'endsAt'] as const) next[time] = later(next[time], 3_600_000);
    // The first press is answered with the news that the class has moved. Only the second, in the
    // dialog that tells so, calls it off.
    await press(creator, 'Call off this class');
    await see(creator, /^It has been moved to/);
    await press(creator.getByRole('dialog'), 'Call off this class');
    await see(creator, 'Called off');
    const member = await stage.openApp({ as: 'member', path: '/notifications' });
    await member.getByText(/There is no class on/).click();
    await see(member, 'Called off');
    // Nothing that is typed there would bring it back, or be told to anybody.
    await creator.goto(stage.web + address('chalk', 'bank', page));
    await see(creator, 'This class is called off.');
    assert.equal(await button(creator, 'Save').count(), 0);
  },

  'batches: a class moves online, an unpaid seat is given on, and a number is shared after joining': async (
    stage,
  ) => {
    const evenings = stored(stage, 'chalk', 'bank');
    const next = evenings.classes.find(({ startsAt }) => startsAt > fromNow(0))!;
    // Both the batch and its next class meet in a hall and have no link, so the link found below
    // can only come from the form.
    for (const place of [evenings, next]) Object.assign(place, { meetingUrl: null, location: 'Studio hall' });
    const creator = await stage.openApp({
      as: 'creator',
      path: address('chalk', 'bank', `/sessions/${next.id}`),
    });
    await field(creator, 'Meeting link').fill('meet.example.com/rain');
    // Typing a link turns this switch on without a press. Saving then clears the hall along with
    // storing the link.
    await creator.getByRole('switch', { name: 'Online only', checked: true }).waitFor();
    await press(creator, 'Save');
    await stage.until(() => next.location === null && next.meetingUrl !== null);

    await creator.goto(stage.web + address('chalk', 'bank', '/manage'));
    // What somebody has paid goes back first.
    await press(creator, /^Take out: Shabnam/);
    await see(creator, /^They have paid/);
    await press(creator.getByRole('dialog'), 'OK');
    await press(creator, /^Take out: Dev/);
    await see(creator, /They still have the link/);
    await press(creator.getByRole('dialog'), 'Take out');
    // Waiting for the paused place to go shows that the second removal has gone through, unlike
    // the first, which ended at a message.
    await stage.until(() => !evenings.places.some(({ status }) => status === 'paused'));

    const track = stored(stage, 'riverside', 'track');
    // Copies an existing place and gives it an id and a person of its own, with the number not
    // shared. The member thus arrives as somebody who has joined already.
    track.places.push({
      ...track.places[0]!,
      placeId: 'later',
      personId: personId('arjun'),
      sharePhone: false,
    });
    const member = await stage.openApp({ as: 'member', path: address('riverside', 'track') });
    await button(member, 'Share').first().waitFor();
    await press(member, 'Share');
    await see(member, 'Stop sharing');
    assert.equal(track.places.at(-1)!.sharePhone, true);
  },

  'batches: a new one is made once, keeps its projects when its words change, and goes on for weeks': async (
    stage,
  ) => {
    const chalk = communityBy(stage.platform.service.world, demoId('community chalk'));
    // Both look at the service anew at each call, since neither the batch nor its projects exist
    // until it is published.
    const made = () => batchesOf(chalk).filter(({ name }) => name === 'Algebra mornings');
    const projects = () => tasksOf(chalk).filter(({ batchId }) => batchId === made()[0]?.id);
    const creator = await stage.openApp({ as: 'creator', path: `/community/${chalk.id}/batches/new` });
    await field(creator, 'Name').fill('Algebra mornings');
    for (const choice of ['Mon', 'Thu', '4 weeks'])
      await creator.getByText(choice, { exact: true }).filter({ visible: true }).click();
    await button(creator, /^First day/).click();
    await press(creator.getByRole('dialog'), 'Done');
    await creator.getByRole('switch', { name: 'A project each week' }).click();
    // Of the four weeks only the first and the third get a project. The weeks left empty must not
    // make any, so two are waited for.
    for (const week of [1, 3]) await field(creator, `Project of week ${week}`).fill(`Sheet ${week}`);
    // The batch may be made although its answer is lost. Publishing again has to end with the same
    // single batch, with its 2 days × 4 weeks = 8 classes.
    stage.rule({ method: 'POST', path: '*/batches', lose: true, times: 1 });
    await press(creator, 'Publish');
    await press(creator, 'OK');
    await press(creator, 'Publish');
    await stage.until(() => projects().length === 2);
    assert.deepEqual(
      made().map(({ draft, feePaise, classes }) => [draft, feePaise, classes.length]),
      [[false, 0, 8]],
    );

    // The days on which the projects are due are kept aside, to show that a change of words
    // doesn't reckon them anew.
    const due = projects().map(({ dueAt }) => dueAt);
    const page = `/community/${chalk.id}/batches`;
    await stage.quiet();
    await creator.goto(`${stage.web}${page}/new?batchId=${made()[0]!.id}`);
    await field(creator, 'In one line').fill('Two mornings a week');
    // Changed after the form was opened, as if by a colleague. Saving the new line must not bring
    // back the number of places that the form had read.
    made()[0]!.capacity = 9;
    await press(creator, 'Save');
    await stage.until(() => made()[0]!.description === 'Two mornings a week');
    await stage.quiet();
    assert.equal(made()[0]!.capacity, 9);
    assert.deepEqual(
      projects().map(({ dueAt }) => dueAt),
      due,
    );

    await creator.goto(`${stage.web}${page}/${made()[0]!.id}/manage`);
    await press(creator, 'Add the next 4 weeks');
    await see(creator, 'Added 8 classes');
    // Four more weeks of Monday and Thursday add 8 to the 8 that were there: going on adds classes
    // and replaces none.
    assert.equal(made()[0]!.classes.length, 16);
    stage.troubles.length = 0;
  },
};
