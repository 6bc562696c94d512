/*
 * Puts a recipe, an activity and a photo through the composer of one group chat, and checks what
 * comes of them on screen, in the recorded calls and in the messages kept by the service. Each
 * journey gets a stage, opens the app through it and then acts step by step, every step building
 * on the one before. The recipe journey keeps a member's and a creator's page open side by side,
 * so that one has to follow what the other does. Failures are caused on purpose along the way, and
 * `stage.troubles` is emptied once the app has recovered from them.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, field, isTyped, pickFiles, see } from './frame/acts';
import { chatOf, listens, message, readToTheEnd } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const crew = chatOf('crew');
/**
 * The group travels in the query: no journey here picks one on screen, yet the posts are looked
 * for in `crew`.
 */
const compose = (kind: string) =>
  `/community/${demoId('community riverside')}/growth/compose/${kind}?groupId=${crew.id}`;

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
);

export const journeys: Journeys = {
  'a recipe reaches the kitchen': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: crew.path });
    // Comes before the creator's page opens, so that the recipe is posted to a chat that is
    // already being listened to.
    await listens(stage, crew.id);
    const creator = await stage.openApp({ as: 'creator', path: compose('recipe') });
    await field(creator, 'Recipe name').fill('Masala chai');
    await field(creator, 'Time').fill('20');
    await field(creator, 'Serves').fill('4');
    // The lines are taken apart later: "2 cups water" goes to the shopping list as the item
    // "water" with the quantity "2 cups", and "10 minutes" in a step becomes a timer of 10:00.
    await field(creator, 'Ingredients').fill('2 cups water\n1 tbsp tea');
    await field(creator, 'Steps').fill('Boil for 10 minutes\nRest 1/2 hour');
    // Only the first attempt is refused, so "Try again" gets through. The count of one article
    // further down shows that the two attempts leave a single card.
    stage.rule({ method: 'POST', path: `${crew.api}/posts/structured`, status: 400, times: 1 });
    await button(creator, 'Post').click();
    await button(creator, 'Try again').click();
    await creator.waitForURL(/\/recipe\//);
    await see(creator, 'Posted in Morning crew');

    // The chat shows either the way down to the newest message or the card itself. `first()` is
    // needed because Playwright refuses to wait on a locator that matches both.
    const more = button(member, /^Go to the newest message, /);
    await more.or(button(member, 'Cook it')).first().waitFor();
    if (await more.isVisible()) await more.click();
    const card = message(member, 'Masala chai');
    await card.getByRole('button', { name: 'Shopping list' }).click();
    await button(member, 'On your list').waitFor();
    assert.equal(await member.getByRole('article').getByText('Masala chai').count(), 1);

    await button(member, 'Cook it').click();
    // Two presses take the recipe from 4 people to 2, which halves the amounts: 2 cups become 1
    // cup, and 1 tbsp becomes ½ tbsp.
    await button(member, 'Fewer people').click();
    await button(member, 'Fewer people').click();
    await member.getByText('1 cup', { exact: true }).waitFor();
    await see(member, '½ tbsp');
    await see(member, '30:00');
    await button(member, 'Start a timer for 10:00').click();
    // The pattern takes 09:50 to 09:59, so the timer has to be running, and the press has to come
    // within its first ten seconds. Stopped, it is back at 10:00.
    await button(member, 'Stop the timer')
      .getByText(/^09:5\d$/)
      .click();
    await see(member, '10:00');

    await button(member, 'Add to list').click();
    // One call came from the card in the chat, the other from the cooking view. Both must carry
    // the amounts as written, although the view had been halved in between.
    await stage.until(() => stage.calls('POST', /shopping-list/).length === 2);
    for (const { body } of stage.calls('POST', /shopping-list/))
      assert.match(JSON.stringify(body), /"water","qty":"2 cups".*"tea","qty":"1 tbsp"/);

    // No code arrives in the shop, and the list was never open.
    await member.route('**/_expo/**', (route) => route.abort());
    await button(member, 'On your list').click();
    await member.getByRole('checkbox', { name: 'water · 2 cups' }).waitFor();
    await member.unroute('**/_expo/**');

    // In the shop, the community leads back to the list, and what was ticked is ticked.
    const community = `${stage.web}/community/${demoId('community riverside')}`;
    await member.goto(community);
    // Added twice, the list still counts two things to buy, not four.
    await button(member, /^Shopping list.*2 still to buy/).click();
    // Between its shelves the phone has bars, but nothing gets through.
    const noAnswer = '**/shopping-list/*';
    await member.route(noAnswer, (route) => route.abort());
    // The wait is set up before the click, as a request that fails at once would otherwise be
    // missed.
    const tried = member.waitForEvent('requestfailed');
    await member.getByRole('checkbox', { name: /^water/ }).click();
    await tried;
    await member.unroute(noAnswer);
    // A phone that never heard the answer sends a tick once more.
    const ticked = () => new Set(stage.calls('PATCH', /shopping-list/).map(({ path }) => path)).size;
    // `ticked` counts different paths, not calls, so a tick that is sent twice for one item still
    // counts as one.
    await stage.until(() => ticked() === 1);
    stage.troubles.length = 0;
    await member.goto(community);
    await button(member, /^Shopping list.*1 still to buy/).click();
    await member.getByRole('checkbox', { name: /^water/, checked: true }).waitFor();

    // Its owner closes the app before anything gets through.
    await member.route(noAnswer, (route) => route.abort());
    const triedAgain = member.waitForEvent('requestfailed');
    await member.getByRole('checkbox', { name: /^tea/ }).click();
    await triedAgain;
    // That may have been the first tick once more: the phone needs a moment to note the second.
    await member.waitForTimeout(300);
    // The page goes while its requests are still cut off, so this tick cannot have left with it.
    // It is sent only after the list is opened again, from what the phone had noted.
    await member.goto('about:blank');
    await member.unroute(noAnswer);
    await member.goto(`${community}/shopping-list`);
    await stage.until(() => ticked() === 2);
    await member.getByRole('checkbox', { name: /^tea/, checked: true }).waitFor();
    stage.troubles.length = 0;

    // A wrong amount is put right while somebody cooks by it.
    await member.goto(stage.web + crew.path);
    await button(member, 'Cook it').click();
    await see(member, '1 tbsp');
    await creator.goto(stage.web + crew.path);
    const correct = async () => {
      await readToTheEnd(creator, 'Masala chai');
      await message(creator, 'Masala chai').click({ button: 'right' });
      await button(creator, /^Edit/).click();
    };
    await correct();
    await field(creator, 'Ingredients').fill('2 cups water\n3 tbsp tea');
    // The phone ends the app meanwhile.
    creator.once('dialog', (dialog) => void dialog.accept());
    // The pause leaves time for the typed text to be kept before the reload; `isTyped` below finds
    // it again although nothing was saved.
    await creator.waitForTimeout(300);
    await creator.reload();
    await correct();
    await isTyped(creator, '2 cups water\n3 tbsp tea');
    await button(creator, 'Save').click();
    // The member's page was not reloaded: the new amount has to reach the open cooking view by
    // itself.
    await see(member, '3 tbsp');
  },

  'an activity is kept as a draft, posted, saved and done': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: compose('activity') });
    await field(page, 'Activity name').fill('The shadow race');
    // `force` skips Playwright's check that the button is enabled, so the press is made even on an
    // unfinished form and brings up what is lacking.
    await button(page, 'Post').click({ force: true });
    await see(page, 'Write at least one step');
    await field(page, 'You need').fill('Chalk - any colour');
    // Twenty steps are written, but the page of the posted activity is expected to show twelve.
    await field(page, 'Steps').fill('Draw round a shadow\n'.repeat(20));
    await field(page, 'Safety').fill('Not on the road');
    await button(page, 'Save draft').click();
    await see(page, 'Draft saved');
    await page.reload();
    await button(page, 'Open').click();
    // What is written on a draft outlasts the app, too.
    await field(page, 'Safety').fill('Not on the road, nor on the stairs');
    page.once('dialog', (dialog) => void dialog.accept());
    await page.reload();
    // No "Open" is pressed after this reload: the composer comes back with the unsaved change in
    // it.
    await isTyped(page, 'Not on the road, nor on the stairs');
    await button(page, 'Post').click();
    await page.waitForURL((url) => !url.pathname.includes('compose'));

    // The composer has been left by now, so the newest message kept is this post, and its id gives
    // the address of its page.
    const { id } = crew.kept(stage).messages.at(-1)!;
    await page.goto(new URL(`/community/${demoId('community riverside')}/activity/${id}`, page.url()).href);
    for (const text of ['Shadow race', 'any colour', 'Not on the road']) await see(page, text);
    assert.equal(await page.getByText('Draw round a shadow').count(), 12);
    await button(page, 'Save').click();
    await button(page, 'Saved').waitFor();
    await button(page, 'We did it').click();
    await button(page, 'Done').click();
    await button(page, 'We did it').waitFor();
    // "Done" takes the mark back: the button offers "We did it" again, and exactly one DELETE has
    // gone out.
    assert.equal(stage.calls('DELETE', /activities/).length, 1);
  },

  'a member’s photo post waits for the team': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: compose('photo') });
    await pickFiles(button(page, 'Add photos'), { name: 'bridge.png', mimeType: 'image/png', buffer: PIXEL });
    await button(page, 'Remove photo 1').waitFor();
    await page.getByRole('textbox', { name: 'Caption' }).fill('The bridge at six');
    await button(page, 'Post').click();
    await see(page, 'Others see your photo once');
    // Read after the notice is on screen, when the post has been kept. It is there with its
    // caption, but held.
    const { kind, body, moderationStatus } = crew.kept(stage).messages.at(-1)!;
    assert.deepEqual([kind, body, moderationStatus], ['photo', 'The bridge at six', 'held']);
  },
};
