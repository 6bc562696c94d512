import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { TextField } from '@/kit/fields/TextField';

export interface PostToEdit {
  id: string;
  body: string;
}

interface EditPostSheetProps {
  post: PostToEdit | null;
  onClose: () => void;
  /** Answers whether it was kept. */
  onSave: (id: string, body: string) => Promise<boolean>;
}

/** Changes the words of a post. */
export function EditPostSheet({ post, onClose, onSave }: EditPostSheetProps) {
  return (
    <Sheet open={post !== null} onClose={onClose} title={useStrings().groupChat.editTitle}>
      {post ? <EditForm key={post.id} post={post} onClose={onClose} onSave={onSave} /> : null}
    </Sheet>
  );
}

function EditForm({ post, onClose, onSave }: EditPostSheetProps & { post: PostToEdit }) {
  const { groupChat, community } = useStrings();
  const [body, setBody] = useState(post.body);
  const [isSaving, setSaving] = useState(false);
  const save = async () => {
    setSaving(true);
    const isKept = await onSave(post.id, body.trim());
    setSaving(false);
    if (isKept) onClose();
  };
  return (
    <View style={{ gap: 14 }}>
      <TextField
        multiline
        autoFocus
        aria-label={community.post.composer}
        value={body}
        onChangeText={setBody}
        maxLength={10_000}
      />
      <Button
        title={groupChat.save}
        loading={isSaving}
        disabled={!body.trim() || body.trim() === post.body.trim()}
        onPress={() => void save()}
      />
    </View>
  );
}
