import assert from 'node:assert/strict';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');

export const journeys: Journeys = {
  'a creator picks a day in the calendar, and the new event begins on it': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${riverside}/growth/calendar` });
    await see(page, 'Ten days by the river');
    await page.getByRole('button', { name: 'Next month' }).click();
    await page.getByRole('button', { name: / 20 \d{4}: \d/ }).click();
    await page.getByRole('button', { name: 'Plan something' }).click();
    await page.getByRole('button', { name: 'Event', exact: true }).click();
    await page.waitForURL(/events\/manage\/new/);
    const [year, month] = indiaDate().split('-').map(Number);
    const day = new Date(Date.UTC(year!, month!, 20)).toISOString().slice(0, 10);
    assert.equal(new URL(page.url()).searchParams.get('at'), `${day} 09:00`);
    await see(page, 'New event');
  },
};
