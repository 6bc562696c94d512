/*
 * Compares the app's own upload of a file with one plain PUT of the same bytes, both sent from a
 * page in the browser. The app's upload code is bundled into a script that sets a global `app`,
 * and that script is added to an otherwise bare page. The page must be signed in through this same
 * `app` before `sendBoth` runs, because the upload uses the session held there. A small local
 * server takes the plain PUT.
 */
import { build } from 'esbuild';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';

import { PREFLIGHT } from '@/service/frame/cors';

import type { BenchRows } from '../lib/BenchRow';
import { median } from '../lib/median';
import { signInOf } from '../lib/people';

const FILE_BYTES = 24 * 1024 ** 2;
const ROUNDS = 7;

/** The app's own way to send files, as a script for a page. */
async function uploadScript(api: string) {
  // Nothing is written to disk: the bundle comes back as text. Files ending in `.web` are tried
  // first, so the browser's variant of a module wins over the general one.
  const { outputFiles } = await build({
    stdin: {
      contents: `export { startUpload } from '@/media/uploads/startUpload';
        export { useAuth } from '@/core/session/useAuth';
        export { api } from '@/core/api/api';`,
      resolveDir: process.cwd(),
    },
    bundle: true,
    write: false,
    minify: true,
    format: 'iife',
    globalName: 'app',
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
    define: {
      __DEV__: 'false',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_PUBLIC_API_URL': JSON.stringify(api),
      'process.env': '{}',
      global: 'globalThis',
    },
    loader: { '.js': 'jsx', '.ttf': 'empty', '.png': 'empty' },
    logLevel: 'error',
  });
  return outputFiles[0]!.text;
}

/** Takes any bytes, as the platform does. */
async function openSink() {
  // The answer waits for the end of the body, so the PUT is timed over the whole file. The page
  // has another origin, so the browser first asks with OPTIONS, which gets the same answer and
  // headers.
  const server = createServer((request, response) => {
    const chunks: Buffer[] = [];
    request.on('data', (chunk: Buffer) => chunks.push(chunk));
    request.on('end', () => {
      Buffer.concat(chunks);
      response.writeHead(204, PREFLIGHT).end();
    });
  });
  // Port 0 lets the system choose a free one, so the address can be read only after listening has
  // begun.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, stop: () => server.close() };
}

/** Milliseconds for one file of random bytes, first the app's way and then as one plain request. */
const sendBoth = (page: Page, sink: string) =>
  page.evaluate(
    async ([url, size]) => {
      const bytes = new Uint8Array(size);
      // `getRandomValues` refuses more than 65,536 bytes at once, so the 25,165,824 bytes take 384
      // calls. All this is done before the clock starts.
      for (let at = 0; at < size; at += 65_536) crypto.getRandomValues(bytes.subarray(at, at + 65_536));
      const file = new Blob([bytes], { type: 'video/mp4' });
      const { startUpload } = (window as unknown as { app: typeof import('@/media/uploads/startUpload') })
        .app;
      const began = performance.now();
      await startUpload({ uri: '', name: 'film.mp4', mimeType: file.type, size, file }, 'message').done;
      const between = performance.now();
      await fetch(url, { method: 'PUT', body: file });
      return { ours: between - began, base: performance.now() - between };
    },
    [sink, FILE_BYTES] as const,
  );

export const rows: BenchRows = async ({ browser, api, emptyWeb }) => {
  const sink = await openSink();
  const page = await browser.newPage();
  await page.goto(emptyWeb);
  await page.addScriptTag({ content: await uploadScript(api) });
  // The function runs in the page and sees no variables from here, so the person is handed in as
  // an argument.
  await page.evaluate(async (person) => {
    const { app } = window as unknown as {
      app: typeof import('@/core/api/api') & typeof import('@/core/session/useAuth');
    };
    app.useAuth.setState({ session: null, status: 'signedOut' });
    await app.useAuth.getState().setSession((await app.api.POST('/v1/auth/login', { body: person })).data!);
  }, signInOf('member'));
  const rounds = [];
  // One round after another, so that uploads do not compete with each other.
  for (let round = 0; round < ROUNDS; round++) rounds.push(await sendBoth(page, sink.url));
  await page.close();
  sink.stop();
  return [
    {
      name: 'Upload of 24 MB, against one plain PUT',
      ours: median(rounds.map(({ ours }) => ours)),
      base: median(rounds.map(({ base }) => base)),
      unit: 'ms',
    },
  ];
};
