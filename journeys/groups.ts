/*
 * Plays how people come into groups and leave them: applying, joining, being let in or refused,
 * losing access, and starting a group of one's own. Applicant and team are usually open side by
 * side, and what one does must appear on the other without a reload. Where a situation would be
 * long to reach by hand, the journey changes the service's `world` directly, before the page that
 * should notice it is loaded. Refusals are staged for a single request, so that the next press
 * shows what the form has kept.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { formsOf } from '@/service/intake/storedForms';
import { communityBy, groupBy, membershipOf } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, see } from './frame/acts';
import type { Journeys } from './frame/Stage';
import { phonePhoto } from './frame/phonePhoto';
import { tapTwice } from './frame/tapTwice';

/**
 * Addresses are built from the same words the demo ids are derived from, so a journey names a
 * place by handle and key.
 */
const community = (handle: string) => `/community/${demoId(`community ${handle}`)}`;
const group = (handle: string, key: string) =>
  `${community(handle)}/groups/${demoId(`group ${handle} ${key}`)}`;
/**
 * The list may hold several applicants with the same buttons, so the row is picked by its text
 * first.
 */
const decide = (page: Page, name: string) =>
  page.getByRole('listitem').filter({ hasText: 'Arjun Patel' }).getByRole('button', { name }).click();

export const journeys: Journeys = {
  'groups: asking to join ends in a no or a yes, without a reload': async (stage) => {
    // The two groups belong to different communities with different owners, hence `creator2` for
    // the first and `creator` for the second.
    const [tax, parents] = [group('ledger', 'tax'), group('chalk', 'parents')];
    const page = await stage.openApp({ as: 'member', path: `${tax}/application` });
    await see(page, 'Your answer');
    await see(page, 'Salaried, and this is my first return.');
    const team = await stage.openApp({ as: 'creator2', path: `${tax}/settings` });
    await decide(team, 'Say no');
    await see(page, 'Not this time');
    // Taking back the no puts the application where it was, and the applicant's open page follows.
    await button(team, 'Undo').click();
    await see(page, 'Reading it now');
    await decide(team, 'Say no');
    await see(page, 'Not this time');
    // The page names only the day of the month, reckoned in Indian time. At 20:00 UTC on 27 April
    // it is already the 28th there, so seven days on gives 5.
    const day = new Date(Date.now() + 7 * 86_400_000).toLocaleDateString('en-IN', {
      day: 'numeric',
      timeZone: 'Asia/Kolkata',
    });
    // The space after the day matters: without it, “from 2” would also be found in “from 25”.
    await see(page, `You can apply again from ${day} `);

    await page.goto(`${stage.web}${parents}/join`);
    await button(page, 'Ask to join').click();
    await see(page, 'Answer the question first, then ask again.');
    stage.troubles.splice(0);
    await field(page, 'Why do you want to join?').fill(' Seventh ');
    await button(page, 'Ask to join').click();
    await button(page, 'See your application').click();
    await see(page, 'Reading it now');
    // The applicant's page stays where it is while the answer is given on a phone opened just for
    // that.
    await decide(await stage.openApp({ as: 'creator', path: `${parents}/settings` }), 'Let in');
    await see(page, "You're in Parents’ room");
    await button(page, 'Open group').click();
    await see(page, 'He cries at word problems');
  },

  'groups: a member leaves one group, stays in the community, and comes back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${group('riverside', 'crew')}/about` });
    await button(page, /^Leave group/).click();
    await see(page, /^You stay in Riverside Runners and its other groups/);
    await button(page, 'Leave').click();
    await see(page, 'You left Morning crew');
    await button(page, 'Join, Morning crew').click();
    // The row's join button going away is the sign that the join was taken up; the group is opened
    // only after that.
    await button(page, 'Join, Morning crew').waitFor({ state: 'detached' });
    await button(page, /^Morning crew/).click();
    await page.getByPlaceholder('Write to the group').filter({ visible: true }).waitFor();
  },

  'groups: whoever has just lost a chat reads why, in place of what was said there': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group('riverside', 'crew') });
    const said = page.getByRole('article').filter({ visible: true }).first();
    await said.waitFor();
    const riverside = communityBy(stage.platform.service.world, demoId('community riverside'));
    const crew = groupBy(riverside, demoId('group riverside crew'));
    // The membership is taken away behind the page's back, with no press and no notice, so the
    // reload is what has to find out.
    crew.access.listedOnProfile = false;
    crew.members = crew.members.filter((member) => member.personId !== personId('arjun'));
    await page.reload();
    await see(page, 'Only members of this group can see this.');
    // Posts seen before must not be left standing beside the notice, not even from what the phone
    // had saved.
    assert.equal(await said.count(), 0);
    stage.troubles.splice(0);
  },

  'groups: an application to a mastermind outlasts a failed join': async (stage) => {
    const builders = group('promptly', 'builders');
    const [form] = formsOf(communityBy(stage.platform.service.world, demoId('community promptly')));
    // The form is changed where the service keeps it, before either page loads it. The photos are
    // optional, so the refusal further down is about the unanswered questions.
    form!.fields.push({ key: 'made', type: 'photos', label: 'What you have made', required: false });
    const creator = await stage.openApp({
      as: 'creator2',
      path: `${community('promptly')}/mastermind/applications`,
    });
    await see(creator, 'New · 1');
    const page = await stage.openApp({ as: 'moderator', path: `${builders}/join` });
    await button(page, 'Apply').click();
    await button(page, 'Send application').click();
    await see(page, 'Answer the question first');
    await field(page, /^What do you do/).fill('Payroll');
    await field(page, 'Why do you want to join?').fill('Timesheets');
    await pickFiles(button(page, 'Add photos'), await phonePhoto(page));
    // `\s` also matches a space that does not break. Waiting for the count makes sure the photo is
    // in before the application is sent.
    await see(page, /·\s1\sof\s6$/);
    const refusal = { code: 'group.full', message: 'This group is full' };
    // Sending is two requests: the answers, then the join. Only the join is refused here, so the
    // answers have already been stored when the message appears.
    stage.rule({ method: 'POST', path: '*/join', status: 409, body: refusal, times: 1 });
    await button(page, 'Send application').click();
    await see(page, refusal.message);
    stage.troubles.splice(0);
    await button(page, 'Send application').click();
    await see(page, 'Vikram has your application');
    assert.equal(new URL(page.url()).pathname, `${builders}/join`);
    // The second press must repeat the join alone. Two posts of answers would mean the team got
    // the application twice.
    assert.equal(stage.calls('POST', /intake-forms.*answers$/).length, 1);

    await see(creator, 'Payroll');
    await button(creator, 'What you have made').waitFor();
    await button(creator, /^Ask for a call, Sunita/).click();
    await see(page, 'Vikram would like a short call');
    await button(page, 'Message Vikram').click();
    const about = 'About the call for Builders’ table: ';
    // A field's value is not text on the page, so it is compared inside the browser. The words are
    // passed as an argument because that function cannot see variables from here.
    await page.waitForFunction((words) => document.querySelector('textarea')?.value === words, about);
    // Back to the application, where the team's yes is to appear.
    await page.goBack();
    await button(creator, /^Accept, Sunita/).click();
    // The count stood at 1 before this application came, and is back there once it has been
    // accepted.
    await see(creator, 'New · 1');
    await see(page, "You're in Builders’ table");

    // Who is removed from the community meanwhile finds its public page.
    const promptly = communityBy(stage.platform.service.world, demoId('community promptly'));
    membershipOf(promptly, personId('sunita'))!.status = 'removed';
    await page.goto(stage.web + community('promptly'));
    await page.waitForURL(`**/discover/${promptly.id}`);
    stage.troubles.splice(0);
  },

  'groups: a business community starts a mastermind, and its applicants are asked its own questions': async (
    stage,
  ) => {
    const riverside = communityBy(stage.platform.service.world, demoId('community riverside'));
    riverside.niche = 'business';
    // After this no group takes people by approval, so the mastermind has to be started from
    // nothing.
    for (const each of riverside.groups) if (each.joinMode === 'approval') each.joinMode = 'invite';
    const page = await stage.openApp({ as: 'creator', path: community('riverside') });
    await button(page, 'Mastermind').click();
    await see(page, 'New mastermind');
    await field(page, 'Name').fill('Club founders');
    await button(page, 'Create group').click();
    await see(page, 'Club founders is ready');
    // The service gives the id, so the new group is looked up by the name typed above.
    const { id } = riverside.groups.find(({ name }) => name === 'Club founders')!;

    await page.goto(`${stage.web}${community('riverside')}/groups/${id}/settings`);
    await see(page, 'No questions');
    await page.getByText('No questions').click();
    await page.getByText('Their question').click();
    await button(page, 'Save form').click();
    // One question replaces “No questions”, and the applicant below must meet that one.
    await see(page, /^1 question/);
    const member = await stage.openApp({ as: 'member', path: `${community('riverside')}/groups/${id}/join` });
    await button(member, 'Apply').click();
    await see(member, /What would you like/);
  },

  'groups: a new one stands at once, and a refused one keeps its form': async (stage) => {
    const viewport = { width: 360, height: 740 };
    const page = await stage.openApp({ as: 'creator', path: community('riverside'), viewport });
    await button(page, 'More').first().click();
    await page.getByText('New group').click();
    await field(page, 'Name').fill('Lake club');
    // The second tap meets a chat of the list that has come up there.
    await tapTwice(button(page, 'Create group'));
    await see(page, 'Lake club is ready');
    // Anything the second tap set off needs time to show. Reading the address at once could pass
    // before a chat had opened.
    await stage.quiet();
    assert.equal(new URL(page.url()).pathname, community('riverside'));

    await button(page, 'More').first().click();
    await page.getByText('New group').click();
    await field(page, 'Name').fill('  Hill club ');
    await page.getByRole('radio', { name: /^Paid group/ }).click();
    // Below the least price of ₹1, so the form refuses it and stays open for the correction.
    await field(page, 'What a member pays').fill('0.99');
    await button(page, 'Create group').click();
    await see(page, 'Set a price of ₹1 or more.');
    await field(page, 'What a member pays').fill('299');

    const body = { code: 'staff.not_allowed', message: 'Not now' };
    // The refusal is held back until `refuse` is called. That gap is the proof: the row must be
    // there while the platform has not yet answered, and go once the no arrives.
    const refuse = stage.hold({ method: 'POST', path: '*/groups', status: 403, body, times: 1 });
    await button(page, 'Create group').click();
    const row = page.getByRole('button', { name: /^Hill club/ });
    await row.waitFor();
    refuse();
    await see(page, 'Hill club was not created');
    await row.waitFor({ state: 'detached' });
    stage.troubles.splice(0);
    await button(page, 'Open form').click();
    // The price typed before the refusal is still in the form, so nothing needs to be entered
    // again.
    assert.equal(await field(page, 'What a member pays').inputValue(), '299');
    await button(page, 'Create group').click();
    await see(page, 'Hill club is ready');
    // One row: the refused attempt left nothing behind, and the new one is not listed twice.
    assert.equal(await row.count(), 1);

    const made = communityBy(stage.platform.service.world, demoId('community riverside')).groups.at(-1)!;
    const member = await stage.openApp({
      as: 'member',
      path: `${community('riverside')}/groups/${made.id}/join`,
    });
    // The wait begins before the press, so the purchase address counts even if the page moves on
    // from it quickly.
    const buying = member.waitForURL(/\/buy\//);
    await button(member, 'Join for ₹299/month').click();
    await buying;
  },
};
