/** Small words for drawing: everything here gives SVG text. */

type Look = Record<string, string | number | undefined>;

const attributes = (look: Look) =>
  Object.entries(look)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}="${value}"`)
    .join('');

export const path = (d: string, look: Look) => `<path d="${d}"${attributes(look)}/>`;

export const circle = (cx: number, cy: number, r: number, look: Look) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}"${attributes(look)}/>`;

export const ellipse = (cx: number, cy: number, rx: number, ry: number, look: Look) =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}"${attributes(look)}/>`;

export const box = (x: number, y: number, width: number, height: number, look: Look) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}"${attributes(look)}/>`;

export const line = (points: [number, number][], stroke: string, width: number, look: Look = {}) =>
  `<polyline points="${points.join(' ')}"${attributes({ fill: 'none', stroke, strokeWidth: width, strokeLinecap: 'round', strokeLinejoin: 'round', ...look })}/>`;

export const words = (text: string, x: number, y: number, size: number, look: Look) =>
  `<text x="${x}" y="${y}"${attributes({ fontSize: size, ...look })}>${text}</text>`;

export const group = (parts: string | string[], look: Look = {}) =>
  `<g${attributes(look)}>${[parts].flat().join('')}</g>`;

export const at = (x: number, y: number, parts: string | string[], scale = 1, turn = 0) =>
  group(parts, { transform: `translate(${x} ${y}) rotate(${turn}) scale(${scale})` });

let gradients = 0;

/** A fill from one colour to the next, downwards unless told otherwise. */
export function blend(colours: string[], { angle = 90, round = false } = {}): { fill: string; defs: string } {
  const id = `blend${(gradients += 1)}`;
  const stops = colours
    .map((colour, i) => {
      const [stop, place = `${(100 * i) / (colours.length - 1)}%`] = colour.split(' ');
      return `<stop offset="${place}" stop-color="${stop!.slice(0, 7)}" stop-opacity="${opacityOf(stop!)}"/>`;
    })
    .join('');
  const defs = round
    ? `<radialGradient id="${id}">${stops}</radialGradient>`
    : `<linearGradient id="${id}" gradientTransform="rotate(${angle} .5 .5)">${stops}</linearGradient>`;
  return { fill: `url(#${id})`, defs };
}

const opacityOf = (colour: string) => (colour.length > 7 ? Number.parseInt(colour.slice(7), 16) / 255 : 1);

/** A shape filled by a blend. */
export const shaded = (
  colours: string[],
  draw: (fill: string) => string,
  options?: { angle?: number; round?: boolean },
) => {
  const { fill, defs } = blend(colours, options);
  return `<defs>${defs}</defs>${draw(fill)}`;
};

export const soft = (amount: number, parts: string | string[], look: Look = {}) =>
  group(parts, { style: `filter:blur(${amount}px)`, ...look });

/** The same numbers for the same seed. */
export function dice(seed: number) {
  let state = seed * 2654435761;
  return (from = 0, to = 1) => {
    state = (state ^ (state << 13)) >>> 0;
    state = (state ^ (state >>> 17)) >>> 0;
    state = (state ^ (state << 5)) >>> 0;
    return from + ((state % 100_000) / 100_000) * (to - from);
  };
}

/** A smooth line through points. */
export function curve(points: [number, number][], closed?: string): string {
  const d = points.map(([x, y], i) => {
    if (!i) return `M${x} ${y}`;
    const [px, py] = points[i - 1]!;
    const middle = (px + x) / 2;
    return `C${middle} ${py} ${middle} ${y} ${x} ${y}`;
  });
  return d.join('') + (closed ?? '');
}
