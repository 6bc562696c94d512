/*
 * Runs pasted texts through parseJoinInput, among them the limits of length: 31 letters are too
 * long for a handle but still a code, and 41 are too long for either.
 */
import { parseJoinInput } from './parseJoinInput';

test.each([
  ['Join us!\nhttps://any.example/j/AbCd-12 see you', { code: 'abcd-12' }],
  ['AB12', { handle: 'ab12', orCode: 'ab12' }],
  ['ab-12', { code: 'ab-12' }],
  ['a'.repeat(31), { code: 'a'.repeat(31) }],
  ['abc', { handle: 'abc' }],
  ['@River.Side', { handle: 'river.side' }],
  ['riverside_club', { handle: 'riverside_club' }],
  [' https://social.example/@River.Side/ ', { handle: 'river.side' }],
  ['ab', null],
  ['a'.repeat(41), null],
  ['ab cd', null],
  ['', null],
])('%j stands for %j', (text, expected) => expect(parseJoinInput(text)).toEqual(expected));
