/*
 * Picks a button's colours from the palette by variant, surface and, for mini buttons, tone. The
 * result is plain data: a gradient look carries no fill, so the caller chooses a solid one where
 * gradients are off, and a missing border or shadow means none is drawn.
 */
import type { Palette, Stops } from '../theme/palette';

export type ButtonVariant = 'primary' | 'secondary' | 'quiet' | 'danger' | 'mini' | 'ghost';
/** "p" leads a row, "w" stands on colour and on the page, "d" destroys, "n" is a plain second choice. */
export type MiniTone = 'soft' | 'p' | 'w' | 'd' | 'n';
export type ButtonSurface = 'card' | 'canvas';

export interface ButtonLook {
  ink: string;
  fill?: string;
  gradient?: Stops;
  border?: string;
  shadow?: string;
}

/** The accent pair of small controls. */
export const miniAccent = (c: Palette, _isDark?: boolean) => ({ bg: c.primarySoft, ink: c.primaryStrong });

const white = '#FFFFFF';
const DANGER = '#C8321A';

function miniLook(c: Palette, tone: MiniTone | undefined, on: ButtonSurface): ButtonLook {
  const plain =
    on === 'card'
      ? { fill: c.secondary.card.tint, ink: c.secondary.card.ink }
      : { fill: c.sheet, ink: c.ink };
  switch (tone) {
    case 'p':
      return { fill: c.primarySolid, ink: white };
    case 'soft':
      return { fill: c.primarySoft, ink: c.primaryStrong };
    case 'd':
      return { fill: c.red.tint, ink: c.red.ink };
    case 'w':
      return { fill: c.sheet, ink: c.ink };
    // Reached by 'n' and by no tone at all; only here does the surface count.
    default:
      return plain;
  }
}

export function buttonLook(
  c: Palette,
  {
    variant,
    miniTone,
    accent,
    on,
  }: { variant: ButtonVariant; miniTone?: MiniTone; accent?: boolean; on: ButtonSurface },
): ButtonLook {
  // There is no default: a new variant without a case is a type error under strict checks.
  switch (variant) {
    case 'primary':
      return { gradient: c.button, ink: white, shadow: c.shadow.button };
    case 'danger':
      return { fill: DANGER, ink: white };
    case 'quiet':
      return { ink: c.primaryStrong };
    case 'ghost':
      return { ink: c.ink, border: c.mode === 'dark' ? 'rgba(255,255,255,0.18)' : 'rgba(13,17,28,0.16)' };
    case 'secondary':
      return on === 'card'
        ? { fill: c.secondary.card.tint, ink: c.ink }
        : { fill: c.sheet, ink: c.ink, shadow: c.shadow.soft };
    case 'mini': {
      const pair = miniAccent(c);
      // The accent wins over any miniTone: an accent button with tone 'd' comes out in the accent
      // pair, not in red.
      return accent ? { fill: pair.bg, ink: pair.ink } : miniLook(c, miniTone, on);
    }
  }
}
