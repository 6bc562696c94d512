const MOBILE = /(?:\+?91[ -]?)?[6-9]\d{4}[ -]?\d{5}\b/g;
const HANDLE = /(^|\s)@[\p{L}\p{N}_.]{2,}/gu;

/** Nobody's phone number or handle travels with a shared text. E-mail addresses are left whole. */
export const scrubShareText = (text?: string | null): string =>
  (text ?? '')
    .replace(MOBILE, '')
    .replace(HANDLE, '$1')
    .replace(/[ \t]{2,}/g, ' ')
    .trim();

/** A name or a fact as one line of a shared text. */
export const shareLine = (text?: string | null): string =>
  scrubShareText(text)
    .replace(/\s*[\r\n]\s*/g, ' ')
    .replace(/₹\s?/g, 'Rs ')
    .trim();
