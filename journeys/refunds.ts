import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { refundOrder } from '@/service/money/refundOrder';
import { ordersOf } from '@/service/money/storedOrders';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

export const journeys: Journeys = {
  'refunds: not a rupee too much': async (stage) => {
    const path = `/community/${demoId('community riverside')}/orders`;
    const page = await stage.openApp({ as: 'creator', path });
    await button(page, /^Refund Club cap to /)
      .first()
      .click();
    // The form may open below the edge of the screen: the keys lead there.
    await page.locator(':focus').fill('Wrong colour');
    assert.equal(await field(page, 'Why?').inputValue(), 'Wrong colour');
    await button(page, 'Refund all of ₹398').waitFor();
    await field(page, 'Amount').fill('400');
    await see(page, 'Write an amount up to ₹398.');
    await press(page, 'Refund');
    assert.equal(stage.calls('POST', /\/refund$/).length, 0);

    // A Hindi keyboard has digits of its own.
    await field(page, 'Amount').fill('');
    await field(page, 'Amount').pressSequentially('२००');
    stage.rule({ method: 'POST', path: '*/refund', lose: true, times: 1 });
    await press(page, 'Refund ₹200');
    await see(page, '₹200 refunded');
    await field(page, 'Why?').waitFor({ state: 'hidden' });
    const [call, ...more] = stage.calls('POST', /\/refund$/);
    const { clientKey: _key, ...sent } = call!.body as { clientKey: string };
    assert.deepEqual([sent, more], [{ reason: 'Wrong colour', amountPaise: 20_000, leftPaise: 39_800 }, []]);
    stage.troubles.length = 0;

    await button(page, /^Refund Club cap to /)
      .first()
      .click();
    await button(page, 'Refund the other ₹198').waitFor();

    // A colleague gives back the rest while the form is open.
    const { world } = stage.platform.service;
    const order = ordersOf(world).find(({ refundedPaise }) => refundedPaise === 20_000)!;
    refundOrder(world, order.id, { reason: 'Torn', by: personBy(world, personId('meera')) });
    // As a thumb types it: a press that follows at once would count as the second tap of the one before.
    await field(page, 'Why?').pressSequentially('Torn', { delay: 200 });
    await press(page, 'Refund the other ₹198');
    await field(page, 'Why?').waitFor({ state: 'hidden' });
    await see(page, 'Money has gone back for this order meanwhile. Look at what is left.');
  },
};
