/*
 * Takes a seller through discounts, bundles and picks, and checks what comes of them on a member's
 * page or in the stored community. The journeys first send a form with a mistake in it, wait for
 * the message, correct the field and send again, so the same open form has to survive a refusal.
 * Where a member looks on, their page is opened or reloaded only after the seller's change has
 * shown on the seller's own page.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { productsOf } from '@/service/market/storedProducts';
import { demoProductId } from '@/service/market/demoProductList';
import { comparisonsOf, picksOf } from '@/service/creators/picks';
import { communityBy } from '@/service/world/access';

import { field, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const market = `/community/${riverside}/market`;

const stored = ({ platform }: Stage) => communityBy(platform.service.world, riverside);

export const journeys: Journeys = {
  'seller offers: a taken code is refused, and an automatic discount comes off a bag': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/new-discount` });
    // The spaces and small letters are deliberate: the code must count as taken even when it is
    // typed this way.
    await field(page, 'Code').fill(' run10 ');
    await field(page, 'Percent off').fill('20');
    await press(page, 'Take 20% off');
    await see(page, 'You have a discount with this code already');
    // The refusal was expected, so what it left among the troubles is dropped before the form goes
    // on as an automatic discount.
    stage.troubles.length = 0;
    await page.getByText('Automatic', { exact: true }).click();
    await press(page, 'Take 20% off');
    await see(page, 'Your discount is live');

    const member = await stage.openApp({
      as: 'member',
      path: `${market}/products/${demoProductId('riverside', 'bottle')}`,
    });
    await press(member, 'Add to bag');
    await press(member, 'Add · ₹449');
    await press(member, 'Bag, 1 item');
    // 20% of ₹449 is ₹89.80. The amount may stand in more than one place, and waiting on several
    // matches would fail, hence first().
    await member
      .getByText(/₹89\.80/)
      .first()
      .waitFor();
  },

  'seller offers: a bundle of a plan and a course goes on sale': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/new-bundle` });
    await field(page, 'Name').fill('Season pass');
    await field(page, 'Price').fill('999');
    await page.getByRole('switch', { name: '10K squad' }).click();
    await page.getByText('6 months').click();
    // With only the plan switched on the bundle has one item, so this press has to be refused; the
    // course makes it two.
    await press(page, 'Publish');
    await see(page, 'Put at least two things in it.');
    await page.getByRole('switch', { name: 'Couch to 5K in five weeks' }).click();
    await press(page, 'Publish');
    await see(page, 'Your bundle is on sale');
    const bundle = productsOf(stored(stage)).find(({ name }) => name === 'Season pass');
    // Only the plan carries a length, the 6 months chosen above; a course has null there.
    assert.deepEqual(
      bundle?.bundle?.items.map(({ kind, months }) => [kind, months]),
      [
        ['membership', 6],
        ['course', null],
      ],
    );
  },

  'seller offers: a pick is read from its link, and put to the vote': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/picks` });
    await press(page, 'Add a pick');
    await field(page, 'Name').fill('My roller');
    await field(page, 'Link').fill('https://example.com/foam-roller');
    await see(page, 'Filled in from the link. Check it.');
    // A decimal comma is turned down with a message and not quietly read as another number.
    await field(page, 'Your commission, in %').fill('4,5');
    await press(page, 'Save pick');
    await see(page, 'Write the commission as a number, such as 4.5.');
    await field(page, 'Your commission, in %').fill('4.5');
    await press(page, 'Save pick');
    await see(page, 'My roller · ₹799');
    const [pick] = picksOf(stored(stage));
    // Commission is kept in hundredths of a percent, so 4.5 becomes 450. Nobody typed the 33: it
    // was filled in from the link. The first pick is taken, so the new one must stand at the head
    // of the list.
    assert.deepEqual([pick?.commissionBps, pick?.percentOff], [450, 33]);

    await press(page, /^Comparison polls/);
    await press(page, 'New poll');
    await field(page, 'Question').fill('Roller or ball?');
    await page.getByText('My roller', { exact: true }).click();
    await field(page, 'Option 2').fill('Massage ball');
    await press(page, 'Start poll');
    // The dot stands for whichever kind of space separates the number from its word.
    await see(page, /^0.votes/);
    // An option chosen from the picks keeps that pick's id, while one typed by hand has null.
    assert.deepEqual(
      comparisonsOf(stored(stage))[0]?.options.map(({ pickId }) => pickId),
      [pick?.id, null],
    );

    await page.goBack();
    await press(page, /^My roller/);
    await press(page, 'Archive this pick');
    await press(page, 'Archive');
    await see(page, 'Live · 3');

    // Its option leads nowhere any more, and a poll with a mistake in it can go.
    const member = await stage.openApp({ as: 'member', path: `${market}/picks` });
    await see(member, 'Roller or ball?');
    assert.equal(await member.getByRole('link', { name: 'Open this product' }).count(), 0);
    await press(page, /^Comparison polls/);
    await press(page, 'Remove: Roller or ball?');
    await press(page, 'Remove');
    // The member's page is reloaded next, so the removal must have shown here before that.
    await page.getByText('Roller or ball?').filter({ visible: true }).waitFor({ state: 'hidden' });
    await member.reload();
    // Another poll on screen proves that the list has loaded; only then does a count of 0 mean
    // that the removed one is gone.
    await see(member, 'Head torch or hand torch?');
    assert.equal(await member.getByText('Roller or ball?').count(), 0);
  },
};
