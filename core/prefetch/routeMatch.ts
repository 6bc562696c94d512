/** A file of the route tree, or a folder of it, as the router names them. */
export interface RouteNode {
  children: RouteNode[];
  /** "./", the route path with its groups and brackets, and the file's ending. */
  contextKey?: string;
  generated?: boolean;
  type?: string;
}

const isGroup = (part: string) => /^\(.*\)$/.test(part);

/** The parts of a route file that stand for something in a path. */
export const patternOf = (fileKey: string) =>
  fileKey
    .replace(/^\.\//, '')
    .replace(/\.[cm]?[jt]sx?$/, '')
    .split('/')
    .filter((part) => part && part !== 'index' && !isGroup(part));

export const segmentsOf = (path: string) =>
  (path.split(/[?#]/, 1)[0] ?? '').split('/').filter((part) => part && !isGroup(part));

/** How closely a route fits a path; -1 when it does not. Words count more than parameters, a rest least. */
export function matchScore(pattern: readonly string[], segments: readonly string[]) {
  let score = 0;
  for (const [at, part] of pattern.entries()) {
    const isLast = at === pattern.length - 1;
    const segment = segments[at];
    if (part.startsWith('[[...')) return isLast ? score : -1;
    if (part.startsWith('[...')) return isLast && segment !== undefined ? score : -1;
    if (segment === undefined) return -1;
    if (part.startsWith('[') && part.endsWith(']')) score += 1;
    else if (part === segment) score += 3;
    else return -1;
  }
  return pattern.length === segments.length ? score + 1 : -1;
}

/** The screen that a path opens, followed by the layouts around it from the inside out. */
export function nodesFor(tree: RouteNode | null | undefined, path: string): RouteNode[] {
  const segments = segmentsOf(path);
  let best: { score: number; chain: RouteNode[] } | undefined;
  const walk = (node: RouteNode, above: RouteNode[]) => {
    const chain = [node, ...above];
    for (const child of node.children) walk(child, chain);
    const isScreen = !node.children.length && !node.generated && (node.type ?? 'route') === 'route';
    if (!isScreen || !node.contextKey) return;
    const score = matchScore(patternOf(node.contextKey), segments);
    if (score >= 0 && (!best || score > best.score)) best = { score, chain };
  };
  if (tree) walk(tree, []);
  return best?.chain ?? [];
}
