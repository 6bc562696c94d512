/*
 * Shows the estimated monthly saving as a notice that can be dismissed, using the shared plan
 * query.
 */
import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';

import { NoticeCard } from './NoticeCard';

/** What Pro would save. On home it waits until the welcome has been dismissed. */
export function PlanSavingBanner({ enabled, onHome = false }: { enabled: boolean; onHome?: boolean }) {
  const texts = useStrings().growth.plan;
  // Switching a query off stops its fetch but not the return of cached data, so enabled is tested
  // again below.
  const { data: plan } = useQuery({ ...planQuery(), enabled });
  // Off home, a welcome still waiting does not hold the banner back.
  if (!enabled || !plan?.showSaving || (onHome && plan.showWelcome)) return null;
  return (
    <NoticeCard
      title={texts.wouldSave(rupees(plan.estimatedMonthlySavingPaise))}
      hint={texts.wouldSaveHint}
      dismiss={{ notice: 'saving', label: texts.notNow }}
      onHome={onHome}
    />
  );
}
