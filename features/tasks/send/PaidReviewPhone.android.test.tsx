/*
 * Renders the paid review page against a running service and a fake Play whose payment stays
 * pending. It walks through closing the question of how to pay, choosing Play, and pressing again
 * while the money is under way. At the end no question is open and the service holds no new order.
 */
import { runInThisContext } from 'node:vm';

import { QueryClientProvider } from '@tanstack/react-query';
import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { PlayClient, PlayListeners } from '@/device/pay/PlayClient';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { ordersOf } from '@/service/money/storedOrders';
import { type RunningService, startService } from '@/service/startService';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only if the
 * name starts with `mock`. It is read when `loadIap` is called, so setting it in `beforeAll` is
 * early enough.
 */
let mockPlay: PlayClient;
jest.mock('@/device/pay/playBilling', () => ({ loadIap: async () => mockPlay }));
jest.mock('expo-router', () => ({
  useRouter: () => ({ push: jest.fn() }),
  useNavigation: () => ({ isFocused: () => true }),
  usePreventRemove: () => () => undefined,
}));
// The frame of the page is not what is tried here.
jest.mock('./TaskFrame', () => ({
  // The bar must still be drawn, because the button that pays is in it.
  TaskFrame: ({ bar, children }: Record<'bar' | 'children', ReactNode>) =>
    jest.requireActual('react').createElement('View', null, children, bar),
}));

// The first page loads the kit's code.
configure({ asyncUtilTimeout: 15_000 });

/** A Play in which a payment takes its time. */
function slowPlay(): PlayClient {
  // Kept in a set so that `launch` can tell those who listen at that moment; `listen` returns the
  // function that takes its listener out again.
  const listeners = new Set<PlayListeners>();
  return {
    start: async () => true,
    end: async () => undefined,
    storefront: async () => 'IN',
    products: async () => [],
    async launch({ sku }) {
      // No later event changes this state, so the payment stays unconfirmed to the end of the
      // test.
      const purchase = { sku, token: 'token', state: 'pending' as const, finish: async () => undefined };
      for (const { onPurchase } of listeners) onPurchase(purchase);
    },
    listen(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    // A search for owned purchases finds nothing either, so the pending one can't arrive that way.
    owned: async () => [],
    choiceProgram: async () => ({ available: true, drawnByApp: true }),
    createChoiceToken: async () => 'choice token',
    showChoiceInformation: async () => undefined,
    choiceImage: async () => null,
  };
}

let platform: RunningService;
beforeAll(async () => {
  // The phone's own network is native code: Node's takes its place.
  Object.assign(globalThis, runInThisContext('({ fetch, Request, Response, Headers, AbortController })'));
  // The service has to run before its address can be set.
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  mockPlay = slowPlay();
});
afterAll(() => platform.stop());

test('a review is ordered once its buyer has chosen how to pay, and not while Play still has the money', async () => {
  const communityId = demoId('community chalk');
  const creator = await callerAs(platform.url, 'creator');
  const { id } = await creator(`POST /v1/communities/${communityId}/tasks`, {
    kind: 'project',
    title: 'CVs',
    accepts: ['link'],
    reviewPricePaise: 9900,
    publish: true,
  });
  // These modules are loaded inside the test, after `beforeAll` has put the network and the
  // address in place.
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { queryClient } = await import('@/core/cache/queryClient');
  const { fetchTask } = await import('@/core/queries/tasks');
  const { answerChoice, usePayPrompt } = await import('@/features/payments/route/usePayPrompt');
  const { PaidReviewPhone } = await import('./PaidReviewPhone');
  await useAuth.getState().hydrate();
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body: signInOf('member') })).data!);
  const task = await fetchTask(communityId, id);
  // The 9900 paise match the task's price and the ₹99 in the button's name.
  const billing = { mode: 'razorpay', ucb: true, androidSku: 'zm_review', pricePaise: 9900, digital: true };
  platform.service.rules.push({ path: '/v1/checkout/billing', status: 200, body: billing });
  const ordersMade = () => ordersOf(platform.service.world).length;
  // Counted before the page is drawn, so the last check sees only orders made through it.
  const before = ordersMade();

  await render(
    <QueryClientProvider client={queryClient}>
      <PaidReviewPhone
        {...{ communityId, task }}
        service={task.service!}
        onBack={jest.fn()}
        onSent={jest.fn()}
      />
    </QueryClientProvider>,
  );
  // The task accepts links alone, so this is all the work that must be filled in before paying.
  await fireEvent.changeText(screen.getByLabelText('Link'), 'example.com/cv');
  const note = () => screen.queryByText(/^Your payment isn’t confirmed yet/);
  // The button is busy for a moment after each press.
  const pressUntil = (check: () => void) =>
    waitFor(
      async () => {
        // The press is repeated about once a second until `check` passes, so one that falls on a
        // busy button does no harm.
        await fireEvent.press(screen.getByRole('button', { name: /^Pay ₹99 and send/ }));
        check();
      },
      { interval: 1000 },
    );
  const isAsked = () => expect(usePayPrompt.getState().choice).not.toBeNull();
  await pressUntil(isAsked);
  // Null closes the question without a choice, and the next press must ask again.
  answerChoice(null);
  await pressUntil(isAsked);
  answerChoice('play');
  await waitFor(() => expect(note()).not.toBeNull());
  // A press clears the note first, so its absence shows that the press was taken. It comes back
  // once the task has been read and is still unpaid.
  await pressUntil(() => expect(note()).toBeNull());
  await waitFor(() => expect(note()).not.toBeNull());
  expect([usePayPrompt.getState().choice, ordersMade()]).toEqual([null, before]);
});
