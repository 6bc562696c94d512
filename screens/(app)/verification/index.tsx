import { GetVerifiedList } from '@/features/verification/list/GetVerifiedList';

export default function VerificationRoute() {
  return <GetVerifiedList />;
}
