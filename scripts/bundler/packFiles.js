const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { dirname } = require('node:path').posix;

const fileGroups = require('./fileGroups');
const { LATER, listedIn, listOf, listsIn, rewriteLists } = require('./fileLists');
const firstPages = require('./firstPages');

/** Each file of code ends with a note that it has run, and with where its map is. */
const ENDING = /\n(\(function\(\)\{var s=typeof document[^\n]*\))\(\);/;
/** The same, said by each file in one word. */
const HAS_RUN = '\nhasRun();';
const NOTES = /\n\/\/# (?:sourceMappingURL|debugId)=[^\n]*/g;

/** The calls that start the app, one a line. */
const STARTS = /\n(?:__r\(\d+\);\n?)+/;

/** An update of the bundler may write its files in another way: then nothing here would fit. */
function found(name, pattern, sources) {
  for (const source of sources) {
    const match = pattern.exec(source);
    if (match) return match;
  }
  throw new Error(
    `The bundler writes its files in a new way: ${name} in packFiles.js fits none (${pattern}).`,
  );
}

/** Most of a page's code runs at once: Chrome then compiles it beside the page's thread, while it arrives. */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad';

const unique = (list) => [...new Set(list)];
/** Browsers keep a file for ever: once this script writes the same code in another way, it needs another name. */
const SCRIPT = readFileSync(__filename);
const hashOf = (names) =>
  createHash('sha256').update(SCRIPT).update(names.join('\n')).digest('hex').slice(0, 10);
const hasTexts = ({ metadata }) => metadata.hindi !== undefined;

/** A name that changes with the content of the group and of all that it may load. */
function namesOf(groups, byName) {
  const groupOf = new Map(groups.flatMap((group) => group.map((name) => [name, group])));
  const linksOf = (group) =>
    group.flatMap((name) => listedIn(byName.get(name).source)).map((name) => groupOf.get(name));
  const links = new Map(groups.map((group) => [group, unique(linksOf(group)).filter(Boolean)]));
  const hashes = new Map(groups.map((group) => [group, hashOf(group)]));
  return new Map(
    groups.flatMap((group) => {
      const reached = new Set([group]);
      for (const next of reached) for (const link of links.get(next)) reached.add(link);
      const hash = hashOf([hashes.get(group), ...[...reached].map((one) => hashes.get(one)).toSorted()]);
      const language = group.some((name) => hasTexts(byName.get(name))) ? '.en' : '';
      return group.map((name) => [name, `${dirname(name)}/${hash}${language}.js`]);
    }),
  );
}

/** One map for files that stand below each other; texts have none. */
function joinMaps(sources, maps) {
  let start = 0;
  const sections = maps.flatMap((map, at) => {
    const own = map ? JSON.parse(map.source) : { sections: [] };
    const parts = own.sections ?? [{ offset: { line: 0, column: 0 }, map: own }];
    const moved = parts.map((part) => ({
      ...part,
      offset: { ...part.offset, line: start + part.offset.line },
    }));
    start += sources[at].split('\n').length;
    return moved;
  });
  return JSON.stringify({ version: 3, sections });
}

/**
 * The smallest file runs while the first download is on its way: it asks for the code of the page that opens. Which
 * files the other pages need stands in a file of its own: only who opens one of them at once waits for it.
 */
const earlyLoad = ({ home, start }, pageLists) =>
  `try{const ask=(rel,href)=>document.head.append(Object.assign(document.createElement('link'),{rel,as:'script',href}));` +
  `if(location.pathname==='/'){for(const href of localStorage.getItem('zelmora.shot-account')?${listOf(home)}:${listOf(start)})ask('preload',href);` +
  `ask('prefetch','/${pageLists}')}else ask('preload','/${pageLists}')}catch{}`;

/** Names as a table and lists of places in it: each name once, and then by how far it stands behind the one before it. */
function tableOf(lists, folder) {
  const names = unique(lists.flat());
  const steps = (files) => {
    const places = files.map((name) => names.indexOf(name)).toSorted((a, b) => a - b);
    return places.map((place, at) => place - (places[at - 1] ?? 0));
  };
  return { names: JSON.stringify(names.map((name) => name.slice(folder.length))), steps };
}

/** Fills the lists that the first download left open, in their order. */
const fillingIn = (lists, folder) => {
  const { names, steps } = tableOf(lists, folder);
  return (
    `(names=>{${JSON.stringify(lists.map(steps))}.forEach((steps,at)=>{let n=0;` +
    `openLists[at].splice(0,1,...steps.map(step=>"/${folder}"+names[n+=step]))})})(${names})`
  );
};

/**
 * The bundler cuts the app into as many files as there are sets of pages that share code: hundreds, of a
 * kilobyte each. This makes fewer of them, with short names: every page's list of files comes with the first
 * download. A file with texts is called `….en.js` and has a twin `….hi.js` with their Hindi.
 */
module.exports = function packFiles({ artifacts, assets }) {
  const main = artifacts.find(({ metadata }) => metadata?.entryChunks);
  if (!main) return { artifacts, assets };
  const filesOfPage = main.metadata.entryChunks;
  const byName = new Map(artifacts.map((artifact) => [artifact.filename, artifact]));
  const names = unique(Object.values(filesOfPage).flat()).filter((name) => byName.get(name).metadata.isAsync);
  const groups = fileGroups(
    names.map((name) => ({ name, size: byName.get(name).source.length })),
    filesOfPage,
  );

  const newNames = namesOf(groups, byName);
  const renamed = (files) => unique(files.map((name) => newNames.get(name) ?? name));
  const [, noteThatRan] = found(
    'ENDING',
    ENDING,
    names.map((name) => byName.get(name).source),
  );
  found('STARTS', STARTS, [main.source]);
  const twinOf = (filename, sources) => ({
    filename: filename.replace(/\.en\.js$/, '.hi.js'),
    originFilename: 'strings/hi.ts',
    type: 'js',
    source: sources.join('\n') + HAS_RUN,
    metadata: LATER,
  });

  const pack = (group) => {
    const members = group.map((name) => byName.get(name));
    const maps = [null, ...group.map((name) => byName.get(`${name}.map`))];
    const map = maps.find(Boolean);
    const filename = newNames.get(group[0]);
    const own = members.map(({ source }) => source.replace(NOTES, '').replace(ENDING, '').trimEnd());
    const sources = [COMPILE_AHEAD, ...own];
    const source = rewriteLists(sources.join('\n'), (files) => listOf(renamed(files))) + HAS_RUN;
    const hindi = members.filter(hasTexts).map(({ metadata }) => metadata.hindi);
    const file = {
      ...members[0],
      filename,
      source: map ? `${source}\n//# sourceMappingURL=/${filename}.map` : source,
      metadata: {
        ...members[0].metadata,
        requires: [],
        entryPaths: members.flatMap(({ metadata }) => metadata.entryPaths),
        modulePaths: members.flatMap(({ metadata }) => metadata.modulePaths),
      },
    };
    return [
      file,
      ...(hindi.length ? [twinOf(filename, hindi)] : []),
      ...(map ? [{ ...map, filename: `${filename}.map`, source: joinMaps(sources, maps) }] : []),
    ];
  };

  const { english = '', hindi = '' } = main.metadata;
  const folder = dirname(main.filename);
  const openingHindi = twinOf(`${folder}/${hashOf([hindi])}.en.js`, [hindi]);
  const entryChunks = Object.fromEntries(
    Object.entries(filesOfPage).map(([page, files]) => [page, renamed(files)]),
  );

  // The first download names the files of the pages that open first, and of all parts that it loads later itself.
  const first = firstPages(entryChunks);
  const keyOf = (files) => renamed(files).toSorted().join();
  const atOnce = new Set(
    Object.entries(filesOfPage).flatMap(([page, files]) => (firstPages.isLater(page) ? [] : [keyOf(files)])),
  );
  const isOpen = (files) => atOnce.has(keyOf(files));
  const lists = listsIn(main.source);
  const filling = fillingIn(lists.filter((files) => !isOpen(files)).map(renamed), folder);
  const pageLists = {
    filename: `${folder}/${hashOf([filling])}.js`,
    originFilename: 'pages.js',
    type: 'js',
    source: `${filling};${HAS_RUN}`,
    metadata: LATER,
  };
  const named = tableOf(lists.filter(isOpen).map(renamed), folder);
  const written = (files) => (isOpen(files) ? `filesAt(${named.steps(renamed(files))})` : 'filesLater()');

  const mainHash = hashOf([main.filename, english, hindi, pageLists.filename, ...newNames.values()]);
  const mainName = main.filename.replace(/[^-]+$/, `${mainHash}.js`);
  const source = rewriteLists(main.source, written).replace(
    STARTS,
    // The page may have something to show first: see `afterShot` in index.html.
    (calls) =>
      `\nfunction filesAt(...at){const all=filesAt.all??=${named.names};let n=0;return at.map(step=>"/${folder}"+all[n+=step])}` +
      `\nvar openLists;function filesLater(){const files=["/${pageLists.filename}"];(openLists??=[]).push(files);return files}` +
      `\nglobalThis.loadedTexts={en:{},hi:{},opening:"/${openingHindi.filename}"};globalThis.pageLists="/${pageLists.filename}";\n${english}` +
      `\n(globalThis.afterShot??(run=>run()))(()=>{${calls.trim()}});\n`,
  );

  const early = `var hasRun=${noteThatRan};${earlyLoad(first, pageLists.filename)}`;
  const runtime = artifacts.find(({ filename }) => /\/__expo-metro-runtime-\w+\.js$/.test(filename));
  const runtimeName = runtime.filename.replace(/[^-]+$/, `${hashOf([runtime.filename, early])}.js`);
  const changed = new Map([
    [
      main,
      { filename: mainName, source, metadata: { ...main.metadata, entryChunks, requires: [runtimeName] } },
    ],
    [runtime, { filename: runtimeName, source: early + runtime.source }],
  ]);
  const opening = [...changed].flatMap(([file, change]) => {
    const map = byName.get(`${file.filename}.map`);
    const sources = [COMPILE_AHEAD, change.source.replaceAll(file.filename, change.filename)];
    return [
      { ...file, ...change, source: sources.join('\n') },
      ...(map
        ? [{ ...map, filename: `${change.filename}.map`, source: joinMaps(sources, [null, map]) }]
        : []),
    ];
  });
  const isPacked = (name) => newNames.has(name) || changed.has(byName.get(name));
  const others = artifacts.filter(({ filename }) => !isPacked(filename.replace(/\.map$/, '')));
  return { artifacts: [...opening, ...others, openingHindi, pageLists, ...groups.flatMap(pack)], assets };
};
