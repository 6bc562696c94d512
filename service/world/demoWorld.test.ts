/** @jest-environment node */
import { Service } from '../Service';
import type { World } from './World';

type Kept = (owner: object) => unknown;

const areas: Kept[] = [];
// Wraps `keptFor` so that each store an area makes with it is also noted in `areas`; the real one
// still does the keeping.
jest.mock('../frame/keptFor', () => {
  const real = jest.requireActual<typeof import('../frame/keptFor')>('../frame/keptFor');
  return {
    ...real,
    keptFor: (make: (owner: object) => unknown) => {
      const kept = real.keptFor(make);
      areas.push(kept);
      return kept;
    },
  };
});

/** What the areas keep for the owner; most are made for owners of another kind. */
function keptFor(owner: object) {
  return areas.flatMap((kept) => {
    try {
      // Wrapped in an array, or `flatMap` would take apart a kept list and lose the list itself.
      return [kept(owner)];
    } catch {
      return [];
    }
  });
}

const everythingIn = (world: World) => [
  world,
  keptFor(world),
  ...world.people.map(keptFor),
  ...world.communities.flatMap((community) => [keptFor(community), ...community.groups.map(keptFor)]),
];

/**
 * Walks with its own stack instead of recursion; `seen` ends cycles. When `see` returns false, the
 * parts of that value are skipped.
 */
function visit(root: unknown, see: (value: object, path: string) => boolean) {
  const seen = new Set<unknown>();
  const left: [unknown, string][] = [[root, '']];
  for (let next = left.pop(); next; next = left.pop()) {
    const [value, path] = next;
    if (typeof value !== 'object' || value === null || seen.has(value)) continue;
    seen.add(value);
    if (!see(value, path)) continue;
    // Reading the entries also runs the getters of `lazily`, so messages and members are built and
    // compared.
    const parts =
      value instanceof Map ? [...value] : value instanceof Set ? [...value] : Object.entries(value);
    for (const [at, part] of parts.entries()) {
      const [key, inner] = Array.isArray(part) && part.length === 2 ? part : [at, part];
      left.push([inner, `${path}.${key}`]);
    }
  }
}

test('two demo worlds share nothing that somebody may change', async () => {
  const [one, other] = [new Service(), new Service()];
  const first = new Set<object>();
  visit(everythingIn(one.world), (value) => Boolean(first.add(value)));
  const shared: string[] = [];
  visit(everythingIn(other.world), (value, path) => {
    // A frozen object may be shared, but its parts are still visited. Below a shared one the walk
    // stops, so only the topmost is reported.
    const isShared = first.has(value) && !Object.isFrozen(value);
    if (isShared) shared.push(`${path}: ${JSON.stringify(value)?.slice(0, 100)}`);
    return !isShared;
  });
  // Stopped before the check, so a failing test leaves no service running.
  await Promise.all([one.stop(), other.stop()]);
  expect(shared).toEqual([]);
});
