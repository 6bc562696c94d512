import type { Test } from '@/contract/tests';

export const canJoinSeries = ({ kind, seriesProductId, locked, questionCount }: Test) =>
  kind === 'series' && !seriesProductId && !locked && questionCount > 0;
