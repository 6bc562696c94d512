/*
 * Renders gallery entries to WebP files plus a small ThumbHash each, with Chromium serving as SVG
 * renderer and WebP encoder. For each wanted picture, draw wraps the markup in an svg root and has
 * paint turn it into pixels inside the page; back in Node it writes the image and records the
 * hash.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';
import { rgbaToThumbHash } from 'thumbhash';
import { gallery } from './gallery';

const ASSETS = join(__dirname, '../assets');
const THUMBHASHES = join(ASSETS, 'thumbhashes.json');

/** `tsx service/art/draw.ts [name …]` draws the pictures of the demo world into `service/assets`. */
async function draw(wanted: string[]) {
  const browser = await chromium.launch({
    executablePath: process.env.ZELMORA_CHROMIUM ?? '/usr/bin/chromium',
  });
  const page = await browser.newPage();
  // Starts from the stored hashes, so drawing a few pictures keeps the entries of the others.
  const thumbhashes = existsSync(THUMBHASHES) ? JSON.parse(readFileSync(THUMBHASHES, 'utf8')) : {};
  for (const [name, { svg, width, height, quality }] of Object.entries(gallery)) {
    // Names match by substring: `riverside` draws both the emblem and the cover. Without names the
    // whole gallery is drawn.
    if (wanted.length && !wanted.some((each) => name.includes(each))) continue;
    const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${svg()}</svg>`;
    // paint is serialised into the page, so it can use its argument and browser globals but
    // nothing from this module.
    const { webp, small } = await page.evaluate(paint, { markup, width, height, quality: quality ?? 0.82 });
    const file = join(ASSETS, `${name}.webp`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, Buffer.from(webp, 'base64'));
    const hash = rgbaToThumbHash(small.width, small.height, Uint8Array.from(small.pixels));
    thumbhashes[name] = Buffer.from(hash).toString('base64');
    console.log(`${name}: ${Math.round((webp.length * 3) / 4 / 1024)} kB`);
  }
  // The array argument makes the keys come out in sorted order.
  writeFileSync(THUMBHASHES, `${JSON.stringify(thumbhashes, Object.keys(thumbhashes).toSorted(), 2)}\n`);
  await browser.close();
}

/** Runs in the browser, which knows both SVG and WebP. */
async function paint({
  markup,
  width,
  height,
  quality,
}: {
  markup: string;
  width: number;
  height: number;
  quality: number;
}) {
  const image = new Image(width, height);
  image.src = URL.createObjectURL(new Blob([markup], { type: 'image/svg+xml' }));
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')!.drawImage(image, 0, 0, width, height);
  const webp = canvas.toDataURL('image/webp', quality).split(',')[1]!;

  // ThumbHash accepts at most 100 by 100 pixels. A 1600 by 800 cover gets scale 0.0625 and so a
  // thumbnail of 100 by 50.
  const scale = 100 / Math.max(width, height);
  const small = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const thumb = Object.assign(document.createElement('canvas'), small).getContext('2d')!;
  thumb.drawImage(canvas, 0, 0, small.width, small.height);
  const pixels = [...thumb.getImageData(0, 0, small.width, small.height).data];
  return { webp, small: { ...small, pixels } };
}

void draw(process.argv.slice(2));
