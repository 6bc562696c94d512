/** @jest-environment node */
import { callApi } from '@/scripts/lib/callApi';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';

import { gstinOf } from '../creators/gstinOf';
import { demoId } from '../frame/ids';
import { orderPlan } from '../money/groupPlans';
import { settleOrder } from '../money/settleOrder';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
// One service runs for the whole file, and void keeps the hook from handing it on as its result.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

/**
 * Reads the PDF as plain text, so the checks below work only while the page's text is stored
 * uncompressed.
 */
async function billOf(path: string) {
  const { url } = platform;
  const { accessToken } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf('member') });
  const headers = { authorization: `Bearer ${accessToken}` };
  return (await fetch(`${url}/v1/me/${path}/invoice.pdf`, { headers })).text();
}

test('a bill stays as it was issued, and so does the tax in what was earned', async () => {
  const { world } = platform.service;
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const riverside = communityBy(world, demoId('community riverside'));
  const squad = riverside.groups.find(({ id }) => id === demoId('group riverside squad'))!;
  // This is the service's own record, not a copy: what is set on it below counts at once for the
  // running service.
  const gst = gstinOf(personBy(world, riverside.creatorId));
  const { gstLast30Paise } = await creator('GET /v1/me/earnings');
  expect(gstLast30Paise).toBeGreaterThan(0);

  const { name } = riverside;
  const { gstin } = gst;
  // The number is gone only while the order is made and settled. Once it is back, the bill must
  // still show none, and the tax earned must not grow by this sale.
  gst.gstin = null;
  const { plan, order } = orderPlan(world, personBy(world, personId('arjun')), squad.productId!);
  settleOrder(world, order.id);
  gst.gstin = gstin;
  riverside.name = 'Hillside Runners';
  // Name and interval change on a copy, so a product object that is shared elsewhere stays as it
  // was.
  plan.product = { ...plan.product, name: 'Marathon squad', interval: 'year' };

  expect((await creator('GET /v1/me/earnings')).gstLast30Paise).toBe(gstLast30Paise);
  expect((await member('GET /v1/me/orders')).orders[0]).toMatchObject({ id: order.id, sellerName: name });
  // The plan's invoice has the id of its order, so one payment can be read at two paths.
  const paths = [`orders/${order.id}`, `subscriptions/${plan.id}/invoices/${order.id}`];
  for (const path of paths) {
    const bill = await billOf(path);
    expect(bill).toContain(`(Sold by: ${name})`);
    // PDF puts its strings in brackets, so this matches the whole heading and would fail on "Tax
    // invoice".
    expect(bill).toContain('(Invoice)');
    expect(bill).not.toContain('GSTIN');
    expect(bill).not.toMatch(/one year|Marathon/);
  }

  const firm = { gstin: '27AAPFU0939F1ZV', company: 'Patel Traders' };
  const billTo = (buyer: typeof firm) =>
    member(`POST /v1/communities/${riverside.id}/market/orders/${order.id}/invoice-buyer`, buyer);
  await billTo(firm);
  // No bracket may open between the two except the one before GSTIN, so the number has to be the
  // very next text on the page.
  for (const path of paths)
    expect(await billOf(path)).toMatch(/\(Billed to: Patel Traders\)[^(]+\(GSTIN 27AAPFU0939F1ZV\)/);
  // A company without a number is refused, while leaving both empty takes the firm off the bill
  // again.
  expect((await billTo({ ...firm, gstin: '' })).code).toBeDefined();
  await billTo({ gstin: '', company: '' });
  for (const path of paths) expect(await billOf(path)).not.toContain('GSTIN');
});
