const CALL = String.raw`(?:useStrings\(\)|stringsFor\((?:[^()]|\([^()]*\))*\))`;
const TYPE = String.raw`Strings\b(?!\[)`;
/** What stands in braces, which may hold braces again. */
const BRACES = String.raw`\{((?:[^{};]|\{(?:[^{};]|\{[^{};]*\})*\})*)\}`;
/** One name in braces, with the name or the braces behind it. */
const ENTRY = new RegExp(String.raw`(\w+)(?:\s*:\s*(?:(\w+)|${BRACES}))?`, 'g');
const COMMENT = /\/\*[^]*?\*\/|^\s*\/\/.*$/gm;

const found = (source, pattern) => [...source.matchAll(new RegExp(pattern, 'g'))].map(([, first]) => first);

/** The names under which a file holds all texts. */
function namesOfTable(source) {
  const names = [
    ...found(source, String.raw`(\w+) =[^;{}]*?${CALL}\s*[;:]`),
    ...found(source, String.raw`(\w+)\??: ${TYPE}`),
  ];
  // Handed on by another file, unless this one calls a single area so.
  return new RegExp(String.raw`\bstrings = ${CALL}\.`).test(source) ? names : [...names, 'strings'];
}

const unique = (list) => [...new Set(list)];
/** A name that stands for itself: no property, path or text. */
const standing = (name) => String.raw`(?<![\w.$'"/-])${name}(?![\w$'"/-])`;

function keysIn(braces) {
  const flat = braces.replace(new RegExp(BRACES, 'g'), '');
  return flat.split(',').flatMap((entry) => /\w+/.exec(entry) ?? []);
}

/** What a file reads of an area that comes in parts: "community.orders", or "community" for the rest of it. */
function partsIn(source, table, area, parts) {
  const ofTable = String.raw`${BRACES}\s*(?:=\s*${table}\s*;|:\s*${TYPE})`;
  const ofType = String.raw`:\s*Strings\['${area}'\](?!\[)`;
  const own = String.raw`${table}\s*\??\.${area}\b`;
  const entries = found(source, ofTable)
    .flatMap((braces) => [...braces.matchAll(ENTRY)])
    .filter(([, name]) => name === area);
  const names = entries.filter(([, , , inner]) => inner === undefined).map(([, , name = area]) => name);
  const holders = [own, ...[...names, ...found(source, String.raw`(\w+) = ${own}\s*;`)].map(standing)];
  const holder = `(?:${holders.join('|')})`;
  const handedOn = found(source, String.raw`(\w+)\??${ofType}`).map(standing);
  const readFrom = (one) => [
    ...found(source, String.raw`${one}\s*\??\.(\w+)`),
    ...found(source, String.raw`${BRACES}\s*=\s*${one}\s*;`).flatMap(keysIn),
  ];
  const partOf = (name) => (parts.includes(`${area}.${name}`) ? `${area}.${name}` : area);

  const read = [...entries.flatMap(([, , , inner]) => (inner ? keysIn(inner) : [])), ...readFrom(holder)];
  // Whoever hands an area on brings the rest of it, and who is given it the parts that it reads.
  const given = [...handedOn.flatMap(readFrom), ...found(source, BRACES + ofType).flatMap(keysIn)];
  const unbound = source
    .replace(COMMENT, '')
    .replace(new RegExp(ofTable, 'g'), '')
    .replace(new RegExp(String.raw`\w+ = ${own}\s*;|\}\s*=\s*${holder}\s*;`, 'g'), '');
  const isHandedOn = new RegExp(String.raw`${holder}(?!\s*\??\.\w)`).test(unbound);
  return unique([
    ...read.map(partOf),
    ...given.map(partOf).filter((part) => part !== area),
    ...(isHandedOn ? [area] : []),
  ]);
}

/**
 * The names that a file of code reads from the table of texts. Some of them may be no areas. Of an area with
 * `parts` ("community.orders") it says which of them are read.
 */
module.exports = function areasIn(source, parts = []) {
  if (!/strings/i.test(source)) return [];
  const table = `(?:${[CALL, ...namesOfTable(source).map((name) => String.raw`\b${name}(?:\(\))?`)].join('|')})`;
  const inParts = unique(parts.map((part) => part.split('.')[0]));
  const picked = found(source, String.raw`Pick<\s*Strings,([^>]+)>`).flatMap((names) => names.match(/\w+/g));
  const areas = [
    ...found(source, String.raw`${table}\s*\??\.(\w+)`),
    ...found(source, String.raw`${BRACES}\s*(?:=\s*${table}\s*;|:\s*${TYPE})`).flatMap(keysIn),
  ];
  return [
    ...areas.filter((area) => !inParts.includes(area)),
    ...picked,
    ...inParts.flatMap((area) => (source.includes(area) ? partsIn(source, table, area, parts) : [])),
  ];
};
