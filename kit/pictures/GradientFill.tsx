import { Grad } from './Grad';
import { useTheme } from '../theme/useTheme';

/** The colours of the main button over the whole of its parent. */
export const GradientFill = ({ radius }: { radius?: number }) => (
  <Grad colors={useTheme().c.button} angle={180} radius={radius} />
);
