/** From top to bottom. Features that are not named here are free, as long as no two import each other. */
const ORDER = ['home', 'chat', 'posts', 'cards'];

export interface FeatureImport {
  file: string;
  /** What it imports, as a path in the project. */
  target: string;
}

const featureOf = (path: string) => /^features\/([^/]+)\//.exec(path)?.[1];

/**
 * `all` imports keep the order. Only `fixed` ones make a circle: a part that is loaded when it is wanted, such as
 * the chat beside the list of chats, ties nothing together.
 */
export function featureFaults(all: FeatureImport[], fixed: FeatureImport[]): string[] {
  const upward = all.flatMap(({ file, target }) => {
    const [from = '', to = ''] = [featureOf(file), featureOf(target)];
    return ORDER.includes(to) && ORDER.indexOf(to) < ORDER.indexOf(from)
      ? [`${file}: features/${from} lies below features/${to} and may not import ${target}`]
      : [];
  });
  const ways = Map.groupBy(fixed, ({ file, target }) => `${featureOf(file)} ${featureOf(target)}`);
  const circles = [...ways].flatMap(([way, there]) => {
    const [from = '', to = ''] = way.split(' ');
    const back = ways.get(`${to} ${from}`);
    if (!back || from >= to) return [];
    const [fewer, more] = there.length <= back.length ? [there, back] : [back, there];
    return [
      `features/${from} and features/${to} import each other. Move what both need into one of them, or down to ` +
        `core/, kit/ or shell/, or load it with import(). ${more.length} go one way, and these the other:`,
      ...fewer.map(({ file, target }) => `  ${file} imports ${target}`),
    ];
  });
  return [...upward, ...circles];
}
