import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { orderBy } from '@/service/money/storedOrders';

import { button, field, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const community = `/community/${demoId('community riverside')}`;
const manage = `${community}/market/manage`;

/** Waits until all calls have come, then counts those that made something. */
async function made(stage: Stage, path: RegExp) {
  await stage.until(() => stage.calls('POST', path).length > 0);
  await stage.quiet(1000);
  return stage.calls('POST', path).length;
}

export const journeys: Journeys = {
  'one tap: a parcel is packed, and not shipped by the second tap': async (stage) => {
    const id = demoId('order riverside paid');
    const page = await stage.openApp({ as: 'creator', path: `${manage}/orders/${id}` });
    await tapTwice(button(page, 'Mark as packed'));
    await button(page, 'Mark as shipped').waitFor();
    assert.equal(await made(stage, /\/status$/), 1);
    assert.equal(orderBy(stage.platform.service.world, id).status, 'packed');
    assert.equal(await page.getByText(/has moved on/).count(), 0);
  },

  'one tap: one product and one bundle': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${manage}/new-product` });
    await page.getByText('Digital', { exact: true }).click();
    await field(page, 'Name').fill('Pace card');
    await field(page, 'Price').fill('49');
    await tapTwice(button(page, 'Save draft'));
    assert.equal(await made(stage, /manage\/products$/), 1);
    await see(page, /Draft saved/);

    stage.forgetCalls();
    await page.goto(`${stage.web}${manage}/new-bundle`);
    await field(page, 'Name').fill('Season pass');
    await field(page, 'Price').fill('999');
    await page.getByRole('switch', { name: '10K squad' }).click();
    await page.getByRole('switch', { name: 'Couch to 5K in five weeks' }).click();
    await tapTwice(button(page, 'Publish'));
    assert.equal(await made(stage, /manage\/products$/), 1);
  },
};
