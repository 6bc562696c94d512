import { Subscriptions } from '@/features/purchases/plans/Subscriptions';

export default function SubscriptionsRoute() {
  return <Subscriptions />;
}
