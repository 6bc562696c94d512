import { useQueryClient } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { View } from 'react-native';

import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { fetchPost } from '@/core/queries/posts';
import { bothChanged } from '@/core/writes/bothChanged';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { StandsNow } from '@/kit/forms/StandsNow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { refreshAfterPost } from '../refreshAfterPost';
import { PostField } from './PostField';
import { changesOf, isComplete, type PostTexts, TEXT_NAMES, textsOf, typeOf, wrongLevels } from './postTexts';

interface EditPostSheetProps {
  communityId: string;
  groupId: string;
  /** As it was when the sheet was opened. */
  post: GroupMessage | null;
  onClose: () => void;
  /** Answers whether it was kept. */
  onSave: (id: string, changes: MessageChanges) => Promise<boolean>;
}

interface Writing {
  id: string;
  /** What they were written on top of. */
  opened: PostTexts;
  texts: PostTexts;
  /** What others have written meanwhile. */
  seen: PostTexts;
}

/** Corrects what a post says: its words, and the texts of its card. */
export function EditPostSheet({ communityId, groupId, post, onClose, onSave }: EditPostSheetProps) {
  const client = useQueryClient();
  const { groupChat, forms } = useStrings();
  const [typed, setTyped] = useState<Writing | null>(null);
  const fresh: Writing | null = post && {
    id: post.id,
    opened: textsOf(post),
    texts: textsOf(post),
    seen: {},
  };
  const writing = typed && typed.id === post?.id ? typed : fresh;
  useKeptForm(post ? `edit.${post.id}` : undefined, { typed }, (kept) => setTyped(kept.typed));
  const isChanged = post && writing ? Object.keys(changesOf(post, writing.texts)).length > 0 : false;
  // What waits for the team goes out at its hour once one of them has saved it, also as it stands.
  const hour = useTimely((now) =>
    post?.waits && post.scheduledAt && Date.parse(post.scheduledAt) > now ? post.scheduledAt : null,
  );
  const guard = useLeaveGuard(null, { unsaved: isChanged });
  const close = () => {
    setTyped(null);
    onClose();
    guard.rebase();
  };

  /** On top of the post as it stands now: a colleague may have corrected it, too. */
  const saving = useMutation({
    async mutationFn(written: Writing) {
      const now = await fetchPost(communityId, groupId, written.id);
      const edit = { opened: written.opened, typed: written.texts };
      const others = bothChanged(textsOf(now), { ...edit, seen: written.seen });
      if (others) {
        // What was typed meanwhile stays.
        setTyped((last) => last && { ...last, seen: { ...last.seen, ...others } });
        showToast(forms.changedMeanwhile, { tone: 'care' });
        return false;
      }
      // Sent even if the answer to the same words was lost: the chat shows what comes back.
      const changes = changesOf(now, onTopOf(textsOf(now), edit));
      const isKept = await onSave(written.id, {
        ...changes,
        ...(now.waits && hour && { scheduledAt: hour }),
      });
      if (isKept) refreshAfterPost(client, communityId);
      return isKept;
    },
    onSuccess: (isKept) => isKept && close(),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });

  const names = TEXT_NAMES.filter((name) => writing?.texts[name] !== undefined);
  const wrong = wrongLevels(writing?.texts ?? {});
  return (
    <Sheet
      open={post !== null}
      tall={names.length > 2}
      onClose={() => guard.leave(close)}
      title={groupChat.editTitle}
      footer={
        post && writing ? (
          <Button
            title={groupChat.save}
            loading={saving.isPending}
            disabled={!(isChanged || hour) || !isComplete(writing.texts)}
            onPress={() => saving.mutate(writing)}
          />
        ) : null
      }
    >
      {post && writing ? (
        <View style={{ gap: 14 }}>
          {names.map((name, at) => (
            <Fragment key={name}>
              <PostField
                name={name}
                type={typeOf(post)}
                isFirst={at === 0}
                isAlone={post.kind === 'topic' || names.length === 1}
                text={writing.texts[name] ?? ''}
                isWrong={wrong.includes(name)}
                onChange={(text) => setTyped({ ...writing, texts: { ...writing.texts, [name]: text } })}
              />
              <StandsNow text={writing.seen[name]} />
            </Fragment>
          ))}
        </View>
      ) : null}
    </Sheet>
  );
}
