import type { Ref } from 'react';
import type { TextInstance } from 'react-native';

/** The phone shrinks a line by itself (`adjustsFontSizeToFit`). */
export const useLineFit = (_text: string, _least: number, ref?: Ref<TextInstance>) =>
  ({ scale: 1, wraps: false, ref, onLayout: undefined }) as const;
