/*
 * Turns a check-in's numbers into at most three tiles of a value and a label. The metrics are put
 * in order and split into scores and other measures, then lined up by importance and cut after the
 * third, so the order of the spreads decides what is dropped.
 */
import type { ProgramCheckin } from '@/contract/programs';
import { grouped } from '@/strings/grouped';
import type { Strings } from '@/strings/Strings';

import { isScore, metricChange, metricMeta, orderedMetrics } from './metrics';

interface MetricTile {
  value: string;
  label: string;
}

/**
 * With these units the label holds the unit in place of the metric's name, which leaves room for
 * the change: 72.5 in kg after 73.3 gives "72.5" over "kg · −0.8".
 */
const ON_LABEL = ['kg', 'cm', '%'];

/** The three figures that tell most of a check-in. */
export function checkinTiles(
  {
    metrics,
    previousMetrics = {},
    mood,
    daysOnPlan,
  }: Pick<ProgramCheckin, 'metrics' | 'previousMetrics' | 'mood' | 'daysOnPlan'>,
  strings: Pick<Strings, 'programs' | 'nicheB'>,
): MetricTile[] {
  const pairs = orderedMetrics(metrics);
  const scores = pairs.filter(([key]) => isScore(key));
  const [first, ...others] = pairs.filter(([key]) => !isScore(key));
  const tile = ([key, value]: [string, number], withChange: boolean): MetricTile => {
    const { label, unit } = metricMeta(key, strings);
    const text = Number.isInteger(value) ? grouped(value) : String(value);
    // False without a wish for the change and null without an earlier number; both fall out of the
    // label through `filter(Boolean)`.
    const change = withChange && metricChange(value, previousMetrics[key]);
    if (ON_LABEL.includes(unit)) return { value: text, label: [unit, change].filter(Boolean).join(' · ') };
    return { value: [text, unit].filter(Boolean).join(' '), label: label.toLowerCase() };
  };
  const words = strings.nicheB;
  // The mood stands in only when there are no scores. With a weight, a waist and two scores, the
  // weight and both scores stay and the waist is cut.
  return [
    ...(first ? [tile(first, true)] : []),
    ...scores.map(([key, value]) => ({
      value: `${value}/5`,
      label: metricMeta(key, strings).label.toLowerCase(),
    })),
    ...(scores.length === 0 && mood ? [{ value: `${mood}/5`, label: words.checkinReview.score }] : []),
    ...others.map((pair) => tile(pair, false)),
    ...(daysOnPlan ? [{ value: `${daysOnPlan.done}/${daysOnPlan.of}`, label: words.p25.daysOnPlan }] : []),
  ].slice(0, 3);
}
