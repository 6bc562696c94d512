import type { Attachments } from '@/features/chat/attach/useAttachments';
import type { Strings } from '@/strings/Strings';

/** Why a post cannot go yet: it would be sent without one of its files. */
export function whyFilesWait({ busy, pending }: Attachments, words: Strings['newPost']) {
  if (busy) return words.stillUploading;
  return pending.length ? words.uploadFailed : null;
}
