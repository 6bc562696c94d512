/*
 * Pins down the password scores, the phone check, the readiness of both forms and the handover of
 * the sign-up draft.
 */
import { passwordChecks, passwordStrength, resetReady, signUpReady } from './passwordRules';
import { useSignUpDraft } from './useSignUpDraft';

const PHONE = '+91 98100 00002';

// The last case has the digits 9810000002 once its signs and letter are dropped, which are the
// last ten of PHONE, so it stays at 1 despite its 14 characters.
test.each([
  ['', 0],
  ['a1!b2?c', 1],
  ['monsoons', 2],
  ['monsoon7', 3],
  ['monsoon rain', 4],
  ['98-100-0x00-02', 1],
])('%s scores %d', (password, score) => {
  expect(passwordStrength(password, PHONE)).toBe(score);
});

// Seven digits are below the eight from which a number is looked for, so the first password scores
// 3.
test('short phone numbers are in no password, and an empty password has not avoided them', () => {
  expect(passwordStrength('a1234567z', '1234567')).toBe(3);
  expect(passwordChecks('9810000002ab', PHONE)).toEqual({ length: true, mix: true, notPhone: false });
  expect(passwordChecks('').notPhone).toBe(false);
});

test('forms are ready only when everything is there', () => {
  expect([signUpReady(' ', true, 'monsoon7'), signUpReady('Asha', true, 'monsoon7')]).toEqual([false, true]);
  expect(['000000', '12345', '1234567', '12 456'].map((code) => resetReady(code, 'monsoon7'))).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

// The draft read here is a snapshot, but its functions work on the store itself, so the name has
// to be read anew.
test('a draft is handed over once, and only with a password', () => {
  const draft = useSignUpDraft.getState();
  draft.set('Asha', '');
  expect([draft.take(), useSignUpDraft.getState().name]).toEqual([null, 'Asha']);
  draft.set('Asha', 'monsoon7');
  expect([draft.take(), draft.take()]).toEqual([{ name: 'Asha', password: 'monsoon7' }, null]);
});
