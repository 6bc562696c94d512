/*
 * Checks the rules of the new group form without rendering it: reading prices, when a plan
 * results, what body is sent and which field is reported as lacking. The cases for the body and
 * for lacking fields start from a blank public form and change a few values.
 */
import { groupPlan, groupPriceReady, paiseOf } from './groupPrice';
import { blankValues, firstMissing, newGroupBody, type NewGroupValues } from './newGroupValues';

/**
 * The spaces around the name are there on purpose: the body must hold it trimmed, and the other
 * cases need a name that is not blank.
 */
const values = (change: Partial<NewGroupValues>) => ({
  ...blankValues({ mastermind: false, paid: false }),
  name: ' Crew ',
  ...change,
});

// Text that is no single amount has to come out as 0, not as NaN or an error.
test.each([
  ['₹1,499.50', 149_950],
  ['Rs. 499', 49_900],
  ['', 0],
  ['free', 0],
  ['1.2.3', 0],
])('the price %j is %d paise', (text, paise) => expect(paiseOf(text)).toBe(paise));

test.each([
  ['premium', 0, false, '0.99', null, false],
  ['premium', 0, false, '1', { pricePaise: 100, interval: 'year' }, true],
  ['premium', 1, false, '499', null, true],
  ['premium', 0, true, '', null, true],
  ['public', 0, false, '499', null, true],
] as const)('a %s group with %d plans, covered %s, at %j', (type, count, covered, text, plan, ready) => {
  // The plan must carry the interval it was given, though `groupPriceReady` works with a fixed
  // one.
  expect(groupPlan(type, count, covered, text, 'year')).toEqual(plan);
  expect(groupPriceReady(type, count, covered, text)).toBe(ready);
});

// `toMatchObject` compares only the fields named in a case; the rest of the body may change
// without failing it.
test.each<[Partial<NewGroupValues>, object]>([
  [
    { joinQuestion: 'Why?', description: ' ' },
    { name: 'Crew', joinMode: 'open', joinQuestion: null, description: null },
  ],
  [
    { type: 'private', joinQuestion: '  ' },
    { joinMode: 'approval', joinQuestion: null },
  ],
  [{ type: 'broadcast' }, { access: { membersCanPost: false } }],
  [{ planIds: ['p'] }, { joinMode: 'synced' }],
  [
    { type: 'premium', covered: true, price: '99', perks: '- Calls\n\n Plans ' },
    { joinMode: 'invite', plan: null, settings: { inside: ['Calls', 'Plans'] } },
  ],
])('the form %j is sent as %j', (change, sent) =>
  expect(newGroupBody('id', values(change))).toMatchObject(sent),
);

// Two is the lowest number of seats allowed, so '1' is reported and '8' passes.
test.each([
  [{ name: ' ' }, 'name'],
  [{ seats: '1' }, 'seats'],
  [{ seats: '8' }, null],
])('the form %j lacks %s', (change, missing) => expect(firstMissing(values(change))).toBe(missing));
