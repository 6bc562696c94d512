/** The phone shrinks a line by itself (`adjustsFontSizeToFit`). */
export const useLineFit = (_text: string, _least: number) =>
  ({ scale: 1, wraps: false, ref: undefined, onLayout: undefined }) as const;
