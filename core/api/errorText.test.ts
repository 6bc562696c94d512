import { en } from '@/strings/en';

import { errorText } from './errorText';
import { SaidError } from './SaidError';
import { toApiError } from './toApiError';

test.each([
  [toApiError(0), en.common.offline],
  [toApiError(502), en.offline.couldntLoadBody],
  [toApiError(429), en.common.tooMany],
  [toApiError(409, { code: 'phone.taken', message: 'Taken' }), 'Taken'],
  [toApiError(500, { message: 'Back at six' }), 'Back at six'],
  [new SaidError('That is no picture'), 'That is no picture'],
  [new TypeError('x is not a function'), en.offline.couldntLoadBody],
])('%s reads "%s"', (error, text) => expect(errorText(error, en)).toBe(text));
