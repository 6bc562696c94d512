/*
 * Gives the feed screen its tab and passes it nothing.
 */
import { FeedScreen } from '@/features/feed/FeedScreen';

export default function FeedTab() {
  return <FeedScreen />;
}
