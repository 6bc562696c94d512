/*
 * Plays what AI does for readers: it translates a post and a deal, and sums up a chat for somebody
 * who was away. The journeys count the calls to the service as well as reading the page, because a
 * translation or a summary that is there already must not be asked for again. The first one also
 * has a call refused, to show that the reader can try once more.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import { messageField, restsInSight } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const group = (community: string, key: string) =>
  `/community/${demoId(`community ${community}`)}/groups/${demoId(`group ${community} ${key}`)}`;

export const journeys: Journeys = {
  'a post in another language is read in one’s own, and asked for once': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group('ledger', 'questions') });
    const answer = page
      .getByRole('article')
      .filter({ hasText: 'Vikram Iyer' })
      .filter({ hasText: 'Rohit from' });
    const translate = answer.getByRole('button', { name: 'Translate', exact: true });
    await translate.scrollIntoViewIfNeeded();
    // Counts anew at each call, and refused requests count too.
    const asked = () => stage.calls('POST', /\/translate$/).length;

    // Only the first request is refused; the next one reaches the service.
    stage.rule({
      method: 'POST',
      path: '*/translate',
      status: 409,
      body: { code: 'ai.paused', message: 'AI rests' },
      times: 1,
    });
    await translate.click();
    await see(page, 'AI rests');
    // This click only puts the message away. The one after it asks again.
    await translate.click();
    await page.getByText('AI rests').waitFor({ state: 'detached' });
    stage.troubles.splice(0);

    await translate.click();
    await see(page, 'Translated from Hindi by AI');
    await page.getByRole('button', { name: 'Show original' }).click();
    await page.getByText('Translated from Hindi by AI').waitFor({ state: 'detached' });
    await translate.click();
    await see(page, 'Translated from Hindi by AI');
    // Two requests for four clicks: the refused one and the one that brought the translation.
    // Closing the message asks for nothing, nor does turning back to the translation after "Show
    // original".
    assert.equal(asked(), 2);
  },

  'the words on a deal are read in one’s own language, too': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group('riverside', 'stall'), language: 'hi' });
    const deal = page.getByRole('article').filter({ hasText: 'Rechargeable headlamp' }).first();
    // The wheel moves what lies under the pointer, so the pointer has to be over the chat first.
    await page.getByRole('article').last().hover();
    // Faster turns of the wheel may carry it past.
    for (; !(await deal.count()); await stage.quiet(100)) await page.mouse.wheel(0, -400);
    await deal.scrollIntoViewIfNeeded();
    await deal.getByRole('button', { name: 'अनुवाद करें' }).click();
    await deal.getByText('वही लैंप जो रात की दौड़ में आधे लोग पहनते हैं।').waitFor();
    // The English words are still there once: the translation stands with them and doesn't replace
    // them.
    assert.equal(await deal.getByText('The lamp that half').count(), 1);
  },

  'somebody who was away is told what was said, and taken to where it began': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: group('riverside', 'tea') });
    await see(page, 'Catch up · 46 new messages');
    // On a phone that lies on its side it doesn't push the field out of the window.
    await page.setViewportSize({ width: 844, height: 390 });
    await restsInSight(messageField(page));
    await page.setViewportSize({ width: 390, height: 844 });
    await page.getByRole('button', { name: 'Go to the first new one' }).click();
    await see(page, 'New messages');
    await page.getByText(/^Catch up/).waitFor({ state: 'hidden' });
    // Turning the phone twice and jumping to the first new message have not asked for the summary
    // again.
    assert.equal(stage.calls('POST', /\/catch-up$/).length, 1);
  },
};
