import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** Written by `bundler/listPages.js`. */
interface PageFiles {
  first: string[];
  home: string[];
  /** Routes and the parts that are loaded later, by the path of their source. */
  pages: Record<string, string[]>;
}

/** The socket's code is asked for as soon as anything is drawn, so it may come before home's rows do. */
const SOCKET = /\/node_modules\/centrifuge\//;

/** Kilobytes of compressed script in a web build: until home is drawn, and for each page that is opened from there. */
export function scriptSizes(folder: string) {
  const { first, home, pages } = JSON.parse(readFileSync(join(folder, 'pages.json'), 'utf8')) as PageFiles;
  const known = new Map<string, number>();
  const sizeOf = (file: string) => {
    if (!known.has(file)) known.set(file, gzipSync(readFileSync(join(folder, file)), { level: 9 }).length);
    return known.get(file)! / 1000;
  };
  const sum = (files: Iterable<string>) => [...files].reduce((kB, file) => kB + sizeOf(file), 0);
  const entries = Object.entries(pages);
  const untilHome = new Set([
    ...first,
    ...home,
    ...entries.flatMap(([path, files]) => (SOCKET.test(path) ? files : [])),
  ]);
  const further = entries.flatMap(([path, files]) => {
    const [, route] = path.split('/screens/');
    const own = files.filter((file) => !untilHome.has(file));
    return route ? [{ route, kB: sum(own), files: own.length }] : [];
  });
  return { untilHome: sum(untilHome), further: further.toSorted((a, b) => b.kB - a.kB) };
}
