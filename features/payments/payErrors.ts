/*
 * Gives failures of paying their own classes, so that callers can tell them apart by class or
 * code. `PlayBillingUnavailableError` extends plain `Error`, so a check for `ApiError` passes it
 * by.
 */
import { ApiError } from '@/core/api/ApiError';

export class PaymentFailedError extends ApiError {
  override name = 'PaymentFailedError';

  constructor(message: string) {
    super('payment.failed', message, 402);
  }
}

/** No way to pay is open at the moment. */
export class PayBlockedError extends ApiError {
  override name = 'PayBlockedError';

  constructor(message: string) {
    super('pay.blocked', message, 0);
  }
}

export class PlayBillingUnavailableError extends Error {
  override name = 'PlayBillingUnavailableError';

  constructor() {
    super('Google Play billing is not available on this device');
  }
}
