/*
 * Checks how readCheckoutFailure reads flat, nested and JSON failures on Android, down to broken
 * JSON and null.
 */
import { readCheckoutFailure } from './razorpaySheet';

/**
 * The leading space proves that a description is recognised as JSON even when its brace is not the
 * first character.
 */
const json = (error: object) => ` ${JSON.stringify({ error })}`;

test.each([
  [{ code: 0 }, true, null],
  [{ code: 2, description: ' No network ' }, false, 'No network'],
  [{ error: { description: 'Declined', reason: 'payment_CANCELLED' } }, true, 'Declined'],
  [
    { reason: 'cancel', description: json({ description: 'Card expired', reason: 'card' }) },
    false,
    'Card expired',
  ],
  [{ description: json({ description: 7 }) }, false, null],
  [{ description: '{broken' }, false, '{broken'],
  [null, false, null],
])('the failure %j: cancelled %s, message %s', (failure, cancelled, message) => {
  expect(readCheckoutFailure(failure, 'android')).toEqual({ cancelled, message });
});
