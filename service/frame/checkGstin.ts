import type { RefusalCode } from '@/contract/refusals';
import { checkText } from './checkField';
import { refuse } from './Refusal';

const LAYOUT = /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[0-9A-Z]$/;

/** The last character is worked out from the others: with a slip in any of them, a firm could not claim its tax. */
function checkCharacterOf(gstin: string) {
  let sum = 0;
  for (let at = 0; at < 14; at++) {
    const value = parseInt(gstin[at]!, 36) * (1 + (at % 2));
    sum += Math.floor(value / 36) + (value % 36);
  }
  return ((36 - (sum % 36)) % 36).toString(36).toUpperCase();
}

/** The GST number that was sent, in capitals; `code` names the refusal of any other text. */
export function checkGstin(body: object | undefined, code: RefusalCode) {
  const gstin = checkText(body, 'gstin').toUpperCase();
  if (!LAYOUT.test(gstin) || gstin[14] !== checkCharacterOf(gstin)) refuse(422, code, 'This is not a GSTIN');
  return gstin;
}
