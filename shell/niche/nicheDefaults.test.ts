import {
  batchWordFor,
  defaultCheckinMetrics,
  eventKindsFor,
  kidsFit,
  programKindsFor,
} from './nicheDefaults';

test.each([
  [eventKindsFor('sports'), ['camp', 'workshop', 'meetup', 'online']],
  [eventKindsFor('fitness'), ['workshop', 'meetup', 'online']],
  [eventKindsFor('fitness', 'trip'), ['trip', 'workshop', 'meetup', 'online']],
  [eventKindsFor(null), ['trip', 'workshop', 'meetup', 'online']],
  [programKindsFor('exam_prep'), ['practice']],
  [programKindsFor('beauty', 'meal'), ['practice', 'meal']],
  [defaultCheckinMetrics('wellness', 'workout'), []],
  [defaultCheckinMetrics('sports', 'workout'), ['weight_kg']],
  [defaultCheckinMetrics(null, 'workout'), ['weight_kg', 'waist_cm']],
])('choices fit the niche: %j', (kinds, expected) => expect(kinds).toEqual(expected));

test('words fit the niche', () => {
  expect(batchWordFor('ai_tools', 'kids_class')).toBe('class');
  expect(batchWordFor('ai_tools')).toBe('cohort');
  expect(batchWordFor('cooking')).toBe('batch');
  expect([kidsFit(null), kidsFit('sports'), kidsFit('business')]).toEqual([true, true, false]);
});
