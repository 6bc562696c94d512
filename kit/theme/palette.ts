import { accentShades, lightButtonRamp } from './accentShades';
import { contrast, mix, readableOn, rgba, rgbText } from './colour';
import { grounds, type ThemeMode } from './grounds';
import { type HueKey, hues } from './hues';

export type Pair = { readonly ink: string; readonly tint: string };
/** Gradient colours, first stop first. */
export type Stops = readonly [string, string, ...string[]];

type Grounds = {
  readonly [Key in keyof typeof grounds.light]: (typeof grounds.light)[Key] extends string
    ? string
    : (typeof grounds.light)[Key] extends readonly string[]
      ? Stops
      : (typeof grounds.light)[Key] extends { ink: string }
        ? Pair
        : { readonly card: Pair };
};

export interface Palette extends Grounds {
  mode: ThemeMode;
  hue: HueKey;
  /** The hue as text, icons, links, cursor and selection marks. */
  primary: string;
  primaryRgb: string;
  /** Small text and icons on sheets and on `primarySoft`. */
  primaryStrong: string;
  /** Icons on dark grounds, in both modes. */
  primaryBright: string;
  primarySoft: string;
  /** Carries white text. */
  primarySolid: string;
  /** Text on `primary`. */
  primaryInk: string;
  primaryTop: string;
  /** A highlighted choice. */
  primaryFill: string;
  /** Kickers, section heads, accented words. */
  accentInk: string;
  /** Banners and share cards. */
  gradient: readonly [string, string, string];
  button: Stops;
  /** Behind a selected chip or option; carries white text. */
  select: Stops;
  sel: string;
  /** Money and plan cards; carries white text. */
  money: readonly [string, string, string];
  yours: Pair;
  /** Box shadows; "none" is not drawn. */
  shadow: Record<'soft' | 'button' | 'select' | 'toast' | 'tabbar' | 'thumb' | 'bar', string>;
}

const darkShadows = (): Palette['shadow'] => ({
  soft: 'none',
  button: 'none',
  select: 'none',
  toast: '0 10px 28px rgba(0,0,0,0.55)',
  tabbar: '0 -8px 24px -12px rgba(0,0,0,0.6)',
  thumb: '0 1px 3px rgba(0,0,0,0.35)',
  bar: '0 -8px 24px -12px rgba(0,0,0,0.6)',
});

const lightShadows = (solid: string): Palette['shadow'] => ({
  soft: '0 1px 2px rgba(13,17,28,0.04), 0 6px 20px -10px rgba(13,17,28,0.10)',
  button: `0 8px 18px -8px ${rgba(solid, 0.5)}`,
  select: `0 4px 12px -5px ${rgba(solid, 0.42)}`,
  toast: '0 10px 28px rgba(13,17,28,0.16), 0 2px 6px rgba(13,17,28,0.08)',
  tabbar: '0 -8px 24px -14px rgba(13,17,28,0.16)',
  thumb: '0 1px 3px rgba(13,17,28,0.14)',
  bar: '0 -8px 24px -14px rgba(13,17,28,0.16)',
});

/** The colours of a screen in one mode, led by any six-digit colour and filed under a hue. */
export function paletteOf(colour: string, mode: ThemeMode, hue: HueKey): Palette {
  const ground = grounds[mode];
  const shades = accentShades(colour, mode);
  const isLight = mode === 'light';
  const end = isLight ? '#000000' : '#FFFFFF';
  // Text in the hue stands on sheets, insets and the canvas: the standard blue just passes on all of them.
  const primary = isLight
    ? readableOn(ground.sheet, colour, end, 5.16)
    : readableOn(ground.inset, colour, end);
  const strong = readableOn(shades.soft, shades.deep, end);
  const solid = shades.solid.toUpperCase();
  const button: Stops = isLight ? lightButtonRamp(colour) : [mix(solid, '#FFFFFF', 0.08), solid];
  return {
    ...ground,
    mode,
    hue,
    primary,
    primaryRgb: rgbText(primary),
    primaryStrong: strong,
    primaryBright: accentShades(colour, 'dark').deep,
    primarySoft: shades.soft,
    primarySolid: solid,
    primaryInk:
      contrast(primary, '#FFFFFF') >= contrast(primary, grounds.dark.canvas)
        ? '#FFFFFF'
        : grounds.dark.canvas,
    primaryTop: accentShades(primary, mode).top,
    primaryFill: shades.soft,
    accentInk: isLight ? primary : strong,
    gradient: [button[0], solid, mix(solid, '#000000', 0.3)],
    button,
    select: button,
    sel: shades.sel,
    money: [solid, mix(solid, '#000000', 0.16), mix(solid, '#000000', 0.36)],
    yours: { ink: strong, tint: shades.soft },
    shadow: isLight ? lightShadows(solid) : darkShadows(),
  };
}

export const paletteFor = (hue: HueKey, mode: ThemeMode) => paletteOf(hues[hue].primary, mode, hue);

/** The palette under a colour of the community's own; its hue stays. */
export const paletteForAccent = paletteOf;
