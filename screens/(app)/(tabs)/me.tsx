/*
 * Shows the person's own screen as a tab.
 */
import { MeScreen } from '@/features/me/me-tab/MeScreen';

export default function MeTab() {
  return <MeScreen />;
}
