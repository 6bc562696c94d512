/*
 * Keeps the system's mode, the chosen mode and the community colours in one store. It starts at
 * once from what the place memory returns, and `hydrate` later lays the stored preference over
 * that. Changes then flow back through the subscription at the end to `rememberPlaceHue`.
 */
import { Appearance } from 'react-native';
import { create } from 'zustand';

import { onAppState } from '@/device/appState';
import { storage } from '@/device/storage/storage';

import { type AccentKey, isAccentKey } from './accents';
import type { ThemeMode } from './grounds';
import { type HueKey, isHueKey } from './hues';
import { initialModePreference, initialPlaceHue, rememberPlaceHue } from './placeHue';

export type ModePreference = 'system' | ThemeMode;

const MODE_KEY = 'zelmora.theme.mode';
/** Written by earlier versions. */
const OLD_STYLE_KEY = 'zelmora.theme.style';

interface ThemeState {
  /** What the phone itself is set to. */
  system: ThemeMode;
  hue: HueKey | null;
  accent: AccentKey | null;
  preference: ModePreference;
  setCommunity: (hue: unknown, accent: unknown) => void;
  setAccent: (accent: unknown) => void;
  setPreference: (preference: ModePreference) => void;
  hydrate: () => Promise<void>;
}

/**
 * No answer from the platform counts as light.
 */
const systemMode = (): ThemeMode => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');
const accentOf = (value: unknown) => (isAccentKey(value) ? value : null);

export const useThemeStore = create<ThemeState>((set) => ({
  system: systemMode(),
  hue: initialPlaceHue()?.hue ?? null,
  accent: initialPlaceHue()?.accent ?? null,
  preference: initialModePreference() ?? 'system',
  // Both values are replaced together, so an accent never outlives its community; an unknown key
  // becomes null.
  setCommunity: (hue, accent) => set({ hue: isHueKey(hue) ? hue : null, accent: accentOf(accent) }),
  setAccent: (accent) => set({ accent: accentOf(accent) }),
  setPreference: (preference) => {
    set({ preference });
    // The screen has changed already; if saving fails, the choice still holds for this run.
    storage.set(MODE_KEY, preference).catch(() => undefined);
  },
  hydrate: async () => {
    const stored = await storage.get(MODE_KEY).catch(() => null);
    // Null after a failed read, or a value such as 'Dark', leaves the preference as it was.
    if (stored === 'light' || stored === 'dark' || stored === 'system') set({ preference: stored });
    await storage.remove(OLD_STYLE_KEY).catch(() => undefined);
  },
}));

function followSystem() {
  const system = systemMode();
  // Setting an equal value would still notify the store's subscribers.
  if (system !== useThemeStore.getState().system) useThemeStore.setState({ system });
}

Appearance.addChangeListener(followSystem);
onAppState((state) => {
  // Reads the mode again on return, in case it changed while the app was away.
  if (state === 'active') followSystem();
});
useThemeStore.subscribe(({ hue, accent, preference }) => rememberPlaceHue({ hue, accent, preference }));
