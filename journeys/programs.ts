/*
 * Plays coaches, helpers and members through diet plans, routines, programs and check-ins in a
 * browser page, and checks the result on the page or in the stored programs. Most of the state is
 * prepared directly in the service's world: sales, runs, weekdays and roles are set there before a
 * page opens or between two loads of it. Many journeys reload or leave a page on purpose, to see
 * which unsaved words come back and which questions are asked first. Where a refusal or a lost
 * request was provoked, the stage's list of troubles is emptied afterwards.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { callerAs } from '@/scripts/lib/callerAs';
import { recordSale } from '@/service/money/bought';
import { demoId } from '@/service/frame/ids';
import { inDays, weekdayOf } from '@/service/frame/indiaDays';
import { programsOf } from '@/service/programs/storedPrograms';
import { settleOrder } from '@/service/money/settleOrder';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, look, pickFiles, press, pressText, see } from './frame/acts';
import { allStored, keeps } from './frame/browserStore';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const programs = `/community/${riverside}/programs`;

/** Waits until a field holds this text; the journey has its own limit. */
async function holds(page: Page, name: string, text: string) {
  // Reads the field afresh every 50 ms, because a draft may be put back some time after the field
  // appears. Where several fields share the name, only the first counts.
  while ((await field(page, name).first().inputValue()) !== text) await page.waitForTimeout(50);
}

export const journeys: Journeys = {
  'a diet plan is written in lines, day by day, and put out': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${riverside}/diet-plan/new` });
    // A function and not a value, as the plan doesn't exist yet; each call looks it up again by
    // its title.
    const made = () =>
      programsOf(communityBy(stage.platform.service.world, riverside)).find(
        ({ title }) => title === 'Light week',
      );
    await field(page, 'Name of the plan').fill('Light week');
    await field(page, 'Dish').fill('Poha');
    await field(page, 'Time').fill('8 am');
    await field(page, 'Amount').fill('1 bowl');
    // Untidy on purpose: the blank entry is dropped, spaces are trimmed and the second Upma goes,
    // which leaves Upma and Idli.
    await field(page, 'Alternatives').fill('Upma,, Idli , Upma');
    await press(page, 'Next day');
    await see(page, 'Day 2');
    await holds(page, 'Dish', '');
    // One switch would write over the other days; and the phone may end the app at any time.
    await field(page, 'Dish').fill('Idli');
    const everyDay = page.getByRole('switch', { name: 'The same every day' });
    // Day 1 says Poha and day 2 says Idli, so saving with the switch on would replace one with the
    // other. After Cancel the switch is turned off again, or the later steps would ask once more.
    await everyDay.click();
    await press(page, 'Save this day');
    await see(page, 'What you wrote for the other days will be lost.');
    await press(page.getByRole('dialog'), 'Cancel');
    await everyDay.click();
    // Gives the page time to keep the unsaved Idli before the reload takes the form away.
    await stage.quiet();
    await page.reload();
    await holds(page, 'Dish', 'Idli');
    await field(page, 'Dish').fill('');
    await press(page, 'Day before');
    await see(page, 'Day 1');
    // Time and amount were typed in two fields but are stored as one detail, so a saved dish comes
    // back with both in Amount.
    await holds(page, 'Amount', '8 am · 1 bowl');
    // From a day that stays empty.
    await press(page, 'Next day');
    await holds(page, 'Dish', '');
    await page.getByRole('switch', { name: 'Sell it' }).click();
    await press(page, 'Publish');
    await see(page, 'Write a price, or give it free.');
    await field(page, 'Price').fill('1499');
    await press(page, 'Publish');
    // Day 2 was cleared, so not every day is written, and putting the plan out takes this further
    // press.
    await press(page, 'Put out these days');
    await see(page, 'Members can begin');
    // Rupees are typed and paise are stored: 1499 becomes 149,900.
    assert.equal(made()!.sellPricePaise, 149_900);
    const [poha] = made()!.dayList[0]!.items;
    assert.deepEqual([poha!.detail, poha!.swaps], ['8 am · 1 bowl', ['Upma', 'Idli']]);

    // Once a plan is out, the page for a new one doesn't come back to it.
    await page.goto(`${stage.web}/community/${riverside}/diet-plan/new`);
    await field(page, 'Name of the plan').fill('Light month');
    await field(page, 'Dish').fill('Dosa');
    await press(page, 'Save this day');
    await see(page, 'Saved');
    await stage.quiet();
    // Puts the plan out in the store only, while the page has not been told. After the reload the
    // form must be empty, although it was working on this very plan.
    programsOf(communityBy(stage.platform.service.world, riverside)).find(
      ({ title }) => title === 'Light month',
    )!.publishedAt = new Date().toISOString();
    await page.reload();
    await field(page, 'Dish').waitFor();
    // An empty field proves nothing while an old draft could still be filled in, so the page
    // settles before the check.
    await stage.quiet();
    await holds(page, 'Dish', '');
  },

  'programs: what is written into a day outlasts the app, beside what a colleague has written there since':
    async (stage) => {
      const id = demoId('program riverside first 5k');
      const program = programsOf(communityBy(stage.platform.service.world, riverside)).find(
        (each) => each.id === id,
      )!;
      const [day] = program.dayList;
      // With no moves stored, a name found after the reload can only be the one that was typed.
      day!.items = [];
      const coach = await stage.openApp({ as: 'creator', path: `${programs}/${id}/edit/1` });
      await press(coach, 'Add a move');
      await field(coach, 'Name').fill('Ankle circles');
      // Stands for the colleague's change, made while the coach's form is open. The reload has to
      // join this tip with the unsaved move, and the save must keep both.
      day!.tip = 'Drink first.';
      await coach.reload();
      await stage.quiet();
      await holds(coach, 'Name', 'Ankle circles');
      await holds(coach, 'A tip for the day', 'Drink first.');
      await press(coach, 'Back');
      await see(coach, 'Leave without saving?');
      await press(coach, 'Keep editing');
      await press(coach, 'Save day');
      await see(coach, 'Saved');
      assert.deepEqual([day!.items[0]!.title, day!.tip], ['Ankle circles', 'Drink first.']);
    },

  'programs: one day of a routine takes the place of the others only once that was asked': async (stage) => {
    const community = communityBy(stage.platform.service.world, riverside);
    community.niche = 'beauty';
    const { id, dayList } = programsOf(community).find(({ kind }) => kind === 'practice')!;
    // Day 7 gets a title of its own, so that a replacement can be seen. The spread makes a new
    // item; renaming the old one in place would also rename it in any day that shared it.
    dayList[6]!.items = [{ ...dayList[6]!.items[0]!, title: 'Warm oil' }];
    // One string for each day, its titles joined by commas, read from the store at every call.
    const titles = () => dayList.map(({ items }) => items.map(({ title }) => title).join());
    const coach = await stage.openApp({ as: 'creator', path: `${programs}/${id}/edit/1` });
    await field(coach, 'Name').first().fill('Rose water');
    await coach.getByRole('switch', { name: 'The same every day' }).click();
    // Taken after the typing but before anything is saved, so the comparison after Cancel shows
    // that the question alone changed no day.
    const before = titles();
    await press(coach, 'Next day');
    await see(coach, 'What you wrote for the other days will be lost.');
    await press(coach.getByRole('dialog'), 'Cancel');
    assert.deepEqual(titles(), before);
    await press(coach, 'Save day');
    await press(coach.getByRole('dialog'), 'Replace');
    await see(coach, /^Saved for all/);
    // A set drops equal entries, so size 1 means that all days now have the same titles.
    assert.equal(new Set(titles()).size, 1);
    // From now on they say the same.
    await field(coach, 'Name').first().fill('Neem water');
    // No Replace is pressed this time: the days already agree, so nothing of theirs would be lost.
    // Only the start of each string is compared, since other moves may follow the first.
    await press(coach, 'Save day');
    await stage.until(() => titles().every((title) => title.startsWith('Neem water')));
  },

  'programs: a day that lacks a name is left only once that was asked; others’ drafts stay closed': async (
    stage,
  ) => {
    const first = `${programs}/${demoId('program riverside first 5k')}`;
    const coach = await stage.openApp({ as: 'creator', path: `${first}/edit/1` });
    await press(coach, 'Add a move');
    // The move has no name yet, so the day can't simply be saved on the way to the next one.
    await press(coach, 'Next day');
    await see(coach, 'Leave without saving?');
    await button(coach, 'Leave').click();
    await see(coach, 'Day 2 of 30');

    const member = await stage.openApp({
      as: 'member',
      path: `${programs}/${demoId('program riverside mobility')}`,
    });
    await see(member, 'This program can’t be shown');
    // She moderates here, but programs are not hers.
    const moderator = await stage.openApp({ as: 'moderator', path: `${programs}/new` });
    // The page for a new program sends her back to the list. The leading `**` stands for whatever
    // comes before the path.
    await moderator.waitForURL(`**${programs}`);
    await pressText(moderator, 'A runner’s plate');
    await see(moderator, 'When do you start?');
    // Pages were refused on purpose above, so what was noted on the way doesn't count against the
    // journey.
    stage.troubles.length = 0;
  },

  'programs: a day is left only once that was asked while its clip is on its way': async (stage) => {
    const path = `${programs}/${demoId('program riverside first 5k')}/edit/1`;
    const coach = await stage.openApp({ as: 'creator', path });
    // Has to be in place before the clip is picked, or the upload could finish before Next day is
    // pressed. The bytes needn't be a real film, as they don't arrive.
    stage.hold({ method: 'PATCH', path: '/v1/uploads/files/*' });
    await button(coach, /^More options/)
      .first()
      .click();
    const clip = { name: 'squat.mp4', mimeType: 'video/mp4', buffer: Buffer.from('a film') };
    // The pattern fits a move with a clip as well as one without.
    await pickFiles(button(coach, /^(Add a|Change) clip$/).first(), clip);
    await see(coach, /^Uploading/);
    await press(coach, 'Next day');
    await see(coach, 'Leave without saving?');
  },

  'programs: each day of a long one can be reached, and a new run begins on day 1': async (stage) => {
    const id = demoId('program riverside sub 60');
    const club = communityBy(stage.platform.service.world, riverside);
    const program = programsOf(club).find((each) => each.id === id)!;
    const arjun = personId('arjun');
    // Gives arjun the program without an order or a payment page.
    recordSale(club, program.productId!, arjun);
    program.mondayStart = false;
    const run = { completedAt: null, stoppedAt: null, ticks: new Set<string>() };
    // Begun 40 days ago, today is day 41 of the run, which lies within the days 3 to 42 that the
    // page lists first. Day 1 can only be reached through Earlier.
    program.runs.set(arjun, { ...run, startedOn: inDays(-40) });
    const page = await stage.openApp({ as: 'member', path: `${programs}/${id}` });
    await see(page, 'Days 3–42');
    await press(page, 'Earlier');
    await press(page, 'Day 1');
    await see(page, 'Day 1 · Intervals');
    await press(page, 'Day 5');
    await press(page, 'Start over');
    await press(page, 'Start over');
    await see(page, 'Day 1 · Intervals');
    // The new run is dated by the day in India, which can differ from the UTC date.
    assert.equal(program.runs.get(arjun)!.startedOn, indiaDate());

    // Its first check-in opens three days before its day.
    program.checkinWeekday = weekdayOf(inDays(5));
    await page.reload();
    await see(page, 'Weekly check-in');
    // `count` doesn't wait, so the text has to be seen first; on a page still loading, 0 would
    // mean nothing.
    assert.equal(await button(page, /^Weekly check-in/).count(), 0);
    await page.goto(`${stage.web}${programs}/${id}/checkin`);
    await see(page, `Due ${dayMonth(inDays(5), INDIA)}`);

    // The answer that was paid for came with the old run: the next ones can be paid for from here.
    program.checkinWeekday = weekdayOf(indiaDate());
    const sent = { week: 1, metrics: {}, photos: [], createdAt: new Date().toISOString() };
    // Its `startedOn` is that of the old run and not of today's, which marks it as sent before the
    // member started over.
    program.checkins.push({ ...sent, id: 'old', personId: arjun, startedOn: inDays(-40) });
    await page.reload();
    await see(page, 'You sent it before you started over.');
    await press(page, /^Get it for/);
    await page.waitForURL('**/buy/**');
  },

  'programs: whoever was banned goes on with one that they bought, from their order': async (stage) => {
    const { world } = stage.platform.service;
    const club = communityBy(world, riverside);
    const arjun = personId('arjun');
    const program = programsOf(club).find(({ id }) => id === demoId('program riverside sub 60'))!;
    program.mondayStart = false;
    // The order is made through the service's own address as the member, then settled directly in
    // the world, so no payment page is needed.
    const buy = await callerAs(stage.platform.url, 'member');
    const { orderId } = await buy('POST /v1/orders', { productId: program.productId });
    settleOrder(world, orderId);
    // Banned only after the purchase is settled. The order must still lead to the program, while
    // another program asks him to join.
    club.members.find((each) => each.personId === arjun)!.status = 'banned';

    const page = await stage.openApp({
      as: 'member',
      path: `/community/${riverside}/market/orders/${orderId}`,
    });
    await press(page, 'Programs');
    await press(page, 'Start');
    await see(page, 'Day 1 · Intervals');
    assert.equal(program.runs.get(arjun)!.startedOn, indiaDate());
    await page.goto(`${stage.web}${programs}/${demoId('program riverside first 5k')}`);
    await see(page, 'Join to see this');
    stage.troubles.length = 0;
  },

  'programs: whoever has to wait for a Monday reads so before they pay': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: `${programs}/${demoId('program riverside sub 60')}`,
    });
    // Waits for the button but doesn't press it: the words about Mondays must stand beside it,
    // before any payment.
    await button(page, /^Get it for/).waitFor();
    await see(page, 'It begins on Mondays.');
  },

  'programs: a helper who has bought one begins it': async (stage) => {
    const club = communityBy(stage.platform.service.world, riverside);
    const program = programsOf(club).find(({ id }) => id === demoId('program riverside sub 60'))!;
    // Without this he might have to wait for a Monday, and day 1 would show only when the journey
    // ran on the right weekday.
    program.mondayStart = false;
    const arjun = personId('arjun');
    recordSale(club, program.productId!, arjun);
    const since = new Date().toISOString();
    // The right to manage programs gives him the helpers' view of the page, so he has to switch to
    // the members' view before he can start the one he bought.
    club.team.push({
      personId: arjun,
      role: 'moderator',
      permissions: ['programs.manage'],
      groupIds: [],
      since,
    });
    const page = await stage.openApp({ as: 'member', path: `${programs}/${program.id}` });
    await press(page, 'As members see it');
    await press(page, 'Start');
    await see(page, 'Day 1 · Intervals');
  },

  'programs: quick replies outlast a visit without a network': async (stage) => {
    const path = `/community/${riverside}/checkins-review`;
    const page = await stage.openApp({ as: 'creator', path });
    const reply = field(page, 'Write back').first();
    await reply.fill('Walk after dinner.');
    // Both requests are lost from here on, so the reload finds no check-ins and offers Try again.
    // The reply must outlast that, and leaving the page as well.
    for (const lost of ['/v1/me/screens/*', '*/checkins']) stage.rule({ path: lost, lose: true });
    await page.reload();
    await press(page, 'Try again');
    await press(page, 'Back');
    await page.waitForURL((url) => url.pathname !== path);
    // Must come before the return, or the check-ins would be lost again and there would be no
    // field to hold the reply.
    stage.clearRules();
    stage.troubles.length = 0;
    // `goto` gets a full address, made from the path and the origin of the page that is open.
    await page.goto(new URL(path, page.url()).href);
    await holds(page, 'Write back', 'Walk after dinner.');

    // A colleague is faster: what was typed stays in sight, below their words.
    const colleague = await callerAs(stage.platform.url, 'creator');
    const community = `/v1/communities/${riverside}`;
    // Takes the first check-in that awaits a reply, which has to be the one whose field was filled
    // on the page.
    const [newest] = (await colleague(`GET ${community}/checkins?state=awaiting`)).checkins;
    await colleague(`POST ${community}/checkins/${newest.id}/reply`, {
      reply: 'Rest first',
      adjustments: [],
    });
    await page.reload();
    await see(page, 'Rest first');
    await holds(page, 'Write back', 'Walk after dinner.');
  },

  'programs: what members tell of their bodies isn’t stored on their coach’s phone': async (stage) => {
    const all = programsOf(communityBy(stage.platform.service.world, riverside));
    const checkin = all.flatMap(({ checkins }) => checkins)[0]!;
    // Words that occur nowhere else, so finding them on the phone could only mean that this note
    // was stored.
    checkin.note = 'Nobody knows of it yet';
    const page = await stage.openApp({ as: 'creator', path: `${programs}/checkins/${checkin.id}` });
    await see(page, checkin.note);
    await look(page, 'away');
    // Something from the page has to be in the browser's store first; in an empty store, the
    // missing note would prove nothing.
    await keeps(page, 'Riverside Runners');
    // A longer pause than elsewhere, so that a late write of the note would still be caught.
    await stage.quiet(2000);
    assert.ok(!(await allStored(page)).includes(checkin.note));
  },
};
