/*
 * Runs three browser journeys, each against a group in a different demo community. Each journey
 * opens pages for people in different roles, lets one of them post, and checks what the others see
 * on their own pages. Group paths and compose paths both come from one helper, so the page that
 * posts and the page that reads meet in the same group. Order matters throughout: a check that
 * something is absent comes only after a wait for something that must be present.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { button, field, hear, pickFiles, see, signIn, signOut } from './frame/acts';
import { listens, message, messageField } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

/**
 * Ids are derived from the handle and key, so both must be spelt as the demo data spells them. The
 * group travels in the path when reading but in the query when composing.
 */
function placeOf(handle: string, key: string) {
  const [community, id] = [`/community/${demoId(`community ${handle}`)}`, demoId(`group ${handle} ${key}`)];
  return {
    id,
    path: `${community}/groups/${id}`,
    compose: (kind: string) => `${community}/growth/compose/${kind}?groupId=${id}`,
  };
}

/**
 * The exact name matters for short labels: a loose "M" would match any radio with that letter in
 * its name. When several match, the last in the page wins.
 */
const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).last();
/**
 * Resolves the path against the page's present address, so the page must already be on the app.
 */
const visit = (page: Page, path: string) => page.goto(new URL(path, page.url()).href);

export const journeys: Journeys = {
  'a fix works, and everyone in the clinic sees who said so': async (stage) => {
    const { id, path } = placeOf('promptly', 'clinic');
    const sunita = await stage.openApp({ as: 'moderator', path });
    await listens(stage, id);
    const farhan = await stage.openApp({ as: 'manager', path });
    const meera = await stage.openApp({ as: 'creator', path });
    await messageField(sunita).fill('My emails all sound like a lawyer.');
    await button(sunita, 'Send').click();
    await hear(meera, 'like a lawyer');
    await hear(farhan, 'like a lawyer');
    // count() does not wait, so the zero means something only because hear has already found the
    // message on this page.
    assert.equal(await button(meera, 'Post a fix').count(), 0);

    await button(farhan, 'Post a fix').last().click();
    await field(farhan, /prompt/i)
      .first()
      .fill('Write it as you would say it over tea.');
    await button(farhan, 'Post').click();
    await hear(sunita, 'over tea');
    await button(sunita, 'It works').click();
    await button(sunita, 'Not fixed').waitFor();
    for (const other of [farhan, meera]) {
      await hear(other, 'over tea');
      await message(other, 'over tea')
        .getByText(/^Sunita.* marked it fixed$/)
        .waitFor();
      // The wait for the mark comes first; otherwise a page that had not caught up would pass with
      // no buttons.
      assert.equal(await button(other, /^(It works|Not fixed)$/).count(), 0);
    }
    await button(sunita, 'Not fixed').click();
    await message(meera, 'over tea')
      .getByText(/marked it/)
      .waitFor({ state: 'detached' });
  },

  'each member reads the horoscope of their own sign': async (stage) => {
    const { path, compose } = placeOf('taara', 'daily');
    const farhan = await stage.openApp({ as: 'manager', path: compose('horoscope') });
    // Leo is typed before the copy and Aries after it. Members are later expected to read both
    // texts, so the copy must leave Leo's words standing.
    await field(farhan, 'Horoscope for Leo').fill('A door opens after lunch.');
    await button(farhan, 'Start from the last one').click();
    await see(farhan, '12 signs copied');
    await field(farhan, 'Horoscope for Aries').fill('Walk before you answer.');
    await stage.quiet();
    await farhan.reload();
    await see(farhan, 'Your draft is back.');
    await button(farhan, 'Post').click();
    await farhan.waitForURL(`**${path}`);

    const page = await stage.openApp({ as: 'moderator', path });
    await see(page, 'What is your sign?');
    await choice(page, 'Leo').click();
    await see(page, 'A door opens after lunch.');
    await page.reload();
    await see(page, 'A door opens after lunch.');
    // The reader's page stays open during this edit and is not reloaded, so the new text has to
    // reach it by itself.
    await farhan.getByRole('article').filter({ hasText: 'Farhan' }).click({ button: 'right' });
    await button(farhan, /^Edit/).click();
    await field(farhan, 'Leo').fill('A window opens after lunch.');
    await button(farhan, 'Save').click();
    await see(page, 'A window opens after lunch.');
    await button(page, 'See all signs').last().click();
    await choice(page, 'Aries').click();
    await see(page, 'Walk before you answer.');
    // Reading Aries must not change the member's own sign, which is why the page still offers to
    // make it theirs.
    await button(page, 'Make Aries my sign').waitFor();

    // The same page now signs in as someone else and must ask again: a sign belongs to the member,
    // not to the browser.
    await visit(page, '/');
    await signOut(page);
    await signIn(page, 'creator');
    await page.getByRole('tab', { name: 'Me', exact: true }).waitFor();
    await visit(page, path);
    await see(page, 'What is your sign?');
  },

  'a look is tagged on its photo, and a member buys a piece of it in her size': async (stage) => {
    const { path, compose } = placeOf('dhaaga', 'looks');
    const farhan = await stage.openApp({ as: 'manager', path: compose('look') });
    await pickFiles(button(farhan, 'Add a photo'), 'service/assets/scenes/indigo-look.webp');
    const photo = button(farhan, 'Tag a piece');
    const { width, height } = (await photo.boundingBox())!;
    // The position counts from the button's top left corner, so this click lands a quarter across
    // and halfway down.
    await photo.click({ position: { x: width / 4, y: height / 2 } });
    await button(farhan, '1. New piece').waitFor();
    await farhan.getByRole('radio', { name: /kurta/i }).click();
    await field(farhan, 'Title').fill('Monday in blue');
    await button(farhan, 'Post').click();
    await farhan.waitForURL(`**${path}`);
    const sent = JSON.stringify(stage.calls('POST', /posts\/structured/)[0]?.body);
    // The tag is sent as shares of the photo, near 0.25 and 0.5, with a little room for rounding:
    // x may be 0.24 to 0.259, y 0.49 to 0.509. The price is in paise, so 145000 is the ₹1,450 seen
    // at checkout.
    assert.match(sent, /"x":0\.2[45]\d?,"y":0\.(5|50\d|49\d),.*"pricePaise":145000/);

    const page = await stage.openApp({ as: 'moderator', path });
    await message(page, 'Monday in blue').getByRole('button', { name: 'Shop the look' }).click();
    await button(page, 'Pick your sizes').click();
    assert.ok(await choice(page, 'XL · Sold out').isDisabled());
    // No size is picked yet, so this press must leave the button in place; the press after
    // choosing M leads to checkout.
    await button(page, 'Add 1 piece to bag').click();
    await button(page, 'Add 1 piece to bag').waitFor();
    await choice(page, 'M').click();
    await button(page, 'Add 1 piece to bag').click();
    await page.waitForURL(/market\/checkout/);
    await see(page, '₹1,450');
  },
};
