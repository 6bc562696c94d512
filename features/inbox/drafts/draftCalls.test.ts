/*
 * Checks how troubleOf sorts refusals by their code, and how it repairs incomplete or mistyped
 * limit details.
 */
import { ApiError } from '@/core/api/ApiError';

import { troubleOf } from './draftCalls';

// toMatchObject compares only the fields a row names, so the 'other' row can leave out the error
// it carries.
test.each<[ApiError['code'], Record<string, unknown>, object]>([
  ['plan.pro_required', {}, { kind: 'pro' }],
  ['drafts.unavailable', {}, { kind: 'failed' }],
  ['ai.limit_reached', { resetsAt: 5 }, { kind: 'limit', limit: { used: 0, allowance: 0, resetsAt: '' } }],
  ['ai.limit_reached', { used: '3', allowance: 3 }, { kind: 'limit', limit: { used: 3, allowance: 3 } }],
  ['network', {}, { kind: 'other' }],
])('a draft refused with %s %j', (code, detail, trouble) =>
  expect(troubleOf(new ApiError(code, '', 403, detail))).toMatchObject(trouble),
);
