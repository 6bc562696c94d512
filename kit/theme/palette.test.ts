/*
 * Pins the colour arithmetic to exact hex values, then checks the finished palettes by contrast
 * alone. A deliberate change to the shade search therefore means new expected values in the first
 * two tests, while the limits in the last one should still hold.
 */
import { panelFillFor, panelGradientFor } from '../gallery/pieces/theme/panelGradientFor';
import { accentShades, lightButtonRamp } from './accentShades';
import { contrast, mix, solidForWhite } from './colour';
import { HUE_KEYS } from './hues';
import { paletteFor, paletteForAccent } from './palette';

test('shades are found by contrast', () => {
  expect(contrast('#FFFFFF', '#000000')).toBeCloseTo(21);
  expect(contrast('#2563EB', '#FFFFFF')).toBeCloseTo(5.1686, 4);
  // Halfway between 0 and 1 is 0.5 in each channel, which must round up to 01.
  expect(mix('#000000', '#010101', 0.5)).toBe('#010101');
  expect(solidForWhite('#2563EB')).toBe('#245FE2');
  expect(panelFillFor('#2563EB')).toBe('#2563EB');
  expect(panelGradientFor('#0EA5E9')).toEqual(['#0B7DB1', '#0A719F']);
  expect(lightButtonRamp('#3b82f6')).toEqual(['#3B6FF0', '#2563EB']);
  expect(lightButtonRamp('#0EA5E9')).toEqual(['#348AB1', '#0A72A1']);
  expect(lightButtonRamp('#475569')).toEqual(['#798392', '#475569']);
});

// The last row is lower case on purpose: `solid` comes back as it was given, and `paletteOf` puts
// it in upper case later.
test.each([
  ['#0EA5E9', 'light', ['#6AC7F1', '#086087', '#E2F4FC', '#E7F6FD', '#0B7DB1']],
  ['#0EA5E9', 'dark', ['#6AC7F1', '#93D7F5', '#193952', '#1A2E43', '#096F9C']],
  ['#2563EB', 'dark', ['#789EF3', '#8FAAFF', '#24304F', '#25335A', '#245FE2']],
  ['#2563eb', 'light', ['#3B6FF0', '#1D4ED8', '#E8EFFE', '#E8EFFE', '#2563eb']],
] as const)('the shades of %s in %s mode', (colour, mode, [top, deep, soft, sel, solid]) => {
  expect(accentShades(colour, mode)).toEqual({ top, deep, soft, sel, solid });
});

/**
 * Built while the module loads, because `test.each` needs its rows before any test runs.
 */
const palettes = (['light', 'dark'] as const).flatMap((mode) => [
  ...HUE_KEYS.map((hue) => paletteFor(hue, mode)),
  // Free colours at both ends of what a community may choose.
  ...['#FFF200', '#111111', '#FFFFFF'].map((colour) => paletteForAccent(colour, mode, 'blue')),
]);

test.each(palettes)('text can be read in $hue, $mode, $primary', (c) => {
  // The standard blue, whose value is fixed, stands at 4.49 on the canvas.
  expect(contrast(c.primary, c.canvas)).toBeGreaterThan(4.45);
  expect(contrast(c.primary, c.sheet)).toBeGreaterThan(4.5);
  expect(contrast(c.primaryStrong, c.sheet)).toBeGreaterThan(4.5);
  expect(contrast(c.primaryStrong, c.primarySoft)).toBeGreaterThan(4.49);
  // `primaryInk` is white or the dark canvas, whichever contrasts more with `primary`.
  expect(contrast(c.primaryInk, c.primary)).toBeGreaterThan(4.5);
  // The first money colour is the solid itself; the other two are mixed with 16% and 36% black.
  for (const fill of [c.primarySolid, ...c.money]) expect(contrast('#FFFFFF', fill)).toBeGreaterThan(4.49);
});
