/*
 * Plays stories about the cards a community shows for its niche, such as a fee, a routine, a
 * child's activity or an exam goal. A demo community is first turned into the wanted niche in the
 * service's memory, along with any answers or goal it needs, and then a page is opened on it. The
 * world has to be prepared before the page loads, since the page reads it from the service.
 * Outcomes are checked on the screen and again in the same world objects.
 */
import assert from 'node:assert/strict';

import type { NicheKey } from '@/contract/niche';
import { programsOf } from '@/service/programs/storedPrograms';
import { inDays } from '@/service/frame/indiaDays';
import { answersOf } from '@/service/communities/memberAnswers';
import { personId } from '@/service/world/people';

import { button, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

/** A demo community, as if it were of that niche. */
function communityAs(stage: Stage, handle: string, niche: NicheKey) {
  // Changes the shared world object itself and hands it back, so a story can go on adjusting the
  // community and later read what the service wrote into it.
  const community = stage.platform.service.world.communities.find((each) => each.handle === handle)!;
  community.niche = niche;
  return { community, path: `/community/${community.id}` };
}

export const journeys: Journeys = {
  'niche cards: a member pays the fee and ticks a routine on the card': async (stage) => {
    const { community: riverside, path: beauty } = communityAs(stage, 'riverside', 'beauty');
    const routine = programsOf(riverside)[0]!;
    routine.kind = 'practice';
    // This is the set the service itself adds to, so its size is noted now and compared again
    // after the tick.
    const { ticks } = routine.runs.get(personId('arjun'))!;
    const ticked = ticks.size;

    const page = await stage.openApp({ as: 'member', path: communityAs(stage, 'chalk', 'sports').path });
    const message = 'The desk is closed';
    // The first payment attempt is refused once with this message. The second press then reaches
    // the real payment.
    stage.rule({ method: 'POST', path: '*/pay', status: 409, body: { code: 'closed', message }, times: 1 });
    await button(page, 'Pay now').click();
    await see(page, message);
    await button(page, 'OK').click();
    stage.troubles.length = 0;
    await leave(await openPayment(page, 'Pay now'), 'Pay');
    await see(page, 'Fee paid');

    await page.goto(stage.web + beauty);
    await page.getByRole('checkbox', { name: /Brisk walk/ }).click();
    await button(page, 'Continue routine').waitFor();
    // The box changes on screen before the service has necessarily stored the tick, so the set is
    // polled until it has grown by exactly one.
    await stage.until(() => ticks.size === ticked + 1);
  },

  'niche cards: a parent marks the activity as done and gives another age': async (stage) => {
    const { community, path } = communityAs(stage, 'nanhe', 'parenting_kids');
    // Replaces any answers this person had, so the stored 4-6 alone decides that the card speaks
    // of ages 4 to 6.
    answersOf(community).set(personId('sunita'), [{ key: 'child_age', value: '4-6' }]);
    const page = await stage.openApp({ as: 'moderator', path });
    await see(page, 'Today, for ages 4 to 6');
    await button(page, 'We did it').click();
    await button(page, 'We did it').waitFor({ state: 'hidden' });
    // One press must send one call, even though the button takes a moment to go away.
    assert.equal(stage.calls('PUT', /activities\/.*\/done/).length, 1);

    await button(page, 'Change age').click();
    await page.getByRole('radio', { name: '1 to 3' }).click();
    await button(page, 'Save').click();
    await see(page, 'Today, for ages 1 to 3');
  },

  'niche cards: a creator names the exam after the members’ answers, then removes it': async (stage) => {
    const { community, path } = communityAs(stage, 'chalk', 'exam_prep');
    // Forty days ahead keeps the exam in the future whenever the story runs.
    const date = inDays(40);
    community.exam = { date, name: null, focus: 'Ratios', planStart: null };
    answersOf(community).set(personId('arjun'), [{ key: 'exam', value: 'ssc' }]);
    const page = await stage.openApp({ as: 'creator', path: `${path}/exam-goal` });
    await page.getByRole('radio', { name: /most members/ }).click();
    await button(page, 'Save goal').click();
    await see(page, 'Exam goal saved');
    // The name is built from the members' answer and the year in the date: a date starting with
    // 2031 gives "SSC 2031 Tier 1".
    const name = `SSC ${date.slice(0, 4)} Tier 1`;
    // Compares the whole goal, so saving a name must not disturb the date, the focus or the empty
    // plan start.
    assert.deepEqual(community.exam, { date, name, focus: 'Ratios', planStart: null });

    await page.goto(`${stage.web}${path}/exam-goal`);
    await button(page, 'Remove the goal').click();
    await stage.until(() => community.exam === null);
  },
};
