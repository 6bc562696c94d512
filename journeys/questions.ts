import assert from 'node:assert/strict';
import { join } from 'node:path';

import type { Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { callerAs } from '@/scripts/lib/callerAs';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { formsOf } from '@/service/intake/storedForms';
import { communityBy } from '@/service/world/access';

import { button, pickFiles, see } from './frame/acts';
import { leave } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const trek = demoId('form event riverside monsoon-trek');
const PAY = /^(Pay|Buy|Join)\b.*₹/;

const fill = (page: Page, name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
const formsIn = ({ platform }: Stage) => formsOf(communityBy(platform.service.world, riverside));
const scene = (name: string) => join(process.cwd(), `service/assets/scenes/${name}.webp`);

async function pick(page: Page, name: string, files: string[]) {
  await pickFiles(button(page, name), files);
}

export const journeys: Journeys = {
  'a buyer who turns back from the questions pays nothing; two forms in turn lead on to paying': async (
    stage,
  ) => {
    const fields = [{ key: 'aim', type: 'text' as const, label: 'Your aim', required: true }];
    for (const ownerType of ['product', 'group'] as const) {
      const ownerId = demoId(`${ownerType} riverside squad`);
      formsIn(stage).push({
        id: ownerId,
        ownerType,
        ownerId,
        title: `About the ${ownerType}`,
        when: 'before_pay',
        fields,
        answers: [],
      });
    }
    const page = await stage.openApp({ as: 'member', path: `/buy/${demoId('product riverside squad')}` });
    await button(page, PAY).click();
    await see(page, 'About the product');
    await page.goBack();
    await button(page, PAY).click();

    await button(page, 'Continue').click();
    await see(page, 'Still to answer: Your aim');
    await fill(page, 'Your aim', 'Under an hour');
    stage.rule({ method: 'POST', path: '*/answers', lose: true, times: 1 });
    await button(page, 'Continue').click();
    await see(page, /Couldn’t reach/);
    await button(page, 'Continue').click();

    await see(page, 'About the group');
    await fill(page, 'Your aim', 'Company');
    assert.equal(stage.calls('POST', '/v1/subscriptions').length, 0);
    await Promise.all([page.waitForEvent('popup'), button(page, 'Continue').click()]);
    await page.waitForURL(/\/buy\//);
    assert.equal(stage.calls('POST', '/v1/subscriptions').length, 1);
    assert.deepEqual(
      formsIn(stage)
        .slice(-2)
        .map(({ answers }) => answers.map(({ values }) => values.aim)),
      [['Under an hour'], ['Company']],
    );
  },

  'what was answered before paying is not asked again once it is paid': async (stage) => {
    const { url } = stage.platform;
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    const { id: ownerId } = await callApi(
      url,
      'post',
      '/v1/communities/{communityId}/market/manage/products',
      {
        token,
        at: { communityId: riverside },
        body: { kind: 'digital', name: 'A month of coaching', pricePaise: 200_000, status: 'active' },
      },
    );
    const fields = [{ key: 'aim', type: 'text' as const, label: 'Your aim', required: true }];
    const asked = { ownerType: 'product', ownerId, title: 'Your month', when: 'before_pay' } as const;
    formsIn(stage).push({ id: 'month', ...asked, fields, answers: [] });
    const page = await stage.openApp({ as: 'member', path: `/buy/${ownerId}` });
    await button(page, PAY).click();
    await fill(page, 'Your aim', 'Hills');
    const [payment] = await Promise.all([page.waitForEvent('popup'), button(page, 'Continue').click()]);
    await leave(payment, 'Pay');
    await button(page, 'Continue').waitFor();
    // The news of the payment has come, and all that it makes old was read again.
    await stage.until(() => stage.calls('GET', /\/intake-owners\/product\/.*orderId=/).length > 0);
    await page.waitForLoadState('networkidle');
    assert.equal(await button(page, 'Answer').count(), 0);
  },

  'nobody pays while it is unknown whether there are questions': async (stage) => {
    stage.rule({ path: '*/intake-owners/*', status: 503, body: { message: 'Back in a moment' } });
    const page = await stage.openApp({
      as: 'member',
      path: `/buy/${demoId('course riverside half-marathon')}`,
    });
    await button(page, PAY).click();
    await see(page, 'Back in a moment');
    stage.clearRules();
    await button(page, PAY).click();
    await see(page, 'Before you begin');
    assert.equal(stage.calls('POST', '/v1/orders').length, 0);
  },

  'a member answers questions of every kind, and only the team sees the photos': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: `/community/${riverside}/intake/answer?formId=${trek}`,
    });
    await fill(page, 'Name as on your ID', ' Arjun Patel ');
    await button(page, /^Date of birth/).click();
    await page.getByRole('dialog').getByRole('button', { name: /\d{4}/ }).click();
    await page.getByRole('radio', { name: '1999' }).click();
    await page.getByRole('radio', { name: /\b14\b/ }).click();
    await button(page, 'Done').click();
    await page.getByRole('textbox', { name: 'Weight, kg' }).pressSequentially('78,5');
    await page.getByRole('radio', { name: 'Jain' }).click();
    await pick(page, 'Doctor’s note: Add', [scene('report')]);
    await see(page, /^report\.webp\s·\s\d+\sKB$/);

    stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 400, times: 1 });
    await pick(page, 'Add photos', [scene('jalebi')]);
    await see(page, 'A photo didn’t upload. Add it again.');
    stage.rule({ method: 'POST', path: '/v1/uploads/files', delayMs: 1500, times: 1 });
    await pick(page, 'Add more photos', ['running-shoes', 'park-track', 'tea-stop'].map(scene));
    await see(page, /·\s3\sof\s6$/);
    await button(page, 'Remove photo').last().click();
    await see(page, /·\s2\sof\s6$/);
    await button(page, 'Send answers').click();

    const { answers } = formsIn(stage).find(({ id }) => id === trek)!;
    await stage.until(() => answers.length > 0);
    const { birth_date: born, doctors_note: note, shoes, ...rest } = answers[0]!.values;
    assert.deepEqual(rest, { full_name: 'Arjun Patel', weight_kg: 78.5, food: 'Jain', tent: false });
    assert.match(String(born), /^1999-\d\d-14$/);
    const ids = [note, shoes].flat().map(String);
    const seenBy = async (who: PersonName) =>
      (await (await callerAs(stage.platform.url, who))('POST /v1/uploads/assets/lookup', { ids })).assets
        .length;
    assert.equal(await seenBy('creator'), 0);
    // Once its member comes along.
    const ticket = `/v1/communities/${riverside}/events/${demoId('event riverside monsoon-trek')}/tickets`;
    await (
      await callerAs(stage.platform.url, 'member')
    )(`POST ${ticket}`);
    assert.deepEqual([await seenBy('creator'), await seenBy('creator2')], [3, 0]);
  },

  'every way out of the questions after paying leads on to what was bought': async (stage) => {
    const path = '/gallery?section=Questions';
    const page = await stage.openApp({ as: 'member', path });
    await button(page, 'As if just paid').click();
    await see(page, 'Where do you run?');
    await page.goBack();
    await see(page, 'Hills without tears');

    await page.goto(stage.web + path);
    await button(page, 'As if just paid').click();
    await fill(page, 'Your town', 'Nashik');
    await button(page, 'Send answers').click();
    await see(page, 'Hills without tears');
  },
};
