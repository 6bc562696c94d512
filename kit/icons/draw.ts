/** The few shapes that the icon tables are written with: markup on a 24 by 24 grid. */
export const line = (d: string) => `<path d="${d}"/>`;

export const ring = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}"/>`;

export const box = (x: number, y: number, w: number, h: number, r: number) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}"/>`;

export const dot = (x: number, y: number, r = 1.15) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="currentColor" stroke="none"/>`;

export const solid = (d: string) => `<path d="${d}" fill="currentColor"/>`;

/** The first element of an icon is its body; the rest lies on it. */
export const bodyOf = (markup: string) => markup.slice(0, markup.indexOf('/>') + 2);

/** A duotone glyph: the body once more underneath, with class "d", to be tinted. */
export const tinted = (markup: string) => bodyOf(markup).replace(' ', ' class="d" ') + markup;
