import { matchScore, nodesFor, patternOf, type RouteNode, segmentsOf } from './routeMatch';

test.each([
  ['./index.tsx', '/', 1],
  ['./(app)/courses/[courseId]/index.tsx', '/(app)/courses/c1?from=hub', 5],
  ['./courses/[...rest].tsx', '/courses/c1/lessons', 3],
  ['./courses/[...rest].tsx', '/courses', -1],
  ['./[[...rest]].mjs', '/', 0],
  ['./courses/[...rest]/end.tsx', '/courses/c1/end', -1],
  ['./courses/new.tsx', '/courses/New', -1],
  ['./courses/new.tsx', '/courses/new/more', -1],
])('%s fits %s by %i', (file, path, score) => {
  expect(matchScore(patternOf(file), segmentsOf(path))).toBe(score);
});

test('a path leads to its best screen and the layouts around it; the first of equals wins', () => {
  const file = (contextKey: string, extra = {}): RouteNode => ({
    contextKey,
    children: [],
    type: 'route',
    ...extra,
  });
  const tabs = {
    contextKey: './(app)/(tabs)/_layout.tsx',
    type: 'layout',
    children: [file('./(app)/(tabs)/index.tsx')],
  };
  const app = {
    contextKey: './(app)/_layout.tsx',
    type: 'layout',
    children: [tabs, file('./(app)/[any].tsx'), file('./(app)/me.tsx')],
  };
  const tree = {
    contextKey: './_layout.tsx',
    type: 'layout',
    children: [file('./_sitemap.tsx', { generated: true }), app, file('./index.tsx')],
  };
  const keysFor = (path: string) => nodesFor(tree, path).map((node) => node.contextKey);
  expect(keysFor('/')).toEqual([
    './(app)/(tabs)/index.tsx',
    tabs.contextKey,
    app.contextKey,
    tree.contextKey,
  ]);
  expect(keysFor('/me#top')).toEqual(['./(app)/me.tsx', app.contextKey, tree.contextKey]);
  expect(keysFor('/_sitemap')).toEqual(['./(app)/[any].tsx', app.contextKey, tree.contextKey]);
  expect(keysFor('/no/such/page')).toEqual([]);
  expect(nodesFor(null, '/')).toEqual([]);
});
