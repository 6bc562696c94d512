const SENSITIVE =
  /(^|\/)(buy|checkout|pay|payment|payments|payout|payouts|withdraw|withdrawals|bank|kyc|credentials|delete-account|app-lock|set-password|qr-login)(\/|\?|$)/i;

/** Pages about money, identity and access are never prepared ahead. */
export const isSensitive = (href?: string) => SENSITIVE.test(href ?? '');
