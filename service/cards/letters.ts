import { type Font, openSync } from 'fontkit';
import { join } from 'node:path';

const ROOT = join(__dirname, '../..');
const HINDI_FACE = 'node_modules/@expo-google-fonts/noto-sans-devanagari';

const FACES = {
  semibold: [
    'assets/fonts/PlusJakartaSans_600SemiBold',
    `${HINDI_FACE}/600SemiBold/NotoSansDevanagari_600SemiBold`,
  ],
  bold: ['assets/fonts/PlusJakartaSans_700Bold', `${HINDI_FACE}/700Bold/NotoSansDevanagari_700Bold`],
  extrabold: [
    'assets/fonts/PlusJakartaSans_800ExtraBold',
    `${HINDI_FACE}/800ExtraBold/NotoSansDevanagari_800ExtraBold`,
  ],
} as const;

export interface Lettering {
  size: number;
  weight: keyof typeof FACES;
  fill: string;
  /** Between letters. Letters of Hindi join, and keep their distance. */
  spacing?: number;
}

const fonts = new Map<string, Font>();

function openFont(file: string) {
  const font = openSync(join(ROOT, `${file}.ttf`)) as Font;
  // The font remembers what a sign is from when it was first asked for: met inside a word, ं and ँ would never join.
  for (let sign = 0x900; sign < 0x980; sign += 1) font.glyphForCodePoint(sign);
  fonts.set(file, font);
  return font;
}

const fontOf = (file: string) => fonts.get(file) ?? openFont(file);

const HINDI = /[\u0900-\u097f]/;
/** Runs of one script. */
const runsOf = (text: string) =>
  text.match(/[\u0900-\u097f\u200c\u200d]+|[^\u0900-\u097f\u200c\u200d]+/g) ?? [];

/** A line of text as outlines, which look the same on every computer, and its width. */
function outline(text: string, { size, weight, spacing = 0 }: Lettering) {
  const [latin, hindi] = FACES[weight];
  const paths: string[] = [];
  let x = 0;
  for (const part of runsOf(text)) {
    const isHindi = HINDI.test(part);
    const font = fontOf(isHindi ? hindi : latin);
    const scale = size / font.unitsPerEm;
    const { glyphs, positions } = font.layout(part);
    glyphs.forEach((glyph, at) => {
      const { xOffset, yOffset, xAdvance } = positions[at]!;
      const place = `translate(${(x + xOffset * scale).toFixed(1)} ${(-yOffset * scale).toFixed(1)})`;
      paths.push(`<path transform="${place} scale(${scale} ${-scale})" d="${glyph.path.toSVG()}"/>`);
      x += xAdvance * scale + (isHindi ? 0 : spacing);
    });
  }
  return { paths: paths.join(''), width: x };
}

export const widthOf = (text: string, look: Lettering) => outline(text, look).width;

/** One line of text from `x` on; `end` lets it end there. */
export function words(text: string, x: number, y: number, look: Lettering, end = false): string {
  const { paths, width } = outline(text, look);
  return `<g fill="${look.fill}" transform="translate(${end ? x - width : x} ${y})">${paths}</g>`;
}

/** Breaks a text into lines that fit; what is left over ends in an ellipsis. */
export function linesOf(text: string, width: number, most: number, look: Lettering): string[] {
  const lines: string[] = [];
  let line = '';
  for (const word of text.trim().split(/\s+/)) {
    const longer = line ? `${line} ${word}` : word;
    if (!line || widthOf(longer, look) <= width) {
      line = longer;
    } else if (lines.length === most - 1) {
      return [...lines, `${line}…`];
    } else {
      lines.push(line);
      line = word;
    }
  }
  return [...lines, line];
}
