/*
 * Walks through challenges and tournaments in browser pages and checks the result twice: in the
 * words on screen and in the records that the service holds in this same process. Each journey is
 * given a stage, opens the app on it in one or more roles, and acts through the shared helpers.
 * Those records are live objects, so a journey can shift a start or change a group before a page
 * loads it, and read the outcome from them later. Rules, holds and network cuts have to be in
 * place before the press they are meant to affect.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';

import { addDays, asInIndia, indiaDate } from '@/contract/agreed/indiaDates';
import type { SentCheckin } from '@/contract/challenge';
import { batchesOf } from '@/service/batches/storedBatches';
import { challengesOf } from '@/service/challenges/storedChallenges';
import { demoId } from '@/service/frame/ids';
import { tournamentsOf } from '@/service/tournaments/storedTournaments';

import { button, field, look, pickFiles, press, pressText, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Looks the community up by the id made from its label, so a handle without a match gives
 * undefined despite the "!" and fails at the first property read. What comes back is the service's
 * own object: a change to it is what the pages load next.
 */
const communityOf = (stage: Stage, handle: string) =>
  stage.platform.service.world.communities.find(({ id }) => id === demoId(`community ${handle}`))!;

const riverside = `/community/${demoId('community riverside')}`;
const chalk = `/community/${demoId('community chalk')}`;

export const journeys: Journeys = {
  'a challenge: a check-in whose answer is lost is there once, and others see its photo and cheer it': async (
    stage,
  ) => {
    const steps = demoId('challenge riverside steps');
    const group = `${riverside}/groups/${demoId('group riverside crew')}`;
    // The query opens the page with the check-in form already up, which is why the field can be
    // filled without pressing "Check in" first.
    const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
    await field(page, 'How it went').fill('Two laps');
    await pickFiles(button(page, 'Add'), 'service/assets/scenes/indigo-look.webp');
    const crop = button(page, 'Use photo');
    // Picking a file leads either to a crop step or straight to the finished photo. isVisible
    // answers at once without waiting, so one of the two buttons has to be there before it is
    // asked; first() keeps the wait valid if both match.
    await crop.or(button(page, 'Remove')).first().waitFor();
    if (await crop.isVisible()) await crop.click();
    await button(page, 'Remove').waitFor();
    // With times at 1 a single matching request loses its answer, and whatever the app sends
    // afterwards gets through. The rule has to stand before the press that sends the check-in.
    stage.rule({ method: 'POST', path: '*/checkin', lose: true, times: 1 });
    await press(page, 'Check in');
    await see(page, 'Done for today');
    await see(page, '4 in a row');

    // A second role reads the same challenge, so the note and photo it sees have come through the
    // service and not from the member's page.
    const creator = await stage.openApp({ as: 'creator', path: `${riverside}/growth/challenges/${steps}` });
    await see(creator, 'Two laps');
    await button(creator, 'Open photo').first().waitFor();
    await button(creator, /^Cheer Arjun/).click();
    await stage.until(() => stage.calls('PUT', /\/cheer$/).length === 1);
    await stage.until(() => stage.calls('POST', /\/checkin$/).length === 1);
  },

  'a challenge: what was done yesterday is still to do today, also without a network': async (stage) => {
    const steps = demoId('challenge riverside steps');
    const group = `${riverside}/groups/${demoId('group riverside crew')}`;
    const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
    await field(page, 'How it went').fill('Two laps');
    await press(page, 'Check in');
    await see(page, 'Done for today');
    await look(page, 'away');
    // The network goes before the clock moves, so the page has to work out the new day from what
    // it already holds.
    await page.context().setOffline(true);
    // Exactly 24 hours on crosses one midnight whatever the hour of the run. This moves the page's
    // clock alone; the service stays on today. Going away and coming back around it gives the page
    // its cue to look at the day again.
    await page.clock.setSystemTime(Date.now() + 24 * 3_600_000);
    await look(page, 'back');
    await see(page, 'Check in before the day ends');
    // count() doesn't wait. The line before proves that the page has already turned to the new
    // day, so a count of zero means the text is gone and not just late.
    assert.equal(await page.getByText('Done for today').count(), 0);
    await button(page, 'Check in').press('Enter');
    await field(page, 'How it went').fill('Three laps');
    await press(page, 'Check in');
    await see(page, 'Done for today');
    await see(page, 'Today, day 6');
    // The cut network causes troubles on purpose here, so they are cleared at the end.
    stage.troubles.length = 0;
  },

  'a challenge: whoever checks in on a night train has that day, though the app ended before there was a network':
    async (stage) => {
      const steps = demoId('challenge riverside steps');
      const group = `${riverside}/groups/${demoId('group riverside crew')}`;
      const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
      await field(page, 'How it went').fill('Up and down the corridor');
      await page.context().setOffline(true);
      await press(page, 'Check in');
      await see(page, /^Saved on this phone/);
      await see(page, 'Done for today');
      // Leaving for a blank page unloads the app while it is still offline. What it saved has to
      // outlive the page.
      await page.goto('about:blank');
      // Cleared here and not at the end, so that trouble after the network returns still counts.
      stage.troubles.length = 0;

      // 122 hours are five days of 24 hours plus two, so now falls in day 6. A check-in dated by
      // its arrival would get 6; the one made on the phone has to keep 5. The start is moved
      // before the network returns, as the saved check-in may go out at once.
      const challenge = challengesOf(communityOf(stage, 'riverside')).find(({ id }) => id === steps)!;
      // Its fifth day has been over for two hours.
      challenge.startsAt = new Date(Date.now() - 122 * 3_600_000).toISOString();
      await page.context().setOffline(false);
      await page.goto(stage.web);
      const isThere = () =>
        challenge.checkins.some(({ note, day }) => note === 'Up and down the corridor' && day === 5);
      await stage.until(isThere);
    },

  'a challenge: whose photo does not get through has that day at once, and the photo follows': async (
    stage,
  ) => {
    const steps = demoId('challenge riverside steps');
    const group = `${riverside}/groups/${demoId('group riverside crew')}`;
    const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
    await field(page, 'How it went').fill('Before the tunnel');
    // Uploads alone are cut off. The check-in itself still gets through, which lets the day count
    // without its photo.
    await page.route('**/v1/uploads/files**', (route) => route.abort());
    await pickFiles(button(page, 'Add'), 'service/assets/scenes/indigo-look.webp');
    await see(page, /^Couldn’t reach zelmora/);
    await press(page, 'Check in');
    await see(page, 'Done for today');
    const challenge = challengesOf(communityOf(stage, 'riverside')).find(({ id }) => id === steps)!;
    const sent = () => challenge.checkins.filter(({ note }) => note === 'Before the tunnel');
    await stage.until(() => sent().length === 1);
    // No photo yet shows that the day was recorded first. Once uploads work again, the photo has
    // to reach this same check-in without a press, and the count of one below rules out a second
    // check-in made to carry it.
    assert.equal(sent()[0]!.photoAssetId, null);
    await page.unroute('**/v1/uploads/files**');
    await stage.until(() => sent()[0]!.photoAssetId !== null);
    assert.equal(sent().length, 1);
    stage.troubles.length = 0;
  },

  'a challenge: whose photo goes up slowly has that day at once, too': async (stage) => {
    const steps = demoId('challenge riverside steps');
    const group = `${riverside}/groups/${demoId('group riverside crew')}`;
    const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
    await field(page, 'How it went').fill('Nine in the evening');
    // The upload waits until goOn is called, so everything up to that call happens while the photo
    // is still on its way.
    const goOn = stage.hold({ method: 'POST', path: '/v1/uploads/files' });
    await pickFiles(button(page, 'Add'), 'service/assets/scenes/indigo-look.webp');
    await button(page, 'Remove').waitFor();
    await press(page, 'Check in');
    await see(page, 'Done for today');
    const { checkins } = challengesOf(communityOf(stage, 'riverside')).find(({ id }) => id === steps)!;
    const sent = () => checkins.filter(({ note }) => note === 'Nine in the evening');
    await stage.until(() => sent().length === 1);
    assert.equal(sent()[0]!.photoAssetId, null);
    // The line comes and goes: the photo goes up once.
    await page.context().setOffline(true);
    // Both changes of the network are awaited on screen. Without that, the line could be back
    // before the app noticed it was gone, and nothing would be tried again.
    await see(page, 'You’re offline');
    await page.context().setOffline(false);
    await page.getByText('You’re offline').waitFor({ state: 'hidden' });
    // Leaves time for a second upload to start, if the app were to begin one after reconnecting.
    await stage.quiet(1500);
    goOn();
    await stage.until(() => sent()[0]!.photoAssetId !== null);
    await stage.quiet(1500);
    assert.equal(sent().length, 1);
    // The first request carries no photo and a later one does. Empty ids are dropped and the rest
    // counted once each: null, a, a gives 1 and passes, while null, a, b gives 2 and means the
    // photo went up twice.
    const photos = stage.calls('POST', /checkin$/).map(({ body }) => (body as SentCheckin).assetId);
    assert.equal(new Set(photos.filter(Boolean)).size, 1);
    stage.troubles.length = 0;
  },

  'a challenge: a wrong photo is taken out while it goes up, and not back once its check-in is deleted':
    async (stage) => {
      const steps = demoId('challenge riverside steps');
      const group = `${riverside}/groups/${demoId('group riverside crew')}`;
      const page = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}?checkin=1` });
      const goOn = stage.hold({ method: 'POST', path: '/v1/uploads/files' });
      const add = () => pickFiles(button(page, 'Add'), 'service/assets/scenes/indigo-look.webp');
      await add();
      // The first photo is removed while its upload is held, and the form has to take another one
      // straight away.
      await press(page, 'Remove');
      await add();
      await button(page, 'Remove').waitFor();
      await field(page, 'How it went').fill('Not this one');
      await press(page, 'Check in');
      await see(page, 'Done for today');
      const { checkins } = challengesOf(communityOf(stage, 'riverside')).find(({ id }) => id === steps)!;
      assert.equal(checkins.at(-1)!.note, 'Not this one');
      await press(page, 'Add to today');
      await add();
      await button(page, 'Remove').waitFor();
      await field(page, 'How it went').fill('This one');
      await press(page, 'Check in');
      // "Done for today" was already earned by the first check-in, so the stored list is asked
      // instead. It keeps the newest last, the reverse of the page, where the second Delete button
      // therefore belongs to "Not this one".
      await stage.until(() => checkins.at(-1)!.note === 'This one');
      // The newest stands first.
      await button(page, /^Delete: /)
        .nth(1)
        .click();
      await button(page, 'Delete').click();
      await stage.until(() => stage.calls('DELETE', /checkins/).length === 1);
      // The held uploads are let go after the deletion has reached the service, so the deleted
      // check-in's photo arrives too late and must not bring it back.
      goOn();
      // Looks the list up afresh at each call, so it holds whether a deletion changes the array in
      // place or puts a new one there.
      const sent = (words: string) =>
        challengesOf(communityOf(stage, 'riverside'))
          .find(({ id }) => id === steps)!
          .checkins.filter(({ note }) => note === words);
      // Waiting for the remaining photo shows that the uploads are moving again; the quiet time
      // after it gives the deleted check-in its chance to reappear.
      await stage.until(() => sent('This one')[0]!.photoAssetId !== null);
      await stage.quiet(1500);
      assert.equal(sent('Not this one').length, 0);
    },

  'a challenge that its creator ended by mistake goes on with one press': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: `${riverside}/growth/challenges` });
    await press(creator, 'End it');
    // The dialog's button has the same words as the one that opened it, so the search is limited
    // to the dialog.
    await press(creator.getByRole('dialog'), 'End it');
    await pressText(creator, 'Ten days by the river');
    await press(creator, 'Let it go on');
    await see(creator, 'Live');
    const steps = demoId('challenge riverside steps');
    const group = `${riverside}/groups/${demoId('group riverside crew')}`;
    const member = await stage.openApp({ as: 'member', path: `${group}/challenges/${steps}` });
    await button(member, 'Check in').waitFor();
  },

  'a challenge that is made abroad changes its day at midnight in India': async (stage) => {
    const page = await stage.openApp({
      as: 'creator',
      path: `${riverside}/growth/challenges/new`,
      timezoneId: 'Asia/Singapore',
    });
    await field(page, 'Name').fill('Early stretch');
    await press(page, 'Publish');
    const made = () =>
      challengesOf(communityOf(stage, 'riverside')).find(({ title }) => title === 'Early stretch');
    await stage.until(() => made() !== undefined);
    // Singapore is two and a half hours ahead of India, so a start at the browser's own midnight
    // would read 21:30 on the evening before. Tomorrow at 00:00 in India comes out only if the
    // browser's zone is left aside.
    assert.equal(asInIndia(made()!.startsAt), `${addDays(indiaDate(), 1)}T00:00`);
  },

  'a challenge: a newcomer joins its group on the way, and is asked to where that is not open': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/discover/riverside' });
    await button(page, /^Join/).first().click();
    await page.waitForURL((url) => url.pathname === riverside);
    const open = (key: string) =>
      page.goto(`${stage.web}${riverside}/growth/challenges/${demoId(`challenge riverside ${key}`)}`);
    await open('first-mile');
    await press(page, 'Sign up');
    await see(page, 'You are in');
    await stage.until(() => stage.calls('PUT', /\/signup$/).length === 1);
    // After a reload the number comes from the service and not from what the page remembered of
    // the press.
    await page.reload();
    await see(page, /1 signed up/);

    await open('stretch');
    await press(page, 'Ask to join Aches and repairs');
    await page.waitForURL(/\/about$/);

    // The chat of a class shows itself to nobody outside: its class does.
    const [batch] = batchesOf(communityOf(stage, 'riverside'));
    // Ties the group that the button names to a class. The same press that led to an about page
    // above now has to end at the class's page.
    batch!.groupId = demoId('group riverside injuries');
    await open('stretch');
    await stage.quiet();
    await press(page, 'Ask to join Aches and repairs');
    await page.waitForURL(`**/batches/${batch!.id}`);
    await see(page, batch!.name);
  },

  'a challenge that is over: whoever is out of its paid group finds their certificate, and pays for nothing':
    async (stage) => {
      const early = demoId('challenge riverside early');
      const { groups } = communityOf(stage, 'riverside');
      const group = groups.find(({ id }) => id === demoId('group riverside crew'))!;
      // Set before the page opens: the group now asks for payment and has no members, so the
      // member stands outside it although their days are still on record.
      Object.assign(group, { joinMode: 'payment', members: [] });
      const page = await stage.openApp({ as: 'member', path: `${riverside}/growth/challenges/${early}` });
      await see(page, 'You did 3 of 3 days');
      assert.equal(await button(page, /^Join/).count(), 0);
      await press(page, 'Certificate');
      await see(page, 'This certificate is for');
      await press(page, 'Correct the name');
      await field(page, 'Name on the certificate').fill('Ved Patel');
      await press(page, 'Save');
      await see(page, 'Ved Patel');
      // The wait for the download starts together with the press. Begun afterwards, it could miss
      // an event that had already fired.
      const [file] = await Promise.all([page.waitForEvent('download'), press(page, 'Save picture')]);
      assert.match(file.suggestedFilename(), /^certificate-.+\.png$/);
      // A PNG file starts with one byte that is not a letter, followed by the letters PNG. Reading
      // as latin1 turns each byte into one character, so positions 1 to 3 are exactly those
      // letters.
      assert.equal(readFileSync(await file.path(), 'latin1').slice(1, 4), 'PNG');
    },

  'a tournament: a squad registers, tells its code, and gets the room that the organiser sets': async (
    stage,
  ) => {
    const cup = tournamentsOf(communityOf(stage, 'chalk'))[0]!;
    // Makes the stored tournament one for squads of four that starts in ten minutes, before either
    // page loads it.
    Object.assign(cup, {
      format: 'squad',
      squadSize: 4,
      startsAt: new Date(Date.now() + 600_000).toISOString(),
    });
    const path = `${chalk}/tournaments/${cup.id}`;
    const page = await stage.openApp({ as: 'member', path });
    await press(page, 'Register');
    await field(page, 'Name of your squad').fill('Night owls');
    await field(page, 'Your name in the game').fill('ArjunE4');
    await press(page, 'Register');
    await see(page, /^Others join your squad/);
    await press(page, 'Correct my name');
    await field(page, 'Your name in the game').fill('Arjun64');
    await press(page, 'Save');
    await see(page, /Arjun64/);

    const creator = await stage.openApp({ as: 'creator', path });
    await field(creator, 'Room ID').fill('table-7');
    await press(creator, 'Save');
    // A room ID alone is saved but doesn't make a room yet; the password completes it. The
    // member's page is reloaded after both are in.
    await see(creator, /^Saved. The room is not/);
    await field(creator, 'Password').fill('rook');
    await press(creator, 'Save');
    await see(creator, /^The room is set/);
    await page.reload();
    await see(page, 'table-7');
    await see(page, 'rook');
  },

  'a tournament: whoever types the next one over the last reads that its squads keep their places': async (
    stage,
  ) => {
    // The message is about squads that keep their places, so the tournament needs some already
    // registered.
    const cup = tournamentsOf(communityOf(stage, 'chalk')).find(({ squads }) => squads.length > 1)!;
    cup.startsAt = new Date(Date.now() - 3 * 86_400_000).toISOString();
    const page = await stage.openApp({ as: 'creator', path: `${chalk}/tournaments/new?edit=${cup.id}` });
    await button(page, /^Starts/).click();
    await press(page, 'Next month');
    // Every month has a 15th, and in the month after a start three days ago it still lies ahead of
    // today.
    await page.getByRole('radio', { name: /\b15\b/ }).click();
    await press(page, 'Done');
    await press(page, 'Done');
    await see(page, /keep their places\. Was it put off\?/);
  },

  'a tournament: what is ended on one device stays so when another one saves a stream': async (stage) => {
    const cup = tournamentsOf(communityOf(stage, 'chalk'))[0]!;
    const path = `${chalk}/tournaments/${cup.id}`;
    const laptop = await stage.openApp({ as: 'creator', path });
    // The laptop has to finish loading before the phone changes anything, so that it later saves
    // from an outdated view.
    await field(laptop, 'Link to the stream').waitFor();
    const phone = await stage.openApp({ as: 'creator', path });
    await phone.getByRole('radio', { name: 'Over', exact: true }).click();
    await press(phone, 'Add a round');
    await field(phone, 'First side').fill('Shabnam64');
    await field(phone, 'Second side').fill('NehaPlays');
    await press(phone, 'Match');
    await press(phone, 'Save');
    await see(phone, /^Saved/);

    await field(laptop, 'Link to the stream').fill('my channel');
    await press(laptop, 'Save');
    await see(laptop, /doesn.t look like a link/);
    await field(laptop, 'Link to the stream').fill('youtube.com/live/cup');
    await press(laptop, 'Save');
    await see(laptop, /^Saved/);
    // The status and the one round with its one match come from the phone, the stream from the
    // laptop. Had the laptop's save sent back its old view of the rest, the first or the last of
    // the three would differ.
    assert.deepEqual(
      [cup.status, cup.streamUrl, cup.bracket.map(({ matches }) => matches.map(({ a, b }) => [a, b]))],
      ['completed', 'https://youtube.com/live/cup', [[['Shabnam64', 'NehaPlays']]]],
    );
  },
};
