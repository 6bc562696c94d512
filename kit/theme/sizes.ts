export const space = {
  0: 0,
  1: 4,
  2: 8,
  3: 12,
  4: 16,
  5: 20,
  6: 24,
  8: 32,
  10: 40,
  12: 48,
  16: 64,
} as const;

export const radius = {
  sm: 8,
  tag: 7,
  mini: 12,
  chip: 17,
  inner: 12,
  button: 17,
  md: 14,
  lg: 24,
  hero: 22,
  sheet: 24,
  pill: 999,
} as const;

export const gap = { gutter: 8, block: 12, buttons: 8, micTop: 26, micBottom: 12, micTight: 8 } as const;

export const control = {
  button: { height: 50, radius: radius.button, fontSize: 16, lineHeight: 20 },
  mini: { height: 34, radius: radius.mini, fontSize: 14, lineHeight: 18 },
} as const;

/** Screens pad their content by this; rows that reach the edges take it back as a negative margin. */
export const pageX = 16;

/** The smallest window width of each class. */
export const breakpoint = { compact: 0, medium: 600, expanded: 840 } as const;
export type WindowSizeClass = keyof typeof breakpoint;

export function windowSizeClass(width: number): WindowSizeClass {
  if (width >= breakpoint.expanded) return 'expanded';
  return width >= breakpoint.medium ? 'medium' : 'compact';
}
