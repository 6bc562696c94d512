const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { basename, dirname, join, sep } = require('node:path');

const { build } = require('esbuild');

const areasIn = require('./areasIn');
const { LATER, listOf, rewriteLists } = require('./fileLists');

const ROOT = join(__dirname, '../..');
const SETTINGS = {
  bundle: true,
  minify: true,
  charset: 'utf8',
  target: 'es2020',
  outdir: 'texts',
  write: false,
};

const found = (source, pattern) => [...source.matchAll(pattern)].map(([, first]) => first);
const unique = (list) => [...new Set(list)];
const isOwnCode = (path) => /\.tsx?$/.test(path) && !path.includes(`${sep}node_modules${sep}`);

/** All areas, and the parts of areas that have an import of their own: "market", "community.orders". */
function areasOfTable() {
  const table = readFileSync(join(ROOT, 'strings/en.ts'), 'utf8');
  return found(table, /^import \{ [^}]+ \} from '\.\/en\/(\S+)';/gm).map((path) => path.replace('/', '.'));
}

/** For each area of a language, a piece of code that puts its texts where `strings/texts.web.ts` finds them. */
async function codeOfAreas(language, areas, inParts) {
  const place = `loadedTexts.${language}`;
  // Some parts of an area may be there before the rest of it.
  const add = (area) =>
    inParts.includes(area) ? `Object.assign(${place}.${area}, texts);` : `${place}.${area} = texts;`;
  const setup = (plugin) => {
    plugin.onResolve({ filter: /^\w+(\.\w+)?$/ }, ({ path }) => ({ path, namespace: 'area' }));
    plugin.onLoad({ filter: /./, namespace: 'area' }, ({ path: area }) => ({
      contents: `import { ${area.split('.').at(-1)} as texts } from './${language}/${area.replace('.', '/')}'; ${add(area)}`,
      resolveDir: join(ROOT, 'strings'),
    }));
  };
  const filesOf = async (names) => {
    const entryPoints = names.map((name) => ({ in: name, out: name }));
    return (await build({ ...SETTINGS, entryPoints, plugins: [{ name: 'areas', setup }] })).outputFiles;
  };
  const outputFiles = await filesOf(areas).catch(async (error) => {
    if (!process.env.ZELMORA_ALLOW_MISSING) throw error;
    // Unfinished work: only the pages that read a broken area fail.
    return (await Promise.all(areas.map((area) => filesOf([area]).catch(() => [])))).flat();
  });
  return new Map(outputFiles.map(({ path, text }) => [basename(path, '.js'), text.trim()]));
}

/**
 * Makes a file of each area of texts, and has it loaded with all code that reads it. The first download holds
 * those that it reads itself. `metadata.hindi` of a file has the same texts in Hindi.
 */
module.exports = async function addTexts({ artifacts, assets }) {
  const main = artifacts.find(({ metadata }) => metadata?.entryChunks);
  if (!main) return { artifacts, assets };
  const areas = areasOfTable();
  const parts = areas.filter((area) => area.includes('.'));
  const inParts = unique(parts.map((part) => part.split('.')[0]));
  const [english, hindi] = await Promise.all(
    ['en', 'hi'].map((language) => codeOfAreas(language, areas, inParts)),
  );
  const code = artifacts.filter(({ type }) => type === 'js');
  const readBy = ({ metadata }) =>
    unique(
      metadata.modulePaths.filter(isOwnCode).flatMap((path) => areasIn(readFileSync(path, 'utf8'), parts)),
    )
      .filter((area) => english.has(area))
      .toSorted();
  const areasOf = new Map(code.map((file) => [file.filename, readBy(file)]));
  const opening = areasOf.get(main.filename);

  const fileOf = (area) => {
    const texts = { source: english.get(area), hindi: hindi.get(area) ?? '' };
    const hash = createHash('sha256').update(texts.source).update(texts.hindi).digest('hex');
    return {
      filename: `${dirname(main.filename)}/texts-${hash}.js`,
      originFilename: `strings/en/${area.replace('.', '/')}.ts`,
      type: 'js',
      source: texts.source,
      metadata: { ...LATER, hindi: texts.hindi },
    };
  };
  const later = unique([...areasOf.values()].flat()).filter((area) => !opening.includes(area));
  const files = new Map(later.map((area) => [area, fileOf(area)]));
  const withTexts = (names) =>
    unique([
      ...names,
      ...names.flatMap((name) => areasOf.get(name)).flatMap((area) => files.get(area)?.filename ?? []),
    ]);

  const metadata = {
    ...main.metadata,
    entryChunks: Object.fromEntries(
      Object.entries(main.metadata.entryChunks).map(([page, names]) => [page, withTexts(names)]),
    ),
    english: [
      `for(const area of loadedTexts.inParts=${JSON.stringify(inParts)})loadedTexts.en[area]={},loadedTexts.hi[area]={};`,
      ...opening.map((area) => english.get(area)),
    ].join('\n'),
    hindi: opening.map((area) => hindi.get(area) ?? '').join('\n'),
  };
  const relinked = (file) => ({
    ...file,
    source: rewriteLists(file.source, (names) => listOf(withTexts(names))),
    ...(file === main && { metadata }),
  });
  return {
    artifacts: [...artifacts.map((file) => (file.type === 'js' ? relinked(file) : file)), ...files.values()],
    assets,
  };
};
