/*
 * Draws the search layer of a chat: a bar with a text field and a close button above the list of
 * found posts. The typed text is held here and handed down to FoundPosts, and the id of a tapped
 * post travels up through onPick. The parent decides whether the layer exists, while isAside
 * merely hides it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { usePane } from '@/kit/layout/panes';
import { useStatusInset } from '@/kit/layout/statusInset';
import { SearchField } from '@/kit/fields/SearchField';
import { CHAT } from '@/kit/theme/chatLook';

import { ChatBackdrop } from '../../look/ChatBackdrop';
import { ChatBarButton } from '../../look/ChatBarButton';
import { FoundPosts } from './FoundPosts';

interface ChatSearchProps {
  communityId: string;
  groupId: string;
  /** It keeps its words and its place for the way back. */
  isAside: boolean;
  onPick: (messageId: string) => void;
  onClose: () => void;
}

/** Lies over a chat, which keeps its place and what is being written there. */
export function ChatSearch({ communityId, groupId, isAside, onPick, onClose }: ChatSearchProps) {
  const { groupChat } = useStrings();
  // Survives isAside because the layer then gets display none and stays mounted; taking the layer
  // out of the tree loses the text.
  const [text, setText] = useState('');
  // In a pane the bar gets no top padding; elsewhere it is pushed down by the status inset.
  const inPane = usePane() !== null;
  const top = useStatusInset();
  return (
    <View
      role="dialog"
      aria-label={groupChat.search}
      style={[StyleSheet.absoluteFill, isAside && styles.aside]}
    >
      <ChatBackdrop />
      <View style={[styles.bar, { paddingTop: inPane ? 0 : top }]}>
        <View style={styles.field}>
          <SearchField autoFocus placeholder={groupChat.search} value={text} onChangeText={setText} />
        </View>
        <ChatBarButton icon="x" label={groupChat.closeSearch} onPress={onClose} />
      </View>
      <FoundPosts {...{ communityId, groupId, text }} onPick={onPick} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: CHAT.size.barHeight,
    paddingLeft: 12,
    paddingRight: 4,
  },
  aside: { display: 'none' },
  field: { flex: 1 },
});
