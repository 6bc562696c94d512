import { toggled } from '@/core/format/toggled';
import { groupLetters, groupMarkOf } from './groupLook';
import { chosenOf, type MappingDraft, namedTwice, toSend, unlistedPlans, withMyChanges } from './mappings';

const plan = (externalPlanId: string, more: Partial<MappingDraft> = {}): MappingDraft => ({
  externalPlanId,
  label: '',
  groupIds: [],
  courseIds: [],
  ...more,
});

test('a plan without an id is not sent, and blanks around words are not, either', () => {
  const drafts = [plan('  ', { groupIds: ['a'] }), plan(' yearly ', { label: ' Yearly ' }), plan('monthly')];
  expect(toSend(drafts)).toEqual([
    { externalPlanId: 'yearly', label: 'Yearly', groupIds: [], courseIds: [] },
    { externalPlanId: 'monthly', label: null, groupIds: [], courseIds: [] },
  ]);
});

test('what is ticked stands in the order of the ticks, and a second tick takes it away', () => {
  const ticked = ['c', 'a', 'b'].reduce(toggled, [] as string[]);
  expect(ticked).toEqual(['c', 'a', 'b']);
  expect(toggled(ticked, 'a')).toEqual(['c', 'b']);
});

test("a colleague's new plan survives my save, and mine is named once", () => {
  const opened = [plan('yearly')];
  const typed = [plan('yearly', { groupIds: ['letters'] }), plan('monthly')];
  const now = [...toSend(opened), ...toSend([plan('weekly')])];
  const saved = withMyChanges(now, opened, typed);
  expect(saved.map(({ externalPlanId }) => externalPlanId).toSorted()).toEqual([
    'monthly',
    'weekly',
    'yearly',
  ]);
  expect(saved.find(({ externalPlanId }) => externalPlanId === 'yearly')?.groupIds).toEqual(['letters']);
  expect([plan('a'), plan(' a '), plan(''), plan('')].map((_, at, all) => namedTwice(all, at))).toEqual([
    false,
    true,
    false,
    false,
  ]);
});

test('plans that people pay for are there to choose for, and left alone until somebody does', () => {
  const paid = ['yearly', 'dearer', 'dearer', 'letters'].map((externalPlanId) => ({
    externalPlanId,
    status: 'active',
  }));
  const unlisted = unlistedPlans([plan('yearly')], [...paid, { externalPlanId: 'old', status: 'expired' }]);
  expect(unlisted).toEqual([plan('dearer'), plan('letters')]);
  const typed = [plan('dearer', { groupIds: ['a'] }), plan('letters'), plan('yearly')];
  expect(chosenOf(typed, unlisted)).toEqual([plan('dearer', { groupIds: ['a'] }), plan('yearly')]);
});

test.each([
  ['Morning yoga club', 'MY'],
  [' yoga ', 'YO'],
  ['', ''],
  ['सुबह योग', 'सय'],
])('the letters of %j are %j', (name, letters) => expect(groupLetters(name)).toBe(letters));

test('the mark of a paid group is a golden lock', () => {
  expect(groupMarkOf('premium')).toEqual({ tone: 'gold', icon: 'lock' });
  expect(groupMarkOf('open')).toEqual({ tone: 'teal' });
});
