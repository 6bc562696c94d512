import { PlanPage } from '@/features/whatsOn/plan/PlanPage';

export default function WhatsOnPlanRoute() {
  return <PlanPage />;
}
