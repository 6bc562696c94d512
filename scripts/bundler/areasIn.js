const CALL = String.raw`(?:useStrings\(\)|stringsFor\((?:[^()]|\([^()]*\))*\))`;
const TYPE = String.raw`Strings\b(?!\[)`;
/** What stands in braces, which may hold braces again. */
const BRACES = String.raw`\{((?:[^{};]|\{(?:[^{};]|\{[^{};]*\})*\})*)\}`;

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

function keysIn(braces) {
  const flat = braces.replace(new RegExp(BRACES, 'g'), '');
  return flat.split(',').flatMap((entry) => /\w+/.exec(entry) ?? []);
}

/** The names that a file of code reads from the table of texts. Some of them may be no areas. */
module.exports = function areasIn(source) {
  if (!/strings/i.test(source)) return [];
  const table = `(?:${[CALL, ...namesOfTable(source).map((name) => String.raw`\b${name}(?:\(\))?`)].join('|')})`;
  return [
    ...found(source, String.raw`${table}\s*\??\.(\w+)`),
    ...found(source, String.raw`${BRACES}\s*(?:=\s*${table}\s*;|:\s*${TYPE})`).flatMap(keysIn),
    ...found(source, String.raw`Pick<\s*Strings,([^>]+)>`).flatMap((names) => names.match(/\w+/g)),
  ];
};
