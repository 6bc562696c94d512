/*
 * Checks the pure rules of the giveaway form: winner counts, blank fields, the end date, planned
 * days and drafts. Times are passed in, so no result depends on the day of the run.
 */
import {
  emptyGiveaway,
  endOfPlan,
  giveawayBody,
  giveawayProblem,
  winnersOf,
  withDraft,
} from './giveawayForm';

// Text that is no number and zero both fall back to 1, and 250 is cut to 100.
test.each([
  ['', 1],
  ['0', 1],
  ['many', 1],
  ['7', 7],
  ['250', 100],
])('"%s" winners are %i', (typed, count) => expect(winnersOf(typed)).toBe(count));

// A question counts only when it is switched on and not blank; either half alone gives a null
// answer.
test('what stays blank is left out, or said to be nothing', () => {
  const text = { ...emptyGiveaway, groupId: 'g', title: ' Rain shoes ', ends: '2027-01-01 21:00' };
  const body = giveawayBody({ ...text, prize: ' ', details: ' ', ask: true, question: '  ' }, null);
  expect(body).toMatchObject({ title: 'Rain shoes', details: null, entryMethods: { answer: null } });
  expect(body).not.toHaveProperty('prize');
  expect(body).not.toHaveProperty('imageKey');
  expect(giveawayBody({ ...text, question: 'Why?' }, null).entryMethods.answer).toBeNull();
  expect(giveawayBody({ ...text, ask: true, question: ' Why? ' }, null).entryMethods.answer).toEqual({
    question: 'Why?',
    required: true,
  });
});

// The moments lie a month away from the end, so the time zone of the machine cannot tip the
// result.
test('an end that is over is a problem', () => {
  const text = { ...emptyGiveaway, groupId: 'g', title: 'Rain shoes', ends: '2027-01-01 21:00' };
  expect(giveawayProblem(text, Date.parse('2026-12-01'))).toBeNull();
  expect(giveawayProblem(text, Date.parse('2027-02-01'))).toBe('ends');
});

test.each([
  ['2027-01-31 09:00', '2027-01-31 21:00'],
  ['2027-01-31 22:00', '2027-02-01 21:00'],
])('a draw planned at %s ends at %s', (at, end) => expect(endOfPlan(at)).toBe(end));

// 'yes' is no boolean, so `join` keeps its present true; 7 is no string, so `prize` turns blank.
test('a draft fills only what it holds in the right form', () => {
  const draft = withDraft(emptyGiveaway, { title: 'Caps', winners: '', join: 'yes', share: false, prize: 7 });
  expect(draft).toMatchObject({ title: 'Caps', winners: '1', join: true, share: false, prize: '' });
});
