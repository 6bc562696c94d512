import type { Palette } from '../theme/palette';

/** A raised surface on the sheet colour, or a sunk one without a shadow. */
export const surfaceOf = (c: Palette, sunk: boolean) => ({
  backgroundColor: sunk ? c.inset : c.sheet,
  ...(!sunk && c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft }),
});
