/** @jest-environment node */
import type { Notification } from '@/contract/notification';
import { callerAs } from '@/scripts/lib/callerAs';

import { gstinOf } from '../creators/gstinOf';
import { planOf } from '../creators/plans';
import { runTasks } from '../frame/everySecond';
import { paymentBy } from '../money/gateway';
import { settleOrder } from '../money/settleOrder';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { moment } from '../world/clock';
import { personBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
beforeEach(() => platform.service.reset());

const ends = { body: 'After that zelmora keeps 10% of memberships, not 5%', link: '/growth/plan' };

test.each([
  ['ends in three days', '+71h', false, [ends]],
  ['ends later', '+73h', false, []],
  ['is paid for another month', '+71h', true, []],
])('when Pro %s, its creator hears of the new fee once, or not at all', async (_, end, autoRenews, told) => {
  const { world } = platform.service;
  const plan = Object.assign(planOf(personBy(world, personId('meera'))), {
    autoRenews,
    planRenewsAt: moment(end),
  });
  const creator = await callerAs(platform.url, 'creator');
  const heard = async () => {
    runTasks(world);
    const { notifications } = await creator('GET /v1/me/notifications');
    return notifications.filter(({ type }: Notification) => type === 'account.pro_ends');
  };
  expect(await heard()).toMatchObject(told);
  expect(await heard()).toHaveLength(told.length);
  expect(plan.plan).toBe('pro');
});

test('nobody pays for Pro while support has closed their account; once they are back, it goes on', async () => {
  const { world } = platform.service;
  const creator = await callerAs(platform.url, 'creator');
  const meera = personBy(world, personId('meera'));
  const account = deletionOf(meera);
  Object.assign(account, { bySupport: true, purgeAfter: moment('+9d') });
  Object.assign(planOf(meera), { autoRenews: true, planRenewsAt: moment('40d') });
  const payments = async () => {
    runTasks(world);
    return (await creator('GET /v1/me/plan/payments')).payments.length;
  };
  expect(await payments()).toBe(2);
  account.purgeAfter = null;
  expect([await payments(), await payments()]).toEqual([3, 3]);
});

test('whoever approves automatic payments only after Pro has ended has Pro again, and pays for one month', async () => {
  const { world } = platform.service;
  const creator = await callerAs(platform.url, 'creator');
  const { checkout } = await creator('POST /v1/me/plan/auto-renew', { on: true });
  const plan = planOf(personBy(world, personId('meera')));
  plan.planRenewsAt = moment('1m');
  runTasks(world);
  expect(plan.plan).toBe('free');
  const before = (await creator('GET /v1/me/plan/payments')).payments.length;
  paymentBy(world, checkout.razorpaySubscriptionId)!.paid();
  runTasks(world);
  const { payments } = await creator('GET /v1/me/plan/payments');
  expect([plan.plan, plan.autoRenews, payments.length - before]).toEqual(['pro', true, 1]);
  expect((await creator(`GET /v1/orders/${payments[0].orderId}`)).invoiceBuyer).toEqual({
    gstin: '27AAPFU0939F1ZV',
    company: 'Meera Joshi',
  });

  // A number that was given back is on no further bill.
  gstinOf(personBy(world, personId('meera'))).gstin = null;
  const { orderId } = await creator('POST /v1/me/plan/upgrade', {});
  expect(settleOrder(world, orderId).invoiceBuyer).toBeUndefined();
});
