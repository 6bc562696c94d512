/*
 * Tries what happens when a form is sent twice with a change in between. Each journey fills a
 * form, lets the first save fail on screen through a rule that loses one request, changes a field
 * or chooses another button, and presses again. Leaving the address that ends in /new is the sign
 * that the second save went through, so the stored records are read only after it. They must show
 * one record for the form, with its later contents.
 */
import assert from 'node:assert/strict';

import type { AlertPayload } from '@/contract/alertPosts';
import { callerAs } from '@/scripts/lib/callerAs';
import { batchesOf } from '@/service/batches/storedBatches';
import { challengesOf } from '@/service/challenges/storedChallenges';
import { demoId } from '@/service/frame/ids';
import { tasksOf } from '@/service/tasks/storedTasks';
import { communityBy } from '@/service/world/access';

import { field, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const page = (path: string) => `/community/${riverside}/${path}`;
/**
 * Goes to the stage's own world, so the assertions read what the service has stored and not what
 * the screen claims.
 */
const community = ({ platform }: Stage) => communityBy(platform.service.world, riverside);
const FAILED = 'Could not save. Check your internet.';

export const journeys: Journeys = {
  'second press: a class for children costs what its form says by then': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: page('kids-class/new') });
    await field(creator, 'Name').fill('Paper boats');
    await press(creator, /^Day, /);
    const dialog = creator.getByRole('dialog');
    // Going one month on puts the day ahead of today whatever the date of the run, and every month
    // has a 10th. The word boundaries keep the pattern from matching a 10 inside a longer number.
    await press(dialog, 'Next month');
    await dialog.getByRole('radio', { name: /\b10\b/ }).click();
    await press(dialog, 'Done');
    await field(creator, 'Price').fill('2000');
    // The rule is used up after one request, so the press on Publish further down gets its answer.
    stage.rule({ method: 'POST', path: '*/batches', lose: true, times: 1 });
    await press(creator, 'Save as draft');
    await see(creator, FAILED);
    await field(creator, 'Price').fill('200');
    await press(creator, 'Publish');
    await creator.waitForURL((url) => !url.pathname.endsWith('/new'));
    const made = batchesOf(community(stage)).filter(({ name }) => name === 'Paper boats');
    // ₹200 is 20,000 paise. Had the first press left a class of its own, a second row with 200,000
    // paise and draft true would stand here.
    assert.deepEqual(
      made.map(({ feePaise, draft }) => [feePaise, draft]),
      [[20_000, false]],
    );
  },

  'second press: a job stands once, in the group and with the words of its form': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: page('alerts/new?kind=job_alert') });
    for (const [name, text] of Object.entries({
      Role: 'Pacer',
      Company: 'City Half',
      City: 'Pune',
      Experience: 'Freshers',
      'Link to apply': 'jobs.example/pacer',
    }))
      await field(creator, name).fill(text);
    stage.rule({ method: 'POST', path: '*/alerts', lose: true, times: 1 });
    await press(creator, 'Publish');
    await see(creator, FAILED);
    await field(creator, 'City').fill('Nashik');
    await press(creator, 'Publish');
    await see(creator, 'Nashik');
    await creator.waitForURL((url) => !url.pathname.endsWith('/new'));
    // The search covers all groups, so a copy that landed in another group would show up as a
    // second place. Messages without a payload, and other jobs, give an empty list, which flatMap
    // drops.
    const places = community(stage).groups.flatMap(({ messages }) =>
      messages.flatMap(({ payload }) => {
        const { jobAlert }: AlertPayload = payload ?? {};
        return jobAlert?.role === 'Pacer' ? jobAlert.location : [];
      }),
    );
    assert.deepEqual(places, ['Nashik']);
  },

  'second press: a task is corrected, and a colleague’s of the same name stays as it is': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: page('tasks/new') });
    await field(creator, 'Task').fill('Week 3');
    stage.rule({ method: 'POST', path: '*/tasks', lose: true, times: 1 });
    await press(creator, 'Publish');
    await see(creator, FAILED);
    // The colleague's task arrives between the two presses, in the same community and with the
    // title of the first attempt. A second press that looked for its task by title could change
    // the wrong one.
    const colleague = await callerAs(stage.platform.url, 'creator');
    const theirs = { kind: 'practice', title: 'Week 3', accepts: ['audio'], publish: true };
    await colleague(`POST /v1/communities/${riverside}/tasks`, theirs);
    await field(creator, 'Task').fill('Week 3, slowly');
    await press(creator, 'Publish');
    await creator.waitForURL((url) => !url.pathname.endsWith('/new'));
    const made = tasksOf(community(stage)).filter(({ title }) => title.startsWith('Week 3'));
    // Sorting makes the check independent of the stored order. Exactly two titles may remain: a
    // leftover from the first press would be a second 'Week 3'.
    assert.deepEqual(made.map(({ title }) => title).toSorted(), ['Week 3', 'Week 3, slowly']);
  },

  'second press: a challenge that was to be a draft is out': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: page('growth/challenges/new') });
    await field(creator, 'Name').fill('Stairs, not lifts');
    stage.rule({ method: 'POST', path: '*/challenges', lose: true, times: 1 });
    await press(creator, 'Save draft');
    await see(creator, FAILED);
    await press(creator, 'Publish');
    await creator.waitForURL((url) => !url.pathname.endsWith('/new'));
    const made = challengesOf(community(stage)).filter(({ title }) => title === 'Stairs, not lifts');
    // The first press asked for a draft and the second for publishing; a single 'published' means
    // that the later wish won and no draft was left beside it.
    assert.deepEqual(
      made.map(({ status }) => status),
      ['published'],
    );
  },
};
