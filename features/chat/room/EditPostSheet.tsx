/*
 * Lets someone change the text of a post and, for a topic, its name. The fields show the post's
 * own words until something is typed, and a draft afterwards. Comparing the draft with the post
 * gives the changes, which decide whether saving is possible, whether the leave guard sees unsaved
 * work, and what onSave receives. The draft is dropped when the sheet closes, after a successful
 * save or a leave that the guard lets through.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { LONGEST_TOPIC } from '../composer/MessageOptions';

interface EditPostSheetProps {
  post: GroupMessage | null;
  onClose: () => void;
  /** Answers whether it was kept. */
  onSave: (id: string, changes: MessageChanges) => Promise<boolean>;
}

interface Words {
  id: string;
  /** Null for a post that is no topic. */
  name: string | null;
  body: string;
}

/**
 * A topic whose payload holds no string title gets a null name too, and with that no name field.
 */
const wordsOf = ({ id, kind, payload, body }: GroupMessage): Words => ({
  id,
  name: kind === 'topic' && typeof payload?.title === 'string' ? payload.title : null,
  body: body ?? '',
});

/**
 * Gives only what differs, with outer spaces ignored in the body: "Hi" typed as "Hi " gives an
 * empty object, and "Hi all " gives a body of "Hi all". A new name goes out together with the rest
 * of the payload, so that its other fields are not left out.
 */
function changesOf(post: GroupMessage, { name, body }: Words): MessageChanges {
  const before = wordsOf(post);
  return {
    ...(body.trim() !== before.body.trim() && { body: body.trim() }),
    ...(name !== null && name.trim() !== before.name && { payload: { ...post.payload, title: name.trim() } }),
  };
}

/** Changes the words of a post, and the name of a topic. */
export function EditPostSheet({ post, onClose, onSave }: EditPostSheetProps) {
  const { groupChat, community, feed } = useStrings();
  const [typed, setTyped] = useState<Words | null>(null);
  const [isSaving, setSaving] = useState(false);
  // A draft counts only for the post whose id it carries, so words typed for one post do not show
  // up in another.
  const words = post && (typed?.id === post.id ? typed : wordsOf(post));
  const changes = post && words ? changesOf(post, words) : {};
  const isChanged = Object.keys(changes).length > 0;
  const guard = useLeaveGuard(null, { unsaved: isChanged });
  const close = () => {
    setTyped(null);
    onClose();
    guard.rebase();
  };
  // An answer of false leaves the sheet and the draft as they are, ready for another try.
  const save = async ({ id }: Words) => {
    setSaving(true);
    const isKept = await onSave(id, changes);
    setSaving(false);
    if (isKept) close();
  };
  // A topic needs a name and any other post needs a body: a topic can be saved with an empty body,
  // but not with a name made of blanks.
  return (
    <Sheet open={post !== null} onClose={() => guard.leave(close)} title={groupChat.editTitle}>
      {words ? (
        <View style={{ gap: 14 }}>
          {words.name === null ? null : (
            <TextField
              autoFocus
              label={feed.topic.name}
              value={words.name}
              onChangeText={(name) => setTyped({ ...words, name })}
              maxLength={LONGEST_TOPIC}
            />
          )}
          <TextField
            multiline
            autoFocus={words.name === null}
            aria-label={community.post.composer}
            value={words.body}
            onChangeText={(body) => setTyped({ ...words, body })}
            maxLength={10_000}
          />
          <Button
            title={groupChat.save}
            loading={isSaving}
            disabled={!isChanged || !(words.name ?? words.body).trim()}
            onPress={() => void save(words)}
          />
        </View>
      ) : null}
    </Sheet>
  );
}
