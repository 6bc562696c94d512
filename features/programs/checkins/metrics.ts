import type { Strings } from '@/strings/Strings';

type Words = Pick<Strings, 'programs'>;

export const MOOD_FACES = ['😞', '😕', '😐', '😊', '😄'] as const;

/** Both ends of such a number are 1 and 5. */
export const isScore = (key: string) => key.endsWith('_score');

const ORDER = ['weight_kg', 'waist_cm', 'hips_cm', 'chest_cm', 'body_fat_pct', 'steps', 'water_l', 'sleep_h'];

/** What a number is called, and its unit. A coach's own one is named by its key, which may end in a unit. */
export function metricMeta(key: string, { programs }: Words) {
  const known = Object.hasOwn(programs.metrics, key) ? programs.metrics[key] : undefined;
  if (known) return { label: known[0], unit: known[1] };
  const [, name = key.replace(/_score$/, ''), unit = ''] = /^(.+)_(kg|cm|pct)$/.exec(key) ?? [];
  const words = name.replaceAll('_', ' ');
  return { label: words.charAt(0).toUpperCase() + words.slice(1), unit: unit === 'pct' ? '%' : unit };
}

const plain = (value: number) => String(Math.round(value * 100) / 100);

/** "72.5 kg"; "4 of 5" for a score. */
export function metricValue(key: string, value: number, strings: Words) {
  if (isScore(key)) return `${plain(value)}/5`;
  const { unit } = metricMeta(key, strings);
  return unit === '%' ? `${plain(value)}%` : [plain(value), unit].filter(Boolean).join(' ');
}

/** "−0.8"; null without an earlier number. */
export function metricChange(value: number, previous: number | undefined) {
  if (previous === undefined) return null;
  const change = Math.round((value - previous) * 100) / 100;
  if (change === 0) return '±0';
  return `${change > 0 ? '+' : '−'}${Math.abs(change)}`;
}

const rankOf = (key: string) => {
  const at = ORDER.indexOf(key);
  return at < 0 ? ORDER.length + Number(isScore(key)) : at;
};

export const orderedMetrics = (metrics: Readonly<Record<string, number>>) =>
  Object.entries(metrics).toSorted(([a], [b]) => rankOf(a) - rankOf(b));

/** The key of a coach's own number; empty for a name without letters of one. */
export const metricKey = (name: string) =>
  name
    .slice(0, 30)
    .toLowerCase()
    .normalize('NFKD')
    .replaceAll(/[^\p{L}\p{M}\p{N}]+/gu, '_')
    .replaceAll(/^[_\d]+|_+$/g, '');
