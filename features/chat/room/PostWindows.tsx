import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { PostMenuSheet, type PostMenuSheetProps } from '@/features/posts/menu/PostMenuSheet';
import { SeenSheet } from '@/features/posts/seen/SeenSheet';
import { ShareNow } from '@/features/posts/share/ShareNow';

const loadEditing = () => import('@/features/niche/posts/edit/EditPostSheet');

/** A post, and what was opened for it. */
export interface OpenPost {
  kind: 'menu' | 'edit' | 'seen' | 'share';
  post: GroupMessage;
}

interface PostWindowsProps extends Omit<PostMenuSheetProps, 'message' | 'onEdit'> {
  open: OpenPost | null;
  onOpen: (open: OpenPost) => void;
  onChange: (messageId: string, changes: MessageChanges) => Promise<boolean>;
}

/** What opens over a chat for one of its posts. */
export function PostWindows({ open, onOpen, onChange, ...menu }: PostWindowsProps) {
  const { communityId, groupId, onClose } = menu;
  const of = (kind: OpenPost['kind']) => (open?.kind === kind ? open.post : null);
  const [edited, shared] = [of('edit'), of('share')];
  const editing = useLoadedPart(open !== null, loadEditing);
  return (
    <>
      <PostMenuSheet {...menu} message={of('menu')} onEdit={(post) => onOpen({ kind: 'edit', post })} />
      {editing ? (
        <editing.EditPostSheet {...{ communityId, groupId, onClose }} post={edited} onSave={onChange} />
      ) : null}
      <SeenSheet
        key={of('seen')?.id}
        {...{ communityId, groupId, onClose }}
        messageId={of('seen')?.id ?? null}
      />
      {shared ? <ShareNow {...{ communityId, groupId }} post={shared} onDone={onClose} /> : null}
    </>
  );
}
