const IMPORT =
  /(?:^|[\s;}])(?:import|export)\s(?:[^'"`;]*?\sfrom\s)?['"]([^'"]+)['"]|(?:import|require)\(\s*['"]([^'"]+)['"]/g;
const COMMENT = /^\s*\/\/.*$|\/\*[\s\S]*?\*\//gm;

/** The names that a source file imports, re-exports or loads when needed. */
export const importsOf = (source: string): string[] =>
  [...source.replace(COMMENT, '').matchAll(IMPORT)].map(([, fixed, onDemand]) => (fixed ?? onDemand)!);

const TYPES = /^import type [^;]*;/gm;

/** Those whose code always comes with it. */
export const fixedImportsOf = (source: string): string[] =>
  [...source.replace(COMMENT, '').replace(TYPES, '').matchAll(IMPORT)].flatMap(([, fixed]) => fixed ?? []);
