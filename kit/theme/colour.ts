const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** The three channels as decimal text, for `rgba(${rgbText},0.2)`. */
export const rgbText = (hex: string) => channels(hex).join(',');

export const rgba = (hex: string, alpha: number) => `rgba(${rgbText(hex)},${alpha})`;

function luminance(hex: string) {
  const [red = 0, green = 0, blue = 0] = channels(hex).map((channel) => {
    const part = channel / 255;
    return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The contrast ratio of two colours as WCAG 2 counts it, from 1 to 21. */
export function contrast(a: string, b: string) {
  const [one, other] = [luminance(a), luminance(b)];
  return (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);
}

/** Moves `a` towards `b` by the fraction `t`. */
export function mix(a: string, b: string, t: number) {
  const to = channels(b);
  const mixed = channels(a).map((from, at) => Math.round(from + ((to[at] ?? 0) - from) * t));
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

/** Darkens a colour just enough to carry white text. */
export function solidForWhite(colour: string, target = 5.5) {
  for (let step = 0; step <= 100; step++) {
    const candidate = mix(colour, '#000000', step / 100);
    if (contrast(candidate, '#FFFFFF') >= target) return candidate;
  }
  return '#000000';
}

/** Moves a colour towards `end` until it can be read as text on `ground`. */
export function readableOn(ground: string, colour: string, end: '#000000' | '#FFFFFF', target = 4.5) {
  for (let step = 0; step < 50; step++) {
    const candidate = mix(colour, end, step / 50);
    if (contrast(candidate, ground) >= target) return candidate;
  }
  return end;
}
