import { within } from '@/kit/layout/within';

export const WIDE = 16 / 9;

/** The shape of a film's frame: wide from edge to edge of a card, elsewhere its own within limits. */
export const filmRatio = (own = WIDE, bleed = false) => (bleed ? WIDE : within(own, 1 / WIDE, WIDE));
