import { WelcomeScreen } from '@/auth/start/WelcomeScreen';

export default function WelcomeRoute() {
  return <WelcomeScreen />;
}
