import type { ApiErrorBody, FieldProblem } from '@/contract/call';
import { shortDate } from '@/core/format/shortDate';
import { useDeletionNotice } from '@/core/session/sessionNotices';
import { en } from '@/strings/en';

import { fieldErrors } from './fieldErrors';
import { toApiError } from './toApiError';

const { common, rejoinWait, aiLimit, chatMedia, suspended, deletionScheduled } = en;
const AT = '2027-03-05T12:00:00+05:30';
const GIB = 1024 ** 3;

test.each<[number, ApiErrorBody | undefined, string, string]>([
  [0, undefined, 'network', 'Network error'],
  [502, undefined, 'http.502', 'Request failed (502)'],
  [429, {}, 'http.429', common.tooMany],
  [429, { code: 'auth.locked', message: 'Wait' }, 'auth.locked', 'Wait'],
  [403, { code: 'community.suspended' }, 'community.suspended', suspended.error],
  [
    409,
    { code: 'group.rejoin_cooldown', canRejoinAt: AT },
    'group.rejoin_cooldown',
    rejoinWait.group(shortDate(AT)),
  ],
  [409, { code: 'group.rejoin_cooldown', message: 'Later' }, 'group.rejoin_cooldown', 'Later'],
  [429, { code: 'ai.limit_reached', resetsAt: AT }, 'ai.limit_reached', aiLimit.usedUp(AT)],
  [
    413,
    { code: 'chat_media.storage_full', creatorName: 'Asha', limitBytes: 1.5 * GIB },
    'chat_media.storage_full',
    chatMedia.fullMember('Asha', '1.5 GB'),
  ],
  [
    413,
    { code: 'chat_media.storage_full', limitBytes: 2 * GIB },
    'chat_media.storage_full',
    chatMedia.fullMember(chatMedia.theCreator, '2 GB'),
  ],
  [422, { code: 'validation.failed', message: 'x' }, 'validation.failed', common.formErr.notSaved],
  [400, { code: 'coupon.code_taken', message: 'Taken' }, 'coupon.code_taken', 'Taken'],
  [409, { code: 'phone.taken', message: ['One', 'Two'] }, 'phone.taken', 'One, Two'],
  [403, { code: 'account.deletion_by_support', message: 'Closed' }, 'account.deletion_by_support', 'Closed'],
])('%d with %j is "%s"', (status, body, code, message) => {
  expect(toApiError(status, body)).toMatchObject({ code, message, status, name: 'ApiError' });
  expect(useDeletionNotice.getState().notice).toBeNull();
});

test('a planned deletion is noted for the host that shows it, and a limit keeps its numbers', () => {
  const body = { code: 'account.deletion_by_support', purgeAfter: AT, contestToken: 'secret' };
  expect(toApiError(403, body)).toMatchObject({ message: deletionScheduled.inline, detail: {} });
  expect(useDeletionNotice.getState().notice).toEqual({ purgeAfter: AT, contestToken: 'secret' });
  const limit = { code: 'ai.limit_reached', resetsAt: AT, used: 5 };
  expect(toApiError(429, limit).detail).toEqual(limit);
});

const { formErr } = common;
const price = { path: ['plan', 0, 'pricePaise'] };
const unknown = { path: ['groupIds'] };

test.each<[FieldProblem, string]>([
  [{ path: [0] }, formErr.notSaved],
  [{ ...price, code: 'invalid_type', expected: 'int' }, formErr.wholeNumber('Price')],
  [{ ...price, code: 'invalid_type', message: 'received undefined' }, formErr.missing('Price')],
  [{ ...unknown, code: 'invalid_type' }, formErr.check('Group')],
  [{ ...unknown, code: 'too_big', origin: 'array', maximum: 4 }, formErr.tooMany('Group', 4)],
  [
    { path: ['photoKeys'], code: 'too_big', message: 'at most 4 characters', maximum: 4 },
    formErr.tooLong('Photos', 4),
  ],
  [{ ...price, code: 'too_big', maximum: 9 }, formErr.tooBig('Price', 9)],
  [{ ...price, code: 'too_big' }, formErr.check('Price')],
  [{ ...price, code: 'too_small', origin: 'string', minimum: 1 }, formErr.missing('Price')],
  [{ ...price, code: 'too_small', origin: 'string', minimum: 2 }, formErr.tooShort('Price')],
  [{ ...price, code: 'too_small', minimum: 9 }, formErr.tooSmall('Price', 9)],
  [{ path: ['hostName'], code: 'custom' }, formErr.check('Host name')],
])('%j reads "%s"', (problem, text) => {
  expect(fieldErrors({ errors: [problem] }, formErr)).toBe(text);
});

test('at most two different messages are shown', () => {
  const errors = [price, price, unknown, { path: ['title'] }].map((each) => ({ ...each, code: 'custom' }));
  expect(fieldErrors({ errors }, formErr)).toBe(`${formErr.check('Price')} ${formErr.check('Group')}`);
  expect(fieldErrors({ errors: [] }, formErr)).toBeNull();
});
