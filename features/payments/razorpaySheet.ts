/*
 * Turns an order and its buyer into options for the native Razorpay sheet, and a failure from that
 * sheet into a message and a cancelled flag. The failure has no fixed shape, so it is read through
 * small helpers that give undefined for whatever is missing or of another type.
 */
import type { SheetOptions } from '@/device/pay/RazorpaySheet';

import type { RazorpayOrderOptions } from './Checkout';

interface Buyer {
  phone?: string | null;
  email?: string | null;
  displayName?: string | null;
  color: string;
}

export function nativeCheckoutOptions(
  order: RazorpayOrderOptions & { method?: string },
  buyer: Buyer,
): SheetOptions {
  // A subscription id wins: order id and amount are then left out.
  const { razorpaySubscriptionId, description, method } = order;
  return {
    key: order.keyId,
    currency: 'INR',
    name: order.name.trim() || 'zelmora',
    ...(description && { description }),
    ...(razorpaySubscriptionId
      ? { subscription_id: razorpaySubscriptionId }
      : { order_id: order.razorpayOrderId, amount: order.amountPaise }),
    prefill: {
      ...(buyer.phone && { contact: buyer.phone }),
      ...(buyer.email && { email: buyer.email }),
      ...(buyer.displayName && { name: buyer.displayName }),
      ...(method && { method }),
    },
    theme: { color: buyer.color },
    retry: { enabled: true },
  };
}

const fieldOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined;

function textOf(value: unknown, name: string) {
  const field = fieldOf(value, name);
  return typeof field === 'string' ? field : undefined;
}

function parsed(text = ''): unknown {
  try {
    // Plain text is never parsed, and broken JSON such as '{broken' gives undefined, so the raw
    // text remains the message.
    return text.trim().startsWith('{') ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** The sheet tells of a failure flat, nested, or as JSON inside its description. */
export function readCheckoutFailure(failure: unknown, platform: string) {
  const nested = fieldOf(failure, 'error');
  const told = textOf(failure, 'description') ?? textOf(nested, 'description');
  const inner = parsed(told);
  const innerError = fieldOf(inner, 'error');
  // Once JSON was parsed, the raw text is no longer used: a description of 7 inside it gives a
  // null message.
  const description = inner ? textOf(innerError ?? inner, 'description') : told;
  // The innermost reason comes first: 'card' inside the JSON hides an outer 'cancel', so that
  // failure is not cancelled.
  const reason = textOf(innerError, 'reason') ?? textOf(failure, 'reason') ?? textOf(nested, 'reason');
  return {
    cancelled:
      (platform === 'android' && fieldOf(failure, 'code') === 0) ||
      /cancel/i.test(`${reason} ${description}`),
    message: description?.trim() || null,
  };
}
