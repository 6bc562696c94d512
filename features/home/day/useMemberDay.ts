import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/whatsOn';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { comingUpHref, useComingUp } from '../comingUp/useComingUp';
import { comingUpItem } from './memberItems';
import { useDayReads } from './useDayReads';
import { usePlanItems } from './usePlanItems';

/** What I have planned for this week, and what else comes up. */
export function useMemberDay() {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const plan = useQuery(planQuery());
  const coming = useComingUp();
  const { now, loading, failure } = useDayReads([plan, coming]);
  const planned = usePlanItems(now);
  const comingUp = (coming.data?.items ?? []).flatMap(
    (card) => comingUpItem(card, now, yourDay, publicAssetUrl, rupees, comingUpHref(card), hindi) ?? [],
  );
  return {
    planned,
    comingUp,
    now,
    loading,
    // My day is my plan: without the rest it is known all the same.
    failure: plan.data ? null : failure,
    known: Boolean(plan.data ?? coming.data),
  };
}
