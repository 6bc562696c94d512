import { encode } from 'jpeg-js';
import type { World } from '../world/World';
import { artIn } from './art';
import type { CardContent } from './cardContent';
import { type CardLook, type CardSize, SIZES } from './cardSizes';
import { document, draw } from './draw';
import { type Lettering, linesOf, words } from './letters';

const LOOKS = {
  dark: { ground: '#0D111C', title: '#FFFFFF', soft: '#A6AEC2', kind: '#8FB0FF' },
  light: { ground: '#FFFFFF', title: '#11151F', soft: '#5B6478', kind: '#2C55D9' },
};

const SIDE = 72;

/** Art above, the words below it, and the product's name in the last line. */
async function cardDrawing(
  world: World,
  content: CardContent,
  size: CardSize,
  look: CardLook,
): Promise<string> {
  const { width, height, title: titleSize, lines: most } = SIZES[size];
  const ink = LOOKS[look];
  const scale = titleSize / 82;
  const small: Lettering = { size: 34 * scale, weight: 'semibold', fill: ink.soft };
  const title: Lettering = {
    size: titleSize,
    weight: 'extrabold',
    fill: ink.title,
    spacing: -titleSize * 0.025,
  };
  const brand: Lettering = { ...title, size: 44 * scale, spacing: -1.5 };
  const line = titleSize * 1.16;
  const lines = linesOf(content.title, width - 2 * SIDE, most, title);

  // From the last line upwards; the picture takes what is left.
  const footAt = height - 66 * scale - (size === 'story' ? 90 : 0);
  const factsAt = footAt - 104 * scale;
  const titleAt = factsAt - (lines.length - 1) * line - 66 * scale;
  const kindAt = titleAt - line * 0.98;
  const emblemSize = Math.round(132 * scale);
  const emblemTop = kindAt - 78 * scale - emblemSize;
  const artHeight = emblemTop + emblemSize / 2;
  const rim = 10 * scale;
  const corner = emblemSize * 0.28;
  const art = await artIn(world, content.art, { x: 0, y: 0, width, height: artHeight });
  const frame = { x: SIDE, y: emblemTop, width: emblemSize, height: emblemSize };
  const emblem = await artIn(world, [content.emblem], frame);

  const { community, by } = content;
  const room = width - 2 * SIDE - 260 * scale;
  const [from = ''] = linesOf(community === content.title ? by : `${community} · ${by}`, room, 1, small);

  return document(
    width,
    height,
    [
      `<rect width="${width}" height="${height}" fill="${ink.ground}"/>`,
      art ?? `<rect width="${width}" height="${artHeight}" fill="#2F5BF0"/>`,
      ...(emblem
        ? [
            `<clipPath id="emblem"><rect x="${SIDE}" y="${emblemTop}" width="${emblemSize}" height="${emblemSize}" rx="${corner}"/></clipPath>`,
            `<rect x="${SIDE - rim}" y="${emblemTop - rim}" width="${emblemSize + 2 * rim}" height="${emblemSize + 2 * rim}" rx="${corner + rim}" fill="${ink.ground}"/>`,
            `<g clip-path="url(#emblem)">${emblem}</g>`,
          ]
        : []),
      words(content.kind, SIDE, kindAt, { ...small, weight: 'bold', fill: ink.kind }),
      ...lines.map((text, at) => words(text, SIDE, titleAt + at * line, title)),
      words(content.facts.join('  ·  '), SIDE, factsAt, { ...small, size: 38 * scale, fill: ink.title }),
      words(from, SIDE, footAt, small),
      words('zelmora', width - SIDE - 16 * scale, footAt, brand, true),
      `<circle cx="${width - SIDE - 6 * scale}" cy="${footAt - 5 * scale}" r="${6 * scale}" fill="#FFB020"/>`,
    ].join(''),
  );
}

/** The finished picture: a photo format for link previews, else one that keeps letters sharp. */
export async function drawCard(world: World, content: CardContent, size: CardSize, look: CardLook) {
  const image = await draw(await cardDrawing(world, content, size, look));
  if (size !== 'link') return { bytes: image.asPng(), type: 'image/png' };
  const { width, height } = SIZES.link;
  return { bytes: encode({ data: image.pixels, width, height }, 86).data, type: 'image/jpeg' };
}
