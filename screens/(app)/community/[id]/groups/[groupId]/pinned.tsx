/*
 * Mounts the pinned messages page without handing it any route params.
 */
import { PinnedMessages } from '@/features/chat/pins/PinnedMessages';

export default function PinnedRoute() {
  return <PinnedMessages />;
}
