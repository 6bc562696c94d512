import type { Handler } from './on';

export interface Route {
  line: string;
  handler: Handler;
  /** Answers people who are not signed in, too. */
  open: boolean;
  /** With what follows the braces, as in "{code}.pdf". */
  names: [name: string, ending: string][];
}

interface Branch {
  words: Map<string, Branch>;
  any?: Branch;
  routes: Map<string, Route>;
}

const branch = (): Branch => ({ words: new Map(), routes: new Map() });

const root = branch();

export function addRoute(line: string, handler: Handler, open: boolean) {
  const [method = '', path = ''] = line.split(' ');
  const names: Route['names'] = [];
  let at = root;
  for (const word of path.split('/').slice(1)) {
    if (word.startsWith('{')) {
      const [name = '', ending = ''] = word.slice(1).split('}');
      names.push([name, ending]);
      at = at.any ??= branch();
    } else {
      if (!at.words.has(word)) at.words.set(word, branch());
      at = at.words.get(word)!;
    }
  }
  if (at.routes.has(method)) throw new Error(`Two handlers answer ${line}`);
  at.routes.set(method, { line, handler, open, names });
}

/** A written word wins over a name in braces, segment by segment from the left. */
export function findRoute(
  method: string,
  pathname: string,
): { route: Route; path: Record<string, string> } | null {
  const words = pathname.split('/').slice(1);
  const find = (at: Branch, depth: number, values: string[]): { route: Route; values: string[] } | null => {
    if (depth === words.length) {
      const route = at.routes.get(method);
      return route ? { route, values } : null;
    }
    const word = words[depth]!;
    const literal = at.words.get(word);
    return (
      (literal && find(literal, depth + 1, values)) ||
      (at.any && word ? find(at.any, depth + 1, [...values, word]) : null)
    );
  };
  const found = find(root, 0, []);
  if (!found) return null;
  const path: Record<string, string> = {};
  for (const [at, [name, ending]] of found.route.names.entries()) {
    const word = found.values[at]!;
    if (!word.endsWith(ending)) return null;
    path[name] = decodeWord(word.slice(0, word.length - ending.length));
  }
  return { route: found.route, path };
}

function decodeWord(word: string) {
  try {
    return decodeURIComponent(word);
  } catch {
    return word;
  }
}
