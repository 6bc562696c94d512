/*
 * Shows the chats screen on its own tab, switched to `archivedView`.
 */
import { ChatsScreen } from '@/features/chats/ChatsScreen';

export default function ArchivedChatsTab() {
  return <ChatsScreen archivedView />;
}
