import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { useHeaderShift } from '@/kit/layout/headerShift';

import { useGlowShift } from './glowSlot';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

function Shift({ routeKey }: { routeKey: string | null }) {
  return useGlowShift(routeKey ? { routeKey, routeName: 'members', seed: 80 } : null);
}

test('a glow begins below its header, as soon as that is known of its kind of screen', async () => {
  const root = createRoot(document.body);
  const show = (routeKey: string | null) => act(async () => root.render(<Shift routeKey={routeKey} />));
  await show('members-1');
  expect(document.body.textContent).toBe('80');
  await act(async () => useHeaderShift.getState().set('members-1', 'members', 88));
  expect(document.body.textContent).toBe('88');
  await show('members-2');
  expect(document.body.textContent).toBe('88');
  await show(null);
  expect(document.body.textContent).toBe('0');
  await act(async () => root.unmount());
});
