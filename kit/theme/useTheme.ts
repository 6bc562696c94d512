import { useContext } from 'react';

import { type AccentKey, accents } from './accents';
import type { ThemeMode } from './grounds';
import { DEFAULT_HUE, type HueKey, hues, isHueKey } from './hues';
import { type Palette, paletteFor, paletteForAccent } from './palette';
import { AccentOverride, HueHold, ModeOverride } from './themeScopes';
import { useThemeStore } from './themeStore';

export interface Theme {
  c: Palette;
  mode: ThemeMode;
  isDark: boolean;
  hue: HueKey;
  accent: { key: AccentKey; color: string; tint: string; ink: string } | null;
}

/** Palettes are searched for once and kept: drawing compares them by identity. */
const themes = new Map<string, Theme>();

function themeOf(override: string | null, mode: ThemeMode, hue: HueKey, accentKey: AccentKey | null): Theme {
  const key = `${override ?? ''}|${mode}|${hue}|${accentKey ?? ''}`;
  const known = themes.get(key);
  if (known) return known;
  const row = accentKey ? accents[accentKey] : null;
  const theme: Theme = {
    c: override ? paletteForAccent(override, mode, hue) : paletteFor(hue, mode),
    mode,
    isDark: mode === 'dark',
    hue,
    accent: row && accentKey ? { key: accentKey, color: row.color, ...row[mode] } : null,
  };
  themes.set(key, theme);
  return theme;
}

function useMode(): ThemeMode {
  const override = useContext(ModeOverride);
  const chosen = useThemeStore((state) => (state.preference === 'system' ? state.system : state.preference));
  return override ?? chosen;
}

/** The community's hue and accent here. Under a hold nothing is read from the store, so it wakes nobody. */
function useHueHere() {
  const held = useContext(HueHold);
  const hue = useThemeStore((state) => (held ? null : state.hue));
  const accent = useThemeStore((state) => (held ? null : state.accent));
  return { hue: (held ? held.hue : hue) ?? DEFAULT_HUE, accent: held ? held.accent : accent };
}

export function useTheme(): Theme {
  const mode = useMode();
  const { hue, accent } = useHueHere();
  return themeOf(useContext(AccentOverride), mode, hue, accent);
}

export const useIsDark = () => useMode() === 'dark';

/** For chrome that keeps the standard hue everywhere. */
export const useModeTheme = (): Theme => themeOf(null, useMode(), DEFAULT_HUE, null);

/** One colour of the palette of the community in sight; redraws only when that colour changes. */
export function usePaletteColor<Value>(select: (palette: Palette) => Value): Value {
  const mode = useMode();
  return useThemeStore((state) => select(themeOf(null, mode, state.hue ?? DEFAULT_HUE, null).c));
}

/** Another community's colours, as in a list of communities. */
export const usePaletteFor = (hue: unknown): Palette =>
  themeOf(null, useMode(), isHueKey(hue) ? hue : DEFAULT_HUE, null).c;

export function useCommunityColour(): string {
  const override = useContext(AccentOverride);
  const { hue } = useHueHere();
  return override ?? hues[hue].primary;
}
