import { SignInScreen } from '@/auth/signIn/SignInScreen';

export default function SignInRoute() {
  return <SignInScreen />;
}
