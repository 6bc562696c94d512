/*
 * Plays a club's stall chat, where shared offers, picks and messages stand in one list. The first
 * journey watches the layout in every frame while posts grow into cards, and the second shares an
 * offer and follows a pick to its shop. Both begin with a card whose "Sold out" button has come,
 * then bring posts into view by turning the wheel, as a person would. Each ends by taking the
 * expected refusals of offers off the stage's troubles, so that other troubles stay on the list.
 */
import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { chatOf, message, restsInSight } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const stall = chatOf('stall');
const market = `/v1/communities/${demoId('community riverside')}/market`;

const cardOf = (page: Page, title: string) =>
  page.getByRole('link', { name: title }).filter({ visible: true });

/** The browser logs the refusals of what is gone or locked. */
const forgetRefusals = ({ troubles }: Stage) =>
  troubles.push(...troubles.splice(0).filter((trouble) => !/40[34].*\/offers\//.test(trouble)));

/** Notes the posts that lie over each other in any frame, as it is about to be painted. */
const watchOverlaps = (page: Page) =>
  page.evaluateHandle(() => {
    // The set stays in the page and goes on filling; the caller holds a handle to it and reads it
    // at the end.
    const found = new Set<string>();
    const frames = new ResizeObserver(() => {
      const posts = [...document.querySelectorAll('[role=article]')]
        .map((post) => ({ words: post.textContent.slice(0, 60), box: post.getBoundingClientRect() }))
        .filter(({ box }) => box.height > 0 && box.bottom > 0 && box.top < innerHeight)
        .toSorted((one, other) => one.box.top - other.box.top);
      // Posts are sorted by their top, so each needs comparing with the next one only. One that
      // ends at 260 before one that starts at 250 is noted with 10 px; up to 2 px pass. The last
      // is compared with Infinity, which can't count as an overlap.
      posts.forEach(({ words, box }, at) => {
        const over = Math.round(box.bottom - (posts[at + 1]?.box.top ?? Infinity));
        if (over > 2) found.add(`${words}: ${over} px over the next`);
      });
      // An observer calls back once for whatever it begins to observe, even if no size has
      // changed. Letting go here and observing again in the next frame makes the check run frame
      // after frame.
      frames.disconnect();
      requestAnimationFrame(() => frames.observe(document.body));
    });
    frames.observe(document.body);
    return found;
  });

/** On a busy machine a turn of the wheel may carry the thing past: then it is looked for further down. */
async function scrollUpTo(stage: Stage, page: Page, thing: Locator) {
  // The chat's first message marks the upper end: if it is drawn and the thing isn't, the search
  // has gone past it.
  const first = message(page, 'Welcome to the stall');
  await page.mouse.move(195, 400);
  for (let turn = -300; ; await stage.quiet(150)) {
    // It may be gone from the list by the time it is measured.
    const box = (await thing.count()) ? await thing.boundingBox({ timeout: 1000 }).catch(() => null) : null;
    const middle = box && box.y + box.height / 2;
    if (middle !== null && middle >= 120 && middle < 700) break;
    // From here on the search goes down, in smaller turns: `turn` isn't set back to -300.
    if (middle === null && (await first.count())) turn = 150;
    // A thing that is drawn is brought towards 400: with its middle at 1000, the wheel turns 600
    // down; at -200, 600 up.
    await page.mouse.wheel(0, middle === null ? turn : middle - 400);
  }
  await restsInSight(thing);
}

/** A chat may open further up, at what is new. These are played first: later in a run the stall opens elsewhere. */
async function wheelTo(page: Page, thing: Locator) {
  await page.mouse.move(195, 400);
  for (let turn = 0; turn < 20; turn += 1) {
    const box = await thing.boundingBox();
    // A thing without a box counts as lying at 800, which turns the wheel 400 down. After 20 turns
    // the function returns without failing, so the caller has to check that the thing is in sight.
    const middle = box ? box.y + box.height / 2 : 800;
    if (middle > 120 && middle < 700) return;
    await page.mouse.wheel(0, middle - 400);
    await page.waitForTimeout(300);
  }
}

export const journeys: Journeys = {
  'club stall: posts that grow into cards never lie over each other': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: stall.path });
    const overlaps = await watchOverlaps(page);
    await cardOf(page, 'Lamp-lit night run').getByRole('button', { name: 'Sold out' }).waitFor();
    await stage.quiet();
    await wheelTo(page, cardOf(page, 'Lamp-lit night run'));
    await restsInSight(cardOf(page, 'Lamp-lit night run'));
    await scrollUpTo(stage, page, message(page, 'Three caps came without'));
    assert.deepEqual(await overlaps.evaluate((found) => [...found]), []);
    forgetRefusals(stage);
  },

  'club stall: a member shares an offer, and opens the shop of a pick': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: stall.path });
    const night = cardOf(page, 'Lamp-lit night run');
    await night.getByRole('button', { name: 'Sold out' }).waitFor();
    await stage.quiet();
    await restsInSight(night);
    await night.click({ button: 'right' });
    await page
      .getByRole('button', { name: /^Share/ })
      .last()
      .click();
    await page.getByRole('button', { name: 'Message', exact: true }).click();
    const text = page.getByRole('dialog').getByRole('textbox', { name: 'Message' });
    assert.match(
      await text.inputValue(),
      new RegExp(`^Lamp-lit night run[^]*/riverside/event/${demoId('event riverside night-run')}`),
    );

    await page.reload();
    await night.waitFor();
    const pick = cardOf(page, 'Wide-toe running shoes');
    await scrollUpTo(stage, page, pick);
    await page.context().route('https://example.com/**', (route) => route.fulfill({ body: 'The shop' }));
    // The wait begins before the click, or the new page could open unnoticed. The route above is
    // set on the context, because a route of this page alone wouldn't cover the new one.
    const opened = page.context().waitForEvent('page');
    await pick.getByRole('button', { name: 'View on example.com' }).click();
    await (await opened).waitForURL(/^https:\/\/example\.com\//);
    const click = `${market}/picks/${demoId('pick riverside Wide-toe running shoes')}/click`;
    await stage.until(() => stage.calls('POST', click).length === 1);
    forgetRefusals(stage);
  },
};
