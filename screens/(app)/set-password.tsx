import { SetPasswordScreen } from '@/auth/password/SetPasswordScreen';

export default function SetPasswordRoute() {
  return <SetPasswordScreen />;
}
