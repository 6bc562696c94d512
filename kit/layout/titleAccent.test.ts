import { routeAccentPath, titleAccent, titleAccentAtPath } from './titleAccent';

test.each([
  ['/(app)/community/c1/new-post?from=home', 'post'],
  ['/community/c1/new-post/', 'post'],
  ['/community/c1/growth/brand-deals', null],
  ['/growth/brand-deals', 'deals'],
])('%s sets %p apart', (path, word) => expect(titleAccentAtPath(path)).toBe(word));

test('a title of its own speaks where the path does not', () => {
  expect(titleAccent('/community/c1/events/x', ' New event ')).toBe('event');
  expect(titleAccent('/community/c1/events/x', 'नया इवेंट')).toBeNull();
});

test.each([
  ['new-post', true, '/community/_/new-post'],
  ['(tabs)/index', false, '/'],
  ['market/manage/index', false, '/market/manage'],
])('the route %s is looked up as %s', (name, community, path) =>
  expect(routeAccentPath(name, community)).toBe(path),
);
