/*
 * Gives moderation its tab and passes it nothing.
 */
import { ModerationTab } from '@/features/desk/ModerationTab';

export default function ModerationRoute() {
  return <ModerationTab />;
}
