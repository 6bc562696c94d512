import type { ButtonVariant } from './buttonLooks';
import { control, radius, space } from '../theme/sizes';

export interface ButtonFit {
  paddingX?: number;
  gap?: number;
  iconSize?: number;
  fontSize?: number;
  height?: number;
}

interface SizeInputs {
  variant: ButtonVariant;
  small?: boolean;
  tall?: boolean;
  height?: number;
  exactHeight?: number;
  fit?: ButtonFit;
  /** The height that the action bar around it gives. */
  bar: number | false;
}

/** The measures of a button, tight places' own wishes last. */
export function buttonSize({ variant, small, tall, height, exactHeight, fit, bar }: SizeInputs) {
  const mini = variant === 'mini';
  const type = mini ? control.mini : control.button;
  const paddingX = mini ? 13 : small ? 14 : variant === 'ghost' ? 16 : 18;
  const standard = mini ? control.mini.height : bar || (small ? 42 : tall ? 56 : control.button.height);
  const tallness = exactHeight ?? height ?? fit?.height ?? standard;
  return {
    height: tallness,
    // A low button keeps the look of its kind: a third of its height at most.
    radius: mini ? radius.mini : Math.min(radius.button, Math.round(tallness * 0.34)),
    paddingX: fit?.paddingX ?? paddingX,
    gap: fit?.gap ?? (mini ? 6 : space[2]),
    icon: fit?.iconSize ?? (mini ? 16 : 18),
    fontSize: fit?.fontSize ?? type.fontSize,
    lineHeight: type.lineHeight,
  };
}
