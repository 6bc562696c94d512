import { useQuery } from '@tanstack/react-query';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/whatsOn';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { planItem } from './memberItems';

/** My plan as rows of a day; `keep` chooses among its groups. */
export function usePlanItems(now: number, keep: (groupKey: string) => boolean = () => true) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const plan = useQuery(planQuery());
  const items = (plan.data?.groups ?? [])
    .filter(({ key }) => keep(key))
    .flatMap((group) => group.items.map((item) => planItem(item, now, yourDay, publicAssetUrl, hindi)));
  return { plan, items };
}
