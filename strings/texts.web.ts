// Sets up the loader of files.
import 'expo';

import { merge } from './merge';
import type { Strings } from './Strings';

type Areas = Record<string, Record<string, unknown> | undefined>;

interface LoadedTexts {
  en: Areas;
  hi: Areas;
  /** The file with the Hindi of the first download. */
  opening?: string;
  /** Areas of which a page may bring only some parts. */
  inParts?: readonly string[];
}

interface LoadFiles {
  (files: string | readonly string[]): Promise<unknown>;
  isReady?: (files: readonly string[]) => boolean;
}

declare global {
  /** Filled by the files of the build, each with the areas that its code reads: see `scripts/bundler/addTexts.js`. */
  var loadedTexts: LoadedTexts | undefined;
  /** The bundler's own, through which all code is loaded. */
  var __loadBundleAsync: LoadFiles; // oxlint-disable-line no-underscore-dangle
  /** The file that says which files the pages need that nobody opens first. It stands in their lists until it has run. */
  var pageLists: string | undefined;
}

const { en, hi, opening, inParts = [] }: LoadedTexts = globalThis.loadedTexts ?? { en: {}, hi: {} };
if (__DEV__) {
  Object.assign(en, require('./en').en);
  Object.assign(hi, require('./hi').hi);
}

/** The Hindi of all code that was asked for so far. Only those who read it download it. */
const hindiFiles = new Set(opening ? [opening] : []);
let readsHindi = false;

const twinsOf = (files: string | readonly string[]) =>
  [files].flat().flatMap((file) => (file.endsWith('.en.js') ? file.replace(/\.en\.js$/, '.hi.js') : []));

const { __loadBundleAsync: load } = globalThis;

function loadWithHindi(files: string | readonly string[]): Promise<unknown> {
  // The lists are filled in place.
  return files[0] === globalThis.pageLists ? load(files).then(() => loadPage(files)) : loadPage(files);
}

function loadPage(files: string | readonly string[]) {
  const twins = twinsOf(files);
  for (const twin of twins) hindiFiles.add(twin);
  // A page in English is better than none.
  return Promise.all([load(files), readsHindi && load(twins).catch(() => bringLater(twins))]);
}
loadWithHindi.isReady = (files: readonly string[]) =>
  load.isReady?.(readsHindi ? [...files, ...twinsOf(files)] : files) ?? false;
Object.assign(globalThis, { __loadBundleAsync: loadWithHindi });

export const hasHindi: boolean = false;

export function loadHindi(): Promise<unknown> {
  readsHindi = true;
  return load([...hindiFiles]);
}

const RETRY_MS = 2000;
const late = new Set<string>();
let onLateHindi = () => {};

/** Calls back when a page that stands in English can be drawn in Hindi. */
export const whenHindiIsLate = (tell: () => void) => void (onLateHindi = tell);

function bringLater(files: string[]) {
  const isTrying = late.size > 0;
  for (const file of files) late.add(file);
  if (!isTrying) tryLater();
}

function tryLater() {
  const files = [...late];
  const arrived = () => {
    for (const file of files) late.delete(file);
    // Another table, so that whoever has read the one before is drawn anew.
    hindi = tableOf(hindiOf);
    onLateHindi();
    if (late.size) tryLater();
  };
  setTimeout(() => void load(files).then(arrived, tryLater), RETRY_MS);
}

let everything: Promise<unknown> | null = null;
let hasEverything = false;

/** For code that reads an area in a way that the build cannot see: its page is drawn when all texts are there. */
function loadEverything(area: string) {
  // oxlint-disable-next-line no-console
  console.error(`The texts "${area}" did not come with the code that reads them: write \`strings.${area}\`.`);
  const again = () => new Promise((resolve) => setTimeout(resolve, RETRY_MS)).then(() => (everything = null));
  return (everything ??= Promise.all([import('./en'), import('./hi')]).then(([all, hindi]) => {
    Object.assign(en, all.en);
    Object.assign(hi, hindi.hi);
    hasEverything = true;
  }, again));
}

const textsIn = (texts: Areas, area: string, part?: string) =>
  part === undefined ? texts[area] : texts[area]?.[part];

function englishOf(area: string, part?: string) {
  const texts = textsIn(en, area, part);
  if (texts === undefined && !hasEverything && !__DEV__)
    throw loadEverything(part === undefined ? area : `${area}.${part}`);
  return texts;
}

const merged: Record<string, unknown> = {};

function hindiOf(area: string, part?: string) {
  const below = englishOf(area, part);
  const above = textsIn(hi, area, part);
  if (below === undefined || above === undefined) return below;
  return (merged[part === undefined ? area : `${area}.${part}`] ??= merge(
    { texts: below },
    { texts: above },
  ).texts);
}

const readBy = (read: (name: string) => unknown) =>
  new Proxy({}, { get: (_, name) => (typeof name === 'string' ? read(name) : undefined) });

function tableOf(textsOf: (area: string, part?: string) => unknown) {
  // Parts arrive one by one, so each is looked up when it is read.
  const areas = new Map(inParts.map((area) => [area, readBy((part) => textsOf(area, part))]));
  return readBy((area) => areas.get(area) ?? textsOf(area)) as Strings;
}

let hindi = tableOf(hindiOf);

export const english = tableOf(englishOf);
export const hindiOverEnglish = () => hindi;
