const digits = (seed: number, count: number) => String(Math.floor(seed * 10 ** count)).padStart(count, '0');

/** Addresses that a person of this name may like, the plainest first. The seed keeps them the same between drawings. */
export function handleCandidates(name: string, seed = Math.random()): string[] {
  const words = name
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .filter(Boolean);
  const base = words.join('').slice(0, 24);
  if (base.length < 3) return [`fan${digits(seed, 4)}`, `fan${digits(seed, 5)}`];
  const dotted = words.length > 1 ? [words.join('.').slice(0, 30).replace(/\.$/, '')] : [];
  return [...new Set([base, ...dotted, base + digits(seed, 2), base + digits(seed, 3)])];
}
