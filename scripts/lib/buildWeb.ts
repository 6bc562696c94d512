import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

import { API_HOST, WEB_HOST } from './hosts';
import { runQuietly } from './runQuietly';
import { sourceStamp } from './sourceStamp';
import { withLock } from './withLock';

const BUILDS = '.cache/web';
const KEEP_MS = 60 * 60 * 1000;

function dropOldBuilds() {
  for (const name of readdirSync(BUILDS))
    if (Date.now() - statSync(join(BUILDS, name)).mtimeMs > KEEP_MS)
      rmSync(join(BUILDS, name), { recursive: true, force: true });
}

interface WebBuild {
  folder: string;
  /** Imports of files that are not there; only with `allowMissing`. */
  missing: string[];
}

/** A build that began after somebody asked holds their changes, whatever others have changed since. */
function builtSince(note: string, askedAt: number): WebBuild | undefined {
  if (!existsSync(note)) return undefined;
  const last = JSON.parse(readFileSync(note, 'utf8')) as WebBuild & { beganAt: number };
  return last.beganAt > askedAt ? last : undefined;
}

/**
 * The web app as people get it, built once for each state of the sources and shared by everyone who asks.
 * It talks to hosts that exist only in the browsers of `openBrowser`, which lead them to a local platform.
 */
export async function buildWeb({ allowMissing = false } = {}): Promise<WebBuild> {
  const askedAt = Date.now();
  const kind = allowMissing ? '-lenient' : '';
  const note = `.cache/last-web${kind}.json`;
  return withLock('.cache/web.lock', async () => {
    const meanwhile = builtSince(note, askedAt);
    if (meanwhile) return meanwhile;
    const beganAt = Date.now();
    const folder = join(BUILDS, `${sourceStamp()}${kind}`);
    if (existsSync(folder)) return { folder, missing: [] };
    const unfinished = `${folder}.part`;
    rmSync(unfinished, { recursive: true, force: true });
    mkdirSync(BUILDS, { recursive: true });
    const { ok, output } = await runQuietly('expo', ['export', '-p', 'web', '--output-dir', unfinished], {
      CI: '1',
      ZELMORA_API_URL: `http://${API_HOST}`,
      ZELMORA_WEB_URL: `http://${WEB_HOST}`,
      ZELMORA_GOOGLE_CLIENT_ID: 'local',
      ZELMORA_PRETEND_BIOMETRICS: '1',
      ZELMORA_TEST_PAGES: '1',
      ...(allowMissing && { ZELMORA_ALLOW_MISSING: '1' }),
    });
    if (!ok || !existsSync(join(unfinished, 'index.html')))
      throw new Error(`The web build failed.\n${output}`);
    renameSync(unfinished, folder);
    dropOldBuilds();
    const build = { folder, missing: output.match(/^missing: .*$/gm) ?? [] };
    writeFileSync(note, JSON.stringify({ ...build, beganAt }));
    return build;
  });
}
