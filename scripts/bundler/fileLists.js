/** Where code loads other code, the bundler has written the files that this takes. */
const FILE_LIST = /\["\/[^"]+\.js"(?:,"\/[^"]+\.js")*\]/g;

const namesIn = (list) => JSON.parse(list).map((url) => url.slice(1));

/** What the bundler wants to know of a file of ours that is loaded later. */
exports.LATER = {
  chunkingStrategy: 'granular',
  isAsync: true,
  requires: [],
  entryPaths: [],
  modulePaths: [],
};

exports.listsIn = (source) => (source.match(FILE_LIST) ?? []).map(namesIn);

exports.listedIn = (source) => exports.listsIn(source).flat();

exports.listOf = (names) => JSON.stringify(names.map((name) => `/${name}`));

/** Puts in place of each list the code that `write` makes of its names. */
exports.rewriteLists = (source, write) => source.replace(FILE_LIST, (list) => write(namesIn(list)));
