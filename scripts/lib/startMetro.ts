import { spawn } from 'node:child_process';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { freePort } from './freePort';
import { withLock } from './withLock';

const FIRST_PORT = 8081;

async function answers(url: string) {
  return fetch(url).then(
    (response) => response.text(),
    () => undefined,
  );
}

/** The app under development on the web: built as it is opened, drawn anew when a file changes. */
export async function startMetro(env: Record<string, string>, wantedPort?: number) {
  return withLock(join(tmpdir(), 'zelmora-start.lock'), async () => {
    const port = wantedPort ?? (await freePort(FIRST_PORT));
    const url = `http://localhost:${port}`;
    const child = spawn('expo', ['start', '--localhost', '--port', String(port)], {
      env: {
        // A local platform draws the cards of shared links, and leads everyone else on to the app.
        ZELMORA_WEB_URL: env.ZELMORA_API_URL ?? url,
        ZELMORA_GOOGLE_CLIENT_ID: 'local',
        ...process.env,
        ...env,
        BROWSER: 'none',
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    let isReady = false;
    child.stdout.setEncoding('utf8').on('data', (text: string) => isReady && process.stdout.write(text));
    const ended = new Promise<never>((_, failed) => {
      child.once('error', failed);
      child.once('exit', (code) => failed(new Error(`The app's server ended with code ${code}`)));
    });
    const firstPage = async () => {
      for (;;) {
        const html = await answers(url);
        if (html !== undefined) return html;
        await wait(200);
      }
    };
    const html = await Promise.race([firstPage(), ended]);
    const entry = /<script src="([^"]+)"/.exec(html)?.[1]?.replaceAll('&amp;', '&');
    return {
      url,
      ended,
      /** Builds the app once, so that the first visit does not wait for it. */
      warm: async () => {
        if (entry) await answers(url + entry);
        isReady = true;
      },
      stop: () => void child.kill('SIGINT'),
    };
  });
}
