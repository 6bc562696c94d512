/** From top to bottom. Features that are not named here are free, as long as none comes back to itself. */
const ORDER = ['home', 'chat', 'posts', 'cards'];

export interface FeatureImport {
  file: string;
  /** What it imports, as a path in the project. */
  target: string;
}

const featureOf = (path: string) => /^features\/([^/]+)\//.exec(path)?.[1];

type Ways = Map<string, Map<string, FeatureImport[]>>;

/** Feature by feature, what each imports of which other. */
function waysOf(imports: FeatureImport[]): Ways {
  const ways: Ways = new Map();
  for (const each of imports) {
    const [from = '', to = ''] = [featureOf(each.file), featureOf(each.target)];
    if (from === to) continue;
    const there = ways.get(from) ?? new Map<string, FeatureImport[]>();
    ways.set(from, there.set(to, [...(there.get(to) ?? []), each]));
  }
  return ways;
}

/** The shortest way from a feature back to itself, with the feature at both ends. */
function ringFrom(ways: Ways, start: string): string[] | undefined {
  const seen = new Set<string>();
  const paths = [[start]];
  for (const path of paths)
    for (const next of ways.get(path.at(-1)!)?.keys() ?? []) {
      if (next === start) return [...path, next];
      if (!seen.has(next)) paths.push([...path, next]);
      seen.add(next);
    }
  return undefined;
}

/** Names each ring by its weakest step, and goes on as if that one were gone. */
function ringFaults(ways: Ways): string[] {
  const faults: string[] = [];
  for (const start of ways.keys())
    for (let ring = ringFrom(ways, start); ring; ring = ringFrom(ways, start)) {
      const steps = ring.slice(1).map((to, at) => ({ from: ring![at]!, to }));
      const importsOn = ({ from, to }: (typeof steps)[number]) => ways.get(from)!.get(to)!;
      const weakest = steps.reduce((few, step) =>
        importsOn(step).length < importsOn(few).length ? step : few,
      );
      faults.push(
        `Features import each other in a ring: ${ring.join(' → ')}. Move what both need down to core/, kit/ or ` +
          `shell/, or into one of them, or load it with import(). These would be the fewest:`,
        ...importsOn(weakest).map(({ file, target }) => `  ${file} imports ${target}`),
      );
      ways.get(weakest.from)!.delete(weakest.to);
    }
  return faults;
}

/**
 * `all` imports keep the order. Only `fixed` ones make a ring: a part that is loaded when it is wanted, such as
 * the chat beside the list of chats, ties nothing together.
 */
export function featureFaults(all: FeatureImport[], fixed: FeatureImport[]): string[] {
  const upward = all.flatMap(({ file, target }) => {
    const [from = '', to = ''] = [featureOf(file), featureOf(target)];
    return ORDER.includes(to) && ORDER.indexOf(to) < ORDER.indexOf(from)
      ? [`${file}: features/${from} lies below features/${to} and may not import ${target}`]
      : [];
  });
  return [...upward, ...ringFaults(waysOf(fixed))];
}
