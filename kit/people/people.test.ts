import { groupKindOf } from './groupKindOf';
import { initialsOf } from './initialsOf';
import { personTone, solidLetterColour } from './personTone';

test.each([
  ['Meera Iyer', 'MI'],
  ['meera', 'M'],
  ['  Asha Rani Devi ', 'AR'],
  ['🌸 Meera', 'M'],
  ['🌸', '🌸'],
  ['चोखी रसोई', 'चो'],
  ['श्रीधर प्रसाद', 'श्री'],
  ['', '?'],
  [null, '?'],
])('%p is shown as %p', (name, letters) => expect(initialsOf(name)).toBe(letters));

test('a name keeps its colour', () => {
  expect([personTone('abc'), solidLetterColour('abc', 'light')]).toEqual(['teal', '#2563EB']);
  expect([personTone('a'), solidLetterColour('a', 'light')]).toEqual(['gold', '#0D111C']);
});

test.each([
  [{ type: 'broadcast', joinMode: 'payment' }, 'channel'],
  [{ type: 'private', joinMode: 'payment' }, 'paid'],
  [{ type: 'public', bookTo: { eventKind: 'challenge' } }, 'challenge'],
  [{ type: 'public', joinMode: 'invite' }, 'private'],
  [{ type: 'public', joinMode: 'open', bookTo: null }, 'open'],
])('%p is a %s group', (group, kind) => expect(groupKindOf(group)).toBe(kind));
