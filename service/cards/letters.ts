import { type Font, openSync, type Path } from 'fontkit';
import { join } from 'node:path';

const ROOT = join(__dirname, '../..');
const HINDI_FACE = 'node_modules/@expo-google-fonts/noto-sans-devanagari';

const FACES = {
  regular: [
    'assets/fonts/PlusJakartaSans_400Regular',
    `${HINDI_FACE}/400Regular/NotoSansDevanagari_400Regular`,
  ],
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

type Look = Omit<Lettering, 'fill'>;

/** Where each letter of a line stands, upwards from its foot, and how wide the line is. What no font has is left out. */
function placed(text: string, { size, weight, spacing = 0 }: Look) {
  const [latin, hindi] = FACES[weight];
  const letters: { path: Path; x: number; y: number; scale: number }[] = [];
  let x = 0;
  for (const part of runsOf(text)) {
    const isHindi = HINDI.test(part);
    const font = fontOf(isHindi ? hindi : latin);
    const scale = size / font.unitsPerEm;
    const { glyphs, positions } = font.layout(part);
    glyphs.forEach(({ id, path }, at) => {
      if (id === 0) return;
      const { xOffset, yOffset, xAdvance } = positions[at]!;
      letters.push({ path, x: x + xOffset * scale, y: yOffset * scale, scale });
      x += xAdvance * scale + (isHindi ? 0 : spacing);
    });
  }
  return { letters, width: x };
}

/** A line of text as outlines, which look the same on every computer, and its width. */
function outline(text: string, look: Lettering) {
  const { letters, width } = placed(text, look);
  const paths = letters.map(({ path, x, y, scale }) => {
    const place = `translate(${x.toFixed(1)} ${(-y).toFixed(1)})`;
    return `<path transform="${place} scale(${scale} ${-scale})" d="${path.toSVG()}"/>`;
  });
  return { paths: paths.join(''), width };
}

const PDF_STEPS = { moveTo: 'm', lineTo: 'l', bezierCurveTo: 'c', closePath: 'h' };

/** An outline as a PDF draws it: each curve there has two handles. */
function pdfPath({ commands }: Path) {
  let [fromX, fromY] = [0, 0];
  const steps = commands.map(({ command, args }) => {
    const [toX = fromX, toY = fromY] = args.slice(-2);
    let points = args;
    if (command === 'quadraticCurveTo') {
      const [handleX = 0, handleY = 0] = args;
      const towards = (end: number, handle: number) => end + ((handle - end) * 2) / 3;
      points = [
        towards(fromX, handleX),
        towards(fromY, handleY),
        towards(toX, handleX),
        towards(toY, handleY),
        toX,
        toY,
      ];
    }
    [fromX, fromY] = [toX, toY];
    const step = PDF_STEPS[command === 'quadraticCurveTo' ? 'bezierCurveTo' : command];
    return [...points.map((point) => +point.toFixed(1)), step].join(' ');
  });
  return [...steps, 'f'].join(' ');
}

/** A line of text as a PDF draws it, for letters that the file has no font for. */
export const pdfOutline = (text: string, x: number, y: number, look: Look) =>
  placed(text, look)
    .letters.filter(({ path }) => path.commands.length > 0)
    .map((letter) => {
      const at = [x + letter.x, y + letter.y].map((place) => place.toFixed(2)).join(' ');
      return `q ${letter.scale} 0 0 ${letter.scale} ${at} cm ${pdfPath(letter.path)} Q`;
    })
    .join('\n');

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
