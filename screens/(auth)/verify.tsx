import { VerifyScreen } from '@/auth/code/VerifyScreen';

export default function VerifyRoute() {
  return <VerifyScreen />;
}
