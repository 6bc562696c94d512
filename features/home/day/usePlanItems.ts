import { useQuery } from '@tanstack/react-query';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/whatsOn';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { planItem } from './memberItems';

const WITHIN_A_WEEK = new Set(['live', 'today', 'tomorrow', 'this_week']);

/** What I have planned for this week, as rows of a day. */
export function usePlanItems(now: number) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const plan = useQuery(planQuery());
  return (plan.data?.groups ?? [])
    .filter(({ key }) => WITHIN_A_WEEK.has(key))
    .flatMap((group) => group.items.map((item) => planItem(item, now, yourDay, publicAssetUrl, hindi)));
}
