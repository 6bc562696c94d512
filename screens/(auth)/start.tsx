import { SignInForm } from '@/auth/SignInForm';

export default function StartRoute() {
  return <SignInForm />;
}
