import { type Browser, chromium } from 'playwright-core';

import { findChromium } from './findChromium';
import { API_HOST, WEB_HOST } from './hosts';

const hostOf = (url: string) => new URL(url).host.replace('localhost', '127.0.0.1');

/** A browser in which the build's hosts are this local platform. */
export async function openBrowser(api: string): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath)
    throw new Error('No Chromium found. Install it, or name it in the setting ZELMORA_CHROMIUM.');
  return chromium.launch({
    executablePath,
    args: [
      `--host-resolver-rules=MAP ${API_HOST} ${hostOf(api)},MAP ${WEB_HOST} ${hostOf(api)}`,
      '--disable-quic',
      '--disable-gpu',
      '--autoplay-policy=no-user-gesture-required',
      // A microphone that beeps; each page still has to be allowed to hear it.
      '--use-fake-device-for-media-stream',
    ],
  });
}
