/*
 * Checks the sums over open steps and the two forms of a step's address.
 */
import { SETUP_STEP_MINUTES, type SetupStepKey, setupHref, setupLeft } from './setupSteps';

const keys = Object.keys(SETUP_STEP_MINUTES) as SetupStepKey[];

// `group` takes 3 minutes and `share` 2, hence 5. `community` adds a step but 0 minutes to the 25.
test.each<[string, SetupStepKey[], { steps: number; minutes: number }]>([
  ['all', keys, { steps: 8, minutes: 25 }],
  ['two', ['group', 'share'], { steps: 2, minutes: 5 }],
  ['none', [], { steps: 0, minutes: 0 }],
])('%s of the steps open: only these count', (_, open, left) =>
  expect(setupLeft(keys.map((key) => ({ key, done: !open.includes(key) })))).toEqual(left),
);

// A page with a leading slash leaves the community's id out.
test('steps lead into the community or the app', () => {
  expect(setupHref('group', 'c1')).toBe('/(app)/community/c1/groups/new');
  expect(setupHref('plan', 'c1')).toBe('/(app)/growth/plan');
});
