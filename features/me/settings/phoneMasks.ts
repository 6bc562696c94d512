/**
 * Replaces the middle of a phone number with dots, cutting by position, so the groups fit "+91"
 * and ten digits.
 */
const DOT = '•';
const SHORTEST = 8;

/**
 * Null becomes empty text, and anything under eight characters returns unmasked.
 */
const masked = (write: (phone: string) => string) => (phone?: string | null) =>
  phone && phone.length >= SHORTEST ? write(phone) : (phone ?? '');

/** "+91 98••• ••002" */
export const maskedPhone = masked(
  (phone) => `${phone.slice(0, 3)} ${phone.slice(3, 5)}${DOT.repeat(3)} ${DOT.repeat(2)}${phone.slice(-3)}`,
);

/** "+91 ••••• 00002" */
export const phoneEndOnly = masked((phone) => `${phone.slice(0, 3)} ${DOT.repeat(5)} ${phone.slice(-5)}`);

/** "+91 98100 •••02" */
export const phoneMiddleHidden = masked(
  (phone) => `${phone.slice(0, 3)} ${phone.slice(3, 8)} ${DOT.repeat(3)}${phone.slice(-2)}`,
);
