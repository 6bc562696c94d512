import { QuickSignInSettings } from '@/auth/deviceKey/QuickSignInSettings';

export default function QuickSignInRoute() {
  return <QuickSignInSettings />;
}
