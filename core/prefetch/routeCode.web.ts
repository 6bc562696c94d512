import { nodesFor, type RouteNode } from './routeMatch';

type Load = (file: string) => unknown;

let load: Load = () => undefined;
let tree: RouteNode = { children: [] };

/** Folders with a layout become nodes; their files and inner folders become its children. */
function treeOf(files: readonly string[]) {
  const root: RouteNode = { children: [] };
  const layouts = new Map([['./', root]]);
  const folderOf = (file: string) => file.slice(0, file.lastIndexOf('/') + 1);
  const nodeFor = (folder: string): RouteNode =>
    layouts.get(folder) ?? nodeFor(folderOf(folder.slice(0, -1)));

  const isLayout = (file: string) => file.endsWith('/_layout.tsx');
  for (const file of files.filter(isLayout).toSorted((a, b) => a.length - b.length)) {
    const node: RouteNode = { contextKey: file, type: 'layout', children: [] };
    const folder = folderOf(file);
    if (folder !== './') nodeFor(folder).children.push(node);
    layouts.set(folder, folder === './' ? Object.assign(root, node) : node);
  }
  for (const file of files.filter((name) => !isLayout(name) && !name.includes('/+'))) {
    nodeFor(folderOf(file)).children.push({ contextKey: file, type: 'route', children: [] });
  }
  return root;
}

/** Tells how the page loads its route files; each comes with the code that only it needs. */
export function setRouteFiles(files: readonly string[], loadFile: Load) {
  load = loadFile;
  tree = treeOf(files);
}

/** All at once: the router would ask for each only when the one around it is there. */
export const loadFiles = (files: readonly string[]): Promise<unknown> =>
  Promise.allSettled(files.map(async (file) => load(file)));

export const loadRouteCode = (path: string): Promise<unknown> =>
  loadFiles(nodesFor(tree, path).flatMap((node) => node.contextKey ?? []));
