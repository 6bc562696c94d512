import { readdirSync } from 'node:fs';

import { getNavigationConfig } from '../../node_modules/expo-router/build/getLinkingConfig';
import { getRoutes } from '../../node_modules/expo-router/build/getRoutes';
import { getStateFromPath as wholeWay } from '../../node_modules/expo-router/build/fork/getStateFromPath';
import { getStateFromPath } from './stateFromPath';

const files = readdirSync('screens', { recursive: true, encoding: 'utf8' }).filter((name) =>
  name.endsWith('.tsx'),
);
const context = Object.assign(() => ({ default: () => null }), {
  keys: () => files.map((name) => `./${name}`),
  resolve: (name: string) => name,
  id: 'screens',
});

test('each address leads to the page that the router finds among all', () => {
  const config = getNavigationConfig(getRoutes(context)!, true, { sitemap: false, notFound: true });
  const addresses = files
    .filter((name) => !/_layout|\+/.test(name))
    .map(
      (name) => `/${name.replace(/(^|\/)index(?=\.tsx)|\.tsx$/g, '').replace(/\[(\.{3})?\w+\]/g, 'a%20b')}`,
    );
  const odd = [
    '/',
    '/nowhere',
    '/community/1/nowhere/2?x=community#groups',
    '/(app)/community/1/groups/',
    '/community/1/groups\n',
  ];
  [...addresses, ...odd].forEach((address, at) => {
    const segments = at % 2 ? ['(app)', 'community', '[id]'] : undefined;
    expect([address, getStateFromPath(address, config, segments)]).toEqual([
      address,
      wholeWay(address, config, segments),
    ]);
  });
});
