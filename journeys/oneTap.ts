import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { allCourses } from '@/service/courses/storedCourses';
import { demoId } from '@/service/frame/ids';
import { orderBy } from '@/service/money/storedOrders';

import { see } from './frame/acts';
import { chatOf, messageField } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const community = `/community/${demoId('community riverside')}`;
const orders = `${community}/market/manage/orders`;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Taps twice, and counts the calls that made something once all have come. */
async function made(stage: Stage, page: Page, name: string, path: RegExp) {
  stage.forgetCalls();
  await tapTwice(button(page, name));
  await stage.until(() => stage.calls('POST', path).length > 0);
  await stage.quiet(1000);
  return stage.calls('POST', path).length;
}

export const journeys: Journeys = {
  'one tap: a parcel is packed, and not shipped by the second tap': async (stage) => {
    const id = demoId('order riverside paid');
    const page = await stage.openApp({ as: 'creator', path: `${orders}/${id}` });
    assert.equal(await made(stage, page, 'Mark as packed', /\/status$/), 1);
    await button(page, 'Mark as shipped').waitFor();
    assert.equal(orderBy(stage.platform.service.world, id).status, 'packed');
    assert.equal(await page.getByText(/has moved on/).count(), 0);

    await page.goto(`${stage.web}${orders}/${demoId('order riverside return asked')}`);
    await page.getByText('You choose the amount').click();
    await field(page, 'Amount to refund').fill('100.50');
    assert.equal(await made(stage, page, 'Refund ₹100.50 once it is back', /\/decision$/), 1);
    await see(page, 'The parcel comes back');
    assert.equal(await page.getByText(/has moved on/).count(), 0);
  },

  'one tap: the second one does not press what lay under a closed question': async (stage) => {
    const viewport = { width: 390, height: 716 };
    const page = await stage.openApp({ as: 'member', path: '/me', viewport });
    await button(page, 'Sign out').click();
    const stay = (await button(page, 'Stay signed in').boundingBox())!;
    const [x, y] = [stay.x + stay.width / 2, stay.y + stay.height / 2];
    const under = await page.evaluate(
      ([left, top]) => document.elementsFromPoint(left!, top!).map((it) => it.getAttribute('aria-label')),
      [x, y],
    );
    assert(
      under.some((label) => label?.startsWith('Help')),
      `under the question lies ${under.join()}`,
    );
    await page.mouse.click(x, y);
    await page.waitForTimeout(100);
    await page.mouse.click(x, y);
    await page.waitForTimeout(500);
    assert.match(page.url(), /\/me$/);
    // Elsewhere all can be pressed at once.
    await page.mouse.click(x, y);
    await page.waitForURL(/\/help$/);
  },

  'one tap: one product, one bundle, one event, one kind of call': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${community}/market/manage/new-product` });
    await page.getByText('Digital', { exact: true }).click();
    await field(page, 'Name').fill('Pace card');
    await field(page, 'Price').fill('49');
    assert.equal(await made(stage, page, 'Save draft', /manage\/products$/), 1);

    await page.goto(`${stage.web}${community}/market/manage/new-bundle`);
    await field(page, 'Name').fill('Season pass');
    await field(page, 'Price').fill('999');
    await page.getByRole('switch', { name: '10K squad' }).click();
    await page.getByRole('switch', { name: 'Couch to 5K in five weeks' }).click();
    assert.equal(await made(stage, page, 'Publish', /manage\/products$/), 1);

    await page.goto(`${stage.web}${community}/events/manage/new?at=2099-03-09%2018:00`);
    await field(page, 'Name').fill('Track night');
    assert.equal(await made(stage, page, 'Save draft', /\/events$/), 1);

    await page.goto(`${stage.web}${community}/events/manage/bookings?view=edit`);
    await button(page, 'Add a call').click();
    await page.getByLabel('Name', { exact: true }).fill('Race plan');
    await page.getByLabel('Price', { exact: true }).fill('199');
    assert.equal(await made(stage, page, 'Save', /\/types$/), 1);
  },

  'one tap: one course, one module, one lesson': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${community}/courses/manage` });
    await button(page, 'New course').click();
    await field(page, 'Course name').fill('Triangles');
    await field(page, 'Price').fill('499');
    assert.equal(await made(stage, page, 'Add lessons', /\/courses$/), 1);
    await button(page, 'Add module').click();
    await field(page, 'Module name').fill('Angles');
    assert.equal(await made(stage, page, 'Save', /\/modules$/), 1);
    await button(page, /1 · Angles/).click();
    await button(page, 'Add lesson').click();
    await page.getByRole('radio', { name: 'Reading' }).click();
    await field(page, 'Lesson name').fill('Sums');
    await field(page, 'What students read').fill('They add up to 180.');
    assert.equal(await made(stage, page, 'Save lesson', /\/lessons$/), 1);
    const all = allCourses(stage.platform.service.world).filter(({ course }) => course.title === 'Triangles');
    assert.deepEqual(
      all.map(({ course }) => course.modules.map(({ lessons }) => lessons.length)),
      [[1]],
    );
  },

  'one tap: one recipe and one message, and no recording after it': async (stage) => {
    const crew = chatOf('crew');
    const path = `${community}/growth/compose/recipe?groupId=${crew.id}`;
    const page = await stage.openApp({ as: 'creator', path, permissions: ['microphone'] });
    await field(page, 'Recipe name').fill('Masala chai');
    await field(page, 'Ingredients').fill('2 cups water');
    await field(page, 'Steps').fill('Boil');
    assert.equal(await made(stage, page, 'Post', /\/posts\/structured$/), 1);

    await page.goto(stage.web + crew.path);
    await messageField(page).fill('On my way');
    assert.equal(await made(stage, page, 'Send', /\/messages$/), 1);
    await button(page, 'Record a voice note').waitFor();
    assert.equal(await button(page, 'Stop recording').count(), 0);
  },
};
