/*
 * Draws a twelve-megapixel picture in the page and returns it as an in-memory JPEG file.
 */
import type { Page } from 'playwright-core';

/** A photo as a phone takes it, drawn by the browser. */
export async function phonePhoto(page: Page) {
  const data = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [4032, 3024];
    const paint = canvas.getContext('2d')!;
    // 64 stripes of 63 pixels fill the width of 4032 exactly.
    for (let stripe = 0; stripe < 64; stripe += 1) {
      paint.fillStyle = `hsl(${stripe * 5} 70% 60%)`;
      paint.fillRect(stripe * 63, 0, 63, 3024);
    }
    // Only what follows the comma is base64.
    return canvas.toDataURL('image/jpeg', 0.9).split(',')[1]!;
  });
  return { name: 'IMG_1.JPG', mimeType: 'image/jpeg', buffer: Buffer.from(data, 'base64') };
}
