/*
 * Mounts an inbox thread, passing no thread id from here.
 */
import { InboxThread } from '@/features/inbox/InboxThread';

export default function InboxThreadRoute() {
  return <InboxThread />;
}
