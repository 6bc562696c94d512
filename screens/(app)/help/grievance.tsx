import { GrievancePage } from '@/features/help/grievance/GrievancePage';

export default function GrievanceRoute() {
  return <GrievancePage />;
}
