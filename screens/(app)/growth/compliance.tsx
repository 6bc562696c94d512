import { Compliance } from '@/features/compliance/Compliance';

export default function ComplianceRoute() {
  return <Compliance />;
}
