import { createHash } from 'node:crypto';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** What goes into the app's bundle. */
const FOLDERS = [
  'screens',
  'features',
  'auth',
  'shell',
  'media',
  'kit',
  'core',
  'device',
  'strings',
  'contract',
  'scripts/bundler',
];
const FILES = ['public', 'app.config.ts', 'metro.config.js', 'entry.ts', 'package.json', 'package-lock.json'];

/** Changes whenever a source of the app changes. */
export function sourceStamp(): string {
  const hash = createHash('sha1');
  const visit = (path: string) => {
    const stats = statSync(path, { throwIfNoEntry: false });
    if (!stats) return;
    if (stats.isDirectory()) for (const name of readdirSync(path).toSorted()) visit(join(path, name));
    else if (!/\.test\.tsx?$/.test(path)) hash.update(`${path} ${stats.size} ${stats.mtimeMs}\n`);
  };
  [...FOLDERS, ...FILES].forEach(visit);
  return hash.digest('hex').slice(0, 16);
}
