import type { TextProps } from '../text/Text';

export interface FitLabelProps extends Omit<TextProps, 'children'> {
  title: string;
  /** The font size that the style gives. */
  size: number;
}

/** How much smaller a label may get to stay on one line. */
export const stepOf = (size: number) => (size >= 15 ? 1.5 : 1);
