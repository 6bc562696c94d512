/*
 * Runs the payment hooks against a service started for these tests, with the Razorpay sheet and
 * the Play client mocked. In the first group `mockSheet` decides how the payer leaves the sheet;
 * in the second `madeUpPlay` sells, and the tests answer the prompts through their stores. The
 * app's modules are loaded once and shared, so `beforeEach` resets the service, the purchases in
 * Play, the open payments and the session. Results are checked by outcome and by the credit
 * balance that the service reports.
 */
import { runInThisContext } from 'node:vm';

import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import type { OrderCheckout } from '@/contract/orders';
import type { PlayClient, PlayListeners, PlayPurchase, PlayRequest } from '@/device/pay/PlayClient';
import type { SheetOptions } from '@/device/pay/RazorpaySheet';
import { demoId } from '@/service/frame/ids';
import { signatureOf } from '@/service/money/gateway';
import { settleOrder } from '@/service/money/settleOrder';
import { ordersOf } from '@/service/money/storedOrders';
import { type RunningService, startService } from '@/service/startService';
import { personId } from '@/service/world/people';

/**
 * Jest hoists the mock factories above this and lets them refer to outer variables only when their
 * names begin with `mock`.
 */
const mockSheet = jest.fn();
let mockPlay: PlayClient | null;
jest.mock('@/device/pay/razorpay', () => ({
  nativeCheckoutAvailable: () => true,
  openNativeCheckout: mockSheet,
}));
// `mockPlay` is read at each call, so a test can swap the client, or set it to null, long after
// the modules were loaded.
jest.mock('@/device/pay/playBilling', () => ({ loadIap: async () => mockPlay }));

/**
 * Dynamic imports, because `beforeAll` must first put Node's network and the service's address in
 * place; modules may read both as they load.
 */
const load = async () => ({
  ...(await import('@/core/api/api')),
  ...(await import('@/core/cache/queryClient')),
  ...(await import('@/core/overlays/dialogs')),
  ...(await import('@/core/session/useAuth')),
  ...(await import('./usePayCheckout')),
  ...(await import('./buy/usePurchase')),
  ...(await import('./open/useOpenPayments')),
  ...(await import('./route/useCheckoutRoute')),
  ...(await import('./route/usePayPrompt')),
  ...(await import('./play/useStorePurchase')),
  ...(await import('./play/restorePlayPurchases')),
});

let platform: RunningService;
let app: Awaited<ReturnType<typeof load>>;
let inPlay: PlayPurchase[];
/**
 * Not reset between tests, so no two launches yield the same token.
 */
let purchasesMade = 0;

const pack = (credits: number) => demoId(`product credits ${credits}`);
const balance = async () => (await app.api.GET('/v1/me/credits')).data?.balance;

/** A Play in which every purchase succeeds, but for what its buyer still owns. */
function madeUpPlay(): PlayClient {
  const listeners = new Set<PlayListeners>();
  // A sku stays in here from its launch until it is finished as a consumable. Until then a second
  // launch of it throws `already-owned`.
  const owned = new Set<string>();
  const launch = async ({ sku, accountId, profileId }: PlayRequest) => {
    if (owned.has(sku)) throw Object.assign(new Error('Item already owned'), { code: 'already-owned' });
    owned.add(sku);
    const purchase: PlayPurchase = {
      sku,
      accountId,
      profileId,
      token: `token ${++purchasesMade}`,
      state: 'purchased',
      acknowledged: false,
      // Finishing with `false` acknowledges the purchase but leaves the sku owned.
      finish: async (consumable) => {
        purchase.acknowledged = true;
        if (consumable) owned.delete(sku);
      },
    };
    inPlay.push(purchase);
    // The purchase is in `inPlay` before listeners hear of it, and they hear of it before `launch`
    // resolves.
    for (const { onPurchase } of listeners) onPurchase(purchase);
  };
  return {
    start: async () => true,
    end: async () => undefined,
    // Lower case with a trailing space: the first Play test expects it to reach the server as
    // `country=IN`.
    storefront: async () => 'in ',
    products: async () => [],
    launch,
    listen(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    // Finished purchases are listed too, as `finish` does not take them out of `inPlay`. The code
    // under test has to tell what still needs handing in.
    owned: async () => inPlay,
    choiceProgram: async () => ({ available: true, drawnByApp: true }),
    createChoiceToken: async () => 'choice token',
    showChoiceInformation: async () => undefined,
    choiceImage: async () => null,
  };
}

beforeAll(async () => {
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  app = await load();
});
afterAll(() => platform.stop());
beforeEach(async () => {
  platform.service.reset();
  // Rules without `times` go on failing requests, so they are emptied here to keep one test's lost
  // network out of the next.
  platform.service.rules.splice(0);
  inPlay = [];
  mockPlay = madeUpPlay();
  // These payments are kept in the app, not in the service. One left over for the same pack could
  // make the next test's purchase look it up, or ask a question, before it opens.
  for (const { id } of app.useOpenPayments.getState().payments) app.forgetPayment(id);
  app.useAuth.setState({ session: null, status: 'signedOut' });
  const { data } = await app.api.POST('/v1/auth/login', {
    body: { phone: '+919810000002', password: 'demo-member' },
  });
  await app.useAuth.getState().setSession(data!);
});

async function answerDialog(answer: string) {
  await waitFor(() => expect(app.useDialogStore.getState().current).not.toBeNull());
  const { current, close } = app.useDialogStore.getState();
  // The dialog closes first and the button acts in the same tick. `askWhetherAgain` answers false
  // in a microtask after the close, so the button's `answer(true)` still comes before it. With an
  // `await` between the two steps, agreeing would count as a refusal.
  close();
  current?.buttons.find(({ label }) => label === answer)?.onPress?.();
}

describe('in the payment sheet', () => {
  const world = () => platform.service.world;
  async function makeOrder() {
    const { data } = await app.api.POST('/v1/orders', { body: { productId: pack(100) } });
    if (!data || data.free) throw new Error('There is something to pay');
    // The key must differ from `FAKE_KEY_ID`: with that one `usesHostedPage` chooses the web page,
    // and `mockSheet` is not called.
    return { ...data, keyId: 'live' };
  }
  const openPage = async (onPaid: () => void) =>
    (await renderHook(() => app.usePayCheckout(onPaid, pack(100)))).result;
  // The order exists before the sheet opens, so a case can act on it from inside the sheet, for
  // example settle it on the server and then reject as if it had been closed.
  async function pay(sheet: (options: SheetOptions, order: OrderCheckout) => unknown) {
    const order = await makeOrder();
    mockSheet.mockImplementation(async (options) => sheet(options, order));
    const onPaid = jest.fn();
    const result = await openPage(onPaid);
    return { outcome: await act(() => result.current.pay(order)), onPaid, result };
  }
  // The signature is computed from the service's own world and the order's id, so that its
  // verification accepts the payment.
  const signed = ({ order_id = '' }: SheetOptions) => ({
    razorpay_payment_id: 'pay_1',
    razorpay_signature: signatureOf(world(), order_id, 'pay_1'),
  });

  // The member starts with 140 credits and the pack holds 100: 240 means credited once, 140 not at
  // all. In the last case the sheet reports a close, yet the server already has the money, and
  // that decides.
  test.each<[string, Parameters<typeof pay>[0], string, number]>([
    ['a payment is proved to the server', signed, 'paid', 240],
    ['closing it pays nothing', () => Promise.reject({ code: 0 }), 'cancelled', 140],
    ['a refusal is a failure', () => Promise.reject({ code: 1, description: 'Declined' }), 'failed', 140],
    [
      'closing it after paying still counts',
      (_, { orderId }) => settleOrder(world(), orderId) && Promise.reject({ code: 0 }),
      'paid',
      240,
    ],
  ])('%s', async (_, sheet, expected, credits) => {
    const { outcome, onPaid, result } = await pay(sheet);
    // `Number(expected === 'paid')` asks for exactly one call of `onPaid` after a payment and none
    // otherwise.
    expect([outcome, onPaid.mock.calls.length, result.current.busy]).toEqual([
      expected,
      Number(expected === 'paid'),
      false,
    ]);
    expect(await balance()).toBe(credits);
  });

  // Each look at an order fails until the rules are emptied, as no `times` is set. The status
  // matters: `lookInto` takes a 404 for a cancelled order, but any other error for no answer.
  const loseTheLook = () => platform.service.rules.push({ method: 'GET', path: '/v1/orders/*', status: 504 });
  const ordersMade = () => ordersOf(world()).filter(({ buyerId }) => buyerId === personId('arjun')).length;

  test('a lost look after paying is made good later, also by another visit', async () => {
    // Only GET requests fail. The POST that verifies the signature gets through, so the server has
    // the payment while the phone cannot see it.
    loseTheLook();
    const { outcome, onPaid, result } = await pay(signed);
    expect([outcome, result.current.busy, result.current.label]).toEqual([
      'unconfirmed',
      false,
      'Checking your payment…',
    ]);
    const onPaidLater = jest.fn();
    const later = await openPage(onPaidLater);
    expect(later.current.label).toBe('Checking your payment…');
    platform.service.rules.splice(0);
    await waitFor(() => expect(onPaidLater).toHaveBeenCalledTimes(1), { timeout: 10_000 });
    // The first page is still mounted. Both wait under the same payment id, so the one end that is
    // found reaches each of them once.
    expect([onPaid.mock.calls.length, later.current.label]).toEqual([1, null]);
  }, 20_000);

  test.each([
    ['who would rather wait orders nothing', 1, 'Cancel', 'cancelled', 0, 0],
    ['who did not pay goes on, with the price on the button', 16, 'I did not pay, go on', 'paid', 1, 1],
  ])('before a second payment there is a question: %s', async (_, minutes, answer, expected, paid, made) => {
    const order = await makeOrder();
    app.rememberPayment({ orderId: order.orderId }, [pack(100)]);
    const at = Date.now() - minutes * 60_000;
    // `rememberPayment` stamps the present time, so the age is put in afterwards, before the page
    // is opened.
    app.useOpenPayments.setState(({ payments }) => ({ payments: payments.map((each) => ({ ...each, at })) }));
    const [before, onPaid] = [ordersMade(), jest.fn()];
    mockSheet.mockImplementation(async (options) => signed(options));
    const result = await openPage(onPaid);
    // `USUALLY_ARRIVES_MS` is 900,000 ms, or 15 minutes. At 1 minute the payment is still awaited;
    // at 16 it is late, and the label makes way for the price.
    const isLate = minutes > 15;
    expect(result.current).toMatchObject({
      earlier: isLate ? 'late' : 'awaited',
      label: isLate ? null : 'Checking your payment…',
    });
    // Passed as a function, so that no order is asked for until the earlier payment has been dealt
    // with. Its calls show whether the purchase went on.
    const makes = jest.fn(makeOrder);
    const outcome = await act(async () => {
      // Not awaited yet: the press waits for the dialog, which the next line answers.
      const paying = result.current.pay(makes);
      await answerDialog(answer);
      return paying;
    });
    expect(outcome).toBe(expected);
    expect([onPaid.mock.calls.length, makes.mock.calls.length]).toEqual([paid, made]);
    // The same order is taken up, not a second one.
    expect(ordersMade()).toBe(before);
  });

  test('who closes it after paying is not asked to pay again, however late the bank is', async () => {
    // An older, given-up payment for the same pack is already in the list. `giveUpPayment` puts
    // the newly closed one behind it, and `useOpenPayment` follows the last match, so the page
    // hears of the newer order's money.
    const { data: other } = await app.api.POST('/v1/orders', { body: { productId: pack(500) } });
    app.rememberPayment({ orderId: other!.orderId }, [pack(100)]);
    app.giveUpPayment(other!.orderId);
    const order = await makeOrder();
    const { outcome, onPaid, result } = await pay(() => Promise.reject({ code: 0 }));
    expect([outcome, result.current.label]).toEqual(['cancelled', null]);
    settleOrder(world(), order.orderId);
    await waitFor(() => expect(onPaid).toHaveBeenCalledWith(order.orderId), { timeout: 8000 });
    // A given-up payment is followed in silence: `useOpenPayment` reports no earlier payment for
    // it, so the button never tells the payer to wait.
    expect(result.current.label).toBeNull();
  }, 20_000);

  test.each([
    ['whose bank was late pays nothing more', true, 'paid', 0, 240],
    ['who has not paid is asked nothing', false, 'paid', 1, 240],
  ])('after closing it and leaving, the next press: %s', async (_, isLate, expected, made, credits) => {
    const { orderId } = await makeOrder();
    mockSheet.mockImplementationOnce(() => Promise.reject({ code: 0 }));
    const { result, unmount } = await renderHook(() => app.usePayCheckout(() => undefined, pack(100)));
    await act(() => result.current.pay(makeOrder));
    // With the page gone nobody follows the payment any more, so the next press has to find out by
    // itself whether the money came.
    await unmount();
    if (isLate) settleOrder(world(), orderId);
    mockSheet.mockImplementation(async (options) => signed(options));
    const makes = jest.fn(makeOrder);
    const later = await openPage(() => undefined);
    // Nothing answers a dialog here, so a question would leave this press hanging. None comes:
    // `lookFirst` returns the paid order, or null for a given-up one without money.
    expect(await act(() => later.current.pay(makes))).toBe(expected);
    expect([makes.mock.calls.length, await balance()]).toEqual([made, credits]);
  });

  test('who closes it where there is no network is not told to wait', async () => {
    loseTheLook();
    // The sheet was closed, so nothing suggests that money is on its way. An error at that point
    // makes `whileOpen` give the payment up, which leaves no label.
    const { outcome, result } = await pay(() => Promise.reject({ code: 0 }));
    expect([outcome, result.current.label]).toEqual(['failed', null]);
  });

  test('a payment that came meanwhile is not made again', async () => {
    const order = await makeOrder();
    const onPaid = jest.fn();
    const result = await openPage(onPaid);
    // Another page of this phone has paid it.
    settleOrder(world(), order.orderId);
    const makes = jest.fn(makeOrder);
    const outcome = await act(() => {
      // Remembered in the same step as the press. Any earlier, the open page would follow the
      // payment and might find it paid before `pay` looks.
      app.rememberPayment({ orderId: order.orderId }, [pack(100)]);
      return result.current.pay(makes);
    });
    expect(outcome).toBe('paid');
    // 240 and not 340: the earlier payment counts once, and no second order is made.
    expect([onPaid.mock.calls.length, makes.mock.calls.length, await balance()]).toEqual([1, 0, 240]);
  });
});

describe('with Google Play', () => {
  const input = { productId: pack(500), kinds: ['credits'] };
  // Resolves to the hook's `start` without calling it, which is why the tests write `(await
  // start())(input)`.
  const start = async () => (await renderHook(() => app.useCheckoutRoute())).result.current.start;
  const asked = (slot: 'choice' | 'state') =>
    waitFor(() => expect(app.usePayPrompt.getState()[slot]).not.toBeNull());

  test('who picks Play is done there', async () => {
    // The route is awaited only at the end, because it stays pending until the prompt has been
    // shown and answered.
    const route = (await start())(input);
    await asked('choice');
    app.answerChoice('play');
    expect(await route).toEqual({ go: 'done', outcome: 'paid' });
    // 140 credits and the pack's 500 make 640.
    expect([await balance(), inPlay[0]?.acknowledged]).toEqual([640, true]);
    expect(platform.service.log.some(({ path }) => path.endsWith('platform=android&country=IN'))).toBe(true);
  });

  test('who picks our own payment is asked for their state', async () => {
    const route = (await start())(input);
    await asked('choice');
    app.answerChoice('razorpay');
    await asked('state');
    app.answerState('GOA');
    expect(await route).toMatchObject({
      go: 'pay',
      ucb: { externalTransactionToken: 'choice token', buyerState: 'GOA' },
    });
  });

  test('without Play a purchase that needs it is blocked, and others go to the page', async () => {
    // Both packs meet the same missing client: the one of 500 is refused, while the one of 100
    // goes on to the hosted page.
    mockPlay = null;
    await expect((await start())(input)).rejects.toMatchObject({ code: 'pay.blocked' });
    expect(await (await start())({ ...input, productId: pack(100) })).toMatchObject({
      options: { forceWeb: true },
    });
  });

  test('a purchase that did not reach the server is handed in later, but only by its buyer', async () => {
    // `times: 1` fails just the first hand-in, so Play keeps a purchase that the server has not
    // taken in, and the restore below can succeed.
    platform.service.rules.push({ path: '/v1/store/purchases', status: 502, times: 1 });
    const target = { productId: pack(1000), storeSku: 'zm_credits_1000', kind: 'credits' };
    const { result } = await renderHook(() => app.useStorePurchase(target));
    await act(() => result.current.buy());
    await waitFor(() => expect(result.current.state.phase).toBe('error'));

    // A copy with its own token and another buyer's account. The first restore counts 1 of the two
    // purchases and the second 0, so the balance is 140 + 1000 and the copy stays untouched.
    inPlay.push({ ...inPlay[0]!, token: 'of another', accountId: personId('pooja') });
    expect([await app.restorePlayPurchases(), await app.restorePlayPurchases()]).toEqual([1, 0]);
    expect(await balance()).toBe(1140);
  });

  test('what costs the same as something before is sold in Play, too', async () => {
    const target = { productId: pack(1000), storeSku: 'zm_credits_1000', kind: 'digital' };
    const { result } = await renderHook(() => app.useStorePurchase(target));
    // The second round works only if the first purchase was consumed, as the made-up Play refuses
    // a sku that is still owned.
    for (const credits of [1140, 2140]) {
      await act(() => result.current.buy());
      await waitFor(() => expect(result.current.state).toEqual({ phase: 'done', alreadyApplied: false }));
      expect(await balance()).toBe(credits);
    }
  });

  test('what was bought while that stayed owned in Play is in nobody’s way', async () => {
    const request = { sku: 'zm_item_100', type: 'in-app', profileId: pack(100) } as const;
    await mockPlay!.launch(request);
    await inPlay[0]!.finish(false);
    await app.restorePlayPurchases();
    // This launch would throw `already-owned` had the restore not consumed the first purchase. The
    // balance stays at 140.
    await mockPlay!.launch(request);
    expect([inPlay.length, await balance()]).toEqual([2, 140]);
  });

  test('a slow purchase does not pay for the thing of the same price whose page is open', async () => {
    const target = { productId: pack(1000), storeSku: 'zm_credits_1000', kind: 'digital' };
    const { result } = await renderHook(() => app.useStorePurchase(target));
    // The sku is the one that the open page sells, but `profileId` names another pack. The page
    // must go by that id, or it would take this purchase for its own.
    await act(() => mockPlay!.launch({ sku: target.storeSku, type: 'in-app', profileId: pack(500) }));
    expect([result.current.state.phase, await balance()]).toEqual(['idle', 140]);
  });

  // Leaves a purchase that Play has made but whose hand-in was answered with a 502. The rule is
  // then used up, so the next hand-in goes through.
  const loseTheAnswer = async () => {
    platform.service.rules.push({ path: '/v1/store/purchases', status: 502, times: 1 });
    const route = (await start())(input);
    await asked('choice');
    app.answerChoice('play');
    expect(await route).toEqual({ go: 'done', outcome: 'unconfirmed' });
  };

  test('what Play has the money for is not paid again', async () => {
    await loseTheAnswer();
    // No prompt is answered here, so the route has to end by itself with the purchase that Play
    // already holds. One entry in `inPlay` shows that nothing was bought again.
    expect(await (await start())(input)).toEqual({ go: 'done', outcome: 'paid' });
    expect([await balance(), inPlay.length]).toEqual([640, 1]);

    // A pending purchase cannot be handed in as paid yet, so the route raises a question.
    // Declining it ends as `unconfirmed`, without a second purchase.
    inPlay.push({ ...inPlay[0]!, token: 'slow', state: 'pending', acknowledged: false });
    const route = (await start())(input);
    await answerDialog('Cancel');
    expect(await route).toEqual({ go: 'done', outcome: 'unconfirmed' });
  });

  test('who comes to the buy page after a lost answer finds the pack paid', async () => {
    await loseTheAnswer();
    const params = { path: { productId: pack(500) } };
    const { data: product } = await app.api.GET('/v1/products/{productId}', { params });
    // The app's own query client and not a fresh one, so that what other modules do to its cache
    // reaches this hook.
    const wrapper = ({ children }: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: app.queryClient }, children);
    const { result } = await renderHook(() => app.usePurchase(product!, 'credits'), { wrapper });
    await waitFor(() => expect(result.current.isBought).toBe(true));
    expect(await balance()).toBe(640);
  });

  test('an order that was paid in Play is handed in by the page that waits for it', async () => {
    const { data: order } = await app.api.POST('/v1/orders', { body: { productId: pack(100) } });
    const { orderId } = order!;
    // A separate Play without listeners makes the purchase, so no part of the app hears of it. It
    // lands in the shared `inPlay`, where the client in `mockPlay` finds it too.
    await madeUpPlay().launch({ sku: 'zm_item_100', type: 'in-app', profileId: orderId });
    // `isInPlay` makes `lookInto` restore Play purchases before asking for the verdict; without it
    // the page would only go on asking about an order that the server thinks unpaid.
    app.rememberPayment({ orderId }, [pack(100)], { isInPlay: true });
    const onPaid = jest.fn();
    await renderHook(() => app.usePayCheckout(onPaid, pack(100)));
    await waitFor(() => expect(onPaid).toHaveBeenCalledTimes(1));
  });
});
