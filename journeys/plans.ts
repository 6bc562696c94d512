/*
 * Plays through paid plans from both sides: creators set offers, match plans sold elsewhere and
 * upload lists of who has paid, while members cancel, buy, join or come back. Steps that are not
 * the point of a journey go through the API with callerAs, or straight into the service's world.
 * For a refused save, a rule is laid before the press, the message is awaited, stage.troubles is
 * emptied, and the same form is sent again with what it still holds.
 */
import assert from 'node:assert/strict';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';
import { outsideOf } from '@/service/creators/connectedApps';
import { planMappingOf } from '@/service/creators/integrations';
import { demoId } from '@/service/frame/ids';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, pressText, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const chalk = `/community/${demoId('community chalk')}`;
/**
 * The answer of the staged refusals. The page has to show its message, which is how a journey
 * knows that the refusal arrived.
 */
const busy = { code: 'server.error', message: 'The books are busy' };

export const journeys: Journeys = {
  'plans: a member who wants to leave stays for the creator’s offer': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: `${chalk}/plans` });
    // The plan's offer stands right under it.
    await see(creator, 'Bank & SSC sprint');
    // Other plans can have a row with the same words. From this plan's Edit button, the path takes
    // the first such row that follows in document order.
    await creator
      .getByRole('button', { name: 'Edit Bank & SSC sprint' })
      .locator('xpath=following::*[text()="When somebody wants to leave"][1]')
      .click();
    await creator.getByRole('radio', { name: /^A discount/ }).click();
    await field(creator, 'Percent off').fill('25%');
    await field(creator, 'Payments').fill('2');
    // Has to be laid before the press. It answers a single PUT, so the second press reaches the
    // service.
    stage.rule({ method: 'PUT', path: '*/save-offer', status: 500, body: busy, times: 1 });
    await press(creator, 'Save offer');
    await see(creator, busy.message);
    stage.troubles.splice(0);
    // Typed as "25%", kept as "25": the field drops the sign, and the refusal leaves the number
    // standing.
    assert.equal(await field(creator, 'Percent off').inputValue(), '25');
    await press(creator, 'Save offer');
    await see(creator, '25% off the next 2 payments');

    const member = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await pressText(member, 'Bank & SSC sprint · ₹299');
    await pressText(member, 'Cancel plan');
    await see(member, /25% off your next 2 payments/);
    // In the evening of that day it may be over.
    await see(member, /You stay in until \d+ \w+( \d+)?, \d+:\d\d [ap]m and are not charged again/);
    await press(member, 'Take the offer');
    // The anchors ask for the whole text, and \s also matches a no-break space between the number
    // and the word.
    await see(member, /^25% off your next 2\spayments$/);

    // Goes to a path on the origin that the page already has.
    await creator.goto(new URL(`${chalk}/renewals`, creator.url()).href);
    await creator.getByRole('radio', { name: /^Saved/ }).click();
    await see(creator, 'Arjun Patel');
  },

  'plans: what plans sold elsewhere open here outlives a refusal and a reload': async (stage) => {
    const page = await stage.openApp({
      as: 'creator2',
      path: `/community/${demoId('community ledger')}/plan-mapping`,
    });
    await press(page, 'Add a plan');
    // A new row stands at the end, hence the last one. The locator searches anew at each use, so
    // it also serves after the refusal.
    const id = page.getByRole('textbox', { name: 'Plan ID in the other app' }).last();
    await id.fill('gold-2026');
    const group = page.getByRole('checkbox', { name: /^Weekend deep dive/ }).last();
    await group.click();
    stage.rule({ method: 'PUT', path: '*/mappings', status: 500, body: busy, times: 1 });
    await press(page, 'Save');
    await see(page, busy.message);
    stage.troubles.splice(0);
    assert.deepEqual([await id.inputValue(), await group.isChecked()], ['gold-2026', true]);
    await press(page, 'Save');
    await see(page, 'Saved. It holds for everybody who pays there.');
    // The form could still show what was typed. After a reload, the page can show the plan only if
    // it was stored.
    await page.reload();
    await see(page, 'gold-2026');
    assert.equal(await group.isChecked(), true);
  },

  'plans: what a colleague chose for a new price stays when my own choice is saved at the second try': async (
    stage,
  ) => {
    const ledger = communityBy(stage.platform.service.world, demoId('community ledger'));
    // A function rather than a value: a save may put another list in place of the old one, and
    // each call reads the current one.
    const mappings = () => planMappingOf(ledger).setup!.mappings;
    // Gives somebody who paid outside a plan ID that was not there before, so that the page has a
    // new price to show.
    outsideOf(ledger)[0]!.externalPlanId = 'plan_2028';
    const path = `/community/${ledger.id}/plan-mapping`;
    const page = await stage.openApp({ as: 'creator2', path });
    await see(page, 'plan_2028');
    await field(page, 'Name, for you and your team').last().fill('Gold');
    const theirs = { ...mappings()[0]!, externalPlanId: 'plan_2028' };
    // Added behind the back of the open page, which loaded its list earlier. A save that sent the
    // old list as the whole truth would wipe this entry out.
    mappings().push(theirs);
    stage.rule({ method: 'PUT', path: '*/mappings', status: 500, body: busy, times: 1 });
    await press(page, 'Save');
    await see(page, busy.message);
    stage.troubles.splice(0);
    await press(page, 'Save');
    // Watches the service's own list, since the page might say that it saved before the outcome
    // can be judged.
    await stage.until(() => mappings()[0]!.label === 'Gold');
    // After the renamed entry there must be exactly this one, unchanged: neither lost nor doubled
    // by the second try.
    assert.deepEqual(mappings().slice(1), [theirs]);
  },

  'plans: whoever may have paid on the creator’s website reads which number to join with': async (stage) => {
    const page = await stage.openApp({ path: '/ledger' });
    await press(page, /^Join Ledger/);
    await see(page, 'Use the number that Vikram knows.');
    // Google tells no number: it is asked for once they are in.
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: /Asha Verma/ }).click();
    await see(page, /Have you paid the creator elsewhere/);
    // Meanwhile the phone reads what they are in.
    await stage.quiet(1500);
    // The Google sign-in brought no number, so it is confirmed here by a code before the community
    // opens.
    await field(page, 'Phone number').fill('99000 12003');
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').fill('123456');
    await page.waitForURL(`**/community/${demoId('community ledger')}`);
    // Among the groups that they are in.
    await see(page, 'Opens by itself for everyone on a yearly plan.');
    stage.troubles.splice(0);
  },

  'plans: whoever has paid elsewhere, and comes with Google, gives the number that opens it': async (
    stage,
  ) => {
    const riverside = demoId('community riverside');
    const creator = await callerAs(stage.platform.url, 'creator');
    // Next year's last day lies ahead on whatever day this runs. In 2030, the line ends in
    // 31/12/2031.
    const csv = `Phone,Paid till\n98100 44021,31/12/${Number(indiaDate().slice(0, 4)) + 1}`;
    const move = demoId('import riverside whatsapp');
    // The row has to be there before the person gives the number, since that number is what finds
    // the payment.
    await creator(`POST /v1/communities/${riverside}/imports/${move}/rows`, { csv });
    const page = await stage.openApp({ path: '/join/CHAIRUN' });
    await page.getByRole('checkbox').click();
    await press(page, 'Join');
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: /Asha Verma/ }).click();
    await see(page, /Have you paid the creator elsewhere/);
    await field(page, 'Phone number').fill('98100 44021');
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').fill('123456');
    await page.waitForURL(`**/community/${riverside}`);
    // Pressing the group leads into it and not to a page for buying, so the time paid elsewhere
    // counts.
    await press(page, /^10K squad/);
    await page.waitForURL('**/groups/*');
  },

  'plans: whoever has paid elsewhere by their other number gives it in place of paying again': async (
    stage,
  ) => {
    const riverside = demoId('community riverside');
    const creator = await callerAs(stage.platform.url, 'creator');
    const csv = `Phone,Paid till\n98100 44022,31/12/${Number(indiaDate().slice(0, 4)) + 1}`;
    const move = demoId('import riverside whatsapp');
    await creator(`POST /v1/communities/${riverside}/imports/${move}/rows`, { csv });
    const { groups } = communityBy(stage.platform.service.world, riverside);
    // The address of the buying page is made of the product's id, which is read from the service's
    // world.
    const squad = groups.find(({ id }) => id === demoId('group riverside squad'))!;
    // The coupon has to outlast three detours: signing in, being asked for a phone, and putting
    // that off.
    const asha = await stage.openApp({ path: `/buy/${squad.productId}?coupon=RUN10` });
    await press(asha, /^Join communities/);
    await press(asha, 'Continue with Google');
    await asha.getByRole('link', { name: /Asha Verma/ }).click();
    await press(asha, 'Add your phone');
    await press(asha, 'Later');
    // The offer that she came by still counts.
    await asha.waitForURL(`**/buy/${squad.productId}?coupon=RUN10`);

    const page = await stage.openApp({ as: 'member', path: `/buy/${squad.productId}` });
    await see(page, /Have you paid the creator elsewhere/);
    await press(page, 'Change number');
    await field(page, 'New phone number').fill('98100 44022');
    // Somebody already signed in changes a number here rather than adding a first one, and is
    // asked for the password as well as the code.
    await field(page, 'Your password').fill(signInOf('member').password);
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').fill('123456');
    await see(page, 'You have this');
  },

  'plans: whoever has left finds back to the time that they have paid for': async (stage) => {
    const ask = await callerAs(stage.platform.url, 'member');
    // The demo has plans for whoever is in a group when they are first asked for.
    await ask('GET /v1/me/subscriptions');
    // Leaving comes second. Asked for afterwards, the subscriptions would find nobody in the group
    // to make a plan for.
    await ask(`POST /v1/communities/${demoId('community chalk')}/leave`);
    const member = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await pressText(member, 'Bank & SSC sprint · ₹299');
    await see(member, 'Chalk & Talk Maths');
    await press(member, 'See the community');
    await press(member, 'See how to join');
    await press(member, 'Join');
    await see(member, 'You’re in Chalk & Talk Maths');
    stage.troubles.splice(0);
  },

  'plans: a list brings over who has paid elsewhere': async (stage) => {
    const riverside = demoId('community riverside');
    const [arjun, pooja] = (['arjun', 'pooja'] as const).map(
      (who) => personBy(stage.platform.service.world, personId(who)).phone,
    );
    const creator = await stage.openApp({ as: 'creator', path: `/community/${riverside}/import` });
    await pressText(creator, 'Add paid members');
    const year = Number(indiaDate().slice(0, 4)) + 1;
    // These dates put the month first. 6/30 can be read in no other way, which settles 12/5 as 5
    // December, the day the member reads below. The lists in the journeys above put the day first.
    const list = `Name,Phone,Amount due,Due date\nArjun,${arjun},499,12/5/${year}\nPooja,${pooja},499,6/30/${year}`;
    const file = { name: 'paid.csv', mimeType: 'text/csv', buffer: Buffer.from(list) };
    await pickFiles(button(creator, 'Choose'), file);
    await see(creator, 'paid.csv');
    const newcomer = await callerAs(stage.platform.url, 'newcomer');
    // With this person in, both rows of the list belong to somebody who is here, and the creator
    // reads "2 of 2".
    await newcomer(`POST /v1/communities/${riverside}/join`, { acceptRules: true });
    await press(creator, 'See how it goes');
    await see(creator, '2 of 2 paid members are here');

    const member = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await pressText(member, '10K squad · ₹499');
    await see(member, `Ends 5 Dec ${year}`);
    // Seen before leaving, so that its absence afterwards says something.
    await button(member, 'Add a way to pay').waitFor();
    const ask = await callerAs(stage.platform.url, 'member');
    await ask(`POST /v1/communities/${riverside}/leave`);
    await member.reload();
    await see(member, /^It does not renew. If you come back/);
    // Counting does not wait, so it comes after the words that show the reloaded page is complete.
    assert.equal(await member.getByText('Add a way to pay').count(), 0);
    await press(member, 'See the community');
    stage.troubles.splice(0);
  },
};
