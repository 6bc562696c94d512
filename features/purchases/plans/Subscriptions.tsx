import { Redirect } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { useLayout } from '@/shell/frame/useLayout';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

import { PurchasePage } from '../PurchasePage';
import { PlanList } from './PlanList';

function PhoneSubscriptions() {
  const { subs } = useStrings();
  return (
    <PurchasePage title={subs.title} purpose={subs.purpose}>
      <PlanList />
    </PurchasePage>
  );
}

function SubscriptionsBody() {
  const { sizeClass } = useLayout();
  return sizeClass === 'expanded' ? (
    <Redirect href={toHref('/purchases?segment=plans')} />
  ) : (
    <PhoneSubscriptions />
  );
}

export const Subscriptions = () => (
  <FirstPaint name="subscriptions" skeleton={<SubPageSkeleton />}>
    <SubscriptionsBody />
  </FirstPaint>
);
