/** In pixels, with the size of the title and its most lines. */
export const SIZES = {
  portrait: { width: 1080, height: 1350, title: 82, lines: 3 },
  square: { width: 1080, height: 1080, title: 76, lines: 2 },
  story: { width: 1080, height: 1920, title: 92, lines: 4 },
  link: { width: 1200, height: 630, title: 54, lines: 2 },
};

export type CardSize = keyof typeof SIZES;
export type CardLook = 'light' | 'dark';

export const isCardSize = (size: string): size is CardSize => Object.hasOwn(SIZES, size);
