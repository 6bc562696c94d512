import { PlanUpgrade } from '@/features/plan/PlanUpgrade';

export default function PlanRoute() {
  return <PlanUpgrade />;
}
