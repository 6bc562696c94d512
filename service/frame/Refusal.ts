import type { ApiErrorBody, FieldProblem } from '@/contract/call';

import type { Said } from './inHindi';

/** An answer that says no. Handlers throw it from any depth. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: ApiErrorBody,
    readonly headers: Record<string, string> = {},
  ) {
    super(body.code);
  }
}

/** `more` joins the error body: what belongs to the code, such as `triesLeft`. */
export function refuse(status: number, code?: string, message?: Said, more: object = {}): never {
  throw new Refusal(status, { ...(code && { code }), message: message ?? '', ...more });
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
