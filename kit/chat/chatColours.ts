import { contrast, mix } from '../theme/colour';
import { grounds } from '../theme/grounds';
import { hues } from '../theme/hues';

/** The colours of a chat that follow its community's. */
export interface ChatColours {
  accent: string;
  /** Carries white text: bubbles of the creator, role pills, solid buttons. */
  solid: string;
  onSolid: string;
  /** A pale wash, dim in dark mode. */
  tint: string;
  tintInk: string;
  /** The ground of a poll's answers, and the bar of the leading one. */
  pollRest: string;
  pollLead: string;
  ring: string;
  bright: string;
  deep: string;
  solidDeep: string;
}

/** The least contrast of white text on a chat fill. */
export const WHITE_TEXT_MIN = 4.5;
const LIGHT_INK_MIN = 5.5;
const white = '#FFFFFF';
const black = '#000000';

/** The first of 101 even steps towards `end` that reads on `ground`; `end` itself when none does. */
function stepUntil(colour: string, end: string, ground: string, min: number) {
  for (let step = 0; step <= 100; step++) {
    const candidate = mix(colour, end, step / 100);
    if (contrast(candidate, ground) >= min) return candidate;
  }
  return end;
}

/** Darkens what is already darkened, again and again. */
function darkenUntil(colour: string, by: number, ground: string, min: number) {
  let darkened = colour;
  while (contrast(darkened, ground) < min) darkened = mix(darkened, black, by);
  return darkened;
}

export const fillForWhiteText = (colour: string, min = WHITE_TEXT_MIN) =>
  stepUntil(colour.toUpperCase(), black, white, min);

function lightColours(accent: string, sheet: string) {
  const solid = darkenUntil(accent, 0.06, white, WHITE_TEXT_MIN);
  const tint = mix(solid, white, 0.88);
  return {
    solid,
    tint,
    tintInk: darkenUntil(solid, 0.08, tint, LIGHT_INK_MIN),
    pollRest: mix(solid, white, 0.94),
    pollLead: mix(solid, white, 0.66),
    ring: mix(sheet, accent, 0.45),
  };
}

function darkColours(accent: string, sheet: string) {
  const tint = mix(sheet, accent, 0.22);
  return {
    solid: fillForWhiteText(accent),
    tint,
    tintInk: stepUntil(accent, white, tint, WHITE_TEXT_MIN),
    pollRest: mix(sheet, accent, 0.12),
    pollLead: mix(sheet, accent, 0.32),
    ring: mix(sheet, accent, 0.5),
  };
}

export function chatColoursFor(
  colour: string,
  dark: boolean,
  sheet: string = grounds[dark ? 'dark' : 'light'].sheet,
): ChatColours {
  const accent = colour.toUpperCase();
  const hue = Object.values(hues).find(({ primary }) => primary.toUpperCase() === accent);
  const own = dark ? darkColours(accent, sheet) : lightColours(accent, sheet);
  return {
    accent,
    ...own,
    onSolid: white,
    solidDeep: mix(own.solid, black, 0.18),
    bright: hue?.bright ?? mix(accent, white, 0.38),
    deep: hue?.deep ?? mix(accent, black, 0.5),
  };
}
