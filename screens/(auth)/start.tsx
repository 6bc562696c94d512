import { StartScreen } from '@/auth/start/StartScreen';

export default function StartRoute() {
  return <StartScreen />;
}
