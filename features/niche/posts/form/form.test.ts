/*
 * Tests the way from typed text to post without drawing anything: forms to payloads, verdict lines
 * to rows and back, old drafts into a form, and pasted text into a title and lines.
 */
import { verdictLines, verdictOf, verdictRows } from '../verdicts';
import { type ComposeForm, type ComposeKind, EMPTY_FORM, withDraft } from './composeForm';
import { payloadOf } from './payloadOf';
import { draftFrom, shouldAskShape } from './postShape';

// Each case names a kind, the fields that differ from an empty form, and the part of the payload
// that matters. The first shows how zeros differ: '0' minutes become null, while '0' kcal stay 0.
test.each<[ComposeKind, Partial<ComposeForm>, object]>([
  [
    'recipe',
    { minutes: '0', kcal: '0', tags: 'Quick, #quick, One pot,', steps: ' Rest 1/2 hour \n\nEat' },
    {
      minutes: null,
      proteinGrams: null,
      kcal: 0,
      tags: ['Quick', 'One pot'],
      stepItems: [{ text: 'Rest 1/2 hour', timerSeconds: 1800 }, { text: 'Eat' }],
    },
  ],
  [
    'recipe',
    {
      ingredients: '1. 2 cups rice\n2. 1-2 green chillies\n3.\n4) 1.5 cups water',
      steps: '1. Wash\n\n2) Boil 10 min\n- 1.5 cups in\n*',
    },
    {
      ingredientItems: [
        { name: 'rice', qty: 2, unit: 'cups' },
        { name: '1-2 green chillies' },
        { name: 'water', qty: 1.5, unit: 'cups' },
      ],
      steps: ['Wash', 'Boil 10 min', '1.5 cups in'],
    },
  ],
  [
    'recipe',
    { ingredients: '• 2 katori besan\n–\n- 1½ cups water\n2 tbsp salt\n2. onions' },
    {
      ingredients: ['2 katori besan', '1½ cups water', '2 tbsp salt', '2. onions'],
      ingredientItems: [{ qty: 2 }, { qty: 1.5 }, { qty: 2 }, { name: '2. onions' }],
    },
  ],
  [
    'recipe',
    { ingredients: '१. २ कप दूध\n२. नमक', steps: '१. भूनें' },
    { ingredientItems: [{ name: 'कप दूध', qty: 2 }, { name: 'नमक' }], steps: ['भूनें'] },
  ],
  [
    'itinerary',
    {
      budget: '₹55,000',
      days: ['Day 1: Arrival: Leh, Stupa', '', 'Pass at 5,359 m → Bus at 10:30', 'Rest:', 'Day 4-5: Trek'],
    },
    {
      budgetPaise: 5_500_000,
      region: null,
      days: [
        { title: 'Arrival', stops: ['Leh', 'Stupa'] },
        { stops: ['Pass at 5,359 m', 'Bus at 10:30'] },
        { title: 'Rest', stops: [] },
        { title: 'Day 4-5', stops: ['Trek'] },
      ],
    },
  ],
  [
    'activity',
    { materials: 'Paper - 2 sheets\n2 - 3 half-cups', steps: 'Fold - press hard' },
    {
      materials: [{ name: 'Paper', note: '2 sheets' }, { name: '2 - 3 half-cups' }],
      steps: [{ text: 'Fold', note: 'press hard' }],
    },
  ],
  [
    'review',
    { steps: 'Scribe · quick · PICK\nQuill' },
    {
      testedOn: '',
      verdicts: [
        { tool: 'Scribe', line: 'quick', verdict: 'pick' },
        { tool: 'Quill', verdict: 'good' },
      ],
    },
  ],
  [
    'fix',
    { steps: 'Be brief.\n\nThen stop. ' },
    { prompt: 'Be brief.\n\nThen stop.', why: null, forMessageId: 'm1' },
  ],
])('the form of a %s', (kind, fields, payload) => {
  // toMatchObject ignores payload fields that a case does not list, but arrays must have the same
  // length, which is what proves that blank entries are dropped. The message id goes to every
  // kind, though only a fix carries it on.
  expect(payloadOf(kind, { ...EMPTY_FORM, ...fields }, 'm1')).toMatchObject(payload);
});

test('verdict lines give their rows back, less those without a tool', () => {
  const rows = [
    { tool: 'Scribe', line: 'ok', verdict: 'skip' } as const,
    { tool: ' ', verdict: 'ok' } as const,
  ];
  // The second row's tool is a mere space, so it gets no line and cannot come back.
  expect(verdictRows(verdictLines(rows))).toEqual([rows[0]]);
  // With nothing before the dot the tool is empty, and the word after it is still read as the
  // verdict.
  expect(verdictOf('· ok')).toEqual({ tool: '', verdict: 'ok' });
  expect(verdictOf('x'.repeat(50)).tool).toHaveLength(40);
});

test('an older draft empties the texts that it could hold, and leaves the rest', () => {
  const form: ComposeForm = { ...EMPTY_FORM, serves: '2', kcal: '90', diet: 'veg', days: ['Leh'] };
  // serves is cleared because the draft holds the number 4 and not a text. kcal keeps '90', being
  // one of the texts that older drafts lack. The unknown diet and the empty days leave the form's
  // own values.
  expect(withDraft(form, { title: 'Chai', serves: 4, diet: 'vegan', days: [] })).toEqual({
    ...form,
    title: 'Chai',
    serves: '',
  });
});

// The first text is full of cues but has 39 characters, one too few. The third says train twice,
// which is still one cue. The last has two, "Sauté" and "2tbsp".
test.each([
  ['recipe: boil dal, fry masala, 2 tsp oil', false],
  ['On day 2 we took the train up and found a lovely homestay', true],
  ['We took the train, and after a long while another train', false],
  ['Sauté them well, my dear friends, in 2tbsp of butter', true],
])('"%s" is asked about: %s', (text, asked) => {
  expect(shouldAskShape(text)).toBe(asked);
});

// The dot in 1.5 ends no sentence, as no space follows it. In the second text the line break wins
// over the earlier full stop, and the lone dash is dropped.
test.each([
  ['Chai for two. Boil 1.5 cups. Add tea', 'Chai for two', ['Boil 1.5 cups.', 'Add tea']],
  ['Chai. For two:\nBoil! Pour\n-', 'Chai. For two', ['Boil!', 'Pour']],
  ['Only a name', 'Only a name', []],
])('"%s" as a draft', (text, title, rest) => {
  expect(draftFrom(text)).toEqual({ title, rest });
});
