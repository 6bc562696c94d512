import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { en } from './en';

const OPENING = [
  'entry.ts',
  'firstCode.web.ts',
  'screens/index.tsx',
  'screens/(auth)/_layout.tsx',
  'screens/(auth)/start.tsx',
  'screens/(app)/_layout.tsx',
  'screens/(app)/(tabs)/_layout.tsx',
  'screens/(app)/(tabs)/index.tsx',
];
const IMPORT = /^(?:import|export)\s(?!type\b)(?:[^'"`;]*?\sfrom\s)?['"](?:@\/|(?=\.))([^'"]+)['"]/gm;
const READ = /(?:useStrings\(\)|stringsFor\([^)]*\))\.(\w+)/g;
const TAKEN = /\{([^{}]+)\}\s*=\s*(?:useStrings\(\)|stringsFor\([^)]*\));/g;

function fileOf(from: string, name: string) {
  const path = name.startsWith('.') ? join(dirname(from), name) : name;
  return ['.web.tsx', '.web.ts', '.tsx', '.ts']
    .map((ending) => path + ending)
    .find((file) => existsSync(file));
}

/** The files that come with the opening pages. */
function openingFiles() {
  const files = new Set(OPENING);
  for (const file of files) {
    for (const [, name] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
      const imported = fileOf(file, name!);
      if (imported && !imported.startsWith('strings/')) files.add(imported);
    }
  }
  return [...files];
}

function areasIn(source: string) {
  const read = [...source.matchAll(READ)].map(([, area]) => area!);
  const taken = [...source.matchAll(TAKEN)].flatMap(([, names]) =>
    names!.split(',').map((name) => name.split(':')[0]!.trim()),
  );
  return [...read, ...taken].filter((area) => area in en);
}

/** A browser would hold these pages back for all the texts of the app. Name the area in `english.web.ts`. */
test('the opening pages are drawn with the opening texts', () => {
  const opening = readFileSync('strings/english.web.ts', 'utf8');
  const missing = openingFiles().flatMap((file) =>
    areasIn(readFileSync(file, 'utf8'))
      .filter((area) => !opening.includes(`'./en/${area}'`))
      .map((area) => `${area}, read in ${file}`),
  );
  expect(missing).toEqual([]);
});
