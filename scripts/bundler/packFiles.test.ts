/*
 * Packs a small made-up build and mostly runs what comes out instead of comparing its text.
 * `build` makes a main file, a runtime and four parts as the bundler would write them. The tests
 * run the packed scripts in contexts whose globals stand for a browser or a service worker; the
 * last one alters the input and expects packing to fail.
 */
import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';

import packFiles from './packFiles';

interface File {
  filename: string;
  type: string;
  source: string;
  metadata: { isAsync: boolean; entryChunks?: Record<string, string[]>; [field: string]: unknown };
}

/**
 * Has to fit ENDING in packFiles.js, which takes the function out of it as `hasRun`; the debugId
 * line is cut off as a note.
 */
const ENDING = '\n(function(){var s=typeof document;})();\n//# debugId=1';
const part = (filename: string, source: string): File => ({
  filename,
  type: 'js',
  source: source + ENDING,
  metadata: { isAsync: true, requires: [], entryPaths: [], modulePaths: [source] },
});
const listOf = (files: string[]) => JSON.stringify(files.map((file) => `/${file}`));

/** Two pages that share code, one of them with a part that it loads later. */
function build(written = (source: string) => source) {
  const pages = {
    '/app/screens/(app)/[id].tsx': ['_expo/[id]-1.js', '_expo/__shared-2.js'],
    '/app/screens/(app)/other.tsx': ['_expo/other-3.js', '_expo/__shared-2.js'],
    '/app/kit/Later.tsx': ['_expo/Later-4.js'],
  };
  // `lists` is assigned without a declaration, so it becomes a global that a test can read from
  // its context. The start call needs its own line to be found.
  const main: File = {
    filename: '_expo/entry-0.js',
    type: 'js',
    source: `lists=[${Object.values(pages).map(listOf)}];\n__r(0);`,
    metadata: { isAsync: false, entryChunks: pages },
  };
  // The dots keep `other` apart: 20,000 bytes more for the first page outweigh the 3,500 that one
  // file fewer saves. The two small parts of that page do go together.
  const parts = [
    part('_expo/[id]-1.js', `__d(id,${listOf(['_expo/Later-4.js'])})`),
    part('_expo/__shared-2.js', '__d(shared)'),
    part('_expo/other-3.js', `__d(other${'.'.repeat(20_000)})`),
    part('_expo/Later-4.js', '__d(later)'),
  ];
  const runtime = {
    ...main,
    filename: '_expo/__expo-metro-runtime-5.js',
    source: '',
    metadata: { isAsync: false },
  };
  const artifacts = [main, runtime, ...parts].map((file) => ({ ...file, source: written(file.source) }));
  return packFiles({ artifacts, assets: [] }).artifacts as File[];
}

test('each page is led to files that hold all of its code', () => {
  const files = build();
  const main = files.find(({ filename }) => filename.includes('entry-'))!;
  const codeOf = (list: string[]) =>
    list.map((url) => files.find(({ filename }) => `/${filename}` === url)!.source).join();
  const browser = { lists: [] as string[][], pageLists: '', __r: () => undefined };
  // Comes first because it defines `hasRun`, which the file of lists calls at its end. Without a
  // `location` here, its early loading ends in its own catch.
  runInNewContext(files.find(({ filename }) => filename.includes('-runtime-'))!.source, browser);
  runInNewContext(main.source, browser);
  // No page is opened first here: their lists come with a file of their own, that of the part is there at once.
  const { lists, pageLists } = browser;
  expect(lists.map((list) => list[0] === pageLists)).toEqual([true, true, false]);
  // Fills the very arrays that `lists` holds, so they can be read again below.
  runInNewContext(files.find(({ filename }) => `/${filename}` === pageLists)!.source, browser);
  const [id, other, later] = lists.map(codeOf);
  expect([id, id, other, other, later]).toEqual(
    ['__d(id', '__d(shared', '__d(other', '__d(shared', '__d(later'].map((code) =>
      expect.stringContaining(code),
    ),
  );
  const links = files.flatMap(({ source }) => source.match(/"\/_expo\/[^"]+"/g) ?? []);
  expect(links.filter((url) => !files.some(({ filename }) => `"/${filename}"` === url))).toEqual([]);
  // Four parts went in, so at least two must have been joined.
  expect(files.filter(({ source }) => source.includes('__d(')).length).toBeLessThan(4);
});

test('the version that is kept to open without a network holds what leads to all pages', async () => {
  const files = build();
  const [entry, runtime] = ['entry-', '-runtime-'].map((name) =>
    files.find(({ filename }) => filename.includes(name)),
  );
  const html = `<script src="/${runtime!.filename}"></script><script src="/${entry!.filename}"></script>`;
  const answerOf = (text = '') => ({ ok: true, text: async () => text, clone: () => answerOf(text) });
  const kept = new Set<string>();
  const cache = {
    addAll: async (paths: string[]) => paths.forEach((path) => kept.add(path)),
    match: async (path: string) => answerOf(files.find(({ filename }) => `/${filename}` === path)?.source),
    put: async (path: string) => kept.add(path),
  };
  let installed: unknown;
  const listeners: Record<string, (event: object) => void> = {};
  runInNewContext(readFileSync('public/sw.js', 'utf8'), {
    URL,
    fetch: async () => answerOf(html),
    // Nothing can be deleted here: the version may be in use.
    caches: { open: async () => cache },
    self: {
      location: { href: `https://app/sw.js?v=${/entry-(\w+)/.exec(html)![1]}` },
      addEventListener: (type: string, listener: () => void) => (listeners[type] = listener),
    },
  });
  // The worker only registers its listener when it runs; the event is sent by hand, and its
  // promise kept to wait for.
  listeners.install!({ waitUntil: (work: unknown) => (installed = work) });
  await installed;
  const pageLists = files.find(({ source }) => source.includes('openLists[at]'))!;
  expect([...kept]).toEqual(expect.arrayContaining(['/', `/${entry!.filename}`, `/${pageLists.filename}`]));
});

test('the build ends when the bundler no longer writes its files as they are read here', () => {
  // Two spaces leave the code valid but no longer fit the pattern, which the error must name.
  expect(() => build((source) => source.replace('typeof document', 'typeof  document'))).toThrow(/ENDING/);
  expect(() => build((source) => source.replace('__r(0)', '__require(0)'))).toThrow(/STARTS/);
});
