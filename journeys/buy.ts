import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { couponsOf } from '@/service/money/coupons';
import { ordersOf } from '@/service/money/storedOrders';
import { addToGroup, communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, see } from './frame/acts';
import { chatOf } from './frame/chatActs';
import { STEP_MS } from './frame/patience';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const squad = `/buy/${demoId('product riverside squad')}?communityId=${demoId('community riverside')}`;
const JOIN = 'Join for ₹499';
const FIVE_OFF_FOR_ALL = { id: 'five-off', kind: 'automatic', code: null, value: 5 } as const;

const ordersOfPlan = ({ platform }: Stage) =>
  ordersOf(platform.service.world).filter(
    ({ buyerId, items }) => buyerId === personId('arjun') && items[0]?.sold === 'plan',
  );

async function earned({ platform: { url } }: Stage) {
  const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf('creator') });
  return (await callApi(url, 'get', '/v1/me/earnings', { token })).availablePaise;
}

export const journeys: Journeys = {
  'a member buys a place in a paid group, and its creator earns': async (stage) => {
    const creator = await stage.openApp({ as: 'creator' });
    const bell = creator
      .getByRole('button', { name: /^Alerts/ })
      .first()
      .locator('..');
    await bell.filter({ hasText: /\d/ }).waitFor();
    const unread = Number(await bell.innerText());
    const before = await earned(stage);

    const page = await stage.openApp({ as: 'member', path: squad });
    await see(page, 'Sunday call with Meera');
    await leave(await openPayment(page, JOIN), 'Pay');
    await see(page, /^Renews on /);
    await button(page, 'Open the group').click();
    await see(page, 'Long run done before the fog came in.');

    assert.deepEqual(
      ordersOfPlan(stage).map(({ status }) => status),
      ['paid'],
    );
    await bell.getByText(String(unread + 1), { exact: true }).waitFor();
    assert.equal((await earned(stage)) - before, 49900 - 2495);
  },

  'a paid group about the market names its analyst’s registration, also of one without a public page': async (
    stage,
  ) => {
    personBy(stage.platform.service.world, personId('vikram')).handle = null;
    const notes = `/buy/${demoId('product ledger deep')}?communityId=${demoId('community ledger')}`;
    await see(await stage.openApp({ as: 'member', path: notes }), /SEBI RA INH000012345/);
  },

  'whoever is out of a paid group comes from its old chat to the payment, and back into the chat': async (
    stage,
  ) => {
    const chat = chatOf('squad');
    const kept = chat.kept(stage);
    const said = 'Long run done before the fog came in.';
    addToGroup(kept, personId('arjun'));
    const page = await stage.openApp({ as: 'member', path: chat.path });
    await see(page, said);
    kept.members = kept.members.filter((member) => member.personId !== personId('arjun'));
    await page.reload();
    await button(page, 'Join for ₹499/month').click();
    await page.waitForURL('**/buy/*');
    await leave(await openPayment(page, JOIN), 'Pay');
    await button(page, 'Open the group').click();
    await see(page, said);
    await page.getByPlaceholder('Write to the group').filter({ visible: true }).waitFor();
  },

  'a buyer who closes the payment window pays the same order later': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: squad });
    await leave(await openPayment(page, JOIN), 'Close');
    await see(page, 'Checking your payment…');
    await button(page, JOIN).waitFor({ timeout: 2 * STEP_MS });
    assert.deepEqual(
      ordersOfPlan(stage).map(({ status }) => status),
      ['pending'],
    );

    await leave(await openPayment(page, JOIN), 'Pay');
    await button(page, 'Open the group').waitFor();
    assert.deepEqual(
      ordersOfPlan(stage).map(({ status }) => status),
      ['paid'],
    );
  },

  'a price that has changed under the buyer’s thumb is shown before anything is paid': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: squad });
    await button(page, JOIN).waitFor();
    const community = communityBy(stage.platform.service.world, demoId('community riverside'));
    const group = community.groups.find(({ id }) => id === demoId('group riverside squad'))!;
    group.price = { ...group.price!, pricePaise: 59900 };
    await button(page, JOIN).click();
    await see(page, 'The total has just changed to ₹599. You have not been charged.');
    await leave(await openPayment(page, 'Join for ₹599'), 'Close');

    // The last place goes to somebody else meanwhile.
    group.memberCap = group.members.length;
    await page.reload();
    await see(page, 'This group is full');
    assert.equal(await button(page, /^Join for/).count(), 0);
  },

  'a buyer who loses the network after paying is not asked to pay again': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: squad });
    const payment = await openPayment(page, JOIN);
    for (const path of ['/v1/me/subscriptions', '/v1/products/*'])
      stage.rule({ method: 'GET', path, drop: true });
    await leave(payment, 'Pay');
    await see(page, /Please don’t pay again/);
    await button(page, JOIN).click();
    await see(page, 'Pay a second time?');
    await button(page, 'Cancel').click();

    stage.clearRules();
    await button(page, 'Open the group').waitFor();
    stage.troubles.splice(0);
  },

  'a buyer who is in already is shown the way in': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: squad });
    await button(page, JOIN).waitFor();
    const { groups } = communityBy(stage.platform.service.world, demoId('community riverside'));
    addToGroup(
      groups.find(({ id }) => id === demoId('group riverside squad'))!,
      personId('arjun'),
    );
    await button(page, JOIN).click();
    await button(page, 'Open the group').waitFor();
    assert.equal(await button(page, JOIN).count(), 0);
    stage.troubles.splice(0);
  },

  'a creator cannot buy from herself, and finds the editor': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: squad });
    await see(page, 'Preview · what members see');
    assert.equal(await button(page, JOIN).getAttribute('aria-disabled'), 'true');
    await button(page, JOIN).click({ force: true });
    await button(page, 'Edit').click();
    await page.waitForURL(new RegExp(`/groups/${demoId('group riverside squad')}/settings$`));
    assert.equal(stage.calls('POST', '/v1/subscriptions').length, 0);
  },

  'a newcomer buys the way into a community, at the second try': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: `/buy/${demoId('product respawn entry')}` });
    await leave(await openPayment(page, 'Join for ₹149'), 'Let it fail');
    await see(page, /The payment did not go through/);
    await leave(await openPayment(page, 'Join for ₹149'), 'Pay');
    await button(page, 'Continue').click();
    await see(page, 'Squad finder');
  },

  'whoever pays to reach a shared cup goes on to it': async (stage) => {
    const cup = demoId('tournament respawn night cup');
    const page = await stage.openApp({ as: 'newcomer', path: `/open/tournament/${cup}?handle=respawn` });
    await button(page, /^Join /).click();
    await leave(await openPayment(page, 'Join for ₹149'), 'Pay');
    await button(page, 'Continue').click();
    await page.waitForURL(`**/tournaments/${cup}`);
    await see(page, 'After-dinner cup');
  },

  'a member buys a course with a coupon, after its questions, and credits': async (stage) => {
    const coupons = couponsOf(communityBy(stage.platform.service.world, demoId('community riverside')));
    coupons.push(...coupons.slice(0, 1).map((run10) => ({ ...run10, ...FIVE_OFF_FOR_ALL })));
    const page = await stage.openApp({
      as: 'member',
      path: `/buy/${demoId('course riverside half-marathon')}`,
    });
    await button(page, 'Pay ₹1,424.05').waitFor();
    await page.getByText('Have a coupon?').click();
    await page.getByRole('textbox', { name: 'Coupon code' }).fill('run10');
    await button(page, 'Apply').click();
    await button(page, 'Pay ₹1,349.10').click();
    await page.getByRole('textbox', { name: 'Your longest run, in km' }).fill('12');
    for (const choice of ['Three', 'None of these']) await page.getByText(choice, { exact: true }).click();
    const payment = await openPayment(page, 'Continue');
    await see(payment, '₹1,349.10');
    await leave(payment, 'Pay');
    await button(page, 'Start the course').waitFor();

    await page.goto(`${stage.web}/buy/${demoId('product credits 100')}?credits=1`);
    await leave(await openPayment(page, 'Pay ₹100'), 'Pay');
    await see(page, 'You now have 240 credits.');
  },
};
