import type { LocaleCode } from '@/contract/account';
import type { ApiErrorBody, FieldProblem } from '@/contract/call';
import type { RefusalCode } from '@/contract/refusals';

import { inHindi, type Said } from './inHindi';

/** An answer that says no. Handlers throw it from any depth. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: ApiErrorBody,
    readonly headers: Record<string, string> = {},
    /** Only of a text with names or numbers in it. */
    readonly hindi?: string,
  ) {
    super(body.code);
  }

  /** The body as people read it. */
  bodyIn(locale: LocaleCode): ApiErrorBody {
    const { message } = this.body;
    if (locale !== 'hi' || typeof message !== 'string') return this.body;
    return { ...this.body, message: this.hindi ?? inHindi(message) };
  }
}

/** `more` joins the error body: what belongs to the code, such as `triesLeft`. */
export function refuse(
  status: number,
  code?: RefusalCode,
  message: Said | '' | Record<LocaleCode, string> = '',
  more: object = {},
): never {
  const { en, hi } = typeof message === 'string' ? { en: message, hi: undefined } : message;
  throw new Refusal(status, { ...(code && { code }), message: en, ...more }, {}, hi);
}

export function refuseFields(...errors: FieldProblem[]): never {
  throw new Refusal(422, { code: 'validation.failed', message: 'Some fields are not valid', errors });
}

/** Whether this would refuse, for checks that are asked as a question. */
export function isRefused(check: () => void) {
  try {
    check();
    return false;
  } catch (error) {
    if (error instanceof Refusal) return true;
    throw error;
  }
}
