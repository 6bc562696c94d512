/*
 * Shows the app a newer version of its terms, and checks that the notice leaves when they are
 * accepted and that the acceptance names the version shown.
 */
import assert from 'node:assert/strict';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const terms = {
  key: 'terms',
  version: '4',
  title: 'Terms of use',
  url: 'https://zelmora.example/legal/terms',
  effectiveAt: '2026-01-01T00:00:00.000Z',
};

export const journeys: Journeys = {
  'the app waits until changed terms are accepted': async (stage) => {
    stage.rule({ method: 'GET', path: '/v1/me/screens/*', status: 404, body: {} });
    const accepted = [{ key: 'terms', version: '3' }];
    // Version 3 is accepted and 4 is due. The replacement makes requiredFrom the first day of
    // 2025, a date already past.
    stage.rule({
      method: 'GET',
      path: '/v1/me/consents',
      status: 200,
      body: { accepted, due: [terms], requiredFrom: terms.effectiveAt.replace('2026', '2025') },
    });
    const page = await stage.openApp({ as: 'member' });
    await see(page, 'Our terms have');
    // Lifted before the press, or the arranged answer would go on calling the terms due.
    stage.clearRules();
    await page.getByRole('button', { name: 'Accept and go on' }).click();
    await page.getByText('Our terms have').waitFor({ state: 'detached' });
    const [sent] = stage.calls('POST', '/v1/me/consents');
    assert.deepEqual(sent?.body, { documents: [{ key: 'terms', version: '4' }], source: 'reaccept' });
  },
};
