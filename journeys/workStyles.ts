/*
 * Takes a creator through one form for a new style: leaving it half filled, being refused for a
 * single choice, losing the answer when it is published, and publishing again. It then reads the
 * stored styles to see that one was made, and opens the member's page to see it on offer.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { stylesOf } from '@/service/work/storedWork';
import { communityBy } from '@/service/world/access';

import { button, field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const page = `/community/${riverside}/made-to-order`;

export const journeys: Journeys = {
  'styles: a new one is asked about when it is left, and is made once though its answer is lost': async (
    stage,
  ) => {
    const creator = await stage.openApp({ as: 'creator', path: page });
    await press(creator, 'New style');
    await field(creator, 'What is it?').fill('Your first kilometre, framed');
    // Going back asks first; after "Keep editing" the name typed above is still there, as the
    // stored name proves below.
    await creator.goBack();
    await press(creator, 'Keep editing');
    await field(creator, 'Price').fill('599');
    await press(creator, 'Add something to choose');
    await field(creator, 'What do they choose?').fill('Size');
    await field(creator, 'Choice 1').fill('A4');
    await press(creator, 'Remove choice 2');
    await press(creator, 'Publish');
    await see(creator, 'Give 2 to 6 choices, each with a name.');
    await press(creator, 'Add a choice');
    await field(creator, 'Choice 2').fill('A3');
    await field(creator, 'Choice 2 adds').fill('150');

    stage.rule({ method: 'POST', path: '*/work-styles', lose: true, times: 1 });
    await press(creator, 'Publish');
    await see(creator, 'Could not save. Check your internet.');
    await press(creator, 'Publish');
    await see(creator, 'It’s out');
    const made = stylesOf(communityBy(stage.platform.service.world, riverside)).filter(({ name }) =>
      name.includes('first kilometre'),
    );
    // One entry for each style found, so an outer list of one rules out a double from the repeated
    // press. The 150 typed is 15_000 paise, and A4, left without a sum, adds 0.
    assert.deepEqual(
      made.map(({ options }) => options[0]?.choices.map(({ label, addPaise }) => [label, addPaise])),
      [
        [
          ['A4', 0],
          ['A3', 15_000],
        ],
      ],
    );

    const member = await stage.openApp({ as: 'member', path: page });
    await button(member, /^Your first kilometre, framed, ₹599/).waitFor();
  },
};
