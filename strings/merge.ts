type Table = Record<string, unknown>;

const isTable = (value: unknown): value is Table =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Lays one table over another, key by key. Lists are taken whole, and a missing text keeps the one below.
 * Neither table is changed; parts without a change are shared.
 */
export function merge(base: Table, over: Table | null | undefined): Table {
  if (!over) return base;
  const merged = { ...base };
  for (const key of Object.keys(over)) {
    const below = base[key];
    const above = over[key];
    merged[key] = isTable(below) && isTable(above) ? merge(below, above) : (above ?? below);
  }
  return merged;
}
