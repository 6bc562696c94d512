import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser in the setting `ZELMORA_CHROMIUM`, else the first one on PATH. */
export function findChromium(): string | undefined {
  if (process.env.ZELMORA_CHROMIUM) return process.env.ZELMORA_CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find((file) =>
    existsSync(file),
  );
}
