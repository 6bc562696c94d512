/*
 * Lists pictures of the wizard that creates a community, opened as a newcomer and stopped at
 * different steps.
 */
import type { Page } from 'playwright-core';

import type { Pictures } from '../lib/picture';

/**
 * Fills in a name and a topic, then presses Next `steps` times: 1 leads to the look, 2 to the
 * plan. Only a visible Next is pressed, so hidden ones cannot make the click ambiguous.
 */
async function go(page: Page, steps: number) {
  await page.getByRole('textbox').first().fill('Sunday Sketchers');
  await page.getByText('Arts & crafts').or(page.getByText('Fitness')).first().click();
  for (let step = 0; step < steps; step++) {
    // oxlint-disable-next-line no-await-in-loop -- each step leads to the next
    await page.getByRole('button', { name: 'Next', exact: true }).filter({ visible: true }).click();
  }
}

const wizard = { route: '/create-community', as: 'newcomer' } as const;

export const pictures: Pictures = {
  'create a community, a taken address': {
    ...wizard,
    // Types a taken address into the second textbox and waits until `riverside2` is offered in its
    // place.
    act: async (page) => {
      await page.getByRole('textbox').nth(1).fill('riverside');
      await page.getByText('riverside2').waitFor();
    },
  },
  'create a community, its look': { ...wizard, act: (page) => go(page, 1) },
  'create a community, its plan': { ...wizard, act: (page) => go(page, 2) },
};
