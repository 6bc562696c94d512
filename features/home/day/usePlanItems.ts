import { useQuery } from '@tanstack/react-query';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/whatsOn';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { forThisWeek, planItem } from './memberItems';

/** What I have planned for this week, or have to pay in it, as rows of a day. */
export function usePlanItems(now: number) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const plan = useQuery(planQuery());
  return forThisWeek(plan.data?.groups ?? [], now).map((item) =>
    planItem(item, now, yourDay, publicAssetUrl, hindi),
  );
}
