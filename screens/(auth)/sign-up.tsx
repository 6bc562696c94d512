import { SignUpScreen } from '@/auth/signIn/SignUpScreen';

export default function SignUpRoute() {
  return <SignUpScreen />;
}
