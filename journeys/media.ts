import assert from 'node:assert/strict';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Page } from 'playwright-core';

import { uploadsOf } from '@/service/uploads/storedAssets';

import { button, pickFiles, press, see } from './frame/acts';
import { chatOf, postsAreThere } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';
import { swipe } from './frame/swipe';

const FILM = join(__dirname, '../service/assets/films/morning-run.webm');
const PHOTO = join(__dirname, '../service/assets/scenes/jalebi.webp');
const LOOKUP = '/v1/uploads/assets/lookup';

/** A photo as a phone takes them, far larger than anyone looks at it. */
async function largePhoto(page: Page) {
  const data = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4032, height: 3024 });
    const pen = canvas.getContext('2d')!;
    pen.fillStyle = 'tomato';
    pen.fillRect(0, 0, 4032, 3024);
    return canvas.toDataURL('image/png').split(',')[1]!;
  });
  return { name: 'IMG.PNG', mimeType: 'image/png', buffer: Buffer.from(data, 'base64') };
}

/** A minute of silence. */
function recording() {
  const rate = 8000;
  const head = Buffer.from('RIFF....WAVEfmt ....................data....');
  const size = 60 * rate;
  head.writeUInt32LE(36 + size, 4);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.writeUInt32LE(size, 40);
  return {
    name: 'episode.wav',
    mimeType: 'audio/wav',
    buffer: Buffer.concat([head, Buffer.alloc(size, 128)]),
  };
}

type Files = Parameters<import('playwright-core').FileChooser['setFiles']>[0];

async function choose(page: Page, files: Files) {
  await pickFiles(page.getByRole('button', { name: 'Library' }), files);
}

const whenPlaying = (page: Page, count: number) =>
  page.waitForFunction(
    (wanted) => [...document.querySelectorAll('video')].filter(({ paused }) => !paused).length === wanted,
    count,
  );

const openPage = (stage: Stage) => stage.openApp({ as: 'member', path: '/gallery-media', hasTouch: true });

export const journeys: Journeys = {
  'a photo and two films go up, come back and are shown large': async (stage) => {
    const page = await openPage(stage);
    await choose(page, [await largePhoto(page)]);
    await page.getByRole('button', { name: 'Play video' }).or(page.getByText('Likes: 0')).first().waitFor();
    for (const count of [2, 3]) {
      await choose(page, FILM);
      await page
        .getByText('Likes: 0')
        .nth(count - 1)
        .waitFor();
    }

    await stage.quiet();
    stage.forgetCalls();
    await page.reload();
    await page.getByText('Likes: 0').nth(2).waitFor();
    await page.waitForFunction(() => document.querySelector('img')?.naturalWidth === 1600);
    const { attachments } = await page.evaluate(() => ({
      attachments: JSON.parse(new URLSearchParams(location.search).get('sent')!) as { name: string }[],
    }));
    assert.equal(attachments[0]!.name, 'IMG.jpg');
    // All that is in sight is asked for at once.
    assert.ok(stage.calls('POST', LOOKUP).length <= 1);

    await page.getByRole('button', { name: 'Play video' }).nth(1).click();
    await whenPlaying(page, 1);
    const touch = await page.context().newCDPSession(page);
    await swipe(touch, 80, 330);
    await page.waitForTimeout(700);
    await swipe(touch, 80, 330);
    await whenPlaying(page, 0);
    await swipe(touch, 330, 80);
    await whenPlaying(page, 1);
    await page.getByRole('button', { name: 'Close' }).click();
    await whenPlaying(page, 0);
  },

  'two taps like a picture, one opens it': async (stage) => {
    const page = await openPage(stage);
    await choose(page, [await largePhoto(page)]);
    await see(page, 'Likes: 0');
    const [photo] = uploadsOf(stage.platform.service.world).values();
    photo!.thumbhash = '1QcSHQRnh493V4dIh4eXh1h4kJUI';
    await page.reload();
    const close = page.getByRole('button', { name: 'Close' });
    const picture = page.locator('img:not([src^="data:"])').last();
    await see(page, 'Likes: 0');
    await picture.waitFor();
    await picture.scrollIntoViewIfNeeded();
    const { x, y } = (await picture.boundingBox())!;
    await page.touchscreen.tap(x + 50, y + 50);
    await page.touchscreen.tap(x + 50, y + 50);
    await see(page, 'Likes: 1');
    await page.waitForTimeout(400);
    assert.equal(await close.count(), 0);
    await page.touchscreen.tap(x + 50, y + 50);
    await close.waitFor();
    // Small words can be read in it: enlarged, it comes with more than the window holds.
    const blurred = page.locator('[role=dialog] img[src^="data:"]');
    const shown = page.locator('[role=dialog] img:not([src^="data:"])');
    await shown.waitFor();
    await blurred.waitFor({ state: 'detached' });
    const goOn = stage.hold({ path: '*/assets/*' });
    const { width } = page.viewportSize()!;
    const finer = page.waitForRequest(
      (request) => Number(/[?&]w=(\d+)/.exec(request.url())?.[1]) >= 2 * width,
    );
    await shown.dblclick();
    await finer;
    // Until then the picture stays in sight, also when it is opened again.
    assert.equal(await blurred.count(), 0);
    await close.click();
    await close.waitFor({ state: 'detached' });
    await page.touchscreen.tap(x + 50, y + 50);
    await shown.waitFor();
    await blurred.waitFor({ state: 'detached' });
    goOn();
  },

  'an upload goes on when the network is back': async (stage) => {
    const page = await openPage(stage);
    const film = join(mkdtempSync(join(tmpdir(), 'zelmora-')), 'long.mp4');
    writeFileSync(film, Buffer.alloc(20 * 1024 ** 2, 'film'));
    stage.rule({ method: 'PATCH', path: '/v1/uploads/files/*', delayMs: 1500 });
    await choose(page, film);
    await stage.until(() => stage.calls('PATCH', /files/).length > 0);
    await page.context().setOffline(true);
    // Longer than the client itself would try.
    await page.waitForTimeout(12_000);
    await see(page, 'Uploading a file');
    stage.forgetCalls();
    stage.clearRules();
    await page.context().setOffline(false);
    await see(page, 'Likes: 0');
    assert.equal(stage.calls('POST', '/v1/uploads/files').length, 0);
    assert.ok(stage.calls('PATCH', /files/).length < 3);
    stage.troubles.splice(0);
  },

  'many photos are paged through with the keyboard': async (stage) => {
    const page = await openPage(stage);
    await choose(
      page,
      Array.from({ length: 5 }, () => PHOTO),
    );
    await page.getByText('Likes: 0').nth(4).waitFor();
    await page.getByRole('button', { name: 'Photo' }).first().click();
    await page.getByRole('button', { name: 'Close' }).waitFor();
    const arrivesAt = (picture: number) =>
      page.waitForFunction((wanted) => {
        const pager = [...document.querySelectorAll<HTMLElement>('[role=dialog] div')].find(
          (view) => view.scrollWidth >= innerWidth * 5,
        );
        return pager && pager.scrollLeft === wanted * innerWidth;
      }, picture);
    await arrivesAt(0);
    for (const key of ['ArrowRight', 'ArrowRight', 'ArrowRight', 'ArrowLeft']) await page.keyboard.press(key);
    await arrivesAt(2);
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('ArrowRight');
    await arrivesAt(4);
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Close' }).waitFor({ state: 'detached' });
  },

  'a press on the line of a recording hears a later part': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: chatOf('crew').path });
    await postsAreThere(page);
    await press(page, 'Attach');
    await pickFiles(button(page, 'File'), recording());
    await press(page, 'Send');
    await press(page, 'Play');
    await see(page, '0:01');
    const { x, y, width, height } = (await button(page, 'Pause').boundingBox())!;
    await page.mouse.click(x + width + 80, y + height / 2);
    await see(page, /^0:[3-5]\d$/);
  },

  'a refused upload says why': async (stage) => {
    const page = await openPage(stage);
    const refusals: [object, RegExp][] = [
      [{ code: 'uploads.daily_limit', limitBytes: '943718400', leftBytes: '0' }, /900.MB/],
      [
        { code: 'chat_media.storage_full', isCreator: false, creatorName: 'Asha', limitBytes: 1024 ** 3 },
        /Asha is full \(1.GB\)/,
      ],
      [{ code: 'uploads.odd', message: 'Not this one' }, /Not this one/],
    ];
    for (const [body, words] of refusals) {
      stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 413, body, times: 1 });
      await choose(page, FILM);
      await see(page, words);
    }
  },
};
