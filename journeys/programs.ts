import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { programsOf } from '@/service/learning/programs/storedPrograms';
import { communityBy } from '@/service/world/access';

import { button, field, press, pressText, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const programs = `/community/${riverside}/programs`;

/** Waits until a field holds this text; the journey has its own limit. */
async function holds(page: Page, name: string, text: string) {
  while ((await field(page, name).inputValue()) !== text) await page.waitForTimeout(50);
}

export const journeys: Journeys = {
  'a diet plan is written in lines, day by day, and put out': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${riverside}/diet-plan/new` });
    const made = () =>
      programsOf(communityBy(stage.platform.service.world, riverside)).find(
        ({ title }) => title === 'Light week',
      );
    await field(page, 'Name of the plan').fill('Light week');
    await field(page, 'Dish').fill('Poha');
    await field(page, 'Time').fill('8 am');
    await field(page, 'Amount').fill('1 bowl');
    await field(page, 'Alternatives').fill('Upma,, Idli , Upma');
    await press(page, 'Next day');
    await see(page, 'Day 2');
    await holds(page, 'Dish', '');
    await press(page, 'Day before');
    await see(page, 'Day 1');
    await holds(page, 'Amount', '8 am · 1 bowl');
    await press(page, 'Publish');
    await see(page, 'Members can begin');
    const [poha] = made()!.dayList[0]!.items;
    assert.deepEqual([poha!.detail, poha!.swaps], ['8 am · 1 bowl', ['Upma', 'Idli']]);
  },

  'programs: a day that lacks a name is left only once that was asked; others’ drafts stay closed': async (
    stage,
  ) => {
    const first = `${programs}/${demoId('program riverside first 5k')}`;
    const coach = await stage.openApp({ as: 'creator', path: `${first}/edit/1` });
    await press(coach, 'Add a move');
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
    await moderator.waitForURL(`**${programs}`);
    await pressText(moderator, 'A runner’s plate');
    await see(moderator, 'When do you start?');
    stage.troubles.length = 0;
  },
};
