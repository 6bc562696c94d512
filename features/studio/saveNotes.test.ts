/*
 * Shows which failures keep the platform's own words: only the 409 does, while 500, 0 and even the
 * 502 with a message give the general sentence.
 */
import { toApiError } from '@/core/api/toApiError';
import { en } from '@/strings/en';

import { saveErrorText } from './saveNotes';

test.each([
  ['without a reason', toApiError(500), en.forms.saveFailed],
  ['without an answer', toApiError(0), en.forms.saveFailed],
  ['behind a gateway that gave up', toApiError(502, { message: 'Bad gateway' }), en.forms.saveFailed],
  ['with a reason', toApiError(409, { code: 'title.taken', message: 'Taken' }), 'Taken'],
])('a save that fails %s says what to do', (_, error, text) =>
  expect(saveErrorText(error, en.forms)).toBe(text),
);
