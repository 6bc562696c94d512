/*
 * Shares courses, events, jobs and invites through the app and checks what goes out: the text, the
 * link and the picture of the card. A journey presses a share button, then compares the dialog or
 * the clipboard with the calls that the stage has kept. Some change a stored event in the
 * service's world, which the running platform then serves, so the change must come before the
 * press that reads it. Refusals that a journey brings about itself are cleared from the troubles
 * at its end.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { PersonName } from '@/scripts/lib/people';
import type { AlertPayload } from '@/contract/alertPosts';
import { invitesOf } from '@/service/communities/invites';
import { shortLinksOf } from '@/service/communities/sharedItems';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';

import { press, pressText, see } from './frame/acts';
import { readStored } from './frame/browserStore';
import { chatOf, creator } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const course = demoId('course riverside five-weeks');
const riverside = demoId('community riverside');
const crew = demoId('group riverside crew');
const path = `/gallery-share?${new URLSearchParams({
  communityId: riverside,
  slug: 'course',
  id: course,
  title: 'Couch to 5K in five weeks',
})}`;
const LINK = '/riverside/course/couch-to-5k-in-five-weeks';
/**
 * Matches whatever size, language and look a card is asked for in, so the same pattern serves to
 * count requests and to read their query.
 */
const CARD = new RegExp(`/riverside/course/${course}/card`);

/**
 * The clipboard permissions are needed by copied, which reads the clipboard inside the page.
 */
const openPage = (stage: Stage, as: PersonName) =>
  stage.openApp({ as, path, permissions: ['clipboard-read', 'clipboard-write'] });

const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

export const journeys: Journeys = {
  'a member shares a course with their own link, and keeps the look of the card': async (stage) => {
    const page = await openPage(stage, 'member');
    await press(page, 'Share the item');
    await stage.until(() => stage.calls('GET', CARD).length > 0);
    assert.match(stage.calls('GET', CARD)[0]!.path, /card\?size=portrait&lang=en&look=dark/);

    await page.getByRole('radio', { name: 'Light' }).click();
    await stage.until(() => stage.calls('GET', CARD).some((call) => call.path.includes('look=light')));
    assert.equal(await readStored(page, 'zelmora.share.look'), 'light');

    await press(page, 'Message');
    const message = page.getByRole('textbox', { name: 'Message' });
    assert.match(await message.inputValue(), new RegExp(`${LINK}\\?ref=[A-Z\\d]+$`));
    await message.fill('Run with me');
    await press(page, 'Copy');
    await see(page, 'Message copied');
    // Filling the box wiped the link out of the text, yet the copy has it again on a line of its
    // own. The link therefore does not depend on what the person leaves in the box.
    assert.match(await copied(page), new RegExp(`^Run with me\\nhttp://web.zelmora.test${LINK}\\?ref=`));
    await press(page, 'Copy link');
    await see(page, 'Link copied');
    assert.match(await copied(page), /\/s\/\w{7}$/);

    await page.reload();
    await press(page, 'Share the item');
    // Waiting for the light picture first gives the count of dark ones a meaning; before that,
    // zero could mean that no picture was there at all.
    await page.locator('img[src*="look=light"]').first().waitFor();
    assert.equal(await page.locator('img[src*="look=dark"]').count(), 0);
  },

  'whom a member invites to a community counts for them': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: `/community/${riverside}`,
      permissions: ['clipboard-read', 'clipboard-write'],
    });
    await press(page, 'Share');
    await press(page, 'Message');
    assert.match(await page.getByRole('textbox', { name: 'Message' }).inputValue(), /\/j\/[A-Z\d]+$/);

    const { world } = stage.platform.service;
    // Gathers the job posts from the groups of the community. A message can come without a
    // payload, hence the optional chaining. The last job found is the one opened below.
    const jobs = communityBy(world, riverside).groups.flatMap(({ messages }) =>
      messages.filter(({ payload }) => (payload as AlertPayload)?.jobAlert),
    );
    await page.goto(`${stage.web}/community/${riverside}/alerts/${jobs.at(-1)!.id}`);
    await press(page, 'Share');
    await stage.until(() => [...shortLinksOf(world).values()].some((to) => /\/job\/.+\?ref=/.test(to)));

    await page.goto(`${stage.web}${chatOf('updates').path}/about`);
    await press(page, 'Invite');
    await pressText(page, /\/j\/[A-Z\d]+$/);
    await see(page, 'Link copied');
    const [, code] = /\/j\/(\w+)$/.exec(await copied(page))!;
    assert.ok(invitesOf(stage.platform.service.world).find((invite) => invite.code === code)?.referrerId);
  },

  'a shared text names the last date and the city of a job, and the registration of an adviser': async (
    stage,
  ) => {
    const updates = chatOf('updates');
    const job = { role: 'Coach', company: 'Stride', location: 'Pune', deadline: '2031-03-15' };
    const payload = { jobAlert: { ...job, experience: '2 years', applyUrl: 'https://stride.example/jobs' } };
    await (await creator(stage, updates.id)).say('We need a coach', { kind: 'job_alert', payload });
    const textOf = async (page: Page) => {
      await press(page, 'Message');
      return page.getByRole('dialog').getByRole('textbox', { name: 'Message' }).inputValue();
    };
    const page = await stage.openApp({ as: 'creator', path: updates.path });
    await page
      .getByRole('article')
      .filter({ hasText: 'We need a coach' })
      .getByRole('button', { name: /^Share/ })
      .click();
    assert.match(await textOf(page), /^Coach at Stride\nPune · last date Sat 15 Mar/);

    const query = {
      communityId: demoId('community ledger'),
      slug: 'course',
      id: demoId('course ledger first-salary'),
      title: 'Your first salary',
    };
    const other = await stage.openApp({ as: 'member', path: `/gallery-share?${new URLSearchParams(query)}` });
    await press(other, 'Share the item');
    await stage.quiet();
    assert.match(await textOf(other), /SEBI reg\. INH000012345/);
  },

  'a shared text names the day of an early run as its runners know it': async (stage) => {
    const id = demoId('event riverside long-run');
    const run = eventsOf(communityBy(stage.platform.service.world, riverside)).find(
      (each) => each.id === id,
    )!;
    // 23:30 UTC on 15 March is 05:00 on 16 March in India. A text built from the UTC date would
    // say Saturday the 15th, so the expected Sunday needs the local day.
    Object.assign(run, { startsAt: '2031-03-15T23:30:00.000Z', endsAt: '2031-03-16T03:00:00.000Z' });
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}/events/${id}` });
    await press(page, 'Share');
    await page.getByRole('dialog').getByText('Sun 16 Mar').waitFor();
  },

  'an event that was corrected is shared with its new day, in words and picture': async (stage) => {
    const id = demoId('event riverside long-run');
    const run = eventsOf(communityBy(stage.platform.service.world, riverside)).find(
      (each) => each.id === id,
    )!;
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}/events/${id}` });
    // Counts different addresses rather than requests, so a picture that is fetched twice still
    // counts once.
    const pictures = () => new Set(stage.calls('GET', /\/card\?/).map((call) => call.path)).size;
    await press(page, 'Share');
    await stage.until(() => pictures() > 0);
    await stage.quiet();
    assert.equal(pictures(), 1);
    await page.keyboard.press('Escape');
    // The old dialog has to be gone, or the next press and the search for the new day could meet
    // the one that is closing.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // Moves the stored event while the page stays open. The new day must reach the dialog without
    // a reload, and a second address in pictures shows that the card is asked for anew and not
    // taken from a cache under its old address.
    Object.assign(run, { startsAt: '2031-03-16T00:30:00.000Z', endsAt: '2031-03-16T03:00:00.000Z' });
    await press(page, 'Share');
    await page.getByRole('dialog').getByText('Sun 16 Mar').waitFor();
    await stage.until(() => pictures() === 2);
  },

  'a card that cannot be drawn is drawn on the phone, and not saved': async (stage) => {
    stage.rule({ method: 'GET', path: `/riverside/course/${course}/card`, status: 503, body: {} });
    const page = await openPage(stage, 'creator');
    await press(page, 'Share the item');
    const drawn = page.getByRole('img', { name: 'The picture people will see' }).last();
    await drawn.getByText('Couch to 5K in five weeks').waitFor();
    await press(page, 'Message');
    const text = await page.getByRole('textbox', { name: 'Message' }).inputValue();
    // A creator's link ends without the ref that a member's has. The text is passed as the
    // message, so a failure shows it.
    assert.ok(text.endsWith(LINK), text);
    stage.forgetCalls();
    await press(page, 'Save picture');
    await see(page, "The picture isn't ready yet. Share the link instead.");
    // The rule has no limit on how often it applies, so the save meets a 503 at each of these
    // three requests before the app gives up.
    assert.equal(stage.calls('GET', CARD).length, 3);
    stage.troubles.splice(0);
  },

  'something new is posted in the groups that its creator picks': async (stage) => {
    const page = await openPage(stage, 'creator');
    await press(page, 'Published');
    await press(page, 'Post in your groups');
    for (const name of [/Morning crew/, /Riverbank updates/])
      await page.getByRole('checkbox', { name }).click();
    const posts = /\/groups\/[^/]+\/messages$/;
    stage.rule({
      method: 'POST',
      path: `/v1/communities/${riverside}/groups/${crew}/messages`,
      status: 403,
      body: {},
    });
    await press(page, 'Post in 2 groups');
    await see(page, 'Couldn’t post in Morning crew. Try again.');
    await see(page, 'It’s out');
    // toSorted compares the pairs as strings, "200,offer" before "403,offer", so the check holds
    // whichever group was served first. Both entries must be there: the refusal in one group does
    // not stop the post in the other.
    assert.deepEqual(
      stage
        .calls('POST', posts)
        .map(({ status, body }) => [status, (body as { kind: string }).kind])
        .toSorted(),
      [
        [200, 'offer'],
        [403, 'offer'],
      ],
    );
    stage.troubles.splice(0);
  },
};
