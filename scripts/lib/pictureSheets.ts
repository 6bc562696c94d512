import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { writeFileSync } from 'node:fs';

import { chromium } from 'playwright-core';

import { findChromium } from './findChromium';
import type { Shot } from './takePictures';

const ROWS_PER_SHEET = 2;

const STYLE = `
  body { margin: 0; padding: 16px; width: 1968px; font: 16px sans-serif; background: #8a8a8a; color: #fff }
  h2 { font-size: 18px; margin: 12px 0 6px } section { display: flex; gap: 12px; align-items: flex-start }
  div { display: flex; flex-wrap: wrap; gap: 8px } .phone img { width: 222px } .wide { width: 1020px }
  .wide img { width: 504px } img { display: block }`;

const row = (name: string, shots: Shot[]) => {
  const images = (size: string) =>
    shots
      .filter((shot) => shot.size === size)
      .map(({ file }) => `<img src="${encodeURIComponent(file)}" title="${file}">`)
      .join('');
  return `<h2>${name}</h2><section><div class="phone">${images('phone')}</div><div class="wide">${images('wide')}</div></section>`;
};

/** Puts all pictures side by side: one page for a browser, and pictures of it a few rows long. */
export async function drawSheets(folder: string, shots: Shot[]): Promise<string[]> {
  const names = [...new Set(shots.map(({ name }) => name))];
  const rows = names.map((name) =>
    row(
      name,
      shots.filter((shot) => shot.name === name),
    ),
  );
  const write = (file: string, body: string[]) =>
    writeFileSync(
      `${folder}/${file}`,
      `<!doctype html><meta charset="utf-8"><style>${STYLE}</style>${body.join('')}`,
    );

  write('sheet.html', rows);
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 2000, height: 400 } });
  const sheets: string[] = [];
  for (let from = 0; from < rows.length; from += ROWS_PER_SHEET) {
    write('part.html', rows.slice(from, from + ROWS_PER_SHEET));
    await page.goto(pathToFileURL(resolve(folder, 'part.html')).href);
    const sheet = `${folder}/sheet${rows.length > ROWS_PER_SHEET ? `-${from / ROWS_PER_SHEET + 1}` : ''}.png`;
    await page.screenshot({ path: sheet, fullPage: true });
    sheets.push(sheet);
  }
  await browser.close();
  return sheets;
}
