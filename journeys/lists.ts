/*
 * Runs three browser journeys against lists that fail or grow long. Each one first shapes what the
 * service will answer, by stage rules or by writing straight into the stored world, then opens the
 * app and checks what a person would see. In the failing ones the rules are cleared before the
 * retry, so the second attempt reaches the real service.
 */
import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId, nextId } from '@/service/frame/ids';
import { productsOf } from '@/service/market/storedProducts';
import { testsOf } from '@/service/tests/storedTests';
import { communityBy } from '@/service/world/access';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const community = demoId('community riverside');
const crew = `/community/${community}/groups/${demoId('group riverside crew')}`;

export const journeys: Journeys = {
  'a next page of the feed that fails can be tried again': async (stage) => {
    const path = '/v1/me/groups/channel-posts';
    const { url } = stage.platform;
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf('member') });
    const [first, second] = (await callApi(url, 'get', path, { token })).posts;
    const { id, publishedAt } = first!.post;
    // The first page is cut to one post, with that post as the cursor. What comes next is thus the
    // second post of the real feed, which the retry must bring.
    stage.rule({
      path: `${path}?limit=20`,
      status: 200,
      body: { posts: [first], nextBefore: publishedAt, nextBeforeId: id },
    });
    stage.rule({ path: `${path}?*before=*`, status: 400 });
    const page = await stage.openApp({ as: 'member' });
    await page.getByRole('tab', { name: 'Feed', exact: true }).click();
    await see(page, 'Couldn’t load more');
    stage.clearRules();
    stage.calm();
    await page.getByRole('button', { name: /try again|retry/i }).click();
    // This post was not in the first page, so seeing its opening words proves that the repeated
    // read was answered and drawn.
    await see(page, second!.post.body!.slice(0, 20));
    await page.getByText('Couldn’t load more').waitFor({ state: 'detached' });
  },

  'who has read a post cannot be told when the read fails': async (stage) => {
    stage.rule({ method: 'GET', path: '*/seen', status: 400 });
    const page = await stage.openApp({ as: 'creator', path: crew, viewport: { width: 390, height: 3000 } });
    await page.getByRole('button', { name: /read up to here/ }).click();
    await see(page, 'Couldn’t load this');
    // A failed read must not pass for an empty answer: neither "nobody" nor a zero may stand
    // there.
    assert.equal(await page.getByText(/Nobody has read|0 members/).count(), 0);
    stage.clearRules();
    stage.calm();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /try again|retry/i })
      .click();
    await see(page, /\d+\smembers\shave\sread/);
  },

  'of 300 products the first are drawn, and the last is reached; 100 questions come by themselves': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const chalk = demoId('community chalk');
    const mock = demoId('test chalk mock-1');
    const products = productsOf(communityBy(world, community));
    for (let at = 1; at <= 300; at += 1)
      products.push({ ...products[0]!, id: nextId(), name: `Bottle ${at}` });
    const { questions } = testsOf(communityBy(world, chalk)).find(({ id }) => id === mock)!;
    // Empties the stored array in place and keeps its first question as the pattern for the
    // hundred copies.
    const [question] = questions.splice(0);
    for (let at = 1; at <= 100; at += 1) questions.push({ ...question!, id: nextId(), body: `Bottle ${at}` });

    const page = await stage.openApp({ as: 'creator', path: `/community/${community}/market/manage` });
    const row = page.getByText(/Bottle \d+$/);
    await row.first().waitFor();
    const drawn = await row.count();
    assert.ok(drawn <= 50, `${drawn} drawn`);
    // The count before the press is also the index of the first new row, as nth starts at 0: with
    // 50 drawn, nth(50) is the 51st. Waiting for it keeps the next count from being taken too
    // early.
    for (let shown = drawn; !(await page.getByText('Bottle 300').count()); shown = await row.count()) {
      await page.getByRole('button', { name: 'More', exact: true }).click();
      await row.nth(shown).waitFor();
    }
    await page.goto(`${stage.web}/community/${chalk}/tests/${mock}/questions`);
    await page.getByText('100. Bottle 100').waitFor();
  },
};
