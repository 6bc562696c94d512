/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { auditOf } from '../communities/audit';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { formsOf } from '../intake/storedForms';
import { seriesIds } from '../tests/storedTests';
import { heldPaiseOf, ledgerOf } from '../money/ledger';
import { settleOrder } from '../money/settleOrder';
import { orderBy } from '../money/storedOrders';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { courierOf } from './courier';
import { opensWith } from './opensByItself';
import { productsOf } from './storedProducts';
import { demoProductId } from './demoProductList';

const communityId = demoId('community riverside');

let platform: RunningService;
// Port 0 lets the system choose a free port, so the address has to be read from platform.url.
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());
// The tests change orders, prices and permissions directly in the world, and count on the demo
// data being back for the next one.
beforeEach(() => platform.service.reset());

/**
 * Adds the status to the answer's own fields as http, so that one toMatchObject can check both. An
 * answer that is not JSON makes this throw.
 */
async function post(path: string, body: object, token?: string) {
  const headers = { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
  const answer = await fetch(platform.url + path, { method: 'POST', headers, body: JSON.stringify(body) });
  return { ...(await answer.json()), http: answer.status };
}

/**
 * Signs in anew for each call, as the creator unless told otherwise, and posts to one demo order.
 * The key is the one from the list of demo orders.
 */
async function act(key: string, what: string, body: object = {}, who: PersonName = 'creator') {
  const { accessToken } = await post('/v1/auth/login', signInOf(who));
  const orders = `/v1/communities/${communityId}/market/manage/orders`;
  return post(`${orders}/${demoId(`order riverside ${key}`)}/${what}`, body, accessToken);
}

// Each row gives a title, the key of a demo order, the last part of the path, the body and the
// expected status. The last row fails because the seller has not yet accepted that return.
test.each([
  ['a step back', 'shipped', 'status', { status: 'packed' }, 409],
  ['packing what is not paid', 'unpaid', 'status', { status: 'packed' }, 409],
  ['a courier for a shipped parcel', 'shipped', 'shipment', {}, 409],
  ['a second decision', 'return approved', 'return/decision', { approve: true }, 409],
  ['a parcel that nobody asked back', 'return asked', 'return/received', {}, 409],
])('%s is refused', async (_, key, what, body, http) => {
  expect(await act(key, what, body)).toMatchObject({ http });
});

test('a parcel that was marked as delivered by mistake is on its way again, with its money and its days for a return', async () => {
  const { world } = platform.service;
  const order = orderBy(world, demoId('order riverside shipped'));
  // A function, because the ledger grows with each step: the held sum has to be worked out again
  // after each one.
  const held = () => heldPaiseOf(ledgerOf(world).filter(({ ofOrder }) => ofOrder === order.id));
  const before = held();
  expect(before).toBeGreaterThan(0);
  await act('shipped', 'status', { status: 'delivered' });
  expect(held()).toBe(0);
  // The body of take-back names the step that is undone, not the one to go back to. Undoing
  // "delivered" leads to "shipped".
  expect(await act('shipped', 'take-back', { status: 'delivered' })).toMatchObject({ status: 'shipped' });
  // Delivery let the held money go, so taking it back has to hold the same sum again.
  expect(held()).toBe(before);
  expect(notificationsOf(world).get(order.buyerId)![0]!.body).toMatch(/^It is still to come/);
  // A colleague presses the same.
  expect((await act('shipped', 'take-back', { status: 'delivered' })).http).toBe(409);
  expect(await act('shipped', 'status', { status: 'delivered' })).toMatchObject({ status: 'delivered' });
  expect(held()).toBe(0);

  // The world's own event is changed in place: the latest delivery now lies eight days back, which
  // is too long ago to undo.
  const delivered = order.events.findLast(({ status }) => status === 'delivered')!;
  delivered.at = new Date(Date.now() - 8 * 86_400_000).toISOString();
  expect((await act('shipped', 'take-back', { status: 'delivered' })).http).toBe(409);
  // This parcel has arrived as well, but its buyer has asked to return it, so its delivery can no
  // longer be undone.
  expect((await act('return asked', 'take-back', { status: 'delivered' })).http).toBe(409);
});

test('a parcel that was not sent after all has a new day by which its money goes back', async () => {
  const order = orderBy(platform.service.world, demoId('order riverside paid'));
  // Both dates go back 15 days, so the parcel is long overdue when the tasks run and give the
  // order its sendBy.
  order.paidAt = order.parcel!.shipBy = new Date(Date.now() - 15 * 86_400_000).toISOString();
  runTasks(platform.service.world);
  const { sendBy } = order;
  await act('paid', 'status', { status: 'packed' });
  await act('paid', 'take-back', { status: 'packed' });
  // Packing and unpacking must not win the seller time: sendBy is the same as before. The dates
  // are ISO strings, which sort as text in the order of time.
  expect([sendBy! > order.paidAt, order.sendBy]).toEqual([true, sendBy]);
  await act('paid', 'status', { status: 'shipped' });
  runTasks(platform.service.world);
  // Its day came while nobody looked for it.
  order.sendBy = order.paidAt;
  await act('paid', 'take-back', { status: 'shipped' });
  runTasks(platform.service.world);
  // The parcel had been shipped, so its past sendBy must not send the money back as soon as
  // shipping is undone. The order is paid again, with a day that lies ahead.
  expect([order.status, order.sendBy! > new Date().toISOString()]).toEqual(['paid', true]);
});

test('a buyer cannot approve their own return', async () => {
  // The creator may make the same call on the same order, so the 403 comes from who asks and not
  // from the state of the return.
  expect((await act('return asked', 'return/decision', { approve: true }, 'member')).http).toBe(403);
});

test('a refused answer leaves the return open, and a declined one moves no money', async () => {
  // The first asks for far more than a cap costs, the second wants to wait for the parcel but
  // gives no address to post it to. Both are tried on one order, and the decision that follows
  // succeeds only because neither closed the return.
  for (const wrong of [{ refundPaise: 10_000_000 }, { waitForParcel: true }])
    expect((await act('return asked', 'return/decision', { approve: true, ...wrong })).http).toBeGreaterThan(
      399,
    );
  expect(await act('return asked', 'return/decision', { approve: false })).toMatchObject({
    status: 'delivered',
    refundedPaise: 0,
    return: { status: 'rejected' },
  });
});

test('money that went back before the parcel came goes back once', async () => {
  // Without waitForParcel the money goes back at once, and it is the whole total, postage
  // included.
  const order = await act('return asked', 'return/decision', { approve: true, returnAddress: '3 Ghat Road' });
  expect(order).toMatchObject({ status: 'refunded', refundedPaise: order.totalPaise });
  // The seller may still confirm the parcel afterwards. That is accepted once and leaves the
  // refunded sum as it was; a second time is refused.
  expect(await act('return asked', 'return/received')).toMatchObject({ refundedPaise: order.totalPaise });
  expect((await act('return asked', 'return/received')).http).toBe(409);
});

test('what somebody has to hand over waits for its seller, and holds back a creator who would leave', async () => {
  const { world } = platform.service;
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const C = `/v1/communities/${communityId}`;
  // The body comes last, so a caller can replace the price and the status that are filled in here.
  const make = (body: object) =>
    creator(`POST ${C}/market/manage/products`, { pricePaise: 10_000, status: 'active', ...body });
  const product = (key: string) =>
    productsOf(communityBy(world, communityId)).find(({ id }) => id === demoProductId('riverside', key))!;

  // A bottle comes with a program, and a bundle has a file beside what is sent by hand.
  opensWith.push((_, productId) => productId === product('bottle').id);
  // Has no file, and nothing opens it, so its seller has to send something. In the bundle below it
  // stands beside the plan, which does have a file.
  const byHand = await make({ kind: 'digital', name: 'A plan of your own' });
  const items = [{ productId: byHand.id }, { productId: product('plan').id }];
  const bundle = await make({ kind: 'digital', name: 'Both plans', bundle: { items } });
  // Settles the order directly in the world, in place of a payment. It needs an address only where
  // something is posted, as with the bottle.
  const buy = async (productId: string, more = {}) => {
    const body = { items: [{ productId, quantity: 1 }], ...more };
    return settleOrder(world, (await member(`POST ${C}/market/orders`, body)).orderId).id;
  };
  const shippingAddress = orderBy(world, demoId('order riverside paid')).parcel!.shippingAddress;
  const waiting = [await buy(product('bottle').id, { shippingAddress }), await buy(bundle.id)];
  // opensWith is a list shared by the whole module, so the test takes out the entry it has put in.
  opensWith.pop();

  const { orders } = await creator(`GET ${C}/market/manage/orders?tab=new`);
  // The demo data has new orders of its own, so the test asks whether these two are among them and
  // not for an exact list.
  expect(orders.map(({ id }: { id: string }) => id)).toEqual(expect.arrayContaining(waiting));
  const { blockers } = await creator('GET /v1/me/deletion-blockers');
  // What is on its way waits for its seller to say that it has arrived.
  expect(blockers.map(({ targetId }: { targetId: string }) => targetId)).toEqual(
    expect.arrayContaining([...waiting, demoId('order riverside shipped')]),
  );
});

test('tests that are bought open by themselves: there is nothing to hand over', async () => {
  const { world } = platform.service;
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const orders = `GET /v1/communities/${demoId('community chalk')}/market/manage/orders`;
  const before = (await creator(orders)).counts;
  // The first test series of the community; the order names it by its product id.
  const [productId] = seriesIds(communityBy(world, demoId('community chalk')));
  settleOrder(world, (await member('POST /v1/orders', { productId })).orderId);
  // All counts are compared, not just the one that goes up: an order that also showed up as new
  // would fail here.
  expect((await creator(orders)).counts).toEqual({ ...before, delivered: before.delivered + 1 });
});

test('a free week in a group is there at once: its seller has nothing to send', async () => {
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  const C = `/v1/communities/${communityId}`;
  const orders = `GET ${C}/market/manage/orders`;
  const before = (await creator(orders)).counts;
  const told = { kind: 'digital', name: 'Free week', pricePaise: 0, status: 'active' };
  const { id: productId } = await creator(`POST ${C}/market/manage/products`, told);
  const groups = [{ groupId: demoId('group riverside squad'), accessDays: 7 }];
  // The group has to be joined to the product before the order is made, since the access it brings
  // is what leaves the seller nothing to send.
  await creator(`PUT ${C}/products/${productId}/included-groups`, { groups });
  // Nothing is settled here, unlike in the test above: at a price of 0 the order is complete as
  // soon as it is placed.
  await member('POST /v1/orders', { productId });
  expect((await creator(orders)).counts).toEqual({ ...before, delivered: before.delivered + 1 });
});

test('no money goes back for a parcel that nobody confirmed: once it is overdue, its seller may say that it never came', async () => {
  const { world } = platform.service;
  const order = () => orderBy(world, demoId('order riverside return approved'));
  const back = () => order().parcel!.return!;
  const yesterday = new Date(Date.now() - 86_400_000).toISOString();
  const decline = () => act('return approved', 'return/decision', { approve: false });
  const creator = await callerAs(platform.url, 'creator');
  const toAnswer = async () =>
    (await creator(`GET /v1/communities/${communityId}/market/manage/orders`)).returnsToAnswer;
  const before = await toAnswer();

  // The demo return expires 11 days from now, so the seller cannot say yet that the parcel never
  // came.
  expect((await decline()).http).toBe(409);
  back().expiresAt = yesterday;
  // The tasks run twice on purpose: the single notification expected below shows that the second
  // run tells nobody again.
  runTasks(world);
  runTasks(world);
  // Being overdue decides nothing by itself. The return stays approved and no money moves until
  // the seller answers.
  expect([order().refundedPaise, back().status]).toEqual([0, 'approved']);
  expect(await toAnswer()).toBe(before + 1);
  const { notifications } = await creator('GET /v1/me/notifications');
  const told = notifications.filter(({ type }: { type: string }) => type === 'order.return_overdue');
  // toMatchObject also compares the length of a list, so this fails if the seller was told twice.
  expect(told).toMatchObject([{ body: expect.stringMatching(/^Arjun.* Has it come\? Then confirm it/) }]);
  expect(notificationsOf(world).get(personId('arjun'))![0]!.body).toMatch(/^Your return is still open/);

  expect(await decline()).toMatchObject({ status: 'delivered', return: { status: 'rejected' } });
  expect((await act('return approved', 'return/received')).http).toBe(409);

  // It came after all.
  await creator(`POST /v1/communities/${communityId}/orders/${order().id}/refund`, {
    reason: 'It came late',
  });
  // No amount was given, so the whole order goes back: 59_900 for the T-shirt and 4900 for
  // postage. The return that had been declined becomes refunded.
  expect(back()).toMatchObject({ status: 'refunded', refundPaise: 64_800 });
  // The same call was refused while the return was declined. Now that it is refunded, the parcel
  // can be confirmed.
  expect((await act('return approved', 'return/received')).http).toBe(200);
});

test('whoever sends back another thing gets no money for it, and reads why', async () => {
  const { world } = platform.service;
  const answer = { approve: false, note: 'A plain coin came, not the silver one' };
  // A colleague's old page still asks whether to accept it.
  expect((await act('return approved', 'return/decision', answer)).http).toBe(409);
  // Says that a parcel did come, but with something else in it. This is what allows declining an
  // accepted return before it has expired.
  const wrong = { ...answer, otherCame: true };
  // receivedAt is filled although the return is declined, because something did arrive.
  expect(await act('return approved', 'return/decision', wrong)).toMatchObject({
    status: 'delivered',
    refundedPaise: 0,
    return: { status: 'rejected', decisionNote: answer.note, receivedAt: expect.any(String) },
  });
  expect(notificationsOf(world).get(personId('arjun'))![0]!.body).toBe(
    `Something else came back, so the return was declined: ${answer.note}`,
  );
  expect((await act('return approved', 'return/received')).http).toBe(409);
});

test('a return that nobody has answered for two weeks is brought up once, and its parcel after that', async () => {
  const { world } = platform.service;
  const back = orderBy(world, demoId('order riverside return asked')).parcel!.return!;
  // Runs the tasks and then counts what the creator has been told, as a pair: returns asked for,
  // returns overdue. Calling it is therefore a step of the test and not just a look.
  const told = () => {
    runTasks(world);
    const types = notificationsOf(world)
      .get(personId('meera'))!
      .map(({ type }) => type);
    return ['order.return_requested', 'order.return_overdue'].map(
      (type) => types.filter((each) => each === type).length,
    );
  };
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
  // The demo data may bring such notifications along, so the test compares with these first
  // counts.
  const [asked, overdue] = told() as [number, number];

  back.createdAt = daysAgo(13);
  expect(told()).toEqual([asked, overdue]);
  // At 13 days nothing was said, at 15 the question is brought up again. The call after the next
  // shows that it happens once.
  back.createdAt = daysAgo(15);
  expect(told()).toEqual([asked + 1, overdue]);
  expect(told()).toEqual([asked + 1, overdue]);

  // From here the return is accepted and waits for its parcel, so another date counts: expiresAt
  // in place of createdAt.
  await act('return asked', 'return/decision', {
    approve: true,
    waitForParcel: true,
    returnAddress: '3 Ghat Road',
  });
  back.expiresAt = daysAgo(1);
  expect(told()).toEqual([asked + 1, overdue + 1]);
});

test('whose return is accepted hears until when to post it', async () => {
  const { world } = platform.service;
  const told = () => notificationsOf(world).get(personId('arjun'))![0]!.body;
  const wait = { approve: true, waitForParcel: true, returnAddress: '3 Ghat Road', note: 'Sorry' };
  await act('return asked', 'return/decision', wait);
  // The pattern covers the whole message, from the short name of the weekday to the seller's note
  // after the colon.
  expect(told()).toMatch(
    /^Your return was accepted\. Post it back by \w{3}, .*\. Then you get your money: Sorry$/,
  );
});

test('a return that is paid back at once is told of once, and its seller knows', async () => {
  const { world } = platform.service;
  const count = () =>
    ['arjun', 'meera'].map((who) => notificationsOf(world).get(personId(who as 'arjun'))!.length);
  const [buyer, seller] = count();
  await act('return asked', 'return/decision', { approve: true });
  // The buyer gets one message for the acceptance and the refund together. The seller made the
  // decision and gets none.
  expect(count()).toEqual([buyer! + 1, seller]);
  expect(notificationsOf(world).get(personId('arjun'))![0]!.body).toMatch(/ is on its way back to you$/);
});

test('whoever packs an order reads what was answered for its things, and no other answers', async () => {
  const { world } = platform.service;
  const C = `/v1/communities/${communityId}`;
  const order = orderBy(world, demoId('order riverside shipped'));
  const [creator, packer] = [
    await callerAs(platform.url, 'creator'),
    await callerAs(platform.url, 'moderator'),
  ];
  // Leaves the moderator with orders.manage alone, so that what they may read below comes from the
  // order and from no wider permission.
  communityBy(world, communityId).team.find((grant) => grant.personId === personId('sunita'))!.permissions = [
    'orders.manage',
  ];
  const cap = demoProductId('riverside', 'cap');
  // Puts a cap inside the first item. Its questions have to be found through the bundle, as the
  // order has no line for a cap.
  order.items[0]!.bundled = [{ productId: cap, name: 'Club cap', kind: 'physical', months: null }];
  const fields = [{ key: 'name', type: 'text', label: 'Which name do we print?', required: true }];
  const ask = (ownerType: string, ownerId: string) =>
    creator(`POST ${C}/intake-forms`, { ownerType, ownerId, title: 'Print', when: 'after_pay', fields });
  const answersIn = async () => (await packer(`GET ${C}/market/manage/orders/${order.id}`)).answers;
  // The second form belongs to something that is not in this order. It is there to show that its
  // answers stay hidden from the packer.
  const [print, course] = [await ask('product', cap), await ask('product', 'a course')];
  // The form is listed before anybody has answered it, with null for the answer.
  expect(await answersIn()).toEqual([{ productId: cap, name: 'Club cap', answerId: null }]);

  // Written into the store directly, and to both forms with the same order id. The order id alone
  // must therefore not be enough to open an answer.
  const answer = {
    personId: order.buyerId,
    opened: false,
    updatedAt: order.createdAt,
    forItem: null,
    orderId: order.id,
  };
  for (const { id } of [print, course])
    formsOf(communityBy(world, communityId))
      .find((form) => form.id === id)!
      .answers.push({ ...answer, id: `answer ${id}`, fields: fields as never, values: { name: 'ARJUN 42' } });
  const [{ answerId }] = await answersIn();
  // The ids made above contain a space, so they have to be encoded for the path.
  const read = (id: string) => packer(`GET ${C}/intake-answers/${encodeURIComponent(id)}`);
  expect((await read(answerId)).items).toMatchObject([{ value: 'ARJUN 42' }]);
  expect((await read(`answer ${course.id}`)).code).toBe('intake.not_found');
  // Reading the answers for one order does not open the form's full list of answers.
  expect((await packer(`GET ${C}/intake-forms/${print.id}/answers`)).code).toBe('staff.not_allowed');

  // What went back before it was sent took its answers along: no page may ask for them.
  Object.assign(order, { status: 'refunded', events: [] });
  // With its events emptied, nothing in the order says that it was ever sent. The answer that
  // could be read a moment ago is now gone for the packer.
  expect((await read(answerId)).code).toBe('intake.not_found');
  expect(await answersIn()).toEqual([]);
});

test('whoever orders the same again is asked again, and each order has its own answer', async () => {
  const { world } = platform.service;
  const C = `/v1/communities/${communityId}`;
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const productId = demoProductId('riverside', 'bottle');
  const owner = { ownerType: 'product', ownerId: productId };
  const fields = [{ key: 'name', type: 'text', label: 'Which name do we print?', required: true }];
  const form = await creator(`POST ${C}/intake-forms`, {
    ...owner,
    title: 'Print',
    when: 'before_pay',
    fields,
  });
  // Without an order id the answer is for the next purchase. With one it belongs to that order.
  const tell = (name: string, orderId?: string) =>
    member(`POST ${C}/intake-forms/${form.id}/answers`, { answers: { name }, uploadIds: [], orderId });
  // Asks as the buyer, either about one order or, without an id, about the purchase that is still
  // to come.
  const isAnswered = async (orderId?: string) =>
    (await member(`GET ${C}/intake-owners/product/${productId}${orderId ? `?orderId=${orderId}` : ''}`)).form
      .myAnswerId !== null;
  const { shippingAddress } = orderBy(world, demoId('order riverside paid')).parcel!;
  async function order(name?: string) {
    if (name) await tell(name);
    // From the second order on, this also checks that the order before has used up its answer:
    // without a new name the form has to be open again.
    expect(await isAnswered()).toBe(name !== undefined);
    const body = { items: [{ productId, quantity: 1 }], shippingAddress };
    return settleOrder(world, (await member(`POST ${C}/market/orders`, body)).orderId).id;
  }
  const orders = `${C}/market/manage/orders`;
  // Takes the seller's way to the answer, from the order's page to the answer it names, so a
  // mix-up between orders would show.
  const printed = async (id: string) => {
    const [{ answerId }] = (await creator(`GET ${orders}/${id}`)).answers;
    return (await creator(`GET ${C}/intake-answers/${answerId}`)).items[0].value;
  };
  // The same name again is a new answer.
  const three = [await order('Aai'), await order('Tara'), await order('Tara')];
  // Its questions were not asked before it was paid: they are on its page.
  const last = await order();
  // An answer given before paying stays with its order. The last order was placed without one and
  // is still open.
  expect([await isAnswered(three[0]), await isAnswered(last)]).toEqual([true, false]);
  await tell('Baba', last);
  expect([await isAnswered(last), await isAnswered()]).toEqual([true, false]);
  // What was told for an order that was never paid is asked again, too.
  await tell('Kaka');
  const { answers } = formsOf(communityBy(world, communityId)).find(({ id }) => id === form.id)!;
  // Relies on new answers being added at the end, so the last one is "Kaka". It is made a day old,
  // and then no longer counts for the next purchase.
  answers.at(-1)!.updatedAt = new Date(Date.now() - 86_400_000).toISOString();
  expect(await isAnswered()).toBe(false);
  // Four orders, each with its own name, the repeated one included. "Kaka" belongs to none of
  // them.
  expect(await Promise.all([...three, last].map(printed))).toEqual(['Aai', 'Tara', 'Tara', 'Baba']);
  // A wrong name is corrected until it is packed, and its seller hears of it, once.
  await tell('Baba ji', last);
  // The seller reads the answers between the two sendings. The second one changes nothing, so it
  // must not make news again.
  await creator(`GET ${C}/intake-forms/${form.id}/answers`);
  await tell('Baba ji', last);
  expect(await printed(last)).toBe('Baba ji');
  // The quotes matter: "Baba ji" may be there, but the whole value "Baba" must be gone, as a
  // correction replaces the old answer.
  expect(JSON.stringify(answers)).not.toContain('"Baba"');
  const { notifications } = await creator('GET /v1/me/notifications');
  const news = notifications.filter(({ type }: { type: string }) => type === 'order.answers_changed');
  expect(news).toMatchObject([{ link: expect.stringMatching(last) }]);
  await creator(`POST ${orders}/${last}/status`, { status: 'packed' });
  expect((await tell('Dada', last)).code).toBe('order.moved_on');
});

test('a wrong size, or a slip on the card of a gift, is put right for the same price until it is packed', async () => {
  const { world } = platform.service;
  const C = `/v1/communities/${communityId}`;
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  // Needs a product with at least three sizes, which the club T-shirt has.
  const product = productsOf(communityBy(world, communityId)).find(({ variants }) => variants.length > 2)!;
  const [small, large, dear] = product.variants;
  // The stocks and prices are set by hand: small and large cost the same, and the third costs 100
  // paise more. One large is left, so the exchange takes the last.
  Object.assign(small!, { stock: 3 });
  Object.assign(large!, { stock: 1, pricePaise: small!.pricePaise });
  Object.assign(dear!, { stock: 9, pricePaise: small!.pricePaise + 100 });
  const { orderId } = await member(`POST ${C}/market/orders`, {
    items: [{ productId: product.id, variantId: small!.id, quantity: 1 }],
    shippingAddress: orderBy(world, demoId('order riverside paid')).parcel!.shippingAddress,
    parcelGift: { note: 'Happy birthday, Tanvi', hidePrice: true, wrap: false },
  });
  const [item] = settleOrder(world, orderId).items;
  const one = `${C}/market/orders/${orderId}`;
  const choose = (variantId: string) => member(`PUT ${one}/items/${item!.id}/variant`, { variantId });

  // A difference of one rupee is enough to refuse, since the order has already been paid.
  expect((await choose(dear!.id)).code).toBe('order.moved_on');
  expect(await choose(large!.id)).toMatchObject({ items: [{ variantLabel: large!.label }] });
  // The small one that was bought went from 3 to 2 and is back at 3. The large one went from 1 to
  // 0.
  expect([small!.stock, large!.stock]).toEqual([3, 0]);
  await member(`PUT ${one}/gift-note`, { note: 'Happy birthday, Tanvee' });
  expect(await creator(`GET ${C}/market/manage/orders/${orderId}`)).toMatchObject({
    items: [{ variantLabel: large!.label }],
    parcelGift: { note: 'Happy birthday, Tanvee', hidePrice: true },
  });
  const told = notificationsOf(world)
    .get(personId('meera'))!
    .filter(({ type, link }) => type === 'order.answers_changed' && link?.endsWith(orderId));
  // One for the size and one for the card. The refused exchange told the seller nothing.
  expect(told).toHaveLength(2);

  await creator(`POST ${C}/market/manage/orders/${orderId}/status`, { status: 'packed' });
  expect((await choose(small!.id)).code).toBe('order.moved_on');
  expect((await member(`PUT ${one}/gift-note`, { note: 'Too late' })).code).toBe('order.moved_on');
});

test('a wrong address is put right by its buyer alone, until the parcel is packed or a courier comes for it', async () => {
  const { world } = platform.service;
  const C = `/v1/communities/${communityId}`;
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const before = orderBy(world, demoId('order riverside paid')).parcel!.shippingAddress!;
  // The street and the phone change, the pincode stays: another pincode is refused further down.
  const right = { ...before, line1: '22, Panchavati', phone: '+919810000077' };
  const { orderId } = await member(`POST ${C}/market/orders`, {
    items: [{ productId: demoProductId('riverside', 'bottle'), quantity: 1 }],
    shippingAddress: before,
  });
  const order = settleOrder(world, orderId);
  const change = (shippingAddress: object, who = member) =>
    who(`PUT ${C}/market/orders/${orderId}/address`, { shippingAddress });

  // The seller may read this order but not change its address, and is answered as if there were no
  // such order.
  expect((await change(right, creator)).code).toBe('order.not_found');
  expect((await change({ ...right, pincode: '560001' })).code).toBe('market.pincode');
  expect((await change({ ...right, phone: '' })).code).toBe('validation.failed');
  // None of the three refused changes has left a part of itself behind.
  expect(order.parcel!.shippingAddress).toEqual(before);
  // The same change is sent twice at once, as by an impatient tap. The seller is told one time.
  await Promise.all([change(right), change(right)]);
  expect((await creator(`GET ${C}/market/manage/orders/${orderId}`)).shippingAddress).toEqual(right);
  const told = notificationsOf(world)
    .get(personId('meera'))!
    .filter(({ type, link }) => type === 'order.answers_changed' && link?.endsWith(orderId));
  expect(told).toHaveLength(1);

  // A booked courier closes the address even though the order is not packed yet. The booking is
  // then taken away, so that the next refusal comes from the packing alone.
  order.parcel!.shipment = { status: 'booked', labelUrl: null, pickupOn: null };
  expect((await change(before)).code).toBe('order.moved_on');
  order.parcel!.shipment = undefined;
  await creator(`POST ${C}/market/manage/orders/${orderId}/status`, { status: 'packed' });
  expect((await change(before)).code).toBe('order.moved_on');
  // Whoever heard nothing back sends the same again.
  expect(await change(right)).toMatchObject({ status: 'packed', shippingAddress: right });
});

test('what its seller sends by hand is sold again once it was sent, with answers of its own', async () => {
  const { world } = platform.service;
  const C = `/v1/communities/${communityId}`;
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  // Digital and without a file, so the order stays open until the seller marks it as delivered.
  const { id: productId } = await creator(`POST ${C}/market/manage/products`, {
    kind: 'digital',
    name: 'A month of coaching',
    pricePaise: 200_000,
    status: 'active',
  });
  const form = await creator(`POST ${C}/intake-forms`, {
    ownerType: 'product',
    ownerId: productId,
    title: 'Your month',
    when: 'before_pay',
    fields: [{ key: 'aim', type: 'text', label: 'What do you train for?', required: true }],
  });
  // Gives the refusal's code if the order was not accepted, and the order's id otherwise, so one
  // helper serves both outcomes.
  const buy = async (aim: string) => {
    await member(`POST ${C}/intake-forms/${form.id}/answers`, { answers: { aim }, uploadIds: [] });
    const placed = await member(`POST ${C}/market/orders`, { items: [{ productId, quantity: 1 }] });
    return placed.code ?? settleOrder(world, placed.orderId).id;
  };
  const orders = `${C}/market/manage/orders`;
  const sunita = personId('sunita');
  communityBy(world, communityId).team.find((grant) => grant.personId === sunita)!.permissions = [
    'orders.manage',
  ];
  const first = await buy('The hills');
  // Whoever looks after the orders hears of it as of a parcel.
  const link = `/community/${communityId}/market/manage/orders/${first}`;
  expect(notificationsOf(world).get(sunita)![0]).toMatchObject({ type: 'order.paid', link });
  // The first order has not been sent yet, so the same thing cannot be bought again. Marking it as
  // delivered is what allows the second.
  expect(await buy('The hills')).toBe('purchase.already_owned');
  await creator(`POST ${orders}/${first}/status`, { status: 'delivered' });
  const second = await buy('The marathon');
  // The second order now waits in its turn, and the other way to order refuses as well.
  expect((await member('POST /v1/orders', { productId })).code).toBe('purchase.already_owned');
  const aims = [first, second].map(async (id) => {
    const [{ answerId }] = (await creator(`GET ${orders}/${id}`)).answers;
    return (await creator(`GET ${C}/intake-answers/${answerId}`)).items[0].value;
  });
  expect(await Promise.all(aims)).toEqual(['The hills', 'The marathon']);
});

test('what the seller gives back by hand is not owed again once the parcel is due', async () => {
  const { world } = platform.service;
  const order = () => orderBy(world, demoId('order riverside return approved'));
  const back = () => order().parcel!.return!;
  const yesterday = new Date(Date.now() - 86_400_000).toISOString();
  // A round sum in place of the demo's 59_900, so that two refunds by hand can use it up exactly.
  back().refundDuePaise = 30_000;
  const creator = await callerAs(platform.url, 'creator');
  const refund = (amountPaise: number) =>
    creator(`POST /v1/communities/${communityId}/orders/${order().id}/refund`, {
      reason: 'Back',
      amountPaise,
    });
  await refund(20_000);
  // What was given by hand comes off what is due: 30_000 less 20_000 leaves 10_000.
  expect(back().refundDuePaise).toBe(10_000);
  await refund(10_000);
  back().expiresAt = yesterday;
  runTasks(world);
  // Nothing was due any more when the parcel's day had passed, so the tasks add nothing to the
  // 30_000 and just close the return.
  expect([order().refundedPaise, order().status, back().status]).toEqual([30_000, 'returned', 'refunded']);
});

test('a courier who is booked twice comes once, and the log says so', async () => {
  const community = () => communityBy(platform.service.world, communityId);
  courierOf(community()).account.status = 'connected';
  // The log may hold entries already. Cutting it at this length leaves those that the two bookings
  // make.
  const before = auditOf(community()).length;
  await act('paid', 'shipment');
  await act('paid', 'shipment');
  const { number } = orderBy(platform.service.world, demoId('order riverside paid'));
  // The list must have exactly one entry, so a second booking that was logged again would fail
  // here.
  expect(auditOf(community()).slice(before)).toMatchObject([
    { action: 'order.courier_booked', subject: number },
  ]);
});
