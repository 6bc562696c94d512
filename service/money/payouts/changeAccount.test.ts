/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../../frame/everySecond';
import { personBy } from '../../world/access';
import { personId, signIns } from '../../world/people';
import { type RunningService, startService } from '../../startService';
import { payoutAccountOf } from './payoutAccount';

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

/**
 * Written untidily to exercise the clean-up: the number becomes 50100123457788, shown by its last
 * four digits, and the IFSC becomes SBIN0001234.
 */
const account = {
  kind: 'bank',
  holderName: ' Meera ',
  accountNumber: '50100 12345 7788',
  ifsc: 'sbin0001234',
};

test('only the owner changes where money goes, and payouts pause for some days', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const send = (more: object) => creator('POST /v1/me/payout-account', { ...account, ...more });
  expect(await send({})).toMatchObject({ code: 'payout_account.proof_required' });
  expect(await send({ password: 'guess' })).toMatchObject({ code: 'payout_account.password_wrong' });
  // No password is sent here, yet the answer is about the IFSC, because the fields are checked
  // before the proof.
  expect(await send({ ifsc: 'SBIN1' })).toMatchObject({ code: 'payout_account.ifsc' });

  const before = await creator('GET /v1/me/earnings');
  expect(before.payout.state).toBe('ready');
  const { password } = signIns.find(({ who }) => who === 'creator')!;
  const changed = await send({ password });
  expect(changed).toMatchObject({
    maskedAccount: '••••7788',
    bankName: 'State Bank of India',
    status: 'pending',
  });
  // The earnings already show the new account and the pause, though the bank check has not run
  // yet.
  const after = await creator('GET /v1/me/earnings');
  expect(after).toMatchObject({
    payout: { state: 'paused', pauseDays: 3 },
    payoutAccount: { holderName: 'Meera' },
  });
  const { accountChangePause, payouts } = await creator('GET /v1/me/payouts?limit=20');
  // Both are ISO times, so comparing them as strings compares the moments.
  expect(after.payout.nextRunAt >= accountChangePause.until).toBe(true);
  expect(payouts[0].account.maskedAccount).toBe('••••7788');
  // The change puts a new object in place of the old account, so a payout sent earlier still holds
  // the old one.
  expect(payouts[1].account.maskedAccount).toBe('••••4417');

  // Thirty seconds ahead is past the 20 seconds that a check waits, so one run of the tasks
  // settles it.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30_000);
  runTasks(platform.service.world);
  jest.restoreAllMocks();
  const { notifications } = await creator('GET /v1/me/notifications');
  expect(notifications[0].body).toMatch(/was changed. Payouts go out again on .+ Not you\?/);

  // With a failed account no next payout is planned: the scheduled entry drops out and the former
  // second one comes first.
  payoutAccountOf(personBy(platform.service.world, personId('meera'))).account!.status = 'failed';
  const { payouts: sent } = await creator('GET /v1/me/payouts?limit=20');
  expect([payouts[0].status, sent[0].id]).toEqual(['scheduled', payouts[1].id]);
});
