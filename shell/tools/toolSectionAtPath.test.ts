import { toolSectionAtPath } from './toolSectionAtPath';

test.each([
  ['/(app)/community/c1/events/manage?tab=past', 'sell'],
  ['/community/c1/events/manage/', 'sell'],
  ['/community/c1/events/manage/e1', null],
  ['/community/c1', null],
  ['/growth/plan', 'money'],
  ['/community/c1/growth/plan', null],
  ['/community/c1/moderation', 'settings'],
  ['/community/c1/moderation-queue', 'community'],
])('%s belongs to %s', (path, section) => expect(toolSectionAtPath(path)).toBe(section));
