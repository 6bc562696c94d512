import { SignInForm } from '@/auth/SignInForm';

export default function SignInRoute() {
  return <SignInForm />;
}
