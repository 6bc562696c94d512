/*
 * Holds the text styles that the card parts share, so that sizes are set in one place. A part
 * picks a style by its key and adds the colour itself, since none is set here. Where a twin exists
 * the part chooses between the two, as `HubMini` does with `mini` and `miniChat`.
 */
import { typeStyle } from '@/kit/text/typeScale';
import { font, type FontFace } from '@/kit/theme/font';

/**
 * The weight comes from the font family that `face` selects; no `fontWeight` is set. Sizes and
 * line heights are in points, so 18 on 24 leaves 6 between lines.
 */
const type = (face: FontFace, fontSize: number, lineHeight: number, letterSpacing = 0) => ({
  fontFamily: font.rn[face],
  fontSize,
  lineHeight,
  letterSpacing,
});

/** Text styles of the cards in chats and channels. A `…Chat` twin is the smaller one among bubbles. */
export const V8 = {
  /** Counts of reactions and comments. */
  react: { ...typeStyle('pill'), fontVariant: ['tabular-nums'] },
  kick: type('bold', 11.5, 16),
  title: type('bold', 18, 24, -0.2),
  titleChat: type('bold', 16, 21, -0.1),
  meta: type('regular', 13.5, 19),
  price: type('bold', 17, 22, -0.2),
  priceSub: type('regular', 13, 18),
  foot: type('medium', 13, 18),
  proof: type('medium', 13, 18),
  step: type('semibold', 14, 19),
  more: type('medium', 13, 18),
  chip: type('semibold', 12.5, 17),
  barLabel: type('medium', 12.5, 17),
  kvKey: type('regular', 14, 19),
  kvValue: type('semibold', 14, 19),
  overlay: type('semibold', 13.5, 18),
  tag: type('semibold', 12, 16),
  wtag: type('bold', 12, 16),
  mini: type('bold', 14, 19),
  miniChat: type('bold', 13, 18),
  way: type('medium', 14.5, 20),
  wayChat: type('medium', 13.5, 19),
  wayNote: type('regular', 12.5, 17),
  state: type('bold', 14, 19),
  stateChat: type('bold', 13, 18),
  stateNo: type('medium', 14, 19),
  stateNoChat: type('medium', 13, 18),
  full: type('bold', 15, 20),
  fullChat: type('bold', 14, 19),
} as const;
