import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const buy = (name: string) => `/buy/${demoId(`product ${name}`)}`;

const applies = (code: string) => async (page: Page) => {
  await page.getByText(/Have a coupon|कूपन है/).click();
  await page.getByRole('textbox').fill(code);
  await page.getByRole('textbox').press('Enter');
};

const course = `/buy/${demoId('course riverside half-marathon')}`;

const opens = (name: string): Pictures[string] => ({
  route: '/gallery?section=PaySheets',
  act: (page) => page.getByRole('button', { name }).click(),
});

export const pictures: Pictures = {
  'buy a course with a coupon': { route: course, as: 'member', act: applies('run10') },
  'buy a course with a wrong coupon': { route: course, as: 'member', act: applies('WALK99') },
  'buy what is mine': { route: `/buy/${demoId('course riverside five-weeks')}`, as: 'member' },
  'buy by Play or by us': opens('Ask how to pay'),
  'buy from which state': opens('Ask for the state'),
  'buy a group': { route: buy('riverside squad'), as: 'member' },
  'buy the way in': { route: buy('respawn entry'), as: 'newcomer' },
  'buy credits': { route: `${buy('credits 250')}?credits=1`, as: 'member' },
  'buy as its creator': { route: buy('riverside squad'), as: 'creator' },
  'buy what is gone': { route: '/buy/gone', as: 'member' },
};
