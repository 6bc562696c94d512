import { panelFillFor } from '../../../theme/accentShades';
import { mix } from '../../../theme/colour';

/** A fill that carries white text, and the same a little darker. */
export function panelGradientFor(colour: string): [string, string] {
  const fill = panelFillFor(colour);
  return [fill, mix(fill, '#000000', 0.1)];
}
