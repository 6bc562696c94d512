/*
 * Plays an app in a browser and checks the card of the day on a community's page, then the
 * switching on of a paid group that waits. The journeys open pages under a role and, where the
 * data must differ, write straight into the service's world, so that the next load shows the
 * change. Rules on the stage make chosen calls fail or come late, and have to be set before the
 * page that sends those calls is opened.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Gives the very object the service holds, so a journey can change it by plain assignment. An
 * unknown handle gives undefined and fails at the first property read.
 */
const communityOf = (stage: Stage, handle: string) =>
  stage.platform.service.world.communities.find(({ id }) => id === demoId(`community ${handle}`))!;

export const journeys: Journeys = {
  'the card of the day stands above the groups, unless it is switched off or cannot be read': async (
    stage,
  ) => {
    const riverside = communityOf(stage, 'riverside');
    const path = `/community/${riverside.id}`;
    const page = await stage.openApp({ as: 'member', path });
    const card = page.getByTestId('today-card');
    await card.getByText('Ten days by the river').waitFor();
    await card.getByText('Day 5 of 10').waitFor();

    riverside.homeWidget = 'next_trip';
    await page.reload();
    await card.getByText('Monsoon trail weekend').waitFor();

    riverside.homeWidget = 'none';
    await page.reload();
    // The groups are awaited first: right after a reload the card is absent anyway, and its
    // absence would prove nothing.
    await see(page, 'Morning crew');
    await stage.quiet();
    await card.waitFor({ state: 'detached' });

    // With 'none' left in place the card would be missing for that reason, and not because its
    // calls fail.
    riverside.homeWidget = null;
    const challenges = `/v1/communities/${riverside.id}/challenges`;
    stage.rule({ path: '*/screens/*', status: 404 });
    stage.rule({ path: challenges, status: 500 });
    // Calls of the first page must not count towards the "more than 2" below.
    stage.forgetCalls();
    const other = await stage.openApp({ as: 'member', path });
    await see(other, 'Morning crew');
    // More than 2 means the first read and at least two repeats, so the page is judged after it
    // has tried again.
    await stage.until(() => stage.calls('GET', challenges).length > 2);
    await stage.quiet();
    assert.equal(await other.getByTestId('today-card').count(), 0);
    assert.equal(
      await other
        .locator('#section-chats')
        .getByText(/try again|went wrong/i)
        .count(),
      0,
    );
    stage.calm();
  },

  'a late card of the day does not push the groups away under a thumb': async (stage) => {
    stage.rule({ path: '*/screens/*', status: 404 });
    stage.rule({ path: '*/challenges', delayMs: 300 });
    const page = await stage.openApp({ as: 'member', path: '/me' });
    // The page's clock stands still, or a busy machine would use up the groups' patience.
    await page.clock.setFixedTime(Date.now());
    await page.goto(`${stage.web}/community/${communityOf(stage, 'riverside').id}`);
    // The text is taken inside the page in the moment the groups first appear. Reading it
    // afterwards would also pass for a card that came late and pushed them down.
    const first = await page.waitForFunction(() => {
      const text = document.getElementById('section-chats')?.innerText ?? '';
      return text.includes('Morning crew') && text;
    });
    assert.match(String(await first.jsonValue()), /Ten days by the river/);
    stage.calm();
  },

  'the card of the day reads the sign that was picked on this phone': async (stage) => {
    const { id } = communityOf(stage, 'taara');
    const page = await stage.openApp({ as: 'creator', path: `/community/${id}` });
    const card = page.getByTestId('today-card');
    await card.getByRole('button', { name: 'Find yours' }).click();
    // The question under the card has a "Leo" of its own.
    await card.waitFor({ state: 'hidden' });
    await page.getByRole('radio', { name: 'Leo' }).click();
    await page.getByText('For Leo').waitFor();
    await page.goBack();
    await card.getByText('Your day · Leo').waitFor();
    await card.getByRole('button', { name: 'Change sign' }).waitFor();

    await page.getByRole('radio', { name: 'Aries' }).click();
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await card.getByText('Your day · Aries').waitFor();
  },

  'a creator switches on a paid group that waits, after one refusal': async (stage) => {
    const promptly = communityOf(stage, 'promptly');
    // Takes the first group with a waiting price; null and 0 are passed over.
    const group = promptly.groups.find(({ waitingPricePaise }) => waitingPricePaise)!;
    const creator = stage.platform.service.world.people.find(({ id }) => id === promptly.creatorId)!;
    const page = await stage.openApp({ as: 'creator2', path: `/community/${promptly.id}` });
    const title = page.getByText(`Switch on paid access for ${group.name}`);
    const button = (name: string) => page.getByRole('button', { name, exact: true });

    creator.verified = false;
    await button('Switch on').click();
    await button('Verify now').waitFor();
    await button('Later').click();

    creator.verified = true;
    // Holds the answer back, so the button shows "…" long enough to be pressed a second time.
    const goOn = stage.hold({ path: '*/enable' });
    await button('Switch on').click();
    await button('…').click();
    goOn();
    await title.waitFor({ state: 'detached' });
    // One call was refused and one went through. A third would mean that the press on "…" had sent
    // again.
    assert.equal(stage.calls('POST', /enable$/).length, 2);
    // Prices are in paise: 49900 is ₹499.
    assert.equal(group.price?.pricePaise, 49900);
    stage.calm();
  },
};
