import { MeScreen } from '@/features/me/MeScreen';

export default function MeTab() {
  return <MeScreen />;
}
