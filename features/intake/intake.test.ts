/*
 * Tests the pure helpers of the intake forms on small literal data, with nothing rendered and no
 * request sent. The cases follow a question through its life: it gets a key, is gathered for a
 * purchase, checked and tidied, answered, carried into a new draft and laid out in cards.
 */
import type { IntakeField } from '@/contract/intake';
import { presets } from '@/strings/hi/intake/presets';
import { presets as words } from '@/strings/en/intake/presets';

import { afterPress, answersToSend, answerText, firstDraft, missingKeys } from './answers';
import { askedFor } from './askedFor';
import { answerBlocks, mayBeUnknown } from './fields/answerBlocks';
import { addPreset } from './presets';
import { formProblem, isNoneOption, keyFor, tidyField, uniqueKey } from './questions';

/**
 * `more` is spread last, so a case can override these defaults, as the optional birth time at the
 * end does.
 */
const ask = (key: string, type: IntakeField['type'], more: Partial<IntakeField> = {}): IntakeField => ({
  key,
  type,
  label: key,
  required: true,
  ...more,
});

// With 'question' and 'question_2' taken, the next number is 3. The last row passes the question's
// own key: it is in the taken list too but does not count as a clash, so an edited question keeps
// its key.
test.each([
  ['Date of birth', [], undefined, 'date_of_birth'],
  ['2nd visit?', [], undefined, 'nd_visit'],
  ['आपका नाम', ['question', 'question_2'], undefined, 'question_3'],
  ['Age', ['age'], 'age', 'age'],
])('the key for "%s" beside %j', (label, taken, own, key) => {
  expect(uniqueKey(label, taken, own)).toBe(key);
});

test('a question in Hindi has a key of its own: what was answered to a removed one is no answer to it', () => {
  // The Hindi labels are spelled in Latin letters. The Tamil one falls back on the bare type, and
  // a long text gets 'question_' in front.
  const keys = ['आपका वज़न', 'आपकी उम्र', 'உங்கள் வயது'].map((label) => keyFor(label, 'number', []));
  expect(keys).toEqual(['apka_vajan', 'apki_umr', 'number']);
  // What somebody wants to know stands on top of their consult.
  expect(keyFor('आपका सवाल', 'long_text', [])).toBe('question_apka_saval');
});

test('a bundle asks what its products ask, each once', () => {
  // The physical product is in the bundle and also stands on its own, yet comes out once; the
  // course and the membership give no owner of their own.
  const bundled = ['physical', 'course', 'membership'].map((kind) => ({ productId: kind, kind }));
  const asked = askedFor([{ productId: 'all', bundled }, { productId: 'physical' }, { productId: 'cap' }]);
  expect(asked.map(({ ownerId }) => ownerId)).toEqual(['all', 'physical', 'cap']);
});

test('a form is checked from its title down, and saved tidily', () => {
  // Tidying leaves one option, 'A', and drops the blank hint. The third question has a blank
  // label, but the problem at index 1 comes first and is the one reported.
  const choice = ask('b', 'choice', { options: [' A ', ''], hint: ' ' });
  expect(formProblem(' ', [])).toEqual({ kind: 'title' });
  expect(formProblem('Form', [ask('a', 'text'), choice, ask(' ', 'text')])).toEqual({
    kind: 'options',
    index: 1,
  });
  expect(tidyField(choice)).toEqual(ask('b', 'choice', { options: ['A'] }));
  expect(tidyField({ ...choice, type: 'text' })).toEqual(ask('b', 'text'));
});

test('presets make a sound form, once, and their "none" is known in both languages', () => {
  const kinds = ['birth', 'partner', 'skin', 'style', 'goals'] as const;
  // Each preset goes on top of the result of the one before. Adding 'birth' again must change
  // nothing: the builder compares lengths to tell whether a chip is on.
  const fields = kinds.reduce<IntakeField[]>((before, kind) => addPreset(before, kind, words), []);
  expect(formProblem('All', fields)).toBeNull();
  expect(fields.filter(({ key, label }) => key === label)).toEqual([]);
  expect(addPreset(fields, 'birth', words)).toEqual(fields);
  expect(
    [words, presets].map(
      (each) => each.skin?.skin_concerns?.options?.filter((option) => isNoneOption(option ?? '')).length,
    ),
  ).toEqual([1, 1]);
});

test('"none" and the other options put each other out', () => {
  expect(afterPress(['Knees', 'Back'], 'None of these')).toEqual(['None of these']);
  expect(afterPress(['None of these'], 'Back')).toEqual(['Back']);
  expect(afterPress(['Knees', 'Back'], 'Knees')).toEqual(['Back']);
});

test('blanks are no answers; zero and an untouched switch are', () => {
  const fields = [
    ask('name', 'text'),
    ask('km', 'number'),
    ask('tent', 'toggle'),
    ask('pains', 'multi_choice'),
    ask('constructor', 'text'),
  ];
  // 'gone' has no question any more and is not sent. 'constructor' has no answer, though a plain
  // lookup on the draft would find the function inherited from Object.prototype.
  const draft = { name: '  ', km: 0, pains: [], gone: 'old' };
  expect(answersToSend(fields, draft)).toEqual({ km: 0, tent: false });
  expect(missingKeys(fields, draft)).toEqual(['name', 'pains', 'constructor']);
});

test('a new report begins with the old words, not with the old papers', () => {
  const fields = [ask('question', 'long_text'), ask('bills', 'upload'), ask('shop', 'photos')];
  const values = { question: 'What do I owe?', bills: 'december', shop: ['front'] };
  const items = fields.map(({ key, type }) => ({ key, type, value: values[key as keyof typeof values] }));
  // Without an answer id a report takes over just the text; with one, the draft continues that
  // answer, files included. A program keeps everything even without an id.
  const begins = (ownerType: 'report_type' | 'program', myAnswerId: string | null) =>
    firstDraft({ ownerType, myAnswerId, fields }, { items });
  expect(begins('report_type', null)).toEqual({ question: 'What do I owe?' });
  // Not paid for yet.
  expect(begins('report_type', 'answer')).toEqual(values);
  expect(begins('program', null)).toEqual(values);
});

test('the next thing of a shop may be for somebody else: only details of the member are filled in', () => {
  const fields = [ask('print', 'text'), ask('town', 'place', { profileKey: 'town' })];
  const items = [
    { key: 'print', type: 'text' as const, value: 'Zoya' },
    { key: 'town', type: 'place' as const, value: 'Nashik' },
  ];
  const begins = (myAnswerId: string | null) =>
    firstDraft({ ownerType: 'product', myAnswerId, fields }, { items });
  expect(begins(null)).toEqual({ town: 'Nashik' });
  expect(begins('not paid for yet')).toEqual({ print: 'Zoya', town: 'Nashik' });
});

test.each([
  ['date', '2024-09-05', '5 Sep 2024'],
  ['date', 'last year', 'last year'],
  ['time', '19:05', '7:05 pm'],
  ['toggle', false, 'No'],
  ['number', 0, '0'],
] as const)('a %s of %p reads "%s"', (type, value, text) => {
  expect(answerText(type, value, 'Yes', 'No')).toBe(text);
});

test('questions stand in cards and pairs, with photos between them', () => {
  const section = 'You';
  // A date and the time after it share a row, as do two numbers: a and b pair up and c is left
  // over. A hint keeps a question on its own row, so d does not join c, nor slot scan.
  const blocks = answerBlocks([
    ask('face', 'photos', { section }),
    ask('day', 'date', { section }),
    ask('hour', 'time', { section }),
    ...['a', 'b', 'c'].map((key) => ask(key, 'number')),
    ask('d', 'number', { hint: 'In cm' }),
    ask('shoes', 'photos'),
    ask('end', 'date'),
    ask('note', 'text'),
    ask('scan', 'date'),
    ask('slot', 'time', { hint: 'As on its slip' }),
  ]);
  const told = blocks.map((block) =>
    block.kind === 'card'
      ? block.rows.map((row) => row.map(({ key }) => key).join('+')).join(' ')
      : block.kind,
  );
  expect(told).toEqual(['heading', 'photos', 'day+hour', 'a+b c d', 'photos', 'end note scan slot']);
  expect([true, false].map((required) => mayBeUnknown(ask('birth_time', 'time', { required })))).toEqual([
    false,
    true,
  ]);
});
