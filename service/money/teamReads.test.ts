/** @jest-environment node */
import type { LedgerLine, Payout, PayoutStatement } from '@/contract/earnings';
import type { ReportGroup } from '@/contract/moderation';
import type { CommunityOrder } from '@/contract/teamOrders';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { personBy } from '../world/access';
import { personId } from '../world/people';
import { freeHeld } from './freeHeld';
import { ledgerOf } from './ledger';
import { sold } from './sold';

const C = `/v1/communities/${demoId('community riverside')}`;

let platform: RunningService;
let creator: Awaited<ReturnType<typeof callerAs>>;
// All tests share one running service and its world, so what one test changes is there for those
// after it. Port 0 asks the system for any free port.
beforeAll(async () => {
  platform = await startService({ port: 0 });
  creator = await callerAs(platform.url, 'creator');
});
afterAll(() => platform.stop());

/**
 * Reads the whole statement by following `nextCursor` until there is none. The small limit of 7
 * makes longer statements cross page borders. `more` goes into the query as it stands, so it must
 * begin with `&`.
 */
async function statement(more = '') {
  const lines: LedgerLine[] = [];
  let cursor = '';
  do {
    const page = await creator(`GET /v1/me/earnings/statement?window=year&type=all&limit=7${more}${cursor}`);
    lines.push(...page.lines);
    cursor = page.nextCursor && `&cursor=${page.nextCursor}`;
  } while (cursor);
  return lines;
}

/**
 * Payout lines count as negative amounts here, so the sum is what remains after them.
 */
const sum = (lines: readonly LedgerLine[]) =>
  lines.reduce((paise, { availablePaise }) => paise + availablePaise, 0);

test('the statement’s pages and the payouts add up to what is available', async () => {
  const lines = await statement();
  // A line that came on two pages would make the set smaller than the list.
  expect(new Set(lines.map(({ id }) => id)).size).toBe(lines.length);
  expect((await creator('GET /v1/me/earnings')).availablePaise).toBe(sum(lines));

  const first = await creator('GET /v1/me/payouts?limit=20');
  const rest = await creator(`GET /v1/me/payouts?limit=20&cursor=${first.nextCursor}`);
  // The first entry is the payout still to come and must carry the whole balance. The others are
  // compared with the ledger one by one.
  const [next, ...payouts]: Payout[] = [...first.payouts, ...rest.payouts];
  expect(next).toMatchObject({ status: 'scheduled', amountPaise: sum(lines) });
  // A payout line of -50000 paise stands for a payout of 50000, hence the minus. `toEqual` also
  // compares the order, so both lists must run the same way.
  const paid = lines.filter(({ kind }) => kind === 'payout').map(({ availablePaise }) => -availablePaise);
  expect(payouts.map(({ amountPaise }) => amountPaise)).toEqual(paid);
  expect(payouts.map(({ status }) => status)).toContain('reversed');
  // A sample: the scheduled payout, two of the first that follow it and the last in the list. The
  // parts of each must add up to its amount.
  for (const { id, amountPaise } of [next!, payouts[0]!, payouts[2]!, payouts.at(-1)!]) {
    const { lines: parts }: PayoutStatement = await creator(`GET /v1/me/payouts/${id}/statement`);
    expect(parts.reduce((paise, part) => paise + part.amountPaise, 0)).toBe(amountPaise);
  }

  const ofOne = await statement(`&communityId=${demoId('community riverside')}`);
  expect(
    (await creator(`GET /v1/me/earnings?communityId=${demoId('community riverside')}`)).availablePaise,
  ).toBe(sum(ofOne));
  // If the service ignored `communityId`, the check above would compare the full balance with the
  // full statement and still pass. This one would then fail.
  expect(sum(ofOne)).not.toBe(sum(lines));
  const other = await callerAs(platform.url, 'moderator');
  expect(
    await other(`GET /v1/me/earnings/statement?communityId=${demoId('community riverside')}`),
  ).toMatchObject({ code: 'creator.only' });
});

test('a release holds nothing any more', async () => {
  const { world } = platform.service;
  // Without a held line there would be nothing to release, and the rest of the test would prove
  // nothing.
  const held = ledgerOf(world).some(({ heldPaise }) => heldPaise > 0);
  expect(held).toBe(true);
  // `sold` is one table for the whole process. `heldFor` is replaced just for the call of
  // `freeHeld`, so that no product has a reason to be held, and is then put back for the tests
  // that follow.
  const before = sold.product!.heldFor;
  sold.product!.heldFor = () => null;
  freeHeld(world, personBy(world, personId('meera')).id);
  sold.product!.heldFor = before;
  // Reads the result through the service, not from the world, so the `kind` filter is tested too.
  // The money must now count as available and no longer as held.
  const [release] = await statement('&kind=release');
  expect(release).toMatchObject({ kind: 'release', heldPaise: 0 });
  expect(release!.availablePaise).toBeGreaterThan(0);
});

test('the team reads orders with their buyers, page by page, but for those that lapsed', async () => {
  const first = await creator(`GET ${C}/orders?limit=5`);
  // The second page starts from the first one's `nextBefore`; an order on both pages would show up
  // as a repeated id below.
  const rest = await creator(`GET ${C}/orders?limit=50&before=${first.nextBefore}`);
  const orders: CommunityOrder[] = [...first.orders, ...rest.orders];
  expect(new Set(orders.map(({ id }) => id)).size).toBe(orders.length);
  expect(orders.find(({ id }) => id === demoId('order riverside paid'))!.buyer.name).toBe('Arjun Patel');
  const ids = orders.map(({ id }) => id);
  expect(ids).toContain(demoId('order riverside unpaid'));
  expect(ids).not.toContain(demoId('order riverside lapsed'));
  expect((await creator(`GET ${C}/orders?status=shipped`)).orders).toHaveLength(1);
});

test('subscribers are read by how their plan stands', async () => {
  // For `past_due` and `grace` this needs a plan that is not closed, since `statusNow` shows
  // closed ones as `expired`. An empty answer fails as well.
  for (const status of ['active', 'trialing', 'past_due', 'grace', 'paused']) {
    const { subscriptions } = await creator(`GET ${C}/subscriptions?status=${status}`);
    expect(subscriptions.map((plan: CommunitySubscription) => plan.status)).toContain(status);
    expect(subscriptions[0]).toMatchObject({ member: { alias: expect.any(String) } });
  }
});

test('reports about one thing are one group, which tells nobody who reported', async () => {
  const groups: ReportGroup[] = await creator(`GET /v1/communities/${demoId('community chalk')}/reports`);
  // An array in `toMatchObject` must match in length and order, so a third group, or two groups
  // for the same message, would fail here.
  expect(groups).toMatchObject([
    { targetKind: 'message', reports: 2, message: { isReply: false }, member: { alias: expect.any(String) } },
    { targetKind: 'community', reports: 1, message: null, member: null },
  ]);
  // Searching the whole answer as text finds the reporter's id at whatever depth it might appear.
  expect(JSON.stringify(groups)).not.toContain(personId('neha'));
});

test.each(['orders', 'subscriptions', 'integrations/buyer-data', 'links', 'imports'])(
  'members cannot read %s',
  async (path) => {
    const member = await callerAs(platform.url, 'member');
    expect((await member(`GET ${C}/${path}`)).code).toMatch(/^(staff|creator)\./);
    // The creator reads the same path without an error code, which shows that the member was
    // refused for their role and not for a wrong path.
    expect((await creator(`GET ${C}/${path}`)).code).toBeUndefined();
  },
);
