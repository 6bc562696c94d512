import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { API_HOST, WEB_HOST } from './hosts';
import { runQuietly } from './runQuietly';
import { sharedRun } from './sharedRun';
import { sourceStamp } from './sourceStamp';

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

/**
 * The web app as people get it, or `readable` with the names of its code, built once for each state of the sources
 * and shared by everyone who asks.
 * It talks to hosts that exist only in the browsers of `openBrowser`, which lead them to a local platform.
 */
export async function buildWeb({ allowMissing = false, readable = false } = {}): Promise<WebBuild> {
  const kind = `${allowMissing ? '-lenient' : ''}${readable ? '-readable' : ''}`;
  return sharedRun(`web${kind}`, async () => {
    const folder = join(BUILDS, `${sourceStamp()}${kind}`);
    if (existsSync(folder)) return { folder, missing: [] };
    const unfinished = `${folder}.part`;
    rmSync(unfinished, { recursive: true, force: true });
    mkdirSync(BUILDS, { recursive: true });
    const given = ['export', '-p', 'web', '--output-dir', unfinished, ...(readable ? ['--no-minify'] : [])];
    const { ok, output } = await runQuietly('expo', given, {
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
    return { folder, missing: output.match(/^missing: .*$/gm) ?? [] };
  });
}
