import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { PostMenuSheet, type PostMenuSheetProps } from '@/features/posts/menu/PostMenuSheet';
import { SeenSheet } from '@/features/posts/seen/SeenSheet';
import { ShareNow } from '@/features/posts/share/ShareNow';

import { EditPostSheet } from './EditPostSheet';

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
  return (
    <>
      <PostMenuSheet {...menu} message={of('menu')} onEdit={(post) => onOpen({ kind: 'edit', post })} />
      <EditPostSheet post={edited} onClose={onClose} onSave={onChange} />
      <SeenSheet
        key={of('seen')?.id}
        {...{ communityId, groupId, onClose }}
        messageId={of('seen')?.id ?? null}
      />
      {shared ? <ShareNow {...{ communityId, groupId }} post={shared} onDone={onClose} /> : null}
    </>
  );
}
