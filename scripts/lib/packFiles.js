const { createHash } = require('node:crypto');

const fileGroups = require('./fileGroups');

/** Each file of code ends with a note that it has run, and with where its map is. */
const ENDING = /\n\(function\(\)\{var s=typeof document[^\n]*/;
const NOTES = /\n\/\/# (?:sourceMappingURL|debugId)=[^\n]*/g;
const FILE_LIST = /\["\/[^"]+\.js"(?:,"\/[^"]+\.js")*\]/g;

/** The calls that start the app, one a line. */
const STARTS = /\n(?:__r\(\d+\);\n?)+/;

const unique = (list) => [...new Set(list)];
const hashOf = (names) => createHash('sha256').update(names.join('\n')).digest('hex').slice(0, 10);
const namesIn = (list) => JSON.parse(list).map((url) => url.slice(1));

/** A name that changes with the content of the group and of all that it may load. */
function namesOf(groups, sourceOf) {
  const groupOf = new Map(groups.flatMap((group) => group.map((name) => [name, group])));
  const linksOf = (group) =>
    group
      .flatMap((name) => sourceOf(name).match(FILE_LIST) ?? [])
      .flatMap((list) => namesIn(list).flatMap((name) => [groupOf.get(name) ?? []]));
  const links = new Map(groups.map((group) => [group, unique(linksOf(group))]));
  return new Map(
    groups.flatMap((group) => {
      const reached = new Set([group]);
      for (const next of reached) for (const link of links.get(next) ?? []) reached.add(link);
      const hash = hashOf([group, ...[...reached].map(String).toSorted()]);
      const path = `${group[0].slice(0, group[0].lastIndexOf('/'))}/${hash}.js`;
      return group.map((name) => [name, path]);
    }),
  );
}

/** One map for files that stand below each other. */
function joinMaps(sources, maps) {
  let start = 0;
  const sections = maps.flatMap(({ source }, at) => {
    const own = JSON.parse(source);
    const parts = own.sections ?? [{ offset: { line: 0, column: 0 }, map: own }];
    const moved = parts.map(({ offset, map }) => ({ offset: { ...offset, line: start + offset.line }, map }));
    start += sources[at].split('\n').length;
    return moved;
  });
  return JSON.stringify({ version: 3, sections });
}

/**
 * The bundler cuts the app into as many files as there are sets of pages that share code: hundreds, of a
 * kilobyte each. This makes fewer of them, with short names: every page's list of files comes with the first
 * download.
 */
module.exports = function packFiles({ artifacts, assets }) {
  const main = artifacts.find(({ metadata }) => metadata?.entryChunks);
  if (!main) return { artifacts, assets };
  const filesOfPage = main.metadata.entryChunks;
  const byName = new Map(artifacts.map((artifact) => [artifact.filename, artifact]));
  const names = unique(Object.values(filesOfPage).flat()).filter((name) => byName.get(name).metadata.isAsync);
  const sourceOf = (name) => byName.get(name).source;
  const groups = fileGroups(
    names.map((name) => ({ name, size: sourceOf(name).length })),
    filesOfPage,
  );

  const newNames = namesOf(groups, sourceOf);
  const mainName = main.filename.replace(/[^-]+$/, `${hashOf([main.filename, ...newNames.values()])}.js`);
  const renamed = (files) => unique(files.map((name) => newNames.get(name) ?? name));
  const relinked = (source) =>
    source.replace(FILE_LIST, (list) => JSON.stringify(renamed(namesIn(list)).map((name) => `/${name}`)));

  const pack = (group) => {
    const members = group.map((name) => byName.get(name));
    const maps = group.flatMap((name) => byName.get(`${name}.map`) ?? []);
    const filename = newNames.get(group[0]);
    const [ending] = ENDING.exec(members[0].source);
    const sources = members.map(({ source }) => source.replace(NOTES, '').replace(ENDING, '').trimEnd());
    const source = relinked(sources.join('\n')) + ending;
    const file = {
      ...members[0],
      filename,
      source: maps.length ? `${source}\n//# sourceMappingURL=/${filename}.map` : source,
      metadata: {
        ...members[0].metadata,
        requires: [],
        entryPaths: members.flatMap(({ metadata }) => metadata.entryPaths),
        modulePaths: members.flatMap(({ metadata }) => metadata.modulePaths),
      },
    };
    if (!maps.length) return [file];
    return [file, { ...maps[0], filename: `${filename}.map`, source: joinMaps(sources, maps) }];
  };

  const entryChunks = Object.fromEntries(
    Object.entries(filesOfPage).map(([page, files]) => [page, renamed(files)]),
  );
  const start = {
    ...main,
    filename: mainName,
    // The page may have something to show first: see `afterShot` in index.html.
    source: relinked(main.source)
      .replaceAll(main.filename, mainName)
      .replace(STARTS, (calls) => `\n(globalThis.afterShot??(run=>run()))(()=>{${calls.trim()}});\n`),
    metadata: { ...main.metadata, entryChunks },
  };
  const others = artifacts
    .filter((artifact) => artifact !== main && !newNames.has(artifact.filename.replace(/\.map$/, '')))
    .map((artifact) =>
      artifact.filename === `${main.filename}.map` ? { ...artifact, filename: `${mainName}.map` } : artifact,
    );
  return { artifacts: [start, ...others, ...groups.flatMap(pack)], assets };
};
