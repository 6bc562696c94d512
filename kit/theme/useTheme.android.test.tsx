/*
 * Runs the theme hooks against the real store to check who sets the colours, who redraws and which
 * mode wins. The store is shared by the whole module, so it is reset before each test.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { storage } from '@/device/storage/storage';

import { HueHold, ModeOverride } from './themeScopes';
import { useThemeStore } from './themeStore';
import { useCommunityTheme } from './useCommunityTheme';
import { useTheme } from './useTheme';

beforeEach(() => useThemeStore.setState({ hue: null, accent: null, preference: 'system', system: 'light' }));

test('a community and its group set the colours; one without a theme leaves them', async () => {
  const seen = await renderHook(
    ({ hue, accent }: { hue: string | null; accent?: string }) =>
      useCommunityTheme({ theme: hue }, accent ? { settings: { theme: accent } } : undefined),
    { initialProps: { hue: 'teal', accent: 'mint' } },
  );
  const colours = () => [useThemeStore.getState().hue, useThemeStore.getState().accent];
  expect(colours()).toEqual(['teal', 'mint']);
  // A null hue makes the effect return early, so the earlier colours stay.
  await seen.rerender({ hue: null });
  expect(colours()).toEqual(['teal', 'mint']);
  await seen.rerender({ hue: 'violet' });
  // 'violet' is no hue key and no group is passed now, so both values are cleared rather than
  // kept.
  expect(colours()).toEqual([null, null]);
});

test('equal settings give the very same theme, and held colours sleep through a change', async () => {
  let draws = 0;
  const held = ({ children }: { children: ReactNode }) => (
    <HueHold.Provider value={{ hue: null, accent: null }}>{children}</HueHold.Provider>
  );
  const free = await renderHook(useTheme);
  const inside = await renderHook(
    () => {
      draws += 1;
      return useTheme();
    },
    { wrapper: held },
  );
  // `toBe` compares identity: both hooks must get the one cached object, since a null hue resolves
  // to the default either way.
  expect(inside.result.current).toBe(free.result.current);
  const before = draws;
  await act(() => useThemeStore.getState().setCommunity('teal', null));
  // The held hook selects the same cached theme as before, so the store's change causes it no
  // further draw.
  expect([free.result.current.hue, inside.result.current.hue, draws]).toEqual(['teal', 'blue', before]);
});

test('a chosen mode outlives the system’s and a restart; a part may have its own', async () => {
  const dark = ({ children }: { children: ReactNode }) => (
    <ModeOverride.Provider value="dark">{children}</ModeOverride.Provider>
  );
  const read = jest.spyOn(storage, 'get').mockResolvedValue('light');
  // The system is dark while storage answers 'light', so a light result can come only from the
  // stored preference.
  useThemeStore.setState({ system: 'dark' });
  await useThemeStore.getState().hydrate();
  expect((await renderHook(useTheme)).result.current.mode).toBe('light');
  expect((await renderHook(useTheme, { wrapper: dark })).result.current.mode).toBe('dark');
  // The capital makes this an invalid value, which must not replace the preference read before.
  read.mockResolvedValue('Dark');
  await useThemeStore.getState().hydrate();
  expect(useThemeStore.getState().preference).toBe('light');
});
