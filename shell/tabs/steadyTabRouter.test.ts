import { isActionHandled } from 'expo-router';

import { SteadyTabRouter } from './steadyTabRouter';

test('a tab that was drawn ahead is still the same one when it is pressed', () => {
  const router = SteadyTabRouter({ backBehavior: 'history' });
  const home = { key: 'home', name: 'index' };
  const start = {
    key: 'tabs',
    type: 'tab' as const,
    stale: false as const,
    routeKeySeq: 0,
    index: 0,
    routeNames: ['index', 'me'],
    routes: [home],
    history: [{ type: 'route' as const, key: home.key }],
  };
  const after = (state: typeof start, type: 'PRELOAD' | 'JUMP_TO') => {
    const action = { type, payload: { name: 'me' } } as const;
    const result = router.getStateForAction(state, action, {
      routeNames: start.routeNames,
      routeGetIdList: {},
    });
    if (!isActionHandled(result)) throw new Error(`${type} was not handled.`);
    return result.state as typeof start;
  };
  const drawn = after(start, 'PRELOAD');
  expect(drawn).toMatchObject({ index: 0, routes: [home, { name: 'me' }], history: start.history });
  const pressed = after(drawn, 'JUMP_TO');
  expect(pressed.index).toBe(1);
  expect(pressed.routes[1]).toBe(drawn.routes[1]);
});
