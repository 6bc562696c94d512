/*
 * Shows the chats without `archivedView`, unlike the archived tab.
 */
import { ChatsScreen } from '@/features/chats/ChatsScreen';

export default function ChatsTab() {
  return <ChatsScreen />;
}
