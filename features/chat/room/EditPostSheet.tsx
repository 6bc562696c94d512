import { useState } from 'react';
import { View } from 'react-native';

import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { TextField } from '@/kit/fields/TextField';

import { LONGEST_TOPIC } from '../composer/MessageOptions';

interface EditPostSheetProps {
  post: GroupMessage | null;
  onClose: () => void;
  /** Answers whether it was kept. */
  onSave: (id: string, changes: MessageChanges) => Promise<boolean>;
}

/** Changes the words of a post, and the name of a topic. */
export function EditPostSheet({ post, onClose, onSave }: EditPostSheetProps) {
  return (
    <Sheet open={post !== null} onClose={onClose} title={useStrings().groupChat.editTitle}>
      {post ? <EditForm key={post.id} post={post} onClose={onClose} onSave={onSave} /> : null}
    </Sheet>
  );
}

function EditForm({ post, onClose, onSave }: EditPostSheetProps & { post: GroupMessage }) {
  const { groupChat, community, feed } = useStrings();
  const { kind, payload } = post;
  const title = kind === 'topic' && typeof payload?.title === 'string' ? payload.title : null;
  const before = post.body ?? '';
  const [name, setName] = useState(title ?? '');
  const [body, setBody] = useState(before);
  const [isSaving, setSaving] = useState(false);
  const changes: MessageChanges = {
    ...(body.trim() !== before.trim() && { body: body.trim() }),
    ...(title !== null && name.trim() !== title && { payload: { ...payload, title: name.trim() } }),
  };
  const save = async () => {
    setSaving(true);
    const isKept = await onSave(post.id, changes);
    setSaving(false);
    if (isKept) onClose();
  };
  return (
    <View style={{ gap: 14 }}>
      {title === null ? null : (
        <TextField
          autoFocus
          label={feed.topic.name}
          value={name}
          onChangeText={setName}
          maxLength={LONGEST_TOPIC}
        />
      )}
      <TextField
        multiline
        autoFocus={title === null}
        aria-label={community.post.composer}
        value={body}
        onChangeText={setBody}
        maxLength={10_000}
      />
      <Button
        title={groupChat.save}
        loading={isSaving}
        disabled={!(title === null ? body : name).trim() || Object.keys(changes).length === 0}
        onPress={() => void save()}
      />
    </View>
  );
}
