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
  /** The plain colour of the community here. */
  community: string;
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
    community: override ?? hues[hue].primary,
    accent: row && accentKey ? { key: accentKey, color: row.color, ...row[mode] } : null,
  };
  themes.set(key, theme);
  return theme;
}

type ThemeState = ReturnType<typeof useThemeStore.getState>;
const modeIn = ({ preference, system }: ThemeState) => (preference === 'system' ? system : preference);

function useMode(): ThemeMode {
  const override = useContext(ModeOverride);
  const chosen = useThemeStore(modeIn);
  return override ?? chosen;
}

/** Every row of a list asks for it several times: it is one subscription, which wakes nobody in vain. */
export function useTheme(): Theme {
  const mode = useContext(ModeOverride);
  const held = useContext(HueHold);
  const override = useContext(AccentOverride);
  return useThemeStore((state) => {
    const { hue, accent } = held ?? state;
    return themeOf(override, mode ?? modeIn(state), hue ?? DEFAULT_HUE, accent);
  });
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

export const useCommunityColour = () => useTheme().community;
