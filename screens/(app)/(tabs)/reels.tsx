/*
 * Shows the reels screen as a tab.
 */
import { ReelsTabScreen } from '@/features/reels/ReelsTabScreen';

export default function ReelsTab() {
  return <ReelsTabScreen />;
}
