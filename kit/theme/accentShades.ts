import { contrast, mix, solidForWhite } from './colour';
import { grounds, type ThemeMode } from './grounds';
import { NEW_LOOK_BLUE } from './hues';

export interface AccentShades {
  /** The lighter stop of a gradient that ends in the colour. */
  top: string;
  /** Ink of the colour, readable on `soft`. */
  deep: string;
  soft: string;
  /** A faint selection fill on a sheet. */
  sel: string;
  /** Dark enough to carry white text. */
  solid: string;
}

/** The two stops of a light-mode button behind white text, the top as light as its label allows. */
export function lightButtonRamp(colour: string): [string, string] {
  const upper = colour.toUpperCase();
  if (upper === '#3B82F6' || upper === NEW_LOOK_BLUE) return ['#3B6FF0', '#2563EB'];
  if (upper === '#1FA36B') return ['#16946B', '#0B7A5C'];
  const base = solidForWhite(colour, 5.2);
  let top = base;
  for (let t = 0.01; t <= 0.3001; t += 0.01) {
    const candidate = mix(base, '#FFFFFF', t);
    if (contrast('#FFFFFF', candidate) < 3.8 || contrast('#FFFFFF', mix(candidate, base, 0.5)) < 4.5) break;
    top = candidate;
  }
  return [top, base];
}

function deepOnDark(colour: string, soft: string) {
  for (let t = 0.55; t <= 1; t += 0.05) {
    const candidate = mix(colour, '#FFFFFF', t);
    if (contrast(candidate, soft) >= 4.5) return candidate;
  }
  return '#FFFFFF';
}

export function accentShades(colour: string, mode: ThemeMode): AccentShades {
  const top = mix(colour, '#FFFFFF', 0.38);
  if (colour.toUpperCase() === NEW_LOOK_BLUE) {
    return mode === 'light'
      ? { top: '#3B6FF0', deep: '#1D4ED8', soft: '#E8EFFE', sel: '#E8EFFE', solid: colour }
      : {
          top,
          deep: '#8FAAFF',
          soft: '#24304F',
          sel: mix('#1B2131', '#4F7BFE', 0.2),
          solid: solidForWhite(colour),
        };
  }
  const sel = mix(grounds[mode].sheet, colour, 0.1);
  if (mode === 'light') {
    return {
      top,
      deep: mix(colour, '#000000', 0.42),
      soft: mix('#FFFFFF', colour, 0.12),
      sel,
      solid: solidForWhite(colour, 4.5),
    };
  }
  const soft = mix(grounds.dark.sheet, colour, 0.18);
  return { top, deep: deepOnDark(colour, soft), soft, sel, solid: solidForWhite(colour) };
}
