/*
 * Checks the pure functions behind the style and settings forms: the drafts and their problems,
 * the bodies that are sent, merging with a colleague's change, and counting work due before a
 * return. No server or component is involved. The expected problem texts come from the English
 * strings, so rewording them does not break a test.
 */
import type { WorkStyle } from '@/contract/work';
import { en } from '@/strings/en';

import { draftProblem, fromDraft, newChoice, type OptionDraft, toDraft } from './optionDrafts';
import { dueBefore, settingsBody } from './settingsBody';
import { bodyOf, changeOf, fieldsOf } from './styleFields';

const texts = en.work.styleForm;

/**
 * Builds a draft as if typed: no ids, and an empty extra where none is given.
 */
const option = (name: string, ...choices: [label: string, extra?: string][]): OptionDraft => ({
  key: name,
  name,
  choices: choices.map(([label, extra = '']) => ({ ...newChoice(), label, extra })),
});
const two: [string, string?][] = [['Small'], ['Large']];

// '₹1,00,000' is 10,000,000 paise, exactly the limit, and passes; '100000.01' is one paisa more
// and fails. The group 'S' breaks two rules, and the name is reported because it is checked before
// the number of choices.
test.each([
  ['an amount with its sign', option('Size', ['Small'], ['Large', '₹1,00,000']), null],
  ['a paisa too much', option('Size', ['Small'], ['Large', '100000.01']), texts.needExtra],
  ['letters for an amount', option('Size', ['Small'], ['Large', 'much']), texts.needExtra],
  ['one letter, and one choice', option('S', ['Small']), texts.needOption],
  ['one choice', option('Size', ['Small']), texts.needChoices],
  ['a choice without a name', option('Size', ['Small'], [' ']), texts.needChoices],
])('choices: %s', (_, draft, problem) => expect(draftProblem([draft], texts)).toBe(problem));

// The second group has a name that is too short, yet the bad extra in the first is what gets
// reported.
test('the first group’s problem comes first', () =>
  expect(draftProblem([option('Size', ['Small'], ['Large', 'x']), option('S', ...two)], texts)).toBe(
    texts.needExtra,
  ));

test('saved choices keep their ids and amounts; new ones are sent without an id', () => {
  const saved = {
    id: 'size',
    name: 'Size',
    choices: [
      { id: 'small', label: 'Small', hint: null, addPaise: 0 },
      { id: 'large', label: 'Large', hint: 'For two', addPaise: 15_050 },
    ],
  };
  const [draft] = toDraft([saved]);
  // No extra shows as an empty field and not as '0'; 15,050 paise become '150.5', which reads back
  // as the same amount.
  expect(draft!.choices.map(({ extra }) => extra)).toEqual(['', '150.5']);
  const added = { ...newChoice(), label: ' Huge ', hint: ' ' };
  expect(fromDraft([{ ...draft!, choices: [...draft!.choices, added] }])).toEqual([
    { ...saved, choices: [...saved.choices, { label: 'Huge', hint: null, addPaise: 0 }] },
  ]);
});

test('whoever adds a choice keeps a colleague’s new extra on another, and adds it once though the answer is lost', () => {
  const choice = (id: string, addPaise = 0) => ({ id, label: id, hint: null, addPaise });
  const options = [{ id: 'size', name: 'Size', choices: [choice('A4'), choice('A3', 30_000)] }];
  const style: WorkStyle = { ...bodyOf(fieldsOf(null), []), id: 'portrait', hidden: null, options };
  const opened = bodyOf(fieldsOf(style), []);
  const form = fieldsOf(style);
  const [size] = form.options;
  const added = { ...newChoice(), label: 'A2', extra: '900' };
  const body = bodyOf({ ...form, options: [{ ...size!, choices: [...size!.choices, added] }] }, []);

  // The colleague raised A3 from 30,000 to 50,000 paise after the form was opened. The form still
  // holds 30,000, but since that equals what it was opened with, it does not count as a change.
  const dearer = [{ ...options[0]!, choices: [choice('A4'), choice('A3', 50_000)] }];
  const change = changeOf({ ...style, options: dearer, pricePaise: 9900 }, { opened, typed: body });
  // The new choice is expected without an id, since nothing stored bears its name yet. The
  // colleague's price of 9900 is missing from the change as well, because this form did not touch
  // it.
  const { id: _id, ...sent } = choice('A2', 90_000);
  expect(change).toEqual({ options: [{ ...dearer[0], choices: [...dearer[0]!.choices, sent] }] });

  // Now A2 is stored, as after a save whose answer was lost. It is matched by its label, so
  // nothing is left to send.
  const arrived = [{ ...dearer[0]!, choices: [...dearer[0]!.choices, choice('A2', 90_000)] }];
  expect(changeOf({ ...style, options: arrived }, { opened, typed: body })).toEqual({});
});

const typed = { slots: '', from: '', intro: ' ' };

// '2.5' slots round to 3, while 'many' is not a number and gives null. Optional settings are left
// out only when undefined, so 0 revisions and a null `awayUntil` are still sent.
test.each([
  [typed, { slotsPerMonth: null, fromPaise: null, intro: null }],
  [
    { ...typed, slots: '2.5', from: '₹1,499.50' },
    { slotsPerMonth: 3, fromPaise: 149_950, intro: null },
  ],
  [
    { ...typed, slots: 'many', from: '1.234' },
    { slotsPerMonth: null, fromPaise: null, intro: null },
  ],
  [
    { ...typed, awayUntil: null, awayNote: ' ', revisionsIncluded: 0 },
    {
      slotsPerMonth: null,
      fromPaise: null,
      intro: null,
      awayUntil: null,
      awayNote: null,
      revisionsIncluded: 0,
    },
  ],
])('settings %j are sent as %j', (fields, body) => expect(settingsBody(fields)).toEqual(body));

test('whoever goes away reads what is due before their return, but for a piece that waits for its buyer', () => {
  const one = { status: 'paid', readyBy: '2027-01-08', balanceDuePaise: 0 } as const;
  const rest = { ...one, status: 'proof_sent', balanceDuePaise: 50_000 } as const;
  // Counted are the first, due on the 8th, and the last, a proof with nothing left to pay. The
  // second is due on the very day of return, which is not before it, and the third waits for its
  // buyer's 50,000 paise.
  const paid = [one, { ...one, readyBy: '2027-01-13' }, rest, { ...rest, balanceDuePaise: 0 }];
  expect(dueBefore(paid, '2027-01-13')).toBe(2);
});
