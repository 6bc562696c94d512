/*
 * Reads the TypeScript sources of the layers and of service/, and checks what each imports against
 * the order of the folders. An import first becomes a path from the root, then the first folder of
 * that path decides; packages have a rule of their own. Imports between features go on to
 * featureFaults as pairs of file and target. Paths are relative, so this must run where these
 * folders lie.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { featureFaults } from './featureFaults';
import { fixedImportsOf, importsOf } from './importsOf';

/** Each folder imports only from itself and from folders further down. */
const LAYERS = [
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
];

/** Packages of a platform that only draw; all its others stand behind a function of `device/`. */
const DRAWING =
  /^expo-(router|image|linear-gradient|font|video)$|^react-native-(svg|web|screens|safe-area-context|reanimated|worklets|gesture-handler|keyboard-controller)$/;
/**
 * Matches no more than the package's name, so `expo-image/build/x` is judged as `expo-image`;
 * plain `react-native` does not match.
 */
const PLATFORM = /^(expo-[^/]+|react-native-[^/]+|@react-native-[^/]+\/[^/]+)/;

const isGallery = (path: string) => /^\w+\/gallery\//.test(path);
const isTest = (file: string) => /\.test\.tsx?$/.test(file);

/** Null for a package. */
const targetOf = (file: string, name: string) =>
  name.startsWith('@/') ? name.slice(2) : name.startsWith('.') ? join(dirname(file), name) : null;

function folderFault(file: string, name: string): string | undefined {
  const [from = ''] = file.split('/');
  const target = targetOf(file, name);
  if (target === null) {
    const platform = PLATFORM.exec(name)?.[0];
    return platform && from !== 'device' && !DRAWING.test(platform)
      ? `only device/ uses the platform's ${platform}`
      : undefined;
  }
  // Stands before the check for the same folder, so even kit/ may not draw from kit/gallery/.
  if (isGallery(target) && !isGallery(file) && !isTest(file) && from !== 'screens')
    return `what pages draw does not lie in ${target}`;
  const [to = ''] = target.split('/');
  if (to === from || (isTest(file) && (to === 'service' || to === 'scripts'))) return undefined;
  if (from === 'service')
    return to === 'contract' ? undefined : `service/ imports only contract/, not ${target}`;
  if (to === 'assets' || target === 'package.json') return undefined;
  // From core/ to device/ gives 6 and 7, which passes; the other way is a fault. A folder that
  // LAYERS lacks gives -1, and so a fault, too.
  const [above, below] = [LAYERS.indexOf(from), LAYERS.indexOf(to)];
  return below > above ? undefined : `${from}/ may not import ${target}`;
}

const sourcesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name))
    .map((name) => ({ file: join(folder, name), source: readFileSync(join(folder, name), 'utf8') }));

/** Imports that go up the house instead of down. */
export function folderFaults(): string[] {
  const sources = [...LAYERS, 'service'].flatMap(sourcesIn);
  const amongFolders = sources.flatMap(({ file, source }) =>
    importsOf(source).flatMap((imported) => {
      const fault = folderFault(file, imported);
      return fault ? [`${file}: ${fault}`] : [];
    }),
  );
  // Packages have no target and drop out at the last filter.
  const amongFeatures = (namesOf: typeof importsOf) =>
    sources
      .filter(({ file }) => file.startsWith('features/') && !isTest(file))
      .flatMap(({ file, source }) =>
        namesOf(source).map((name) => ({ file, target: targetOf(file, name) ?? '' })),
      )
      .filter(({ target }) => target.startsWith('features/'));
  // The second list lacks type imports and what is loaded on demand.
  return [...amongFolders, ...featureFaults(amongFeatures(importsOf), amongFeatures(fixedImportsOf))];
}
