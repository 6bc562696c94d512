import type { Attachments } from '@/features/chat/attach/useAttachments';
import type { Strings } from '@/strings/Strings';

type Words = Pick<Strings['work']['handOver'], 'stillUploading' | 'uploadFailed'>;

/** Why the files of a hand-over cannot go yet. `none`: what to say without any, where some are needed. */
export function whyFilesWait({ busy, pending, done }: Attachments, words: Words, none: string | null) {
  if (busy) return words.stillUploading;
  if (pending.length > 0) return words.uploadFailed;
  return done.length > 0 ? null : none;
}
