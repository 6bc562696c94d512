/*
 * Takes a payer through one Razorpay payment, on the hosted web page or in the native sheet, and
 * reports how they came back, not whether the money arrived. `openRazorpay` first checks the order
 * and the account's phone number, then chooses between the two by key, platform and `forceWeb`.
 * The caller hands the same options to `settleWindow`, since the length of its wait depends on
 * that same choice, and then asks the server for the verdict.
 */
import { accountHasPhone } from '@/auth/phone/accountHasPhone';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { WEB_URL } from '@/core/api/webUrl';
import { activeLocale } from '@/core/locale/activeLocale';
import { usePhoneRequired } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';
import { openAuthSession } from '@/device/links/authSession';
import { linkToApp } from '@/device/links/linkToApp';
import { PAY_PLATFORM } from '@/device/pay/payPlatform';
import { nativeCheckoutAvailable, openNativeCheckout } from '@/device/pay/razorpay';
import type { RazorpayPayment } from '@/device/pay/RazorpaySheet';
import { DEFAULT_HUE } from '@/kit/theme/hues';
import { paletteFor } from '@/kit/theme/palette';
import { useThemeStore } from '@/kit/theme/themeStore';
import { stringsFor } from '@/strings/stringsFor';

import type { CheckoutReturn, PayOptions, RazorpayOrderOptions } from './Checkout';
import { PaymentFailedError } from './payErrors';
import { nativeCheckoutOptions, readCheckoutFailure } from './razorpaySheet';
import { SETTLE_MS } from './waits';

/** The server's key for test payments, which only its own page can take. */
export const FAKE_KEY_ID = 'qxa_demo_stub';

const texts = () => stringsFor(activeLocale()).checkout;

/**
 * Exactly one of the two Razorpay ids must be there: compared as booleans, an order with both is
 * refused just like one with neither.
 */
export const isPayable = ({ keyId, razorpayOrderId, razorpaySubscriptionId }: RazorpayOrderOptions) =>
  Boolean(keyId) && Boolean(razorpayOrderId) !== Boolean(razorpaySubscriptionId);

export const usesHostedPage = (keyId: string, platform: string, hasSheet: boolean) =>
  platform === 'web' || keyId === FAKE_KEY_ID || !hasSheet;

const isHosted = (keyId: string, { forceWeb }: PayOptions) =>
  forceWeb || usesHostedPage(keyId, PAY_PLATFORM, nativeCheckoutAvailable());

/** How long to wait for the server. A page may have been closed after paying; a closed sheet gets one look. */
export function settleWindow(result: CheckoutReturn, keyId: string, options: PayOptions = {}) {
  if (result === 'returned') return SETTLE_MS;
  return isHosted(keyId, options) ? 8000 : 0;
}

/** Leads an account without a phone number to add one, and says whether paying may go on. */
export function mayPay() {
  if (accountHasPhone()) return true;
  usePhoneRequired.getState().ask('checkout');
  return false;
}

async function openHostedCheckout(order: RazorpayOrderOptions): Promise<CheckoutReturn> {
  const callback = linkToApp('/paid');
  // Optional fields that are empty add no parameter at all, because spreading `undefined` or an
  // empty string yields nothing.
  const query = new URLSearchParams({
    key: order.keyId,
    amount: String(order.amountPaise),
    name: order.name,
    callback,
    ...(order.description && { description: order.description }),
    ...(order.razorpayOrderId && { order: order.razorpayOrderId }),
    ...(order.razorpaySubscriptionId && { subscription: order.razorpaySubscriptionId }),
  });
  const result = await openAuthSession(`${WEB_URL}/pay?${query.toString()}`, callback);
  // A blocked window has shown no page, so it is thrown as a failure and not returned as if the
  // payer had closed it.
  if (result === 'blocked') throw new PaymentFailedError(texts().popupBlocked);
  return result;
}

/** Only hurries the server up: it also hears of the payment by itself. */
async function confirmWithApi(order: RazorpayOrderOptions, payment: RazorpayPayment) {
  const { razorpay_payment_id: razorpayPaymentId, razorpay_signature: signature } = payment;
  if (!razorpayPaymentId || !signature) return;
  const { orderId, subscriptionId } = order;
  if (orderId && order.razorpayOrderId) {
    // The id that the sheet reports goes first; the order's own is used where the sheet leaves it
    // out.
    const body = {
      razorpayOrderId: payment.razorpay_order_id ?? order.razorpayOrderId,
      razorpayPaymentId,
      signature,
    };
    await api.POST('/v1/orders/{orderId}/verify', { params: { path: { orderId } }, body });
  } else if (order.razorpaySubscriptionId) {
    const razorpaySubscriptionId = payment.razorpay_subscription_id ?? order.razorpaySubscriptionId;
    const body = { razorpaySubscriptionId, razorpayPaymentId, signature };
    // Without a subscription id only a plan's mandate is verified; for anything else no request is
    // sent.
    if (subscriptionId)
      await api.POST('/v1/subscriptions/{subscriptionId}/verify', {
        params: { path: { subscriptionId } },
        body,
      });
    else if (order.planMandate) await api.POST('/v1/me/plan/auto-renew/verify', { body });
  }
}

async function openSheet(order: RazorpayOrderOptions, method?: string): Promise<CheckoutReturn> {
  const color = paletteFor(useThemeStore.getState().hue ?? DEFAULT_HUE, 'light').primary;
  const options = nativeCheckoutOptions(
    { ...order, method },
    { ...useAuth.getState().session?.account, color },
  );
  try {
    const payment = await openNativeCheckout(options);
    // The sheet has reported a payment by now, so an error in confirming it is swallowed. Let
    // through, it would land in the `catch` below and turn a payment into a `PaymentFailedError`.
    await confirmWithApi(order, payment).catch(() => undefined);
    return 'returned';
  } catch (failure) {
    const { cancelled, message } = readCheckoutFailure(failure, 'android');
    // Closing the sheet is an answer, not an error: the caller still looks at the server once, in
    // case the money went out before.
    if (cancelled) return 'cancelled';
    throw new PaymentFailedError(message ?? texts().cancelled);
  }
}

/** A browser opens the page only for some seconds after a press: let nothing slow come before this. */
export async function openRazorpay(
  order: RazorpayOrderOptions,
  options: PayOptions = {},
): Promise<CheckoutReturn> {
  if (!isPayable(order)) throw new ApiError('payments.unavailable', texts().unavailable, 503);
  // No payment has been opened here; the prompt for a phone number has been raised instead, so
  // callers see the same result as for a closed page.
  if (!mayPay()) return 'cancelled';
  return isHosted(order.keyId, options) ? openHostedCheckout(order) : openSheet(order, options.method);
}
