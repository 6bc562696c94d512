import type { RefusalCode } from '@/contract/refusals';
import { checkText } from './checkField';
import { refuse } from './Refusal';

const LAYOUT = /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[0-9A-Z]$/;

/** The GST number that was sent, in capitals; `code` names the refusal of any other text. */
export function checkGstin(body: object | undefined, code: RefusalCode) {
  const gstin = checkText(body, 'gstin').toUpperCase();
  if (!LAYOUT.test(gstin)) refuse(422, code, 'This is not a GSTIN');
  return gstin;
}
