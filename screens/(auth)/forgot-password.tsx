import { ForgotPasswordScreen } from '@/auth/password/ForgotPasswordScreen';

export default function ForgotPasswordRoute() {
  return <ForgotPasswordScreen />;
}
