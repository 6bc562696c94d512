import { mix, solidForWhite } from '../../../theme/colour';

export const panelFillFor = (colour: string) => solidForWhite(colour, 4.5);

/** A fill that carries white text, and the same a little darker. */
export function panelGradientFor(colour: string): [string, string] {
  const fill = panelFillFor(colour);
  return [fill, mix(fill, '#000000', 0.1)];
}
