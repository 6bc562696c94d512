import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { TextField } from '@/kit/fields/TextField';

import { usePostsQa } from '../usePostsQa';

interface CommentEditorProps {
  value: string;
  onChange: (value: string) => void;
  onSave: () => void;
  onCancel: () => void;
  saving: boolean;
}

/** In the place of a comment's words while its writer changes them. */
export function CommentEditor({ value, onChange, onSave, onCancel, saving }: CommentEditorProps) {
  const { feed, postLines, common } = useStrings();
  const { emptyEdit } = usePostsQa();
  const isEmpty = !value.trim();
  return (
    <View style={styles.editor}>
      <TextField
        multiline
        autoFocus
        aria-label={postLines.edit}
        value={value}
        onChangeText={onChange}
        maxLength={10_000}
      />
      {isEmpty ? (
        <Text variant="caption" tone="danger">
          {emptyEdit}
        </Text>
      ) : null}
      <View style={styles.buttons}>
        <Button
          variant="mini"
          miniTone="p"
          full={false}
          title={feed.save}
          loading={saving}
          disabled={isEmpty}
          onPress={onSave}
        />
        <Button variant="mini" miniTone="soft" full={false} title={common.cancel} onPress={onCancel} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 8, paddingVertical: 4 },
  buttons: { flexDirection: 'row', gap: 8 },
});
