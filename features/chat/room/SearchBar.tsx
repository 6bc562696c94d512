import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { usePane } from '@/kit/layout/panes';
import { useStatusInset } from '@/kit/layout/statusInset';
import { SearchField } from '@/kit/SearchField';
import { CHAT } from '@/kit/theme/chatLook';

import { ChatBarButton } from '../look/ChatBarButton';

interface SearchBarProps {
  value: string;
  onChange: (text: string) => void;
  onClose: () => void;
}

/** Takes the place of the chat's top bar while somebody searches. */
export function SearchBar({ value, onChange, onClose }: SearchBarProps) {
  const { groupChat } = useStrings();
  const inPane = usePane() !== null;
  const top = useStatusInset();
  return (
    <View style={[styles.bar, { paddingTop: inPane ? 0 : top }]}>
      <View style={styles.field}>
        <SearchField autoFocus placeholder={groupChat.search} value={value} onChangeText={onChange} />
      </View>
      <ChatBarButton icon="x" label={groupChat.closeSearch} onPress={onClose} />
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
  field: { flex: 1 },
});
