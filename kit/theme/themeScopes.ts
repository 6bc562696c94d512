import { createContext } from 'react';

import type { AccentKey } from './accents';
import type { ThemeMode } from './grounds';
import type { HueKey } from './hues';

/** A part that is always dark or always light, whatever the person prefers. */
export const ModeOverride = createContext<ThemeMode | null>(null);

/** A covered tab keeps its own community's colours while another community is shown on top. */
export const HueHold = createContext<{ hue: HueKey | null; accent: AccentKey | null } | null>(null);

/** Takes the colours of the page around, which keeps them while another one lies over it. */
export const PageWears = createContext<((hue: unknown, accent: unknown) => void) | null>(null);

/** A part in a free colour, as around a community's call to action. Six-digit hex. */
export const AccentOverride = createContext<string | null>(null);
