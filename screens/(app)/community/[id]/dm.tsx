/*
 * Renders the direct messages screen, passing it no props.
 */
import { DirectMessages } from '@/features/dm/DirectMessages';

export default function DirectMessagesRoute() {
  return <DirectMessages />;
}
